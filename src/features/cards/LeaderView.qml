import Goalward.Cards
import Goalward.Widgets

// The leader of one category.
LeaderStrip {
    required property MVPCell viewModel

    name: viewModel.fullName || "–"
    club: viewModel.club.name ?? ""
    amount: viewModel.exactAmount || "–"
    portrait { face: viewModel.face; visible: viewModel.fullName !== "" }
    onClicked: viewModel.openProfile()
}
