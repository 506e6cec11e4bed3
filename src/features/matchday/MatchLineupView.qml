import Goalward.Matchday
import Goalward.Widgets

// Both teams on one pitch.
LineUps {
    id: root

    required property MatchLineupViewModel viewModel

    inks: MatchInks { home: root.viewModel.home; away: root.viewModel.away }
    teams: [viewModel.homeTeam, viewModel.awayTeam]
}
