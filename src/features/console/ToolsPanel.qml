pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Templates as T
import Goalward.Console
import Goalward.Widgets

// The pages of the console's tools. Their categories take turns in two columns where there is room.
Rectangle {
    id: root

    required property TSIDCMiscWindow tools
    readonly property int columns: width < Theme.px(620) ? 1 : 2

    color: Theme.card

    TabStrip {
        id: strip
        visible: count > 1
        anchors { left: parent.left; right: parent.right; leftMargin: Theme.px(20); rightMargin: Theme.px(20) }
        height: visible ? implicitHeight : 0
        Repeater { model: root.tools.pages; Tab { required property int index; text: index + 1 } }
    }
    Flickable {
        anchors { fill: parent; topMargin: strip.height; leftMargin: Theme.px(20); rightMargin: Theme.px(20) }
        contentHeight: sides.height
        boundsBehavior: Flickable.StopAtBounds
        clip: true
        Row {
            id: sides
            spacing: Theme.px(24)
            Repeater {
                model: root.columns
                Column {
                    id: side
                    required property int index
                    width: (root.width - Theme.px(40) - (root.columns - 1) * sides.spacing) / root.columns
                    Repeater {
                        model: (root.tools.pages[Math.max(0, strip.currentIndex)]?.categories ?? [])
                            .filter((category, i) => i % root.columns === side.index)
                        ToolCategory {
                            required property TSIDCPageCategory modelData
                            width: side.width
                            category: modelData
                        }
                    }
                }
            }
        }
        T.ScrollBar.vertical: ScrollMark {}
    }
}
