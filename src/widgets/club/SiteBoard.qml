import QtQuick
import Goalward.Screens
import Goalward.Widgets

// The builders' sign: what they are at and how to have it sooner, or that they are free.
Card {
    id: root

    property string part        // empty while the builders are free
    property string remaining
    property real share
    property string price       // in credits; without one the builders take their time
    property string saving      // of a watched advert
    signal advertTapped
    signal finishTapped

    tone: "second"
    width: !part ? free.width + Theme.px(40) : doing.visible ? Theme.px(Theme.snug ? 560 : 590) : Theme.px(300)
    height: Theme.px(Theme.snug ? 92 : 108)

    Column {
        id: free
        visible: root.part === ""
        x: Theme.px(20)
        anchors.verticalCenter: parent.verticalCenter
        Label { text: Texts.of("builders-free"); font: Theme.heading; color: root.face }
        Label { text: Texts.of("builders-free-hint"); color: root.face }
    }
    Column {
        visible: root.part !== ""
        anchors { left: parent.left; leftMargin: Theme.px(20); right: doing.visible ? doing.left : parent.right; rightMargin: Theme.px(20); verticalCenter: parent.verticalCenter }
        Label { width: parent.width; text: root.part; font: Theme.strong; color: root.face }
        Label { width: parent.width; text: root.remaining; font: Theme.title; minimumPixelSize: Theme.figure.pixelSize; color: root.face; height: implicitHeight * 0.94; objectName: "remaining" }
        ProgressBar { width: parent.width; targetAmount: root.share; fill: root.face; track: Theme.mix(Theme.second, root.face, 0.24) }
    }
    Row {
        id: doing
        visible: root.part !== "" && root.price !== ""
        anchors { right: parent.right; rightMargin: Theme.px(20); verticalCenter: parent.verticalCenter }
        spacing: Theme.px(10)
        ActionButton { horizontalPadding: Theme.px(16); kind: "line"; icon.name: "play"; text: root.saving; onClicked: root.advertTapped() }
        SpecialButton { text: Texts.of("finish-now"); icon.name: "credits"; specialText: root.price; onClicked: root.finishTapped() }
    }
}
