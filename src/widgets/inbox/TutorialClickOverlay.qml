import QtQuick

// Keeps fingers from the page below it, and tells that one has tried.
MouseArea {
    signal click

    anchors.fill: parent
    hoverEnabled: true
    onWheel: wheel => wheel.accepted = true
    onClicked: click()
}
