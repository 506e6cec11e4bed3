import QtQuick
import Goalward.Widgets

// Pages side by side.
SnapScroll {
    readonly property bool canScrollLeft: currentIndex > 0
    readonly property bool canScrollRight: currentIndex < count - 1

    orientation: ListView.Horizontal
}
