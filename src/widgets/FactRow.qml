import QtQuick

// One fact about a club, and what its manager can do about it.
Item {
    id: root

    property string name
    property string value
    property string action
    property var flag: null
    property bool ruled: true
    property bool wrong: false      // its name says what is
    signal tapped

    implicitHeight: Math.max(action ? 44 : 0, Theme.px(Theme.snug ? 46 : 56))

    Column {
        anchors {
            left: parent.left
            right: link.left
            rightMargin: Theme.px(10)
            verticalCenter: parent.verticalCenter
        }
        Caption { width: parent.width; text: root.name; wrong: root.wrong }
        Row {
            spacing: Theme.px(8)
            width: parent.width
            Flag { visible: root.flag !== null; anchors.verticalCenter: parent.verticalCenter; flag: root.flag || [] }
            Label { width: Math.min(implicitWidth, parent.width - x); text: root.value; font: Theme.strong }
        }
    }
    ThornvaleButton {
        id: link
        visible: root.action !== ""
        anchors.right: parent.right
        width: visible ? implicitWidth : 0
        height: parent.height
        leftPadding: Theme.px(12)
        text: root.action
        objectName: root.objectName + "-action"
        contentItem: Label {
            text: root.action
            font: Theme.smallStrong
            color: Theme.spotText
        }
        onClicked: root.tapped()
    }
    Hairline { visible: root.ruled; anchors.bottom: parent.bottom }
}
