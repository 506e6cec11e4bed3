pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Gallery
import Goalward.Widgets

// One match before, during and after it, for clubs that are hard to tell apart or have long names.
Page {
    id: page

    readonly property var clubs: Sample.clubs

    Flickable {
        anchors { fill: parent; margins: Theme.margin }
        contentHeight: all.height
        Column {
            id: all
            width: parent.width
            spacing: Theme.px(12)

            ScoreBoard {
                id: ahead
                width: parent.width
                home: page.clubs[5]
                away: page.clubs[6]
                hour: "19:30"
                clock: "125:14:09"
                status: "to kick-off"
                homeNote: "24th"
                awayNote: "1st"
                homeForm: "WDLL-"
                awayForm: ""
            }
            ScoreBoard {
                id: late
                width: parent.width
                home: page.clubs[1]
                away: page.clubs[4]
                homeGoals: 10
                awayGoals: 12
                clock: "90:00 +4"
                status: "Second half"
                late: true
                own: 1
                pauses: 1
                fresh: 0
                homeNote: "Castellnou 3, 14, 15, 31, 44, 58, Papadimitropoulos-Vandenberghe 60"
            }
            ScoreBoard {
                width: parent.width
                home: page.clubs[3]
                away: page.clubs[2]
                status: "Penalties"
                kicks: [[true, true, false, true], [false, true, true]]
            }
            Row {
                id: cards
                width: parent.width
                spacing: Theme.gap
                readonly property real cell: (width - 3 * spacing) / 4
                FixtureCard {
                    width: cards.cell
                    club: page.clubs[5]
                    phase: "ahead"
                    competition: "Champions cup, quarter-final, away"
                    headline: "125:00:00"
                    note: "Sunday, 15:00"
                    action: "Prepare"
                    rating: 100
                    form: "WLWDW"
                }
                FixtureCard {
                    width: cards.cell
                    club: page.clubs[3]
                    phase: "running"
                    competition: "League, at home"
                    headline: "Under way"
                    note: "Since 19:30"
                    action: "Join now"
                }
                FixtureCard {
                    width: cards.cell
                    club: page.clubs[6]
                    phase: "over"
                    competition: "League, away"
                    headline: "10–12"
                    action: "Highlights"
                }
                FixtureCard {
                    width: cards.cell
                    competition: "Domestic cup, semi-final"
                    note: "The draw is on Thursday"
                }
            }
            Row {
                id: lists
                width: parent.width
                spacing: Theme.px(28)
                readonly property real cell: (width - 2 * spacing) / 3
                Column {
                    width: lists.cell
                    FixtureRow {
                        width: parent.width
                        club: page.clubs[5]
                        venue: "away"
                        competition: "Champions cup"
                        score { phase: "over"; text: "1–1"; result: 0; shootOut: "11–10" }
                    }
                    FixtureRow {
                        width: parent.width
                        club: page.clubs[0]
                        venue: "home"
                        competition: "League"
                        score.phase: "running"
                    }
                    FixtureRow {
                        width: parent.width
                        club: page.clubs[6]
                        venue: "home"
                        competition: "League"
                        score.text: "19:30"
                        last: true
                    }
                }
                Column {
                    width: lists.cell
                    DuelRow { inks: ahead.inks; text: "Shots"; home: 0; away: 0 }
                    DuelRow { inks: ahead.inks; text: "Passes"; home: 1312; away: 66 }
                    DuelRow { inks: ahead.inks; text: "Yellow cards"; home: 0; away: 4; kind: "yellow" }
                    DuelRow { inks: late.inks; text: "Possession"; home: 49; away: 51; symbol: "%"; large: true }
                }
                Column {
                    width: lists.cell
                    spacing: Theme.px(6)
                    DuelStrip { width: parent.width; inks: ahead.inks; text: "Shots on target"; home: 0; away: 0 }
                    DuelStrip { width: parent.width; inks: ahead.inks; text: "Corners"; home: 12; away: 0 }
                    StatProgressBar {
                        width: parent.width
                        label: "Possession"
                        valueLeft: 0
                        valueRight: 100
                        symbol: "%"
                    }
                }
            }
        }
    }
}
