pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Frame
import Goalward.Inbox
import Goalward.Screens
import Goalward.Widgets

// The bars and the menu around every screen of the game. The club's colours come from here.
Page {
    id: frame

    required property NavigationBarViewModel viewModel
    required property LeftMenuViewModel menu
    required property AssistantManagerNotificationHandlerViewModel messages
    readonly property Item room: room
    readonly property Page page: viewModel.screen as Page

    Keys.onEscapePressed: event => closeMenu(event)
    Keys.onBackPressed: event => closeMenu(event)
    function closeMenu(event) {
        event.accepted = menu.open
        if (menu.open)
            menu.flipState()
    }

    ClubInk { look: frame.viewModel.kit }
    TopBar {
        id: top
        visible: frame.viewModel.visible
        badge.club: frame.viewModel.badge
        club: frame.viewModel.atHome ? frame.viewModel.clubName : ""
        title: frame.page?.title || frame.viewModel.title
        note: frame.page?.note ?? ""
        menuOpen: frame.menu.open
        onMenuTapped: frame.menu.flipState()
        onBackTapped: frame.viewModel.back()

        Repeater {
            model: frame.viewModel.balances
            Balance {
                required property TopBarBoxUI modelData
                icon.name: modelData.icon
                text: modelData.name
                amount: modelData.amount
                whole: modelData.whole
                gained: modelData.gained
                objectName: modelData.icon
                onClicked: modelData.goToShop()
            }
        }
        IconButton {
            visible: !Theme.narrow
            anchors.verticalCenter: parent.verticalCenter
            icon.name: "shop"
            text: Texts.of("shop")
            objectName: "shop"
            onClicked: frame.viewModel.shop()
        }
        IconButton {
            visible: frame.viewModel.feedback.enabled
            anchors.verticalCenter: parent.verticalCenter
            icon.name: "pencil"
            text: Texts.of("feedback")
            objectName: "support"
            onClicked: frame.viewModel.feedback.toggle()
        }
        IconButton {
            anchors.verticalCenter: parent.verticalCenter
            icon.name: "settings"
            text: Texts.of("settings")
            objectName: "settings"
            onClicked: frame.viewModel.settings()
        }
        IconButton {
            visible: !frame.viewModel.atHome
            anchors.verticalCenter: parent.verticalCenter
            icon.name: "home"
            text: Texts.of("screen-name-club-overview")
            objectName: "home"
            onClicked: frame.viewModel.home()
        }
        SignalMark { anchors.verticalCenter: parent.verticalCenter; level: frame.viewModel.connection }
    }
    Item {
        id: room
        anchors {
            fill: parent
            topMargin: top.visible ? top.height : 0
            bottomMargin: tabs.visible ? tabs.height : 0
            leftMargin: Theme.safeLeft
            rightMargin: Theme.safeRight
        }
    }
    NavTabs {
        id: tabs
        readonly property int shown: frame.viewModel.tabs.current
        visible: frame.viewModel.visible && frame.viewModel.tabs.visible
        anchors.bottom: parent.bottom
        leftPadding: Theme.safeLeft
        rightPadding: Theme.safeRight
        onShownChanged: setCurrentIndex(shown)
        Component.onCompleted: setCurrentIndex(shown)
        Repeater {
            model: frame.viewModel.tabs.tabs
            NavTab {
                required property TabToggle modelData
                required property int index
                icon.name: modelData.icon
                text: Texts.of(modelData.key)
                count: modelData.count
                objectName: "tab-" + modelData.icon
                onClicked: if (!frame.viewModel.tabs.press(index)) tabs.setCurrentIndex(tabs.shown)
            }
        }
    }
    AssistantManagerNotificationHandlerView {
        parent: frame.Window.contentItem ?? frame   // above the sheets, too
        z: 1
        viewModel: frame.messages
    }
    FeedbackSheet {
        anchors { right: parent.right; top: top.bottom; margins: Theme.px(12) }
        form: frame.viewModel.feedback
    }
    Item {
        anchors { fill: parent; topMargin: top.height }
        LeftMenu {
            id: contents
            open: frame.menu.open
            onClosed: if (open) frame.menu.flipState()
            Repeater {
                model: contents.wasOpened ? frame.menu.rows : []
                MenuRow {
                    required property LeftMenuRow modelData
                    visible: modelData.shown
                    icon.name: modelData.icon
                    text: modelData.text
                    fact: modelData.notification
                    level: modelData.level
                    count: modelData.count
                    sub: modelData.isSubRow
                    group: modelData.isGroup
                    open: modelData.expanded
                    checked: modelData.highlighted
                    objectName: "menu-" + modelData.name
                    onClicked: { frame.menu.press(modelData); contents.reveal(this) }
                }
            }
        }
    }
}
