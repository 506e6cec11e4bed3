pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Templates as T
import Goalward.Competitions
import Goalward.Screens
import Goalward.Widgets

// What every place of a division pays, the best in the largest type.
CoverSheet {
    id: sheet

    required property LeaguePrizesModalViewModel viewModel

    head: Texts.of("prizes")
    title: viewModel.title
    onClosed: viewModel.close()
    cover: Repeater {
        model: [[-24, 0.2, 0.5], [10, 0.36, 0.62], [-6, 0.06, 0.78]]
        Banknote {
            required property var modelData
            height: sheet.side.width * 0.56
            x: sheet.side.width * modelData[1]
            y: sheet.side.height * modelData[2]
            rotation: modelData[0]
            badge { outline: sheet.viewModel.badge.outline ?? "shield"; charge: sheet.viewModel.badge.charge ?? "" }
        }
    }

    ListView {
        id: list
        anchors { fill: parent; bottomMargin: -Theme.px(24) }
        clip: true
        boundsBehavior: Flickable.StopAtBounds
        T.ScrollBar.vertical: ScrollMark {}
        model: sheet.viewModel.prizes
        delegate: PrizeRow {
            required property var modelData
            required property int index
            width: list.width
            place: index + 1
            objectName: "prize-" + place
            amounts: modelData
        }
    }
    Missing {
        objectName: "no-prizes"
        anchors.fill: parent
        plain: true
        icon: "gift"
        empty: sheet.viewModel.prizes.length ? "" : Texts.of("prizes-none")
        hint: Texts.of("prizes-none-hint")
    }
}
