pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Signings
import Goalward.Widgets

// A small ad that writes itself: whoever the manager wants, the scouts go and look for.
Item {
    id: root

    required property ScoutingScreen_SearchViewModel viewModel

    component Chosen: Label {
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        font: Theme.small
        color: Theme.inkSoft
    }

    Item {
        anchors { fill: parent; margins: Theme.gap; leftMargin: Theme.margin; rightMargin: Theme.margin }

        Cover {
            id: cover
            figure: Texts.of("scouting-wanted")
            size: Theme.posterSize
            foot: Row {
                width: parent.width
                spacing: Theme.px(8)
                ActionButton {
                    width: parent.width - again.width - parent.spacing
                    horizontalPadding: Theme.px(12)
                    kind: "second"
                    icon.name: "search"
                    text: Texts.of("send-the-scouts")
                    busy: root.viewModel.showProgress
                    objectName: "send-scouts"
                    onClicked: root.viewModel.search()
                }
                IconButton {
                    id: again
                    color: Theme.spotInk
                    icon.name: "refresh"
                    text: Texts.of("start-again")
                    enabled: !root.viewModel.showProgress
                    objectName: "reset-search"
                    onClicked: root.viewModel.reset()
                }
            }
            art: UnknownPlayer {
                anchors { right: parent.right; rightMargin: -width * 0.14; bottom: parent.bottom }
                width: Theme.px(Theme.snug ? 250 : 350)
                height: width
            }
            Column {
                id: terms
                width: parent.width
                spacing: Theme.px(Theme.snug ? 0 : 8)
                Repeater {
                    model: root.viewModel.wanted
                    Label {
                        required property string modelData
                        required property int index
                        width: terms.width
                        text: modelData
                        font: index ? Theme.figure : Theme.speech
                        color: Theme.spotInk
                        wrapMode: Text.Wrap
                        maximumLineCount: Theme.snug ? 1 : 2
                    }
                }
            }
            ProgressBar {
                parent: cover
                visible: root.viewModel.showProgress
                anchors.bottom: parent.bottom
                width: parent.width
                instant: true
                fill: Theme.second
                track: Theme.spotDeep
                NumberAnimation on targetAmount {
                    running: root.viewModel.showProgress
                    from: 0
                    to: 1
                    duration: 3000      // as long as the scouts look around
                }
            }
        }
        Item {
            id: field
            anchors { left: cover.right; leftMargin: Theme.px(28); top: parent.top; bottom: parent.bottom }
            // two nations fit beside it
            width: Math.min(Theme.px(510), parent.width - cover.width - 2 * Theme.px(28 + 70))
            SectionHead {
                id: where
                text: Texts.of("position")
                reserved: Theme.px(120)
                Chosen {
                    text: Texts.of("number-selected", { number: root.viewModel.selectedPositions.length })
                    objectName: "positions-chosen"
                }
            }
            PositionPicker {
                anchors { top: where.bottom; bottom: ranges.top; bottomMargin: Theme.gap }
                width: parent.width
                chosen: root.viewModel.selectedPositions
                onPicked: place => root.viewModel.pickPosition(place)
            }
            Row {
                id: ranges
                anchors.bottom: parent.bottom
                spacing: Theme.px(28)
                MinMaxSlider {
                    width: (field.width - parent.spacing) / 2
                    label: Texts.of("age")
                    from: 16
                    to: 40
                    minValue: root.viewModel.minAge
                    maxValue: root.viewModel.maxAge
                    onMoved: (low, high) => { root.viewModel.minAge = low; root.viewModel.maxAge = high }
                }
                MinMaxSlider {
                    width: (field.width - parent.spacing) / 2
                    label: Texts.of("rating")
                    from: 60
                    to: 99
                    minValue: root.viewModel.minRating
                    maxValue: root.viewModel.maxRating
                    onMoved: (low, high) => { root.viewModel.minRating = low; root.viewModel.maxRating = high }
                }
            }
        }
        Item {
            anchors {
                left: field.right
                leftMargin: Theme.px(28)
                right: parent.right
                top: parent.top
                bottom: parent.bottom
                bottomMargin: -Theme.gap
            }
            SectionHead {
                id: from
                text: Texts.of("nationality")
                reserved: grid.columns < 3 ? 0 : Theme.px(100)
                Chosen {
                    visible: grid.columns === 3
                    text: root.viewModel.nationsChosen
                        ? Texts.of("number-selected", { number: root.viewModel.nationsChosen })
                        : Texts.of("all-selected")
                    objectName: "nations-chosen"
                }
            }
            GridView {
                id: grid
                readonly property int columns: width < 3 * 52 ? 2 : 3
                // Whoever is chosen moves to the front; the manager stays where he is, to choose the next one.
                readonly property var nations: root.viewModel.nations
                onNationsChanged: {
                    const y = contentY
                    model = nations
                    forceLayout()
                    contentY = y
                }
                anchors {
                    top: from.bottom
                    bottom: parent.bottom
                    left: parent.left
                    right: parent.right
                    rightMargin: -Theme.px(8)
                }
                clip: true
                boundsBehavior: Flickable.StopAtBounds
                cellWidth: Math.floor(width / columns)
                cellHeight: Theme.touchPx(58) + Theme.px(8)
                delegate: ThornvaleButton {
                    id: nation
                    required property var modelData
                    readonly property bool hasFlag: modelData.flag.length > 0
                    objectName: "nation-" + modelData.id
                    width: grid.cellWidth - Theme.px(8)
                    height: grid.cellHeight - Theme.px(8)
                    text: modelData.code
                    checked: modelData.chosen
                    background: Rectangle { color: nation.checked ? Theme.ink : Theme.card }
                    contentItem: Item {  // qmllint disable deferred-property-id
                        Flag {
                            id: flag
                            visible: nation.hasFlag
                            anchors {
                                horizontalCenter: parent.horizontalCenter
                                top: parent.top
                                topMargin: Theme.px(9)
                            }
                            flag: nation.modelData.flag
                        }
                        Label {
                            anchors {
                                horizontalCenter: parent.horizontalCenter
                                bottom: nation.hasFlag ? parent.bottom : undefined
                                bottomMargin: Theme.px(5)
                                verticalCenter: nation.hasFlag ? undefined : parent.verticalCenter
                            }
                            text: nation.text
                            font: Theme.smallStrong
                            color: nation.checked ? Theme.paper : Theme.ink
                        }
                    }
                    onClicked: root.viewModel.pickNation(modelData.id)
                }
            }
        }
    }
}
