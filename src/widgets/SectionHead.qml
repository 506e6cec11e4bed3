import QtQuick

// A heading under a heavy rule, as above every article of the booklet. more names the page that has the rest.
Item {
    id: root

    property string text
    property string more
    property real reserved: 0   // what its owner shows at the right end
    signal moreTapped

    implicitWidth: parent ? parent.width : 0
    implicitHeight: Theme.px(Theme.snug ? 40 : 46)

    Rectangle { width: parent.width; height: Theme.px(4); color: Theme.ink }
    Label {
        anchors {
            left: parent.left
            right: link.left
            rightMargin: root.reserved
            verticalCenter: parent.verticalCenter
            verticalCenterOffset: Theme.px(2)
        }
        text: root.text
        font: Theme.figure
        Accessible.role: Accessible.Heading
    }
    ThornvaleButton {
        id: link
        visible: text !== ""
        width: visible ? implicitWidth : 0
        height: parent.height
        anchors.right: parent.right
        text: root.more
        objectName: root.objectName + "-more"
        contentItem: Label {
            text: root.more
            font: Theme.smallStrong
            color: Theme.spotText
            topPadding: Theme.px(6)
        }
        onClicked: root.moreTapped()
    }
}
