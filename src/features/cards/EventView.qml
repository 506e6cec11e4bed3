import Goalward.Cards
import Goalward.Widgets

// The card of an event. Who embeds it says what a tap opens.
EventCard {
    required property EventCarouselCell viewModel

    icon: ({ leaderboard_1: "ball", leaderboard_2: "trophy" })[viewModel.id] ?? "star"
    title: viewModel.title
    line: viewModel.description
    remaining: viewModel.timer
    action: viewModel.status
}
