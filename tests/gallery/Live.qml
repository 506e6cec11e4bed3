pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Gallery
import Goalward.Widgets

// What speaks of a running match. A chance takes the whole page.
Page {
    id: page

    property int beat: 0
    property string outcome: "goal"
    readonly property MatchInks inks: MatchInks { home: Sample.clubs[0]; away: Sample.clubs[5] }

    Column {
        id: voices
        width: parent.width
        spacing: Theme.px(8)
        Item { width: 1; height: Theme.px(30) }
        CommentaryBar {
            width: parent.width
            inks: page.inks
            side: 1
            mark: "goal"
            text: "Papadimitropoulos-Vandenberghe heads it in from the edge of the area after a corner"
            player: ({ name: Sample.players[1].name, about: Sample.players[1].about, rating: 100, skin: 0, hair: 2,
                cut: 6, beard: 1 })
        }
        CommentaryBar {
            width: parent.width
            inks: page.inks
            icon: "whistle"
            text: "Half-time. The dressing room is yours"
            seconds: 24
        }
        CommentaryBar {
            width: parent.width
            inks: page.inks
            alarm: true
            icon: "warning"
            text: "Nobody is left on the bench"
        }
    }
    DuelPitch {
        id: pitch
        anchors {
            left: parent.left
            leftMargin: Theme.margin
            top: voices.bottom
            topMargin: Theme.gap
            bottom: minutes.top
            bottomMargin: Theme.px(8)
        }
        width: parent.width * 0.56
        inks: page.inks
        share: 0.93
        played: "home-left-wing"
    }
    ChangeOffer {
        anchors {
            left: pitch.right
            leftMargin: Theme.gap
            right: parent.right
            rightMargin: Theme.margin
            top: pitch.top
            bottom: pitch.bottom
        }
        reason: "No legs left since the 58th minute"
        remaining: 3
        off: page.man(1, 0, 48)
        on: page.man(0, 100, 100)
    }
    NinetyMinutes {
        id: minutes
        anchors {
            left: parent.left
            right: parent.right
            bottom: parent.bottom
            margins: Theme.margin
            bottomMargin: Theme.px(12)
        }
        inks: page.inks
        minute: 93
        events: [
            { minute: 1, side: 0, kind: "goal" },
            { minute: 44, side: 1, kind: "yellow" },
            { minute: 45, side: 0, kind: "red" },
            { minute: 67, side: 1, kind: "change" },
            { minute: 90, side: 1, kind: "goal" }
        ]
    }
    BigMoment {
        visible: page.beat > 0
        anchors.fill: parent
        beat: page.beat
        inks: page.inks
        side: 1
        outcome: page.outcome
        texts: ["Papadimitropoulos-Vandenberghe shoots from thirty metres", page.outcome === "goal" ? "Goal" : "Saved",
            "He takes it on his chest, turns past two men and sends it into the far corner"]
        striker: Sample.players[1]
        keeper: Sample.players[2]
        when: "90+4, Wold & Saltmarsh"
        goals: [3, 58, 94]
    }
    function man(number, condition, rating) {
        return Object.assign({}, Sample.players[number], { place: "DMC", condition: condition, rating: rating })
    }
}
