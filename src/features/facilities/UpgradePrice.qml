import QtQuick
import Goalward.Facilities
import Goalward.Widgets

// What the next upgrade costs and how long it takes; while it is being built, how long it still takes.
Row {
    id: root

    property SubFacilityRow row
    property color color: Theme.ink
    readonly property string text: row?.time ?? ""

    spacing: Theme.px(6)

    Icon { visible: price.visible; name: "cash"; size: Theme.px(18); color: root.color; anchors.verticalCenter: parent.verticalCenter }
    Label { id: price; visible: text !== "" && !root.row.building; text: root.row?.price ?? ""; font: Theme.strong; color: root.color; rightPadding: Theme.px(8) }
    Icon { name: "clock"; size: Theme.px(15); color: root.color; anchors.verticalCenter: parent.verticalCenter }
    Label { text: root.text; font: root.row?.building ? Theme.strong : Theme.body; color: root.color; objectName: "time" }
}
