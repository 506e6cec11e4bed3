pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Widgets

// An offer to tear off: on one side of the perforation what it holds, piled up, on the other what it costs.
Rectangle {
    id: root

    property string name
    property string about
    property var contents: []       // each with icon and amount
    property string price
    property string currency: "credits"     // none where the price names it itself
    property string before          // the price without the discount
    property string discount
    property string remaining
    property bool busy: false
    readonly property bool wide: width > 1.8 * height
    signal buyTapped

    color: Theme.card

    Goods {
        id: window
        width: root.wide ? root.width * 0.6 : root.width
        height: root.wide ? root.height : root.height - Theme.px(Theme.snug ? 158 : 222)
        contents: root.contents
        Starburst {
            visible: figure !== ""
            x: Theme.px(12)
            y: Theme.px(root.wide ? 16 : 8)
            width: Theme.px((root.wide ? 190 : 120) * (Theme.snug ? 0.68 : 1))
            height: width
            figure: root.discount
        }
    }
    Repeater {
        model: 2
        Rectangle {
            required property int index
            x: (root.wide ? window.width : index * root.width) - width / 2
            y: (root.wide ? index * root.height : window.height) - height / 2
            width: Theme.px(24)
            height: width
            radius: width / 2
            color: Theme.paper
        }
    }
    Item {
        anchors {
            fill: parent
            leftMargin: (root.wide ? window.width : 0) + Theme.px(root.wide ? 32 : 20)
            rightMargin: Theme.px(root.wide ? 32 : 20)
            topMargin: root.wide ? Theme.px(20) : window.height + Theme.px(Theme.snug ? 6 : 14)
            bottomMargin: Theme.px(root.wide && !Theme.snug ? 32 : 20)
        }
        Column {
            width: parent.width
            spacing: Theme.px(root.wide ? 8 : 0)
            Label {
                width: parent.width
                text: root.name
                font: root.wide ? Theme.head((Theme.snug ? 48 : 66) * (text.length > 24 ? 0.7 : 1))
                    : Theme.snug ? Theme.heading
                    : Theme.speech
                wrapMode: root.wide ? Text.Wrap : Text.NoWrap
                maximumLineCount: 3
                lineHeight: root.wide ? 0.9 : 1
                Accessible.role: Accessible.Heading
            }
            Label {
                visible: root.wide || !Theme.snug
                width: parent.width
                text: root.about
                font: root.wide ? Theme.lead : Theme.body
                wrapMode: Text.Wrap
                maximumLineCount: 2
            }
        }
        Item {
            anchors { left: parent.left; right: parent.right; bottom: buy.top; bottomMargin: Theme.px(8) }
            height: Theme.px(24)
            Amount {
                anchors.verticalCenter: parent.verticalCenter
                icon: "clock"
                text: root.remaining
                font: root.wide ? Theme.lead : Theme.body
                color: Theme.inkSoft
            }
            Label {
                anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                text: root.before
                font: Theme.strong
                color: Theme.inkSoft
                Rectangle {
                    anchors.verticalCenter: parent.verticalCenter
                    width: parent.width
                    height: Theme.px(2)
                    color: Theme.inkSoft
                }
            }
        }
        SpecialButton {
            id: buy
            anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
            text: Texts.of("buy")
            objectName: "buy"
            icon.name: root.currency
            specialText: root.price
            busy: root.busy
            onClicked: root.buyTapped()
        }
    }
}
