import QtQuick
import Goalward.Matchday
import Goalward.Screens
import Goalward.Widgets

// Both teams on one pitch, or that nobody has seen them yet.
Item {
    id: root

    required property MatchLineupViewModel viewModel

    MatchInks { id: colours; home: root.viewModel.home; away: root.viewModel.away }
    LineUps { anchors.fill: parent; visible: !root.viewModel.noLastFixture; inks: colours; teams: [root.viewModel.homeTeam, root.viewModel.awayTeam] }
    Notice { visible: root.viewModel.noLastFixture; width: Theme.px(560); anchors.verticalCenter: parent.verticalCenter; icon: "eye"; text: Texts.of("match-nobody-seen"); hint: Texts.of("match-nobody-seen-hint") }
}
