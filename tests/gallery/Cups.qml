pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Gallery
import Goalward.Widgets

// A cup and its best players, and what a manager is given.
Page {
    id: page

    // Eight clubs; the first tie of each round is played.
    function club(id) { return Object.assign({ id: id }, Sample.clubs[id % 7]) }
    readonly property var rounds: [
        { name: "Quarter-finals", day: "1 December",
            ties: Array.from([0, 2, 4, 6],
                i => ({ id: i, home: club(i), away: club(i + 5), played: i === 0, won: 0, goals: [2, 2],
                    shots: [11, 10], when: "19:30" })) },
        { name: "Semi-finals", day: "8 December",
            ties: [{ id: 10, home: club(0), away: club(2), played: false, when: "Sat." },
                { id: 11, home: null, away: null }] },
        { name: "Final", day: "20 December", ties: [{ id: 20, home: null, away: null }] }
    ]

    CupLadder {
        id: ladder
        x: Theme.margin
        y: Theme.px(8)
        width: parent.width - x
        height: Theme.px(Theme.snug ? 220 : 300)
        rounds: page.rounds
        own: 0
        champions: "Winner"
        hint: "If you win"
        winner: "20 December"
    }
    CupWay {
        id: way
        anchors.top: ladder.bottom
        width: parent.width
        badge { outline: "heater"; charge: "pine" }
        next: 1
        steps: [{ round: "Quarter-final", result: "2–2 (11–10)", rival: Sample.clubs[5].short },
            { round: "Semi-final", result: "Saturday", rival: "Ny, 19:30" }, { round: "Final", rival: "" }]
    }
    Row {
        id: heroes
        anchors {
            left: parent.left
            right: parent.right
            top: way.bottom
            margins: Theme.margin
            topMargin: Theme.px(12)
        }
        height: Theme.px(230)
        spacing: Theme.px(12)
        readonly property real cell: (width - 2 * spacing) / 3
        Rectangle {
            width: heroes.cell
            height: parent.height
            color: Theme.spot
            LeaderHero {
                anchors.fill: parent
                what: "Goals"
                text: "Papadimitropoulos-Vandenberghe"
                club: Sample.clubs[5].name
                amount: "10.0"
                portrait { skin: 0; hair: 2; cut: 6; beard: 1 }
            }
        }
        Column {
            width: heroes.cell
            LeaderRow {
                width: parent.width
                rank: "2nd"
                text: "Papadimitropoulos-Vandenberghe"
                club: Sample.clubs[5]
                amount: "9.9"
            }
            LeaderRow { width: parent.width; rank: "100th"; text: "Li"; club: Sample.clubs[6]; amount: "0" }
            LeaderStrip {
                width: parent.width
                what: "Rating"
                name: "Papadimitropoulos-Vandenberghe"
                club: Sample.clubs[5].short
                amount: "10.0"
                portrait { skin: 4; cut: 2 }
            }
            SeasonBox { width: parent.width / 2; title: "Yellow cards"; amount: "125"; card: "yellow" }
        }
        Row {
            spacing: Theme.px(8)
            Repeater {
                model: 3
                DayTicket {
                    required property int index
                    width: (heroes.cell - 16) / 3
                    height: heroes.height
                    day: "Day " + (index + 5)
                    icon: "energy"
                    amount: ["250K", "2", "12,400"][index]
                    currency: "Energy drinks"
                    today: index === 1
                    claimed: index === 0
                    best: index === 2
                }
            }
        }
    }
}
