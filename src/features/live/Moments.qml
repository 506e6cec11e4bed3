pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Widgets

// The moments of a replay. What comes next stays covered. Where not all of them find room, the list follows the match.
Column {
    id: root

    property var told: []       // { minute, kind, who } of each so far; the last one is on
    property int count
    readonly property int most: Math.max(1, Math.floor((height - head.height) / Theme.px(Theme.snug ? 30 : 32)))
    readonly property int first: Math.max(0, Math.min(told.length + 1, count) - most)

    Repeater { model: root.count ? 0 : Theme.snug ? 5 : 6; Waiting { width: root.width } }
    SectionHead {
        id: head
        visible: root.count > 0
        text: Texts.of("match-moment", { number: root.told.length, count: root.count })
    }
    Repeater {
        model: Math.min(root.count, root.most)
        Item {
            id: row
            required property int index
            readonly property int number: root.first + index
            readonly property var event: root.told[number]
            readonly property bool now: number === root.told.length - 1
            readonly property color ink: now ? Theme.blackInk : Theme.ink
            width: root.width
            height: Math.min(Theme.px(42), (root.height - head.height) / Math.min(root.count, root.most))
            Rectangle { visible: row.now; anchors.fill: parent; color: Theme.ink }
            Rectangle {
                visible: !row.event
                anchors { fill: parent; topMargin: parent.height / 10; bottomMargin: parent.height / 10 }
                color: Theme.rule
                opacity: 0.6
            }
            Row {
                visible: row.event !== undefined
                anchors { left: parent.left; leftMargin: Theme.px(12); verticalCenter: parent.verticalCenter }
                spacing: Theme.px(12)
                Label { width: Theme.px(32); text: row.event?.minute ?? ""; font: Theme.figure; color: row.ink }
                EventMark { anchors.verticalCenter: parent.verticalCenter; kind: row.event?.kind ?? ""; color: row.ink }
                Label {
                    anchors.verticalCenter: parent.verticalCenter
                    text: row.event?.who ?? ""
                    font: Theme.strong
                    color: row.ink
                }
            }
            Hairline { visible: row.event !== undefined && !row.now; anchors.bottom: parent.bottom }
        }
    }
}
