import Goalward.Cards
import Goalward.Widgets

// A club's eleven on its pitch.
LineUp {
    required property Formation viewModel

    men: viewModel.pitch.men
    kit: viewModel.club
    keeperKit: viewModel.keeperKit
}
