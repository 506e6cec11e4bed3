pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Training
import Goalward.Widgets

// How the team spends its day: draw up what it works on, or take one of the three plans, and send it out.
Item {
    id: page

    required property TeamTrainingScreen_DrillsViewModel viewModel
    readonly property bool idle: !viewModel.isTrainingRunning
    readonly property bool ready: idle && viewModel.rest < 100 && viewModel.again === ""

    TrainingPitch {
        id: day
        width: parent.width - side.width - Theme.px(28)
        height: parent.height - plans.height - Theme.px(12)
        thirds: page.viewModel.thirds
        rest: page.viewModel.rest
        restName: Texts.of("training-rest")
        busy: !page.idle
        onMoved: (index, share) => page.viewModel.move(index, share)
    }
    Row {
        id: plans
        visible: page.idle
        anchors.bottom: parent.bottom
        spacing: Theme.px(12)
        Repeater {
            model: ["defence", "midfield", "attack"]
            Chip {
                required property string modelData
                required property int index
                objectName: "plan-" + modelData
                width: (day.width * 0.8 - 2.8 * plans.spacing) / 3
                text: Texts.of("teamtraining-plan-" + modelData)
                checked: index === page.viewModel.plan
                onClicked: page.viewModel.choose(index)
            }
        }
        Chip {
            objectName: "clear"
            width: (day.width - plans.spacing) * 0.2
            text: Texts.of("training-clear")
            enabled: page.viewModel.rest < 100
            onClicked: page.viewModel.clear()
        }
    }
    TrainingRun {
        running: !page.idle
        endless: true
        anchors.bottom: parent.bottom
        width: day.width
        text: Texts.of("teamtraining-running")
    }
    // What the day costs, in figures as large as those on the pitch.
    Item {
        id: side
        anchors.right: parent.right
        width: Theme.px(344)
        height: parent.height

        // Where the page is lowest, its figures need the room.
        SectionHead {
            id: price
            visible: side.height > Theme.px(380)
            height: visible ? implicitHeight : 0
            text: Texts.of("teamtraining-costs")
        }
        Grid {
            id: facts
            anchors { top: price.bottom; bottom: checks.top }
            columns: Theme.snug ? 2 : 1
            verticalItemAlignment: Grid.AlignVCenter
            component Cost: Item {
                id: cost
                property string name
                property string value
                width: side.width / facts.columns
                height: facts.height / (3 - facts.columns)
                Column {
                    anchors.verticalCenter: parent.verticalCenter
                    Label { text: cost.name }
                    Label {
                        objectName: cost.objectName + "-figure"
                        text: cost.value
                        font: Theme.head(Theme.snug ? 44 : 84)
                        height: font.pixelSize * 1.1
                        color: Theme.spotText
                    }
                }
            }
            Cost { objectName: "condition"; name: Texts.of("condition"); value: page.viewModel.tiredness }
            Cost { objectName: "risk"; name: Texts.of("teamtraining-risk"); value: page.viewModel.risk }
        }
        Column {
            id: checks
            anchors { bottom: doing.top; bottomMargin: Theme.px(Theme.snug ? 6 : 16) }
            width: parent.width
            Hairline {}
            CheckRow {
                objectName: "heal"
                width: parent.width
                icon: "injury"
                text: page.viewModel.injured
                    ? Texts.of("teamtraining-injured", { number: page.viewModel.injured })
                    : Texts.of("teamtraining-nobody-injured")
                hint: Texts.of("teamtraining-of-players", { number: page.viewModel.squad })
                repair: Texts.of("teamtraining-recover-all")
                cost: page.viewModel.healing
                passed: !page.viewModel.injured
                busy: page.viewModel.isHealing
                progress: page.viewModel.injured / Math.max(1, page.viewModel.squad)
                onRepaired: page.viewModel.heal()
            }
            CheckRow {
                objectName: "refresh"
                width: parent.width
                icon: "energy"
                text: page.viewModel.tired
                    ? Texts.of("teamtraining-tired", { number: page.viewModel.tired })
                    : Texts.of("teamtraining-nobody-tired")
                repair: Texts.of("teamtraining-boost-all")
                currency: "energy"
                cost: page.viewModel.refreshing
                passed: !page.viewModel.tired
                busy: page.viewModel.isRefreshing
                last: true
                onRepaired: page.viewModel.refresh()
            }
        }
        Column {
            id: doing
            anchors.bottom: parent.bottom
            width: parent.width
            spacing: Theme.px(12)
            ActionButton {
                objectName: "advert"
                width: parent.width
                kind: "line"
                icon.name: "play"
                text: Texts.of("training-advert")
                visible: !page.viewModel.again
                enabled: page.ready
                onClicked: page.viewModel.watchAndTrain()
            }
            ActionButton {
                objectName: "train"
                width: parent.width
                icon.name: "whistle"
                text: page.viewModel.again || Texts.of("training-start")
                busy: !page.idle
                enabled: page.ready
                onClicked: page.viewModel.train()
            }
        }
    }
}
