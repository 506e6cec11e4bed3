pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Widgets

// A player as a card to collect: his picture, a seam that fills on the way to the next rating point, and what he is
// made of.
ThornvaleButton {
    id: root

    property string size: "full"        // "full"; "small" without groups; "mini" with his name alone
    property string about
    property real potential
    property real condition: 100
    property var groups: []             // name and rating, whose bars show the way to the next point
    property bool instant: false        // the bars don't fill up before one's eyes
    property alias picture: picture
    readonly property int edge: Theme.px(size === "full" ? 10 : size === "small" ? 7 : 5)

    implicitWidth: Theme.px(({ full: 272, small: 180, mini: 116 })[size])
    implicitHeight: Theme.px(({ full: 490, small: 270, mini: 152 })[size])

    component Measure: Item {
        property alias name: name.text
        property alias value: value.text
        property int care: 0
        property real share
        property color ink: Theme.ink
        height: Theme.px(33)
        Label {
            id: name
            anchors { left: parent.left; right: value.left; verticalCenter: value.verticalCenter }
            font: Theme.small
        }
        Rectangle {
            visible: parent.care > 0
            anchors { fill: value; leftMargin: -Theme.px(6) }
            color: Theme.careGround(parent.care)
        }
        Label {
            id: value
            anchors.right: parent.right
            rightPadding: parent.care ? Theme.px(6) : 0
            font: Theme.strong
            color: Theme.careInk(parent.care)
        }
        ProgressBar {
            anchors { bottom: parent.bottom; bottomMargin: Theme.px(4) }
            width: parent.width
            height: Theme.px(4)
            targetAmount: parent.share
            fill: parent.ink
            instant: root.instant
        }
    }

    background: Rectangle { color: Theme.card }
    contentItem: Item {  // qmllint disable deferred-property-id
        PlayerPicture {
            id: picture
            anchors {
                left: parent.left
                right: parent.right
                top: parent.top
                bottom: seam.top
                margins: root.edge
                bottomMargin: 0
            }
        }
        ProgressBar {
            id: seam
            anchors {
                left: picture.left
                right: picture.right
                bottom: plate.top
                bottomMargin: Theme.px(root.size === "mini" ? 2 : 6)
            }
            height: Theme.px(root.size === "full" ? 6 : 4)
            targetAmount: picture.rating < 100 ? picture.rating % 1 : 1
            fill: Theme.ink
            instant: root.instant
        }
        Column {
            id: plate
            anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: root.edge }
            Item {
                width: parent.width
                height: title.height
                Label {
                    id: title
                    width: parent.width - (next.visible ? next.width : 0)
                    text: root.text
                    font: root.size === "mini" ? Theme.smallStrong : Theme.figure
                    minimumPixelSize: root.size === "mini" ? Theme.tag.pixelSize : Theme.px(19)
                }
                Label {
                    id: next
                    visible: root.size === "full" && picture.rating < 100
                    width: visible ? Theme.px(32) : 0
                    anchors.right: parent.right
                    horizontalAlignment: Text.AlignRight
                    text: Math.floor(picture.rating) + 1
                    font: Theme.smallStrong
                    color: Theme.inkSoft
                }
            }
            Item {
                visible: root.size !== "mini"
                width: parent.width
                height: Theme.px(24)
                Stars {
                    id: stars
                    anchors.verticalCenter: parent.verticalCenter
                    size: Theme.px(15)
                    rating: picture.rating
                    potential: root.potential
                }
                Label {
                    visible: root.size === "full"
                    anchors {
                        left: stars.right
                        leftMargin: Theme.px(6)
                        right: parent.right
                        verticalCenter: parent.verticalCenter
                    }
                    horizontalAlignment: Text.AlignRight
                    text: root.about
                    font: Theme.small
                    color: Theme.inkSoft
                }
                RefCard {
                    visible: root.size === "small" && level > 0
                    anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                    implicitHeight: Theme.px(22)
                    level: Theme.care(root.condition)
                    text: Math.round(root.condition) + "%"
                }
                Label {
                    visible: root.size === "small" && !Theme.care(root.condition)
                    anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                    text: Math.round(root.condition) + "%"
                    font: Theme.small
                    color: Theme.inkSoft
                }
            }
            Grid {
                visible: root.size === "full"
                width: parent.width
                topPadding: Theme.px(4)
                columns: 2
                columnSpacing: Theme.px(16)
                Repeater {
                    model: root.groups
                    Measure {
                        required property var modelData
                        width: (plate.width - Theme.px(16)) / 2
                        name: modelData[0]
                        value: Math.floor(modelData[1])
                        share: modelData[1] % 1
                        ink: [Theme.spotMid, Theme.spotMid, Theme.spot, Theme.ink][Theme.tier(modelData[1])]
                    }
                }
            }
            Measure {
                visible: root.size === "full"
                width: parent.width
                name: Texts.of("condition")
                value: Math.round(root.condition) + "%"
                care: Theme.care(root.condition)
                share: root.condition / 100
            }
        }
    }
}
