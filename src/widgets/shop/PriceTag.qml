import QtQuick
import Goalward.Screens
import Goalward.Widgets

// What something costs, on a paper tag. What is the club's already has a black one.
Rectangle {
    id: root

    property string price
    property string icon: "credits"     // of the currency; none where a shop of the phone names the price
    property bool owned: false

    implicitWidth: amount.width + Theme.px(24)
    implicitHeight: Theme.px(38)
    color: owned ? Theme.ink : Theme.white

    Amount {
        id: amount
        anchors.centerIn: parent
        icon: root.owned ? "check" : root.icon
        text: root.owned ? Texts.of("shop-purchased") : root.price
        font: root.owned ? Theme.strong : Theme.figure
        color: root.owned ? Theme.blackInk : Theme.ink
    }
}
