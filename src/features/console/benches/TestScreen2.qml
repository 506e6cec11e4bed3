import Goalward.Console
import Goalward.Widgets

TestBench {
    id: page

    required property TestScreen2ViewModel viewModel

    bench: viewModel
    title: "TestScreen2"

    CupLadder { anchors.fill: parent; ladder: page.viewModel.tournamentBuilder; champions: "Winner" }
}
