pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Training
import Goalward.Widgets

// Who trains on his own today, and what. Players are stuck into their places; the next free one asks for a player.
Item {
    id: page

    required property IndividualTrainingScreen_DrillsViewModel viewModel
    readonly property var chosen: viewModel.trainingSelections
    readonly property int places: viewModel.places
    readonly property bool loading: places === 0 && viewModel.fetching.loading
    readonly property bool idle: !viewModel.isRunning

    TrainingAlbum {
        id: album
        visible: !missing.visible
        width: parent.width
        height: parent.height - foot.height - Theme.px(12)
        capacity: page.viewModel.capacity
        room: page.loading ? "" : Texts.of("training-room", { level: page.viewModel.capacity, number: page.places })
        onBuildTapped: page.viewModel.build()
        model: Math.max(5, page.places)     // a small club sees what it can still build
        delegate: Item {
            id: place
            required property int index
            readonly property IndividualTrainingPlayerSlot one: page.chosen[index] ?? null
            readonly property bool locked: index >= page.places
            width: album.cell
            height: album.height
            EmptyFrame {
                objectName: "place-" + (place.index + 1)
                visible: !place.one
                anchors.fill: parent
                enabled: !page.loading && page.idle
                icon.name: page.loading ? "" : place.locked ? "padlock" : "plus"
                text: Texts.of(place.locked ? "training-build-places" : "training-choose-player")
                brief: page.loading || place.index > (place.locked ? page.places : page.chosen.length)
                faint: place.locked || page.loading
                onClicked: place.locked ? page.viewModel.buildMore() : page.viewModel.choosePlayer()
            }
            PlayerSlot {
                visible: place.one !== null
                anchors.fill: parent
                one: place.one
                removable: page.idle
                onRemoved: page.viewModel.remove(place.one)
                onBoosted: page.viewModel.boost(place.one)
            }
        }
    }
    Missing {
        id: missing
        anchors.fill: parent
        failed: page.viewModel.fetching.failed && !page.viewModel.fetching.loading
            ? Texts.of("training-not-fetched")
            : ""
        onTapped: page.viewModel.fetching.again()
    }
    Legend { visible: foot.visible && page.idle; anchors.verticalCenter: foot.verticalCenter }
    TrainingRun {
        running: !page.idle
        anchors { left: parent.left; right: foot.left; rightMargin: Theme.px(12); bottom: parent.bottom }
        text: Texts.of("training-running")
    }
    Row {
        id: foot
        visible: page.chosen.length > 0 && !missing.visible
        anchors { right: parent.right; bottom: parent.bottom }
        height: Theme.touch
        spacing: Theme.px(12)
        Chip {
            objectName: "clear"
            visible: page.idle
            text: Texts.of("training-clear")
            onClicked: page.viewModel.clear()
        }
        ActionButton {
            objectName: "advert"
            visible: page.idle && !page.viewModel.again
            kind: "line"
            horizontalPadding: Theme.px(16)
            icon.name: "play"
            text: Texts.of("training-advert")
            onClicked: page.viewModel.watchAndTrain()
        }
        ActionButton {
            objectName: "train"
            width: Theme.px(230)
            icon.name: "whistle"
            text: page.viewModel.again
                || (page.chosen.length === 1
                    ? Texts.of("training-start-one")
                    : Texts.of("training-start-players", { number: page.chosen.length }))
            busy: !page.idle
            enabled: !page.viewModel.again
            onClicked: page.viewModel.train()
        }
    }
    PickerLayer { panel: page.viewModel.selectPlayerPanel }
}
