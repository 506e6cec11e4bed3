import Goalward.Cards
import Goalward.Widgets

// The card of whom its view model shows. In a list it outlives him for a moment.
PlayerCard {
    required property PlayerCardViewModel viewModel

    text: viewModel?.name ?? ""
    about: viewModel ? viewModel.age + ", " + viewModel.value : ""
    picture.player: viewModel?.picture
    potential: viewModel?.potential ?? 0
    condition: viewModel?.condition ?? 100
    groups: viewModel?.groups ?? []
    instant: !viewModel?.fillAnimation
}
