import QtQuick
import Goalward.Widgets

// The sheet that every screen is printed on. It tells the theme the window's size.
Rectangle {
    id: page

    color: Theme.paper
    clip: true

    Binding { target: Theme; property: "viewWidth"; value: page.Window.width; when: page.Window.width > 0; restoreMode: Binding.RestoreNone }
    Binding { target: Theme; property: "viewHeight"; value: page.Window.height; when: page.Window.height > 0; restoreMode: Binding.RestoreNone }
}
