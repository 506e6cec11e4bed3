pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Widgets

// A player of the line-up, opened over the pitch: what he needs before kick-off, and at the sides the way to the
// others.
Item {
    id: root

    property alias picture: picture
    property string name
    property string place           // where he stands in the line-up
    property var states: []         // each as for StatusStrip: name, value, share, care, action, icon
    property var ways: []           // each [icon, name, what he finds there]
    signal boosted(int state)
    signal taken(int way)
    signal next
    signal previous
    signal closed

    TabFence {}
    component Turn: IconButton {
        height: Theme.px(96)
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.paper
        background: Rectangle { color: Theme.ink }
    }
    Turn {
        icon.name: "left"
        text: Texts.of("previous-player")
        objectName: "previous-player"
        onClicked: root.previous()
    }
    Turn {
        anchors.right: parent.right
        icon.name: "right"
        text: Texts.of("next-player")
        objectName: "next-player"
        onClicked: root.next()
    }
    Card {
        anchors { fill: parent; leftMargin: Theme.touch; rightMargin: Theme.touch }
        MouseArea { anchors.fill: parent }  // what lies below is tapped to close him
        PlayerPicture {
            id: picture
            width: Theme.px(Theme.snug ? 210 : 276)
            height: parent.height
        }
        Item {
            anchors {
                left: picture.right
                right: parent.right
                top: parent.top
                bottom: parent.bottom
                margins: Theme.px(24)
                topMargin: Theme.px(14)
                bottomMargin: Theme.px(20)
            }
            Label {
                id: title
                width: parent.width - Theme.touch
                text: root.name
                font: Theme.speech
                minimumPixelSize: Theme.figure.pixelSize
            }
            Label {
                id: place
                anchors.top: title.bottom
                text: root.place
                color: Theme.inkSoft
                objectName: "quick-place"
            }
            IconButton {
                anchors { right: parent.right; rightMargin: -Theme.px(14) }
                icon.name: "close"
                text: Texts.of("close")
                onClicked: root.closed()
            }
            Column {
                id: strips
                anchors {
                    top: place.bottom
                    topMargin: Theme.px(6)
                    left: parent.left
                    right: parent.right
                    bottom: ways.top
                    bottomMargin: Theme.px(10)
                }
                Repeater {
                    model: root.states
                    StatusStrip {
                        required property var modelData
                        required property int index
                        objectName: "strip-" + index
                        width: strips.width
                        height: strips.height / root.states.length
                        name: modelData.name
                        value: modelData.value
                        share: modelData.share
                        care: modelData.care
                        action: modelData.action
                        icon: modelData.icon
                        onBoosted: root.boosted(index)
                    }
                }
            }
            Row {
                id: ways
                anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
                spacing: Theme.px(10)
                Repeater {
                    model: root.ways
                    Card {
                        id: way
                        required property var modelData
                        required property int index
                        objectName: "way-" + index
                        onClicked: root.taken(index)
                        width: (ways.width - 2 * ways.spacing) / 3
                        height: Theme.snug ? Theme.touch : Theme.px(76)
                        color: Theme.paper
                        live: true
                        text: modelData[1]
                        Icon {
                            id: stamp
                            x: Theme.px(12)
                            anchors.verticalCenter: parent.verticalCenter
                            name: way.modelData[0]
                            size: Theme.px(26)
                            color: Theme.spotText
                        }
                        Column {
                            anchors {
                                left: stamp.right
                                leftMargin: Theme.px(10)
                                right: parent.right
                                rightMargin: Theme.px(6)
                                verticalCenter: parent.verticalCenter
                            }
                            Label { width: parent.width; text: way.modelData[1]; font: Theme.strong }
                            Label {
                                width: parent.width
                                text: way.modelData[2]
                                font: Theme.small
                                color: Theme.inkSoft
                            }
                        }
                    }
                }
            }
        }
    }
}
