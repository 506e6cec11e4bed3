pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Cards
import Goalward.Live
import Goalward.Screens
import Goalward.Widgets
import "figures.js" as Figures

// Who plays, then whose pitch it is and what has happened. In a shoot-out nothing counts but the kicks.
Item {
    id: root

    required property MatchDayScreen_OverviewViewModel viewModel
    readonly property MatchBoard match: viewModel.board

    MatchInks { id: colours; home: root.match.home; away: root.match.away }
    MatchDayPitchView {
        visible: root.viewModel.ahead
        anchors { fill: parent; margins: Theme.gap; leftMargin: Theme.margin; rightMargin: Theme.margin }
        viewModel: root.viewModel.lineUps
    }
    Item {
        visible: !root.match.shootout && !root.viewModel.ahead
        anchors { fill: parent; margins: Theme.gap; leftMargin: Theme.margin; rightMargin: Theme.margin }

        DuelPitch {
            id: pitch
            anchors {
                top: parent.top
                bottom: minutes.top
                bottomMargin: Theme.px(minutes.visible && !Theme.snug ? 6 : 0)
            }
            width: Math.round(parent.width * 0.66)
            inks: colours
            share: root.match.possession
            running: root.viewModel.running
            played: root.viewModel.played
        }
        // Both clubs walk in once, at the kick-off.
        Repeater {
            model: root.viewModel.badgesShown || root.viewModel.ahead ? 0 : 2
            ClubBadge {
                id: badge
                required property int index
                size: pitch.height * 0.42
                club: index ? root.match.away : root.match.home
                edge: colours.faces[index]
                x: pitch.width * (index ? 1 + pitch.share : pitch.share) / 2 - width / 2
                y: (pitch.height - height) / 2
                SequentialAnimation {
                    running: true
                    NumberAnimation {
                        target: badge
                        property: "scale"
                        from: 0
                        to: 1
                        duration: Theme.slow
                        easing.type: Easing.OutBack
                    }
                    PauseAnimation { duration: 2000 }
                    NumberAnimation { target: badge; property: "opacity"; to: 0; duration: Theme.slow }
                    ScriptAction { script: root.viewModel.introduced() }
                }
            }
        }
        Item {
            anchors {
                left: pitch.right
                leftMargin: Theme.px(28)
                right: parent.right
                top: parent.top
                bottom: pitch.bottom
            }
            Column {
                visible: !root.match.replay && !offer.visible
                width: parent.width
                SectionHead { text: Texts.of("match-figures") }
                Repeater {
                    model: ["shots", "on-target", "saves", "corners", "passes", "fouls", "yellow-cards", "red-cards"]
                    DuelRow {
                        required property string modelData
                        readonly property var figures: Figures.both(root.match.figures, modelData)
                        text: Texts.of(modelData)
                        home: figures[0]
                        away: figures[1]
                        kind: ({ fouls: "plain", "yellow-cards": "yellow", "red-cards": "red" })[modelData] ?? ""
                        inks: colours
                    }
                }
            }
            Moments {
                visible: root.match.replay
                anchors.fill: parent
                told: root.viewModel.told
                count: root.viewModel.highlights.moments
            }
            ChangeOffer {
                id: offer
                readonly property QuickSubs change: root.viewModel.quickSubs
                visible: change.offered
                anchors.fill: parent
                reason: change.reason
                off: change.off
                on: change.on
                remaining: change.remaining
                busy: change.busy
                objectName: "offer"
                onAccepted: change.accept()
                onDeclined: change.decline()
            }
        }
        NinetyMinutes {
            id: minutes
            visible: !Theme.snug && !root.match.replay
            width: parent.width
            anchors.bottom: parent.bottom
            height: visible ? implicitHeight : 0
            inks: colours
            minute: root.match.minute
            events: root.viewModel.timeline.events
        }
    }
    Repeater {
        model: root.match.shootout ? 2 : 0
        Rectangle {
            id: half
            required property int index
            readonly property color face: colours.faces[index]
            x: index ? root.width / 2 : 0
            width: root.width / 2
            height: root.height
            color: colours.grounds[index]
            Label {
                anchors {
                    horizontalCenter: parent.horizontalCenter
                    verticalCenter: parent.verticalCenter
                    verticalCenterOffset: -Theme.px(Theme.snug ? 30 : 44)
                }
                text: half.index ? root.match.awayPenalties : root.match.homePenalties
                font: Theme.giant
                color: half.face
                objectName: half.index ? "away-penalties" : "home-penalties"
            }
            ShootoutMarks {
                anchors {
                    horizontalCenter: parent.horizontalCenter
                    bottom: parent.bottom
                    bottomMargin: Theme.px(Theme.snug ? 14 : 28)
                }
                kicks: root.match.kicks[half.index] ?? []
                face: half.face
                size: Theme.px(Theme.snug ? 44 : 64)
            }
        }
    }
}
