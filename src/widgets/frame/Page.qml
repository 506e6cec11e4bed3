import QtQuick
import Goalward.Widgets

// The sheet that every screen is printed on. It tells the theme the window's size.
Rectangle {
    id: page

    // What the running head above says in place of the screen's own title, and beside it.
    property string title
    property string note

    color: Theme.paper
    clip: true
    // On a page that has just come, the first Tab leads into it rather than to the bars around it.
    Keys.onTabPressed: event => {
        event.accepted = page.Window.activeFocusItem === page
        if (event.accepted)
            page.nextItemInFocusChain().forceActiveFocus(Qt.TabFocusReason)
    }

    Binding {
        target: Theme
        property: "viewWidth"
        value: page.Window.width || Theme.viewWidth
        restoreMode: Binding.RestoreNone
    }
    Binding {
        target: Theme
        property: "viewHeight"
        value: page.Window.height || Theme.viewHeight
        restoreMode: Binding.RestoreNone
    }
}
