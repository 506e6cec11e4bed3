import QtQuick
import Goalward.Cards
import Goalward.Profile
import Goalward.Widgets

Item {
    id: page

    required property PlayerProfile_ProfileTabViewModel viewModel

    visible: viewModel.ready

    Figures { id: season; visible: !Theme.snug; width: parent.width; figures: page.viewModel.figures }
    ProfileBoostStrips {
        id: strips
        anchors {
            left: parent.left
            right: pitch.left
            rightMargin: Theme.px(28)
            top: Theme.snug ? parent.top : season.bottom
            topMargin: Theme.px(Theme.snug ? 0 : 14)
            bottom: parent.bottom
        }
        viewModel: page.viewModel.boosts
    }
    PlacesPitch {
        id: pitch
        anchors {
            right: parent.right
            top: strips.top
            topMargin: Theme.px(Theme.snug ? 4 : 12)
            bottom: parent.bottom
        }
        width: Theme.px(300)
        places: page.viewModel.places
    }
}
