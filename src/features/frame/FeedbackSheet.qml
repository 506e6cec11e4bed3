import QtQuick
import Goalward.Frame
import Goalward.Screens
import Goalward.Widgets

// A slip of paper that hangs from the top bar until it is sent or put away.
Rectangle {
    id: root

    required property FeedbackForm form

    visible: form.open
    width: Theme.px(440)
    height: content.height + 2 * content.y
    color: Theme.card
    border { width: Theme.px(2); color: Theme.ink }
    onVisibleChanged: if (visible) input.field.forceActiveFocus()
    Keys.onEscapePressed: form.toggle()

    TabFence {}
    MouseArea { anchors.fill: parent }
    Column {
        id: content
        x: Theme.px(20)
        y: Theme.px(16)
        width: parent.width - 2 * x
        spacing: Theme.px(12)
        Label { text: Texts.of("feedback"); font: Theme.heading; Accessible.role: Accessible.Heading }
        InputField {
            id: input
            width: parent.width
            label: Texts.of("feedback-hint")
            text: root.form.text
            maximumLength: 500
            onEdited: root.form.text = text
            onAccepted: root.form.send()
        }
        Row {
            spacing: Theme.px(12)
            ActionButton {
                text: Texts.of("send")
                enabled: root.form.text.trim() !== ""
                busy: root.form.sending
                objectName: "feedback-send"
                onClicked: root.form.send()
            }
            ActionButton { kind: "quiet"; text: Texts.of("close"); onClicked: root.form.toggle() }
        }
    }
}
