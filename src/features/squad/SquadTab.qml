import Goalward.Squad

SquadTableView {
    required property SquadTabViewModel viewModel

    squad: viewModel.squad
}
