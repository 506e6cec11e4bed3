import QtQuick
import Goalward.Founding
import Goalward.Screens
import Goalward.Widgets

// A question that is answered by eye.
FoundingPage {
    id: page

    required property ChoiceStep viewModel
    property alias delegate: grid.delegate

    step: viewModel
    ready: viewModel.selectedIndex >= 0

    ChoiceGrid { id: grid; model: page.viewModel.options }
    FetchedArea {
        anchors.fill: parent
        fetching: page.viewModel.fetching
        empty: page.viewModel.options.length === 0
        text: Texts.of("founding-choice-not-fetched")
        plain: true
    }
}
