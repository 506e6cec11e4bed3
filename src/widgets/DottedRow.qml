import QtQuick

// A line of a printed list: what it is about, dots, and how it stands.
ThornvaleButton {
    id: root

    property string fact

    implicitHeight: Theme.touchPx(Theme.snug ? 56 : 70)
    bleed: Theme.px(8)
    Accessible.name: text + ", " + fact

    contentItem: Item {  // qmllint disable deferred-property-id
        Label { id: title; anchors.verticalCenter: parent.verticalCenter; text: root.text }
        Dots {
            anchors { left: title.right; right: fact.left; margins: Theme.px(8); baseline: title.baseline }
            color: Theme.inkSoft
        }
        Label {
            id: fact
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            width: Math.min(implicitWidth, parent.width * 0.7)
            text: root.fact
            font: Theme.figure
        }
    }
}
