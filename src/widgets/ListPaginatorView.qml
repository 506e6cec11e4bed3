import QtQuick
import Goalward.Screens
import Goalward.Widgets

// A page of a ListPaginator's items, and the way to the others.
Item {
    id: root

    required property ListPaginator paginator
    property alias delegate: entries.delegate       // takes a required property "item"
    property alias spacing: list.spacing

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
        IconButton {
            icon.name: "left"
            text: Texts.of("previous-page")
            enabled: root.paginator.hasPrevious
            onClicked: root.paginator.previous()
        }
        Label {
            width: Theme.touch
            height: Theme.touch
            horizontalAlignment: Text.AlignHCenter
            text: root.paginator.page + 1
            font: Theme.figure
        }
        IconButton {
            icon.name: "right"
            text: Texts.of("next-page")
            enabled: root.paginator.hasNext
            onClicked: root.paginator.next()
        }
    }
}
