import QtQuick
import Goalward.Gallery
import Goalward.Widgets

// The frame of every screen: top bar, tabs, left menu.
Page {
    id: page

    property bool menuOpen: false

    TopBar {
        id: top
        club: Sample.clubs[0].name
        badge { outline: "heater"; charge: "pine"; field: Theme.spot; figure: Theme.second }
        note: "Tuesday 14 October, day 14 of 30"
        onMenuTapped: page.menuOpen = !page.menuOpen
        Balance { icon.name: "credits"; amount: "1,240"; text: "Credits" }
        Balance { icon.name: "cash"; amount: "3.86M"; text: "Cash" }
        Balance { icon.name: "energy"; amount: "17"; text: "Condition boosts" }
        Balance { icon.name: "aid"; amount: "4"; text: "Physio's bags" }
        IconButton { icon.name: "shop"; text: "Shop"; anchors.verticalCenter: parent.verticalCenter }
        IconButton { icon.name: "settings"; text: "Settings"; anchors.verticalCenter: parent.verticalCenter }
        Icon {
            name: "signal4"
            size: Theme.px(18)
            color: Theme.inkSoft
            anchors.verticalCenter: parent.verticalCenter
        }
    }
    Column {
        anchors { top: top.bottom; left: parent.left; right: parent.right; margins: Theme.margin; topMargin: Theme.gap }
        SectionHead { text: "Before kick-off"; more: "All messages" }
        NoteRow {
            width: parent.width
            icon.name: "squad"
            text: "Demirhan is injured, Mensarah is fit"
            source: "Assistant manager"
            count: 3
        }
        NoteRow { width: parent.width; icon.name: "target"; text: "Win by two goals"; source: "Objectives"; count: 1 }
        NoteRow {
            width: parent.width
            icon.name: "mail"
            text: "Your scout is back from Vallorby"
            source: "News"
            count: 112
            last: true
        }
    }
    NavTabs {
        anchors.bottom: parent.bottom
        NavTab { icon.name: "home"; text: "Club" }
        NavTab { icon.name: "squad"; text: "Squad" }
        NavTab { icon.name: "tactics"; text: "Tactics" }
        NavTab { icon.name: "transfer"; text: "Transfers"; count: 2 }
        NavTab { icon.name: "trophy"; text: "Competitions" }
        NavTab { icon.name: "training"; text: "Training" }
        NavTab { icon.name: "shop"; text: "Shop"; enabled: false }
    }
    Item {
        anchors { fill: parent; topMargin: top.height }
        LeftMenu {
            open: page.menuOpen
            onClosed: page.menuOpen = false
            MenuRow { icon.name: "home"; text: "Club"; fact: "3rd"; checked: true }
            MenuRow { icon.name: "squad"; text: "Squad"; fact: "1 injured" }
            MenuRow { icon.name: "tactics"; text: "Tactics"; fact: "4-2-3-1" }
            MenuRow { icon.name: "training"; text: "Training"; fact: "2 free places" }
            MenuRow { icon.name: "transfer"; text: "Transfers"; group: true; open: true }
            MenuRow { sub: true; text: "Auctions"; fact: "2 to claim" }
            MenuRow { sub: true; text: "Scouting"; fact: "Report is ready" }
            MenuRow { sub: true; text: "My deals"; fact: "5 running" }
            MenuRow { icon.name: "trophy"; text: "Competitions"; group: true }
            MenuRow { icon.name: "stadium"; text: "Facilities"; fact: "Ready in 3 h" }
            MenuRow { icon.name: "cash"; text: "Finances"; fact: "3.86M" }
            MenuRow { icon.name: "target"; text: "Objectives"; fact: "1 done" }
            MenuRow { icon.name: "news"; text: "News"; count: 12 }
            MenuRow { icon.name: "shop"; text: "Shop" }
        }
    }
}
