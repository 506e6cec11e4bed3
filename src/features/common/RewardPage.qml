import QtQuick
import Goalward.Widgets

// The moment in which something becomes the club's: the whole page turns to club ink, paper comes down from the stands,
// and what was won stands as large as the page allows. Holds the picture at the right.
Page {
    id: root

    default property alias picture: stage.data
    property string occasion        // what it is for
    property string head            // first line of the poster, in white
    property string prize           // second line, in the club's second colour
    property string action
    property string note
    property string option          // what else can be done with it
    property bool busy: false
    property bool figure: false     // the prize is a figure and takes the largest type
    property bool celebrated: true  // paper comes down
    property alias below: below.data
    readonly property real share: 0.52      // of the width, for the words
    signal taken
    signal optionTaken

    color: Theme.spot

    PaperRain { visible: root.celebrated; anchors.fill: parent }
    Item {
        id: stage
        anchors { top: parent.top; bottom: parent.bottom; right: parent.right }
        width: parent.width * (1 - root.share)
    }
    Column {
        id: words
        x: Theme.px(Theme.snug ? 40 : 64)
        y: Theme.px(Theme.snug ? 28 : 56)
        width: root.width * root.share - x - Theme.px(20)
        Label { width: parent.width; text: root.occasion; font: Theme.lead; color: Theme.spotInk }
        Label {
            visible: text !== ""
            width: parent.width
            text: root.head
            font: Theme.poster
            minimumPixelSize: Theme.heading.pixelSize
            color: Theme.spotInk
        }
        // Fills the measure, whatever it says.
        Label {
            width: parent.width
            height: contentHeight + topPadding
            topPadding: root.head ? -Theme.px(root.figure ? 30 : 24) : 0
            text: root.prize
            font: Theme.head(Theme.snug ? 200 : 236)
            minimumPixelSize: Theme.heading.pixelSize
            color: Theme.second
        }
        Item { id: below; width: parent.width; height: childrenRect.height }
    }
    Row {
        anchors { left: words.left; bottom: parent.bottom; bottomMargin: words.y }
        spacing: Theme.px(18)
        ActionButton {
            kind: "second"
            width: Math.max(implicitWidth, Theme.px(220))
            height: Theme.px(64)
            text: root.action
            objectName: "claim"
            enabled: !root.busy
            onClicked: root.taken()
        }
        Link {
            visible: text !== ""
            anchors.verticalCenter: parent.verticalCenter
            text: root.option
            enabled: !root.busy
            color: Theme.spotInk
            objectName: "option"
            onClicked: root.optionTaken()
        }
        Label { anchors.verticalCenter: parent.verticalCenter; text: root.note; color: Theme.spotInk }
    }
}
