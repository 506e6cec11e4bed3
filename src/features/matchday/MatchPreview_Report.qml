pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Matchday
import Goalward.Screens
import Goalward.Widgets

// The best players of a club's last match, lined up by quality; of both clubs where neither is the manager's.
Item {
    id: root

    required property MatchPreview_ReportTabViewModel viewModel
    readonly property var sides: [
        { club: viewModel.home, players: viewModel.homeBest },
        { club: viewModel.away, players: viewModel.awayBest }
    ].filter(side => side.players.length > 0)

    FetchedArea {
        anchors.fill: parent
        fetching: root.viewModel.fetching
        empty: !root.viewModel.known
        text: Texts.of("match-not-scouted")
        plain: true
    }
    Row {
        id: halves
        anchors.fill: parent
        spacing: Theme.px(40)
        Repeater {
            model: root.sides
            Item {
                id: side
                required property var modelData
                width: (halves.width + halves.spacing) / root.sides.length - halves.spacing
                height: root.height
                SectionHead {
                    id: head
                    text: Texts.of("match-report-assistant-report", { club: side.modelData.club.name ?? "" })
                }
                Row {
                    id: posters
                    anchors {
                        top: head.bottom
                        topMargin: Theme.px(4)
                        bottom: parent.bottom
                        left: parent.left
                        right: parent.right
                    }
                    spacing: Theme.gap
                    Repeater {
                        model: side.modelData.players
                        KeyPlayerPoster {
                            required property KeyPlayer modelData
                            required property int index
                            player: modelData
                            objectName: "best-" + index
                            width: Math.floor((posters.width + posters.spacing) / side.modelData.players.length
                                - posters.spacing)
                            height: Math.round(posters.height * (1 - index * (Theme.snug ? 0.03 : 0.055)))
                            y: posters.height - height
                        }
                    }
                }
            }
        }
    }
}
