import QtQuick
import Goalward.Facilities
import Goalward.Screens
import Goalward.Widgets

// The club's ground, in its own ink: how many it seats, and the next stand.
Card {
    id: card

    property SubFacilityRow row
    property bool free: true    // to build
    signal upgradeTapped

    tone: "spot"

    Icon {
        anchors { right: parent.right; bottom: parent.bottom; rightMargin: -Theme.px(34); bottomMargin: Theme.px(96) }
        name: "stadium"
        size: Theme.px(300)
        color: Theme.spotDeep
    }
    Column {
        anchors { left: parent.left; right: parent.right; top: parent.top; margins: Theme.px(28) }
        spacing: Theme.px(4)
        Label { width: parent.width; text: card.row?.name ?? ""; font: Theme.lead; color: card.face }
        Label { width: parent.width; text: card.row?.current ?? ""; font: Theme.poster; fontSizeMode: Text.HorizontalFit; color: Theme.second; objectName: "seats" }
        Label {
            width: parent.width
            visible: card.row !== null && !card.row.complete
            text: Texts.of("facility-next", {upgraded: card.row?.upgraded ?? ""})
            color: card.face
        }
    }
    Column {
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: Theme.px(28) }
        spacing: Theme.px(14)
        UpgradePrice { visible: text !== ""; row: card.row; color: card.face }
        ProgressBar { width: parent.width; targetAmount: card.row?.progress ?? 0; fill: Theme.second; track: Theme.spotDeep }
        UpgradeButton { width: parent.width; kind: "second"; row: card.row; free: card.free; objectName: "enlarge"; onClicked: card.upgradeTapped() }
    }
}
