import QtQuick
import Goalward.Founding
import Goalward.Screens
import Goalward.Widgets

// One question of the wizard, beside the cover that lies below all of its pages.
FocusScope {
    id: root

    default property alias content: body.data
    required property FoundingStep step
    property string question
    property string hint
    property string rumour          // what the town says, where there is room for it
    property string action
    property bool canGoBack: true
    property bool ready: true
    property bool isNumbered: true

    enabled: !step.founding.finished
    opacity: enabled ? 1 : 0
    Keys.onEscapePressed: step.back()
    Keys.onBackPressed: step.back()

    Item {
        anchors {
            fill: parent
            leftMargin: Math.round(root.width * 0.54) + Theme.margin
            rightMargin: Theme.margin + Theme.safeRight
            topMargin: Theme.margin
            bottomMargin: Theme.margin
        }

        Label {
            id: question
            y: root.isNumbered ? Theme.px(34) + Theme.gap : 0
            width: parent.width
            text: root.question
            font: Theme.title
            wrapMode: Text.Wrap
            maximumLineCount: 2
            lineHeight: 0.9
            objectName: "question"
            Accessible.role: Accessible.Heading
        }
        Label {
            id: hint
            anchors.top: question.bottom
            width: parent.width
            text: root.hint
            color: Theme.inkSoft
            wrapMode: Text.Wrap
            maximumLineCount: 2
            topPadding: Theme.px(4)
        }
        Item {
            id: body
            anchors {
                top: hint.bottom
                bottom: buttons.top
                left: parent.left
                right: parent.right
                topMargin: Theme.gap
                bottomMargin: Theme.gap
            }
        }
        Column {
            visible: root.rumour !== "" && y > body.y + body.childrenRect.height
            anchors { bottom: buttons.top; bottomMargin: Theme.px(Theme.snug ? 16 : 28) }
            width: parent.width
            spacing: Theme.px(4)
            Label { text: Texts.of("founding-heard"); font: Theme.small; color: Theme.inkSoft }
            Label {
                width: parent.width
                text: root.rumour
                font: Theme.figure
                color: Theme.spotText
                wrapMode: Text.Wrap
                maximumLineCount: 2
            }
        }
        Row {
            id: buttons
            anchors.bottom: parent.bottom
            spacing: Theme.px(12)
            ActionButton {
                id: back
                visible: root.canGoBack
                kind: "line"
                icon.name: "back"
                text: Texts.of("back")
                enabled: !root.step.busy
                objectName: "back"
                onClicked: root.step.back()
            }
            ActionButton {
                width: buttons.parent.width - (back.visible ? back.width + buttons.spacing : 0)
                text: root.action
                enabled: root.ready
                busy: root.step.busy
                objectName: "next"
                onClicked: root.step.next()
            }
        }
    }
}
