import QtQuick
import Goalward.Cards
import Goalward.Competitions
import Goalward.Screens
import Goalward.Widgets

// The best of the league in goals, assists and rating.
Item {
    id: page

    required property LeagueScreen_LeagueStatsViewModel viewModel

    LeadersView { visible: !area.visible; anchors.fill: parent; viewModel: page.viewModel.leaders }
    FetchedArea { id: area; anchors.fill: parent; fetching: page.viewModel.fetching; empty: !page.viewModel.leaders.hasLeaders; rows: 8; text: Texts.of("leaders-not-fetched") }
}
