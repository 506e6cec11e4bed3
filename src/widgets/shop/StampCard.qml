pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Widgets

// A card that gets a stamp for each objective done. The last field holds what the full card pays.
Item {
    id: root

    property int done
    property int goal
    property string icon            // of the reward
    property string amount
    property bool claimed: false
    property bool busy: false
    readonly property bool full: done >= goal
    readonly property int columns: Math.ceil(Math.sqrt(goal + 1))
    readonly property int rows: Math.ceil((goal + 1) / columns)
    readonly property real gap: Theme.px(8)
    readonly property real cellWidth: (width + gap) / columns
    readonly property real cellHeight: (height + gap) / rows
    signal claimTapped

    Repeater {
        model: root.goal
        Rectangle {
            id: field
            required property int index
            readonly property bool stamped: index < root.done
            x: index % root.columns * root.cellWidth
            y: Math.floor(index / root.columns) * root.cellHeight
            width: root.cellWidth - root.gap
            height: root.cellHeight - root.gap
            color: Theme.spotDeep
            Label {
                anchors.centerIn: parent
                visible: !field.stamped
                text: field.index + 1
                font: Theme.title
                color: Theme.spotDeepInk
            }
            Icon {
                anchors.centerIn: parent
                visible: field.stamped
                name: "ball"
                size: Math.min(parent.width, parent.height) * 0.78
                rotation: 47 * field.index % 40 - 20    // nobody stamps straight
                color: Theme.second
            }
        }
    }
    ThornvaleButton {
        id: reward
        readonly property color face: enabled ? Theme.secondInk : Theme.blackInk
        x: root.goal % root.columns * root.cellWidth
        y: Math.floor(root.goal / root.columns) * root.cellHeight
        width: root.width - x
        height: root.height - y
        enabled: root.full && !root.claimed && !root.busy
        text: Texts.of("claim-item", {amountOrIcon: root.amount})
        objectName: "claim-all"
        onClicked: root.claimTapped()
        background: Rectangle { color: reward.enabled ? Theme.second : Theme.ink }
        contentItem: Item {  // qmllint disable deferred-property-id
            Column {
                anchors.centerIn: parent
                Amount {
                    anchors.horizontalCenter: parent.horizontalCenter
                    icon: root.claimed ? "check" : root.icon
                    text: root.amount
                    font: reward.width < Theme.px(150) ? Theme.heading : Theme.title
                    color: reward.face
                }
                Label {
                    visible: reward.enabled || root.busy
                    anchors.horizontalCenter: parent.horizontalCenter
                    text: root.busy ? Texts.of("sending") : Texts.of("claim")
                    font: Theme.strong
                    color: reward.face
                }
            }
        }
    }
}
