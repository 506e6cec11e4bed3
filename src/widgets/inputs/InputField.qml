import QtQuick
import QtQuick.Templates as T
import Goalward.Widgets

// A line to write on, with its name above it, or what is wrong with the text.
Item {
    id: root

    property string label
    property string error
    property alias text: field.text
    property alias placeholderText: field.placeholderText
    property alias maximumLength: field.maximumLength
    property alias field: field
    signal edited
    signal accepted
    signal finished                 // the writing: the keyboard goes elsewhere

    implicitWidth: Theme.px(320)
    implicitHeight: field.y + field.height

    Caption {
        id: head
        visible: text !== ""
        width: parent.width
        text: root.error || root.label
        wrong: root.error !== ""
    }
    T.TextField {
        id: field
        y: head.visible ? head.height + Theme.px(4) : 0
        width: parent.width
        height: Theme.touch
        leftPadding: Theme.px(14)
        rightPadding: Theme.px(14)
        verticalAlignment: TextInput.AlignVCenter
        font: Theme.strong
        color: Theme.ink
        placeholderTextColor: Theme.inkSoft
        selectionColor: Theme.spot
        selectedTextColor: Theme.spotInk
        selectByMouse: true
        Accessible.name: root.label || placeholderText
        background: Rectangle {
            color: Theme.card
            border { width: Theme.px(field.activeFocus ? 3 : 2); color: root.error !== "" ? Theme.stop : Theme.ink }
        }
        onTextEdited: root.edited()
        onAccepted: root.accepted()
        onEditingFinished: root.finished()
        Label {
            visible: field.text === "" && !field.preeditText
            anchors { fill: parent; leftMargin: field.leftPadding; rightMargin: field.rightPadding }
            text: field.placeholderText
            color: field.placeholderTextColor
        }
    }
}
