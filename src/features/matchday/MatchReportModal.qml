import QtQuick
import Goalward.Fixtures
import Goalward.Matchday
import Goalward.Screens
import Goalward.Widgets

// What a match came to, for those who played it and those who only ask.
FixtureSheet {
    id: page

    required property MatchReportModalViewModel viewModel
    readonly property var strip: viewModel.tabs

    veiled: false
    fixture: viewModel.fixture
    tabs: viewModel.ready ? strip.tabs.map(tab => Texts.of(tab.text)) : []
    tab: strip.tabs.findIndex(tab => tab.selected)
    onTabTapped: index => strip.press(strip.tabs[index])
    onClosed: viewModel.close()

    Item { anchors.fill: parent; children: [page.viewModel.tabs.container] }
    Missing {
        anchors.fill: parent
        empty: page.viewModel.missing ? Texts.of("match-unknown") : ""
        hint: Texts.of("match-unknown-hint")
        icon: "calendar"
        plain: true
    }
    FetchedArea {
        anchors.fill: parent
        fetching: page.viewModel.fetching
        empty: !page.viewModel.ready
        text: Texts.of("match-report-not-fetched")
        plain: true
    }
}
