import QtQuick
import QtQuick.Templates as T
import Goalward.Widgets

// Holds what may be too long for its room. It scrolls then, and ends with a line while there is more below.
Flickable {
    id: root

    interactive: contentHeight > height
    clip: interactive
    boundsBehavior: Flickable.StopAtBounds
    T.ScrollBar.vertical: ScrollMark {}

    Hairline { parent: root; visible: !root.atYEnd; anchors.bottom: parent.bottom }
}
