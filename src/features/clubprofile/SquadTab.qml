pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Templates as T
import Goalward.Cards
import Goalward.ClubProfile
import Goalward.Screens
import Goalward.Widgets

// A club's eleven on the pitch, and everyone it has beside it.
Item {
    id: page

    required property ClubProfile_SquadTabViewModel viewModel
    readonly property Formation formation: viewModel.formation

    LineUp {
        id: eleven
        width: Math.round(parent.width * 0.58)
        height: parent.height - Theme.gap
        men: page.formation.pitch.men
        kit: page.formation.club
        keeperKit: page.formation.keeperKit
    }
    ListView {
        id: list
        anchors { left: eleven.right; leftMargin: Theme.px(28); right: parent.right; top: parent.top; bottom: parent.bottom }
        bottomMargin: Theme.gap
        clip: true
        boundsBehavior: Flickable.StopAtBounds
        T.ScrollBar.vertical: ScrollMark {}
        model: page.viewModel.squad
        delegate: Item {
            id: line
            required property SquadListRow modelData
            required property int index
            readonly property bool group: modelData.heading !== ""
            width: list.width
            height: group ? Theme.px(index ? 58 : 46) : Theme.px(41)
            SectionHead {
                visible: line.group
                anchors.bottom: parent.bottom
                reserved: fact.width
                text: line.index ? line.modelData.heading : line.modelData.heading + ", " + page.formation.formationName
                Label { id: fact; anchors { right: parent.right; verticalCenter: parent.verticalCenter; verticalCenterOffset: Theme.px(2) } text: line.index ? "" : Texts.of("average-rating", {rating: page.formation.clubRating}); font: Theme.strong }
            }
            Item {
                visible: !line.group
                anchors.fill: parent
                Label { anchors.verticalCenter: parent.verticalCenter; text: line.modelData.place; font: Theme.strong; color: Theme.spotText }
                Label { anchors { left: parent.left; leftMargin: Theme.px(56); right: rating.left; rightMargin: Theme.px(8); verticalCenter: parent.verticalCenter } text: line.modelData.name; font: Theme.strong }
                RatingChip { id: rating; anchors { right: age.left; rightMargin: Theme.px(6); verticalCenter: parent.verticalCenter } rating: line.modelData.rating }
                Label { id: age; anchors { right: value.left; verticalCenter: parent.verticalCenter } width: Theme.px(30); horizontalAlignment: Text.AlignRight; text: line.modelData.age }
                Label { id: value; anchors { right: parent.right; verticalCenter: parent.verticalCenter } width: Theme.px(72); horizontalAlignment: Text.AlignRight; text: line.modelData.value; font: Theme.strong }
                Rectangle { anchors.bottom: parent.bottom; width: parent.width; height: Theme.hair; color: Theme.inkFaint }
            }
        }
    }
    FetchedArea { anchors.fill: list; fetching: page.formation.fetching; empty: list.count === 0; rows: 10; text: Texts.of("squad-not-fetched") }
}
