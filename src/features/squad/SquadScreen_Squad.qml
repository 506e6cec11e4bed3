import QtQuick
import Goalward.Squad
import Goalward.Widgets

// The team sheet, and under it the squad in figures.
Item {
    id: root

    required property SquadScreen_SquadViewModel viewModel

    SquadTableView {
        id: all
        anchors {
            top: parent.top
            left: parent.left
            right: parent.right
            bottom: sum.visible ? sum.top : parent.bottom
        }
        squad: root.viewModel.squad
    }
    // What the tour speaks of.
    Item {
        visible: root.viewModel.highlighted && all.table.visible
        anchors { fill: all; leftMargin: Theme.gap; rightMargin: Theme.gap }
        objectName: "highlighted-table"
    }
    Item {
        readonly property var span: all.table.spans[Array.from(root.viewModel.squad.columns).indexOf("Rat")]
        visible: root.viewModel.ratingsHighlighted && all.table.visible && span !== undefined
        x: all.table.x + (span?.x ?? 0)
        width: span?.width ?? 0
        height: all.height
        objectName: "highlighted-ratings"
    }
    Rectangle {
        id: sum
        visible: root.viewModel.summary !== "" && !Theme.snug
        anchors.bottom: parent.bottom
        width: parent.width
        height: Theme.px(38)
        color: Theme.card
        Hairline {}
        Label {
            anchors {
                left: parent.left
                right: parent.right
                leftMargin: Theme.margin
                rightMargin: Theme.margin
                verticalCenter: parent.verticalCenter
            }
            text: root.viewModel.summary
            color: Theme.inkSoft
            objectName: "summary"
        }
    }
}
