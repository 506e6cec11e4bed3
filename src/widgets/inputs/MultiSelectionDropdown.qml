pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Templates as T
import Goalward.Widgets

// Any number of choices out of a list of texts.
ThornvaleButton {
    id: root

    property var entries: []
    property bool allOn: false
    signal optionSelected(int index, string text, bool isOn)

    implicitWidth: Theme.px(260)
    implicitHeight: Theme.touch
    leftPadding: Theme.px(14)
    rightPadding: Theme.px(14)
    onClicked: sheet.visible ? sheet.close() : sheet.open()

    background: Rectangle { color: Theme.card; border { width: Theme.px(sheet.visible ? 3 : 2); color: Theme.ink } }
    contentItem: Label {
        text: root.text
        font: Theme.strong
        Icon {
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            name: sheet.visible ? "up" : "down"
            size: Theme.px(18)
        }
    }
    DropdownSheet {
        id: sheet
        below: root
        width: root.width
        closePolicy: T.Popup.CloseOnEscape | T.Popup.CloseOnPressOutsideParent
        contentItem: Flickable {  // qmllint disable deferred-property-id
            implicitHeight: lines.height
            contentHeight: lines.height
            clip: true
            boundsBehavior: Flickable.StopAtBounds
            T.ScrollBar.vertical: ScrollMark {}
            Column {
                id: lines
                width: parent.width
                Repeater {
                    model: root.entries
                    DropdownEntry {
                        required property string modelData
                        width: lines.width
                        text: modelData
                        ticks: true
                        checkable: true
                        checked: root.allOn
                        onToggled: root.optionSelected(index, text, checked)
                    }
                }
            }
        }
    }
}
