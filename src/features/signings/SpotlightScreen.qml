pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Cards
import Goalward.Screens
import Goalward.Signings
import Goalward.Widgets

// The stars of the market stand under the floodlights until these go out. Where one has been bought it is dark already.
Page {
    id: page

    required property TransfersScreen_SpotlightViewModel viewModel
    readonly property bool loading: stage.count === 0 && viewModel.fetching.loading
    readonly property bool empty: stage.count === 0 && !loading

    color: empty ? Theme.paper : Theme.ink

    Item {
        id: clock
        visible: !page.empty
        x: Theme.margin
        width: parent.width - 2 * x
        height: Theme.px(Theme.snug ? 52 : 72)
        DeadlineBox {
            id: time
            visible: !page.loading
            anchors.verticalCenter: parent.verticalCenter
            remaining: page.viewModel.remaining
            hurry: page.viewModel.timer.isLastSeconds
            face: Theme.blackInk
            objectName: "lights-out"
        }
        Label {
            visible: page.loading || page.viewModel.isLastDay
            anchors {
                left: page.loading ? parent.left : time.right
                leftMargin: page.loading ? 0 : Theme.px(8)
                baseline: time.baseline
            }
            text: Texts.of(page.loading ? "spotlight-coming" : "spotlight-until")
            color: Theme.white
        }
        Row {
            visible: stage.contentWidth > stage.width
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            IconButton {
                icon.name: "left"
                color: Theme.white
                text: Texts.of("to-the-first")
                objectName: "first-star"
                onClicked: stage.glide(0)
            }
            IconButton {
                icon.name: "right"
                color: Theme.white
                text: Texts.of("to-the-last")
                objectName: "last-star"
                onClicked: stage.glide(stage.contentWidth - stage.width)
            }
        }
    }
    WaitingMark { visible: page.loading }
    Row {
        visible: page.loading
        anchors { top: clock.bottom; bottom: parent.bottom; horizontalCenter: parent.horizontalCenter }
        Repeater { model: page.loading ? 5 : 0; Floodlight { width: stage.cone; height: stage.height; on: false } }
    }
    ListView {
        id: stage
        readonly property real cone: Theme.px(Theme.snug ? 236 : 250)
        function glide(x) {
            way.to = x
            way.restart()
        }
        anchors { top: clock.bottom; bottom: parent.bottom; horizontalCenter: parent.horizontalCenter }
        width: Math.min(parent.width, cone * count)
        orientation: ListView.Horizontal
        boundsBehavior: Flickable.StopAtBounds
        model: page.viewModel.stars
        NumberAnimation { id: way; target: stage; property: "contentX"; duration: 250; easing.type: Easing.InOutSine }
        // A star who goes is on stage for a moment longer than his listing.
        delegate: Floodlight {
            id: light
            required property SpotlightPlayerCard modelData
            required property int index
            readonly property FixedOffer offer: modelData?.offer ?? null
            width: stage.cone
            height: stage.height
            on: !(offer?.owned ?? true)
            PlayerCardView {
                id: card
                enabled: false
                anchors {
                    top: parent.top
                    bottom: buy.top
                    left: parent.left
                    right: parent.right
                    margins: Theme.px(16)
                    topMargin: Theme.px(Theme.snug ? 46 : 64)
                    bottomMargin: Theme.px(8)
                }
                size: Theme.snug ? "small" : "full"
                viewModel: light.modelData?.card ?? null
            }
            SpecialButton {
                id: buy
                objectName: "buy-star-" + light.index
                visible: light.on
                anchors {
                    left: card.left
                    right: card.right
                    bottom: parent.bottom
                    bottomMargin: Theme.px(Theme.snug ? 12 : 24)
                }
                kind: "second"
                text: Texts.of("buy")
                icon.name: "credits"
                specialText: light.offer?.gold ?? ""
                busy: light.offer?.busy ?? false
                onClicked: light.offer.buy()
            }
            Amount {
                visible: !light.on
                anchors.centerIn: buy
                icon: "check"
                text: Texts.of("purchased")
                color: Theme.white
            }
        }
    }
    Missing {
        anchors { fill: parent; margins: Theme.gap; leftMargin: Theme.margin; rightMargin: Theme.margin }
        icon: "star"
        failed: page.empty && page.viewModel.fetching.failed ? Texts.of("spotlight-not-fetched") : ""
        empty: page.empty ? Texts.of("spotlight-empty") : ""
        hint: Texts.of("spotlight-empty-hint")
        onTapped: page.viewModel.fetching.again()
    }
}
