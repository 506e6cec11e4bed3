import QtQuick
import Goalward.Screens
import Goalward.Widgets

// Qt 6.4 can't load components that are bound to their page, and without that its qmllint knows no id of the page
// there.
// qmllint disable unqualified

// Asks for the text of an InputBox. It lies over the whole window, wherever its page stands.
Item {
    id: root

    required property InputBox box
    property string title
    property string label

    Loader {
        parent: root.Window.contentItem
        anchors.fill: parent
        active: root.box.isShown
        visible: root.visible
        sourceComponent: Modal {
            sheet { width: Theme.px(520); height: content.height + Theme.px(48) }
            onClosed: root.box.hide()
            Column {
                id: content
                x: Theme.px(28)
                y: Theme.px(20)
                width: parent.width - 2 * x
                spacing: Theme.px(12)
                Label { width: parent.width - Theme.touch; text: root.title; font: Theme.heading }
                InputField {
                    width: parent.width
                    label: root.label
                    text: root.box.text
                    error: root.box.errorKey ? Texts.of(root.box.errorKey) : ""
                    maximumLength: 60
                    objectName: "entry"
                    onEdited: root.box.text = text
                    onAccepted: root.box.save()
                    Component.onCompleted: field.forceActiveFocus()
                }
                ActionButton { text: Texts.of("save"); objectName: "save"; onClicked: root.box.save() }
            }
            IconButton {
                anchors { right: parent.right; top: parent.top; margins: Theme.px(8) }
                icon.name: "close"
                text: Texts.of("close")
                onClicked: root.box.hide()
            }
        }
    }
}
