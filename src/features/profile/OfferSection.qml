pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Profile
import Goalward.Screens
import Goalward.Widgets

Item {
    id: root

    required property TransferOffer offer

    Column {
        anchors { left: parent.left; right: deal.left; rightMargin: Theme.px(28) }
        spacing: Theme.px(Theme.snug ? 6 : 12)
        Label {
            width: parent.width
            text: Texts.of("player-profile-transfers-am-advice-name")
            font: Theme.figure
            wrapMode: Text.Wrap
        }
        Repeater {
            model: root.offer.advice
            Label {
                required property string modelData
                required property int index
                width: parent.width
                text: modelData
                font: index ? Theme.body : Theme.strong
                wrapMode: Text.Wrap
            }
        }
    }
    DealBlock {
        id: deal
        anchors { right: parent.right; top: parent.top; bottom: parent.bottom }
        width: Theme.px(360)
        icon: "transfer"
        head: Texts.of("player-profile-transfers-bid")
        note: Theme.snug ? "" : Texts.of("player-profile-transfers-least", { amount: root.offer.amount })
        Row {
            width: parent.width
            Repeater {
                model: [1000000, 1000, 100]
                Column {
                    id: place
                    required property int modelData
                    required property int index
                    width: parent.width / 3
                    component Step: IconButton {
                        anchors.horizontalCenter: parent.horizontalCenter
                        color: Theme.spotInk
                    }
                    Step {
                        objectName: "more-" + place.index
                        icon.name: "up"
                        text: "+" + place.modelData
                        onClicked: root.offer.add(place.modelData)
                    }
                    Label {
                        objectName: "digits-" + place.index
                        anchors.horizontalCenter: parent.horizontalCenter
                        text: root.offer.digits[place.index] ?? ""
                        font: Theme.title
                        color: deal.strong
                    }
                    Step {
                        objectName: "less-" + place.index
                        icon.name: "down"
                        text: "-" + place.modelData
                        onClicked: root.offer.add(-place.modelData)
                    }
                }
            }
        }
        ActionButton {
            objectName: "make-offer"
            width: parent.width
            kind: "second"
            icon.name: "transfer"
            text: Texts.of("player-profile-transfers-make")
            onClicked: root.offer.make()
        }
        ActionButton {
            objectName: "withdraw-offer"
            width: parent.width
            kind: "quiet"
            text: Texts.of("player-profile-transfers-withdraw")
            onClicked: root.offer.withdraw()
        }
    }
}
