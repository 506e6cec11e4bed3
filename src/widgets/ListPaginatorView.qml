import QtQuick
import Goalward.Widgets

// A page of a ListPaginator's items, and the way to the others.
Item {
    id: root

    required property ListPaginator paginator
    property alias delegate: entries.delegate       // takes a required property "item"
    property alias spacing: list.spacing
    property string previousText: "Previous page"
    property string nextText: "Next page"

    implicitHeight: list.height + (steps.visible ? steps.height : 0)

    Column {
        id: list
        width: parent.width
        Repeater { id: entries; model: root.paginator }
    }
    Row {
        id: steps
        visible: root.paginator.totalPages > 1
        anchors { bottom: parent.bottom; horizontalCenter: parent.horizontalCenter }
        IconButton { icon.name: "left"; text: root.previousText; enabled: root.paginator.hasPrevious; onClicked: root.paginator.previous() }
        Label { width: Theme.touch; height: Theme.touch; horizontalAlignment: Text.AlignHCenter; verticalAlignment: Text.AlignVCenter; text: root.paginator.page + 1; font: Theme.figure }
        IconButton { icon.name: "right"; text: root.nextText; enabled: root.paginator.hasNext; onClicked: root.paginator.next() }
    }
}
