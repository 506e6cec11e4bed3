pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Widgets

// What stands around every page: the running head with the club's balances, the contents page, and on the club's own
// page the bar of the main screens.
FocusScope {
    id: root

    default property alias content: body.data
    property string title           // without one the club's name stands there
    property string note
    property int grows: -1          // the balance that counts up
    property string gained
    property int quality: 4         // of the connection, 0 to 4
    property bool menuOpen: false
    readonly property var balances: [["credits", "Credits", "1,240"], ["cash", "Cash", "3.86M"],
        ["energy", "Energy", "17"], ["aid", "First aid", "4"]]
    // What waits behind each; a closed one has -1.
    readonly property var tabs: [["home", "Club", 0], ["squad", "Squad", 0], ["tactics", "Tactics", 0],
        ["transfer", "Transfers", 2], ["trophy", "Competitions", 0], ["training", "Training", 0], ["shop", "Shop", -1]]
    readonly property var contents: [
        { icon: "home", text: "Club", fact: "3rd in the league" },
        { icon: "squad", text: "Squad", fact: "1 injured", level: 2 },
        { icon: "tactics", text: "Tactics", fact: "4-2-3-1" },
        { icon: "training", text: "Training", fact: "2 free places", level: 1 },
        { icon: "transfer", text: "Transfers", group: true, open: true },
        { text: "Auctions", count: 2, sub: true },
        { text: "Scouting", fact: "Report is ready", count: 1, sub: true },
        { text: "My deals", fact: "5 running", sub: true },
        { icon: "trophy", text: "Competitions", group: true, open: false },
        { icon: "stadium", text: "Facilities", fact: "Ready in 3 h" },
        { icon: "cash", text: "Finances", fact: "+86K a week" },
        { icon: "target", text: "Objectives", count: 1 },
        { icon: "news", text: "News", count: 12 },
        { icon: "shop", text: "Shop", fact: "1 gift" }
    ]

    anchors.fill: parent

    TopBar {
        id: top
        badge { outline: "heater"; charge: "pine"; field: Theme.spot; figure: Theme.second }
        club: "Tarnmoor Athletic"
        title: root.title
        note: root.note
        menuOpen: root.menuOpen
        onMenuTapped: root.menuOpen = !root.menuOpen
        Repeater {
            model: root.balances
            Balance {
                required property var modelData
                required property int index
                icon.name: modelData[0]
                text: modelData[1]
                amount: modelData[2]
                gained: index === root.grows ? root.gained : ""
            }
        }
        IconButton { anchors.verticalCenter: parent.verticalCenter; icon.name: "shop"; text: "Shop"; count: 1 }
        IconButton { anchors.verticalCenter: parent.verticalCenter; icon.name: "settings"; text: "Settings" }
        IconButton {
            visible: root.title !== ""
            anchors.verticalCenter: parent.verticalCenter
            icon.name: "home"
            text: "Club"
        }
        SignalMark { anchors.verticalCenter: parent.verticalCenter; level: root.quality }
    }
    Item {
        id: body
        anchors {
            top: top.bottom
            bottom: tabs.visible ? tabs.top : parent.bottom
            left: parent.left
            right: parent.right
        }
    }
    NavTabs {
        id: tabs
        visible: root.title === ""
        anchors.bottom: parent.bottom
        Repeater {
            model: root.tabs
            NavTab {
                required property var modelData
                icon.name: modelData[0]
                text: modelData[1]
                count: modelData[2]
                enabled: count >= 0
            }
        }
    }
    Item {
        anchors { fill: parent; topMargin: top.height }
        LeftMenu {
            open: root.menuOpen
            onClosed: root.menuOpen = false
            Repeater {
                model: root.contents
                MenuRow {
                    required property var modelData
                    required property int index
                    icon.name: modelData.icon ?? ""
                    text: modelData.text
                    fact: modelData.fact ?? ""
                    level: modelData.level ?? 0
                    count: modelData.count ?? 0
                    sub: modelData.sub ?? false
                    group: modelData.group ?? false
                    open: modelData.open ?? false
                    checked: modelData.text === (root.title || "Club")
                }
            }
        }
    }
}
