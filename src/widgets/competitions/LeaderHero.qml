import QtQuick
import Goalward.Widgets

// The first of a list of honour: his figure as large as it gets, and his face. Stands on club ink.
ThornvaleButton {
    id: root

    property alias portrait: face
    property string what
    property string club
    property string amount

    contentItem: Item {  // qmllint disable deferred-property-id
        clip: true
        Portrait {
            id: face
            anchors { right: parent.right; rightMargin: -Theme.px(14); bottom: parent.bottom }
            width: Math.min(parent.height * 0.92, parent.width * 0.64)
            height: width
            edge: Theme.px(4)
        }
        Label {
            id: title
            x: Theme.px(24)
            y: Theme.px(Theme.snug ? 10 : 20)
            text: root.what
            font: Theme.lead
            color: Theme.spotInk
        }
        Label {
            anchors { left: title.left; top: title.bottom; topMargin: -Theme.px(Theme.snug ? 10 : 16) }
            width: parent.width * (text.length > 3 ? 0.42 : 0.6)
            text: root.amount
            font: Theme.head(Theme.snug ? 84 : 132)
            minimumPixelSize: Theme.title.pixelSize
            color: Theme.second
        }
        Column {
            anchors {
                left: title.left
                right: face.left
                rightMargin: Theme.px(4)
                bottom: parent.bottom
                bottomMargin: Theme.px(Theme.snug ? 8 : 18)
            }
            Label {
                width: parent.width
                text: root.text
                font: Theme.heading
                minimumPixelSize: Theme.strong.pixelSize
                color: Theme.spotInk
            }
            Label { width: parent.width; text: root.club; font: Theme.small; color: Theme.spotInk }
        }
    }
}
