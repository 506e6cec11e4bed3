pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Widgets

// Both teams on one pitch with how everybody plays, or has played; the substitutes stand below it.
Item {
    id: root

    property MatchInks inks
    // Hosts and guests: formation, men and bench. Each man: name, number, mark from 0 to 10 or else his rating, during
    // the match his condition; on the pitch column 0 to 6 and row 0 to 8 from his own goal.
    property var teams: []
    // The lines of a team, evenly apart: two that are next to each other would cover one another's names.
    readonly property var lines: [0, 1].map(
        side => [...new Set((teams[side]?.men ?? []).map(man => man.row))].sort((a, b) => a - b))

    component Bench: Item {
        id: bench
        property int side
        readonly property var team: root.teams[side]
        readonly property int edge: side ? Text.AlignRight : Text.AlignLeft
        anchors.bottom: parent.bottom
        width: parent.width / 2 - Theme.px(12)
        height: Theme.px(Theme.snug ? 38 : 46)
        Label {
            id: formation
            anchors {
                left: bench.side ? undefined : parent.left
                right: bench.side ? parent.right : undefined
                verticalCenter: parent.verticalCenter
            }
            text: bench.team?.formation ?? ""
            font: Theme.heading
        }
        Row {
            anchors {
                left: bench.side ? parent.left : formation.right
                right: bench.side ? formation.left : parent.right
                leftMargin: bench.side ? 0 : Theme.px(20)
                rightMargin: bench.side ? Theme.px(20) : 0
                verticalCenter: parent.verticalCenter
            }
            layoutDirection: bench.side ? Qt.RightToLeft : Qt.LeftToRight
            Repeater {
                model: bench.team?.bench ?? []
                Column {
                    id: man
                    required property var modelData
                    readonly property bool played: modelData.mark >= 0
                    visible: modelData.name !== ""     // a team may bring fewer
                    width: parent.width / 5
                    Label {
                        width: parent.width - Theme.px(6)
                        horizontalAlignment: bench.edge
                        text: man.modelData.number
                            + (man.played ? "  " + man.modelData.mark.toLocaleString(Qt.locale(), "f", 1) : "")
                        font: Theme.strong
                        color: man.played ? Theme.ink : Theme.inkSoft
                    }
                    Label {
                        width: parent.width - Theme.px(6)
                        horizontalAlignment: bench.edge
                        text: man.modelData.name
                        font: man.played ? Theme.smallStrong : Theme.small
                        color: man.played ? Theme.ink : Theme.inkSoft
                    }
                }
            }
        }
    }
    Bench { side: 0 }
    Bench { anchors.right: parent.right; side: 1 }
    DuelPitch {
        id: pitch
        anchors { fill: parent; bottomMargin: Theme.px(Theme.snug ? 42 : 56) }
        inks: root.inks
        figures: false
        component Man: PitchMan {
            required property var modelData
            property int side
            readonly property var lines: root.lines[side]
            readonly property real step: 0.39 / Math.max(1, lines.length - 1)
            readonly property real depth: 0.055 + lines.indexOf(modelData.row) * step
            size: Theme.px((Theme.snug ? 38 : 48) - (stats ? 10 : 0))
            width: Math.min(Theme.px(116), pitch.width * step)
            x: pitch.width * (side ? 1 - depth : depth) - width / 2
            y: pitch.height * (0.115 + (side ? 6 - modelData.column : modelData.column) / 6 * 0.77) - height / 2
            stats: modelData.stats ?? ""
            name: modelData.name
            mark: modelData.mark
            rating: modelData.rating ?? -1
            condition: modelData.condition ?? -1
            shirt { number: modelData.number; body: root.inks.shirts[side]; figure: root.inks.trims[side] }
        }
        Repeater { model: root.teams[0]?.men ?? []; Man {} }
        Repeater { model: root.teams[1]?.men ?? []; Man { side: 1 } }
    }
}
