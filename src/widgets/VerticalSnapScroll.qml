import QtQuick
import Goalward.Widgets

// Pages one below the other.
SnapScroll {
    function up() { scrollToIndex(currentIndex - 1) }
    function down() { scrollToIndex(currentIndex + 1) }

    orientation: ListView.Vertical
}
