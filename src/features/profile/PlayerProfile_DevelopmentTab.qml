import QtQuick
import Goalward.Profile
import Goalward.Screens
import Goalward.Widgets

Item {
    id: page

    required property PlayerProfile_DevelopmentTabViewModel viewModel
    readonly property bool empty: viewModel.ratings.length === 0

    visible: viewModel.ready

    Label { id: head; visible: !page.empty; text: Texts.of("player-profile-average-rating"); font: Theme.figure }
    LineChart {
        visible: !page.empty
        anchors {
            top: head.bottom
            topMargin: Theme.px(8)
            left: parent.left
            right: parent.right
            bottom: train.visible ? train.top : parent.bottom
            bottomMargin: Theme.px(train.visible ? 16 : 0)
        }
        series: [{ name: "", values: page.viewModel.ratings }]
        labels: page.viewModel.ages
        decimals: 1
    }
    Notice {
        objectName: "no-data"
        visible: page.empty
        width: parent.width
        icon: "stats"
        text: Texts.of("player-profile-no-season")
        hint: Texts.of("player-profile-no-season-hint")
    }
    ActionButton {
        id: train
        objectName: "train"
        anchors.bottom: parent.bottom
        icon.name: "training"
        text: Texts.of("player-profile-train")
        onClicked: page.viewModel.train()
    }
}
