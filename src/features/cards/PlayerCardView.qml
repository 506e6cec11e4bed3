import Goalward.Cards
import Goalward.Widgets

// The card of whom its view model shows.
PlayerCard {
    required property PlayerCardViewModel viewModel

    text: viewModel.name
    about: viewModel.age + ", " + viewModel.value
    picture.player: viewModel.picture
    potential: viewModel.potential
    condition: viewModel.condition
    groups: viewModel.groups
    instant: !viewModel.fillAnimation
}
