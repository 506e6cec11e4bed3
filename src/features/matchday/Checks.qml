pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Matchday
import Goalward.Widgets

// The checks before a match. A brief list has the price alone on its buttons, an urgent one only the first that fails.
Column {
    id: root

    required property MatchChecklist checklist
    property bool brief: false
    property bool urgent: false
    readonly property var failed: Array.from(checklist.checks).find(check => !check.passed)
    readonly property real widest: Math.max(Theme.px(172), ...Array.from(children).map(row => row.wanted ?? 0))

    Repeater {
        model: root.checklist.checks
        CheckRow {
            required property PreparationLevelRow modelData
            required property int index
            objectName: modelData.kind
            visible: !root.urgent || modelData === root.failed
            width: root.width
            icon: modelData.icon
            text: modelData.text
            hint: modelData.hint
            passed: modelData.passed
            repair: modelData.repair
            cost: modelData.cost
            currency: modelData.currency
            progress: modelData.progress
            busy: modelData.busy
            brief: root.brief
            least: root.widest
            last: !root.urgent && index === root.checklist.checks.length - 1
            onRepaired: root.checklist.repair(modelData)
        }
    }
}
