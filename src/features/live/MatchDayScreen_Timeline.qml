pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Live
import Goalward.Widgets

// The ninety minutes as the score tells them: a block for each stand, in the ink of whoever led. The home side's events
// stand on it, the guests' hang below. A tap on one shows whom it is about.
Item {
    id: root

    required property MatchDayScreen_TimelineViewModel viewModel
    readonly property var stands: viewModel.timeline.stands
    readonly property var events: viewModel.timeline.events
    readonly property int minute: viewModel.board.minute
    property int chosen: -1
    readonly property real floor: Theme.px(Theme.snug ? 36 : 48)
    readonly property int lateFrom: 72      // from then on, words stand before their event

    function at(m) { return Math.max(0, Math.min(1, (Math.min(m, 90) - 1) / 89)) * line.width }
    // Later events stand nearer, so that few stems run through names.
    function level(i) { return 2 - events.slice(0, i).filter(e => e[1] === events[i][1]).length % 3 }

    MatchInks { id: inks; home: root.viewModel.board.home; away: root.viewModel.board.away }
    Item {
        id: page
        anchors { fill: parent; leftMargin: Theme.margin; rightMargin: Theme.margin; topMargin: Theme.gap; bottomMargin: Theme.gap }

        Item {
            id: line
            anchors.verticalCenter: parent.verticalCenter
            width: parent.width
            height: Theme.px(Theme.snug ? 76 : 104)
            Rectangle { anchors.fill: parent; color: "transparent"; border { width: Theme.hair; color: Theme.inkFaint } }
            Repeater {
                model: root.stands
                Rectangle {
                    id: stand
                    required property var modelData
                    required property int index
                    readonly property int ahead: Math.sign(modelData[1] - modelData[2])
                    readonly property int leader: ahead < 0 ? 1 : 0
                    x: root.at(modelData[0])
                    width: Math.max(0, root.at(index + 1 < root.stands.length ? root.stands[index + 1][0] : root.minute) - x)
                    height: parent.height
                    color: ahead ? inks.grounds[leader] : Theme.card
                    Label { visible: implicitWidth < parent.width; anchors.centerIn: parent; text: stand.modelData[1] + "–" + stand.modelData[2]; font: Theme.title; color: stand.ahead ? inks.faces[stand.leader] : Theme.ink }
                }
            }
            Rectangle { x: root.at(45) - width / 2; width: Theme.px(3); height: parent.height; color: Theme.paper }
            Rectangle { x: root.at(root.minute); y: -Theme.px(8); width: Theme.px(4); height: parent.height + Theme.px(16); color: Theme.ink }
        }
        Repeater {
            model: root.events
            Rectangle {
                required property var modelData
                required property int index
                x: root.at(modelData[0]) - (modelData[0] > root.lateFrom ? width : 0)
                y: modelData[1] ? line.y + line.height : line.y - height
                width: Theme.px(2); height: Theme.px(6) + root.level(index) * root.floor; color: Theme.ink
            }
        }
        Repeater {
            model: root.events
            ThornvaleButton {
                id: event
                required property var modelData
                required property int index
                readonly property int side: modelData[1]
                readonly property bool open: index === root.chosen
                readonly property bool late: modelData[0] > root.lateFrom
                readonly property real reach: root.level(index) * root.floor + Theme.px(4)
                z: open ? 1 : 0
                x: root.at(modelData[0]) - (late ? width : 0)
                y: side ? Math.min(line.y + line.height + reach, page.height - height) : Math.max(line.y - reach - height, 0)
                width: words.width + mark.width
                height: Theme.px(open && !Theme.snug ? 88 : Theme.snug ? 32 : 44)
                enabled: !Theme.snug    // too small for a finger, and there is nothing more to show
                text: modelData[0] + " " + modelData[3]
                objectName: "event-" + index
                onClicked: root.chosen = open ? -1 : index
                Rectangle {
                    id: mark
                    x: event.late ? words.width : 0
                    width: event.height > Theme.px(50) ? event.height : Theme.px(Theme.snug ? 32 : 44); height: event.height
                    color: inks.grounds[event.side]
                    EventMark { visible: !portrait.visible; anchors.centerIn: parent; size: parent.width * 0.62; kind: event.modelData[2]; color: inks.faces[event.side] }
                    Portrait { id: portrait; visible: event.open && !Theme.snug; anchors.fill: parent; face: event.modelData[5]; edge: Theme.px(3); shirt: inks.shirts[event.side]; trim: inks.trims[event.side] }
                }
                Rectangle {
                    id: words
                    x: event.late ? 0 : mark.width
                    width: inside.width + Theme.px(18); height: parent.height
                    color: event.open ? Theme.ink : Theme.paper
                    Column {
                        id: inside
                        anchors.centerIn: parent
                        Row {
                            spacing: Theme.px(7)
                            anchors.right: event.late ? parent.right : undefined
                            Label { id: when; text: event.modelData[0]; font: Theme.figure; color: event.open ? Theme.blackInk : Theme.ink }
                            Label { anchors.baseline: when.baseline; text: event.modelData[3]; font: Theme.strong; color: when.color }
                        }
                        Label { visible: event.open && !Theme.snug; anchors.right: event.late ? parent.right : undefined; text: event.modelData[4]; color: when.color }
                    }
                }
            }
        }
    }
}
