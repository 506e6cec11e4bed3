import QtQuick

// Shares its room equally among the items that are visible, side by side or one below the other.
Item {
    id: root

    property bool vertical: false
    property real spacingPercentage: 0.05
    property real spacingPixel: 0           // counts instead, where it is set

    readonly property var bands: Array.from(visibleChildren)
    readonly property real extent: vertical ? height : width
    readonly property real space: spacingPixel > 0 && extent > 0 ? spacingPixel : extent * spacingPercentage
    readonly property real band: bands.length ? (extent - space * (bands.length - 1)) / bands.length : 0

    function place() {
        bands.forEach((item, k) => {
            item.x = vertical ? 0 : (band + space) * k
            item.y = vertical ? (band + space) * k : 0
            item.width = vertical ? width : band
            item.height = vertical ? band : height
        })
    }
    onBandsChanged: place()
    onBandChanged: place()
    onWidthChanged: place()
    onHeightChanged: place()
}
