pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Gallery
import Goalward.Widgets

// Covers in the club's ink, the news below them, and what a club is given.
Page {
    id: page

    property string phase: "over"

    FixtureCover {
        id: cover
        x: Theme.margin
        y: Theme.gap
        width: parent.width * 0.5
        height: parent.height * 0.56
        home: Sample.clubs[5]
        away: Sample.clubs[6]
        phase: page.phase
        competition: "Champions cup, semi-final"
        headline: page.phase === "over" ? "10–2" : "In 125 days"
        note: "11–10 on penalties"
        action: "Watch the highlights"
    }
    NewsTicker {
        anchors { left: cover.left; right: cover.right; top: cover.bottom }
        breakingTitle: "Stop the press"
        breaking: "Papadimitropoulos-Vandenberghe joins Wold & Saltmarsh United Rovers for a record sum"
        typed: 0.8
    }
    FoundingCover {
        anchors {
            left: cover.right
            leftMargin: Theme.gap
            right: parent.right
            rightMargin: Theme.margin
            top: cover.top
        }
        height: cover.height
        founder: "Founded by Bartholomäus Oosterveen"
        club: "Wold & Saltmarsh"
        ground: "Wold & Saltmarsh Park"
        note: "Full house"
        badge: Sample.clubs[5]
        home: Sample.clubs[5]
        away: Sample.clubs[6]
    }
    Row {
        anchors {
            left: cover.left
            right: parent.right
            rightMargin: Theme.margin
            bottom: parent.bottom
            bottomMargin: Theme.gap
        }
        height: Theme.px(Theme.snug ? 90 : 150)
        spacing: Theme.gap
        EventCard {
            width: Theme.px(190)
            height: parent.height
            title: "Weekend Cup of the Northern Coast"
            line: "Three matches a day"
            remaining: "23 h 59 min"
            action: "Enter again"
        }
        EventCard {
            width: Theme.px(190)
            height: parent.height
            icon: "target"
            title: "Golden Boot"
            remaining: "2 min"
        }
        Banknote { height: parent.height * 0.8; badge { outline: "heater"; charge: "pine" } }
        Ticket {
            width: Theme.px(430)
            height: parent.height * 0.8
            icon: "energy"
            amount: "100"
            name: "Energy drinks"
        }
    }
    PaperRain { anchors.fill: cover }
}
