import QtQuick
import Goalward.Cards
import Goalward.ClubProfile
import Goalward.Screens
import Goalward.Squad
import Goalward.Widgets

// A club's eleven on the pitch, and everyone it has beside it.
Item {
    id: page

    required property ClubProfile_SquadTabViewModel viewModel
    readonly property Formation formation: viewModel.formation

    FormationView {
        id: eleven
        visible: !missing.visible
        width: Math.round(parent.width * 0.58)
        height: parent.height - Theme.gap
        viewModel: page.formation
    }
    SectionHead {
        id: head
        visible: eleven.visible
        anchors { left: eleven.right; leftMargin: Theme.px(28); right: parent.right }
        reserved: average.width
        text: page.formation.formationName
            ? Texts.of("line-up-in", {formation: page.formation.formationName})
            : Texts.of("squad")
        Label {
            id: average
            visible: page.formation.clubRating !== ""
            anchors { right: parent.right; verticalCenter: parent.verticalCenter; verticalCenterOffset: Theme.px(2) }
            text: Texts.of("average-rating", {rating: page.formation.clubRating})
            font: Theme.strong
        }
    }
    // The table keeps a page's margins by itself.
    SquadTableView {
        visible: eleven.visible
        anchors {
            left: head.left
            leftMargin: -Theme.margin
            right: head.right
            rightMargin: -Theme.margin
            top: head.bottom
            bottom: parent.bottom
        }
        squad: page.viewModel.squad
    }
    FetchedArea {
        id: missing
        anchors { fill: parent; bottomMargin: Theme.gap }
        fetching: page.viewModel.squad.fetching
        empty: fetching.failed && page.viewModel.squad.table.isWaiting
        text: Texts.of("squad-not-fetched")
    }
}
