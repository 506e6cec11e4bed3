import QtQuick
import Goalward.Cards
import Goalward.Cups
import Goalward.Screens
import Goalward.Widgets

// The best of a competition in goals, assists and rating.
Item {
    id: page

    required property GenericPlayerStatsViewModel viewModel

    Item {
        anchors { fill: parent; margins: Theme.gap; leftMargin: Theme.margin; rightMargin: Theme.margin }
        LeadersView {
            visible: !area.visible
            anchors { fill: parent; bottomMargin: -Theme.gap }
            viewModel: page.viewModel.leaders
        }
        FetchedArea {
            id: area
            anchors.fill: parent
            fetching: page.viewModel.fetching
            empty: !page.viewModel.leaders.hasLeaders
            rows: 8
            text: Texts.of("leaders-not-fetched")
        }
    }
}
