import QtQuick
import Goalward.Widgets

// Prints every page in the colours of a record, be it a club's, a kit's or a badge's, until another one follows.
Item {
    id: root

    property var look

    Binding {
        target: Theme
        property: "clubFirst"
        value: root.look?.first ?? Theme.clubFirst
        restoreMode: Binding.RestoreNone
    }
    Binding {
        target: Theme
        property: "clubSecond"
        value: root.look?.second ?? Theme.clubSecond
        restoreMode: Binding.RestoreNone
    }
    // Seen between two scenes, while neither has a page.
    Binding { target: root.Window.window; property: "color"; value: Theme.paper; restoreMode: Binding.RestoreNone }
}
