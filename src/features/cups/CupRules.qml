pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Cups
import Goalward.Screens
import Goalward.Widgets

// What a cup asks and what it pays. Each rule opens with its figure; the prizes are stairs that lead up to the trophy.
CoverSheet {
    id: root

    required property CupScreenViewModel viewModel
    property int part: 0                // 0 rules, 1 prizes

    head: viewModel.title.replace(/ /g, "\u00a0")      // stays on one line above the parts
    title: Texts.of(["cup-rules-title", "cup-prizes-title"][part])
    cover: SideTabs {
        icon: "trophy"
        tabs: [Texts.of("rules"), Texts.of("prizes")]
        current: root.part
        onPicked: index => root.part = index
    }
    onClosed: viewModel.closeRules()
    onVisibleChanged: if (visible) forceActiveFocus()

    Column {
        id: list
        visible: root.part === 0
        anchors.fill: parent
        Repeater {
            model: root.visible ? root.viewModel.rules : []
            Item {
                id: rule
                required property var modelData
                required property int index
                width: parent?.width ?? 0
                height: list.height / root.viewModel.rules.length
                Hairline { visible: rule.index > 0 }
                Label {
                    id: figure
                    width: Theme.px(Theme.snug ? 110 : 150)
                    anchors.verticalCenter: parent.verticalCenter
                    text: rule.modelData.figure
                    font: Theme.head(Theme.snug ? 60 : 84)
                    color: Theme.spotText
                }
                Label {
                    anchors { left: figure.right; right: parent.right; verticalCenter: parent.verticalCenter }
                    text: rule.modelData.text
                    font: Theme.snug ? Theme.body : Theme.lead
                    wrapMode: Text.Wrap
                }
            }
        }
    }
    Row {
        id: stairs
        visible: root.part === 1
        anchors.fill: parent
        Repeater {
            model: root.visible ? root.viewModel.prizes : []
            Rectangle {
                id: step
                required property var modelData
                required property int index
                readonly property bool last: index === root.viewModel.prizes.length - 1
                readonly property color face: last ? Theme.blackInk : Theme.inkOn(color)
                anchors.bottom: parent?.bottom
                width: stairs.width / root.viewModel.prizes.length
                height: Theme.px(72) + (stairs.height - Theme.px(72)) * modelData.share
                color: last ? Theme.ink : Theme.mix(Theme.spotTint, Theme.spot, modelData.share)
                Column {
                    x: Theme.px(14)
                    y: Theme.px(8)
                    width: parent.width - x - Theme.px(6)
                    Label {
                        objectName: "prize-" + (step.index + 1)
                        width: parent.width
                        text: step.modelData.amount
                        font: Theme.speech
                        color: step.face
                    }
                    Label { width: parent.width; text: step.modelData.round; font: Theme.small; color: step.face }
                }
                Icon {
                    visible: step.last
                    anchors {
                        horizontalCenter: parent.horizontalCenter
                        bottom: parent.bottom
                        bottomMargin: Theme.px(20)
                    }
                    name: "trophy"
                    size: parent.width * 0.7
                    color: step.face
                }
            }
        }
    }
}
