pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Common
import Goalward.Screens
import Goalward.Widgets

// Asks to send messages to the phone by showing the messages.
AskSheet {
    id: page

    required property PushNotificationModalViewModel viewModel

    question: Texts.of("push-question")
    message: Texts.of("push-why")
    side.width: Theme.px(460)
    tall: 420
    onClosed: viewModel.close()
    cover: Repeater {
        model: [["whistle", "push-sample-match"], ["ball", "push-sample-result"], ["stadium", "push-sample-building"]]
        Rectangle {
            id: slip
            required property var modelData
            required property int index
            anchors {
                centerIn: parent
                verticalCenterOffset: (index - 1) * parent.height * 0.265
                horizontalCenterOffset: (index - 1) * Theme.px(10)
            }
            width: parent.width * 0.86
            height: Math.min(Theme.px(98), parent.height * 0.23)
            rotation: [-3, 2, -1.5][index]
            antialiasing: true
            color: Theme.white
            Rectangle {
                id: stamp
                width: height
                height: parent.height
                color: Theme.second
                antialiasing: true
                Icon { anchors.centerIn: parent; name: slip.modelData[0]; size: Theme.px(34); color: Theme.secondInk }
            }
            Column {
                anchors {
                    left: stamp.right
                    right: parent.right
                    margins: Theme.px(16)
                    verticalCenter: parent.verticalCenter
                }
                Label { width: parent.width; text: Texts.of(slip.modelData[1]); font: Theme.figure }
                Label { width: parent.width; text: Texts.of(slip.modelData[1] + "-more"); color: Theme.inkSoft }
            }
        }
    }
    buttons: [
        ActionButton {
            text: Texts.of("push-allow")
            icon.name: "mail"
            busy: page.viewModel.asking
            objectName: "allow"
            onClicked: page.viewModel.allow()
        },
        ActionButton { kind: "line"; text: Texts.of("not-now"); objectName: "close"; onClicked: page.viewModel.close() }
    ]
}
