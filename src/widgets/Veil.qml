import QtQuick

// Darkens what lies below and keeps every touch from it.
Rectangle {
    signal tapped

    anchors.fill: parent
    color: Theme.veil

    Behavior on opacity { NumberAnimation { duration: Theme.quick } }
    TutorialClickOverlay { onClick: parent.tapped() }
}
