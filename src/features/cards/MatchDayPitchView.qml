import Goalward.Cards
import Goalward.Widgets

// Both teams as they play.
LineUps {
    id: root

    required property MatchDayPitchUIComponent viewModel

    inks: MatchInks { home: root.viewModel.homeClub; away: root.viewModel.awayClub }
    teams: [viewModel.home, viewModel.away]
}
