pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Tactics
import Goalward.Widgets

Modal {
    id: page

    required property TacticsModalViewModel viewModel

    veiled: false
    sheet.width: Theme.px(460)
    onClosed: viewModel.close()

    Label { id: title; x: Theme.px(24); height: Theme.px(64); text: Texts.of("tactics"); font: Theme.speech }
    Label {
        anchors { left: title.right; leftMargin: Theme.px(12); baseline: title.baseline }
        text: page.viewModel.name
        color: Theme.inkSoft
    }
    IconButton {
        anchors { right: parent.right; rightMargin: Theme.px(8); verticalCenter: title.verticalCenter }
        icon.name: "close"
        text: Texts.of("close")
        objectName: "close"
        onClicked: page.viewModel.close()
    }
    Item {
        id: ground
        anchors {
            left: parent.left
            right: parent.right
            top: title.bottom
            bottom: parent.bottom
            margins: Theme.px(24)
            topMargin: 0
        }
        Pitch { anchors.centerIn: parent; width: parent.height; height: parent.width; rotation: -90 }
        Repeater {
            model: page.viewModel.draw(page.viewModel.formation, ground.width, ground.height)
            Shirt {
                required property point modelData
                objectName: "portrait"
                size: Theme.px(Theme.snug ? 34 : 46)
                edge: Theme.px(3)
                x: modelData.x - width / 2
                y: modelData.y - height / 2
            }
        }
    }
}
