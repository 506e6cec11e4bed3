import Goalward.Market

AuctionsView {
    required property AuctionsTabViewModel viewModel

    auctions: viewModel.auctions
    selling: viewModel.selling
    onSquadWanted: viewModel.openSquad()
}
