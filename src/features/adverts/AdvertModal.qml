import QtQuick
import Goalward.Adverts
import Goalward.Screens
import Goalward.Widgets

// A poster of the sponsor, with the way to the reward below it.
FocusScope {
    id: page

    required property AdvertModalViewModel viewModel
    readonly property bool earned: viewModel.secondsLeft === 0

    focus: true
    Keys.onEscapePressed: viewModel.close()
    Keys.onBackPressed: viewModel.close()
    Accessible.role: Accessible.Dialog

    Rectangle {
        anchors.centerIn: parent
        width: Math.min(page.width - 2 * Theme.margin, Theme.px(900))
        height: Math.min(page.height - 2 * Theme.margin, Theme.px(560))
        color: Theme.spot
        clip: true

        Icon {
            anchors { right: parent.right; rightMargin: -Theme.px(70); top: parent.top; topMargin: -Theme.px(40) }
            name: page.viewModel.stamp
            size: Theme.px(460)
            color: Theme.spotDeep
        }
        Label {
            anchors { left: parent.left; top: parent.top; margins: Theme.margin }
            text: Texts.of("advert-heading")
            font: Theme.smallStrong
            color: Theme.spotInk
        }
        Column {
            anchors { left: parent.left; right: parent.right; bottom: foot.top; margins: Theme.margin }
            spacing: Theme.px(10)
            Label {
                width: parent.width
                text: Texts.of(page.viewModel.sponsor)
                font: Theme.poster
                color: Theme.second
                wrapMode: Text.Wrap
                lineHeight: 0.9
            }
            Label {
                width: parent.width
                text: Texts.of(page.viewModel.sponsor + "-line")
                font: Theme.speech
                color: Theme.spotInk
                wrapMode: Text.Wrap
            }
        }
        Rectangle {
            id: foot
            anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
            height: Theme.touch + 2 * Theme.gap
            color: Theme.card

            Label {
                objectName: "advertCountdown"
                anchors {
                    left: take.right
                    leftMargin: Theme.gap
                    right: parent.right
                    rightMargin: Theme.margin
                    verticalCenter: parent.verticalCenter
                }
                text: page.earned
                    ? Texts.of("advert-earned")
                    : Texts.of("advert-reward-in", { seconds: page.viewModel.secondsLeft })
                font: Theme.lead
            }
            ActionButton {
                id: take
                objectName: "closeAdvert"
                // What the reward has led to is told at the right, and would cover it there.
                anchors { left: parent.left; leftMargin: Theme.margin; verticalCenter: parent.verticalCenter }
                text: Texts.of("close")
                enabled: page.earned
                onClicked: page.viewModel.close()
            }
        }
    }
}
