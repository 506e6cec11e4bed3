import QtQuick
import Goalward.Gallery
import Goalward.Widgets

// The frame of every screen, and what waits for the manager on his club's page.
Page {
    property alias menuOpen: frame.menuOpen

    GameFrame {
        id: frame
        note: "Tuesday 14 October, day 14 of 30"
        Column {
            anchors { fill: parent; margins: Theme.margin; topMargin: Theme.gap }
            SectionHead { text: "Before kick-off"; more: "All messages" }
            NoteRow {
                width: parent.width
                icon.name: "squad"
                text: "Demirhan is injured, Mensarah is fit"
                source: "Assistant manager"
                count: 3
            }
            NoteRow {
                width: parent.width
                icon.name: "target"
                text: "Win by two goals"
                source: "Objectives"
                count: 1
            }
            NoteRow {
                width: parent.width
                icon.name: "mail"
                text: "Your scout is back from Vallorby"
                source: "News"
                count: 112
                last: true
            }
        }
    }
}
