import QtQuick

// One card of a CarouselView, with its content inside. What has the keyboard in it keeps it when the card comes to the
// middle.
FocusScope {
    id: root

    readonly property CarouselView carousel: ListView.view as CarouselView
    // From 0 in the middle to 1 at the edge of the view and beyond.
    readonly property real distance: !carousel || !carousel.width ? 0
        : Math.min(1, Math.abs(2 * (x + width / 2 - carousel.contentX) / carousel.width - 1))

    width: carousel ? carousel.cellWidth : 0
    height: carousel ? carousel.height : 0
    scale: 1 - 0.25 * distance
    z: -distance
}
