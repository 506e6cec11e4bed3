pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Live
import Goalward.Screens
import Goalward.Widgets
import "flags.js" as Flags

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
    readonly property real mark: Theme.px(Theme.snug ? 32 : 44)
    // With where they stand; the widths are those of the flags below.
    readonly property var flags: {
        const all = events.map((event, index) => {
            const least = mark + Theme.px(18) + widthOf(event.minute, figures)
            return { event, index, x: at(event.minute), least, full: least + Theme.px(9) + widthOf(event.who, names) }
        })
        for (const side of [0, 1]) Flags.place(all.filter(flag => flag.event.side === side), line.width, Theme.px(6))
        return all
    }

    function at(m) { return Math.max(0, Math.min(1, (Math.min(m, 90) - 1) / 89)) * line.width }

    // Reads the font, so that a window of another size is measured anew.
    function widthOf(text, metrics) { return metrics.font.pixelSize > 0 ? metrics.advanceWidth(text) : 0 }
    FontMetrics { id: names; font: Theme.strong }
    FontMetrics { id: figures; font: Theme.figure }
    MatchInks { id: inks; home: root.viewModel.board.home; away: root.viewModel.board.away }
    Item {
        id: page
        anchors { fill: parent; margins: Theme.gap; leftMargin: Theme.margin; rightMargin: Theme.margin }

        Item {
            id: line
            anchors.verticalCenter: parent.verticalCenter
            width: parent.width
            // On the smallest phones the score leaves room for all floors.
            height: Math.min(Theme.px(Theme.snug ? 76 : 104),
                parent.height - 2 * (2 * root.floor + root.mark + Theme.px(4)))
            Rectangle {
                anchors.fill: parent
                color: "transparent"
                border { width: Theme.hair; color: Theme.inkFaint }
            }
            Repeater {
                model: root.stands
                Rectangle {
                    id: stand
                    required property var modelData
                    required property int index
                    readonly property int ahead: Math.sign(modelData.home - modelData.away)
                    readonly property int leader: ahead < 0 ? 1 : 0
                    x: root.at(modelData.minute)
                    width: Math.max(0, root.at(root.stands[index + 1]?.minute ?? root.minute) - x)
                    height: parent.height
                    color: ahead ? inks.grounds[leader] : Theme.card
                    Label {
                        visible: implicitWidth < parent.width
                        anchors.centerIn: parent
                        text: Texts.of("score", { home: stand.modelData.home, away: stand.modelData.away })
                        font: Theme.title
                        color: stand.ahead ? inks.faces[stand.leader] : Theme.ink
                    }
                }
            }
            Repeater {
                model: 2
                Rectangle {
                    required property int index
                    x: root.at(45) - width / 2
                    y: index ? parent.height - height : 0
                    width: Theme.px(3)
                    height: Theme.px(14)
                    color: root.minute < 45 ? Theme.inkFaint : Theme.paper
                }
            }
            Rectangle {
                x: root.at(root.minute)
                y: -Theme.px(8)
                width: Theme.px(4)
                height: parent.height + Theme.px(16)
                color: Theme.ink
            }
        }
        Notice {
            readonly property string say: root.minute < 90 ? "match-nothing-yet" : "match-quiet"
            visible: root.events.length === 0 && root.stands.length < 2
            anchors { top: line.bottom; topMargin: Theme.px(Theme.snug ? 8 : 20) }
            width: parent.width
            icon: "whistle"
            text: Texts.of(say)
            hint: Texts.of(say + "-hint")
        }
        Repeater {
            model: root.flags
            Rectangle {
                required property var modelData
                x: modelData.stem - (modelData.left ? width : 0)
                y: modelData.event.side ? line.y + line.height : line.y - height
                width: Theme.px(2)
                height: Theme.px(6) + modelData.floor * root.floor
                color: Theme.ink
            }
        }
        Repeater {
            model: root.flags
            ThornvaleButton {
                id: event
                required property var modelData
                readonly property var told: modelData.event
                readonly property int side: told.side
                readonly property bool open: modelData.index === root.chosen && !Theme.snug
                readonly property bool before: modelData.left
                readonly property real reach: modelData.floor * root.floor + Theme.px(4)
                z: open ? 1 : 0
                x: before ? Math.max(0, modelData.stem - width) : Math.min(modelData.stem, page.width - width)
                y: side
                    ? Math.min(line.y + line.height + reach, page.height - height)
                    : Math.max(line.y - reach - height, 0)
                width: words.width + mark.width
                height: Theme.px(open ? 88 : Theme.snug ? 32 : 44)
                enabled: !Theme.snug    // too small for a finger
                text: told.minute + " " + told.who
                objectName: "event-" + modelData.index
                onClicked: root.chosen = open ? -1 : modelData.index
                Rectangle {
                    id: mark
                    x: event.before ? words.width : 0
                    width: event.open ? event.height : root.mark
                    height: event.height
                    color: inks.grounds[event.side]
                    EventMark {
                        visible: !portrait.visible
                        anchors.centerIn: parent
                        size: parent.width * 0.62
                        kind: event.told.kind
                        color: inks.faces[event.side]
                    }
                    Portrait {
                        id: portrait
                        visible: event.open
                        anchors.fill: parent
                        face: event.told.face
                        edge: Theme.px(3)
                        shirt: inks.shirts[event.side]
                        trim: inks.trims[event.side]
                    }
                }
                Rectangle {
                    id: words
                    x: event.before ? 0 : mark.width
                    width: inside.width + Theme.px(18)
                    height: parent.height
                    color: event.open ? Theme.ink : Theme.paper
                    Column {
                        id: inside
                        anchors.centerIn: parent
                        Row {
                            spacing: Theme.px(7)
                            anchors.right: event.before ? parent.right : undefined
                            Label {
                                id: when
                                text: event.told.minute
                                font: Theme.figure
                                color: event.open ? Theme.blackInk : Theme.ink
                            }
                            Label {
                                visible: event.open || event.modelData.room > 0
                                width: event.open
                                    ? implicitWidth
                                    : Math.min(implicitWidth, event.modelData.room - Theme.px(7))
                                anchors.baseline: when.baseline
                                text: event.told.who
                                font: Theme.strong
                                color: when.color
                            }
                        }
                        Label {
                            visible: event.open
                            anchors.right: event.before ? parent.right : undefined
                            text: event.told.more
                            color: when.color
                        }
                    }
                }
            }
        }
    }
}
