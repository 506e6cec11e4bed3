import Goalward.Cards
import Goalward.Widgets

// Both teams as they play.
LineUps {
    required property MatchDayPitchUIComponent viewModel

    inks: MatchInks { home: viewModel.homeClub; away: viewModel.awayClub }
    teams: [viewModel.home, viewModel.away]
}
