import QtQuick
import Goalward.Squad
import Goalward.Widgets

// The team sheet, and under it the squad in figures.
Item {
    id: root

    required property SquadScreen_SquadViewModel viewModel

    SquadTableView { anchors { top: parent.top; left: parent.left; right: parent.right; bottom: sum.visible ? sum.top : parent.bottom } squad: root.viewModel.squad }
    Rectangle { visible: root.viewModel.highlighted; anchors.fill: parent; color: "transparent"; border { width: Theme.px(4); color: Theme.spot } }
    Rectangle {
        id: sum
        visible: root.viewModel.summary !== "" && !Theme.snug
        anchors.bottom: parent.bottom
        width: parent.width
        height: Theme.px(38)
        color: Theme.card
        Rectangle { width: parent.width; height: Theme.hair; color: Theme.inkFaint }
        Label { anchors { left: parent.left; right: parent.right; leftMargin: Theme.margin; rightMargin: Theme.margin; verticalCenter: parent.verticalCenter } text: root.viewModel.summary; color: Theme.inkSoft; objectName: "summary" }
    }
}
