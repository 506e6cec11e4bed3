pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Squad
import Goalward.Widgets

// Narrows the squad: who stays is counted at once.
CoverSheet {
    id: modal

    required property FiltersModalViewModel viewModel
    readonly property bool attributes: viewModel.attributes
    readonly property int kept: attributes ? Array.from(viewModel.chosen).filter(on => on).length : viewModel.found
    readonly property int most: attributes ? viewModel.chosen.length : viewModel.all

    sheet.height: Math.min(height - Theme.px(Theme.snug ? 28 : 56), Theme.px(530))
    title: Texts.of(attributes ? "filters-attributes" : "filters-squad")
    onClosed: viewModel.close()
    cover: [
        Label {
            id: count
            x: Theme.px(20)
            y: -Theme.px(Theme.snug ? 18 : 30)
            text: modal.kept
            font: Theme.snug ? Theme.head(160) : Theme.giant
            color: Theme.second
            objectName: "found"
        },
        Label {
            x: Theme.px(28)
            y: count.y + count.height - Theme.px(Theme.snug ? 24 : 40)
            text: Texts.of(modal.attributes ? "filters-of-groups" : "filters-of-players", {all: modal.most})
            font: Theme.heading
            color: Theme.spotInk
        },
        Column {
            anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: Theme.px(28) }
            spacing: Theme.px(10)
            ActionButton {
                width: parent.width
                kind: "second"
                text: Texts.of("filters-show")
                enabled: modal.kept > 0
                objectName: "apply"
                onClicked: modal.viewModel.apply()
            }
            ActionButton {
                width: parent.width
                kind: "quiet"
                text: Texts.of("filters-show-all")
                objectName: "reset"
                onClicked: modal.viewModel.reset()
            }
        }
    ]

    Row {
        id: chips
        visible: !modal.attributes
        anchors { top: parent.top; topMargin: Theme.px(Theme.snug ? 4 : 10) }
        width: parent.width
        spacing: Theme.px(10)
        Repeater {
            model: ["keepers", "defenders", "midfielders", "forwards"]
            Chip {
                required property string modelData
                required property int index
                width: (chips.width - 3 * chips.spacing) / 4
                checkable: true
                checked: modal.viewModel.chosen[index] ?? true
                text: Texts.of(modelData)
                objectName: modelData
                onToggled: modal.viewModel.choose(index, checked)
            }
        }
    }
    Column {
        id: rows
        visible: modal.attributes
        anchors {
            top: parent.top
            topMargin: Theme.px(Theme.snug ? 4 : 10)
            left: parent.left
            right: parent.right
            bottom: parent.bottom
        }
        Repeater {
            model: ["tactics-technical", "filters-keeping", "tactics-set-pieces", "tactics-physical", "tactics-mental"]
            Item {
                id: line
                required property string modelData
                required property int index
                width: rows.width
                height: rows.height / 5
                Toggle {
                    anchors.verticalCenter: parent.verticalCenter
                    width: parent.width
                    text: Texts.of(line.modelData)
                    checked: modal.viewModel.chosen[line.index] ?? false
                    onToggled: modal.viewModel.choose(line.index, checked)
                }
                Hairline { visible: line.index < 4; anchors.bottom: parent.bottom }
            }
        }
    }
    Flow {
        id: ranges
        visible: !modal.attributes
        anchors { top: chips.bottom; topMargin: Theme.px(Theme.snug ? 14 : 28); left: parent.left; right: parent.right }
        spacing: Theme.px(Theme.snug ? 24 : 30)
        Repeater {
            model: modal.viewModel.ranges
            RangeFilter {
                id: range
                required property var modelData
                required property int index
                width: index ? Math.floor((ranges.width - ranges.spacing) / 2) : ranges.width
                values: modelData.values
                slider {
                    label: Texts.of(["rating", "age", "filters-contract", "condition", "morale"][index])
                    from: modelData.from
                    to: modelData.to
                    minValue: modelData.low
                    maxValue: modelData.high
                    onMoved: (low, high) => modal.viewModel.narrow(range.index, low, high)
                }
            }
        }
    }
}
