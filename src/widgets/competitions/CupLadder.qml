import QtQuick
import Goalward.Widgets

// Qt 6.4 can't load components that are bound to their page, and without that its qmllint knows no id of the page
// there.
// qmllint disable unqualified

// A knockout cup as a ladder: rounds side by side, every tie midway between the two it comes from. A thumb moves it
// either sideways, where it rests on whole rounds, or up and down; it grows shorter from round to round.
// The way of the player's club runs through it as a band of club ink.
Item {
    id: root

    property TournamentBuilder ladder: null
    property var rounds: ladder?.rounds ?? []   // each: name, day, ties of the kind that CupTie shows
    property var own: ladder?.own               // the player's club
    property string winner: ladder?.winner ?? ""
    property string champions       // the heading over the winner
    property string hint            // in the places that still lie before the club
    property int rest: 0            // the round at the left edge, which stays there when the window grows
    property real middle: 0         // of what is seen, as a share of the height: it stays when that changes
    readonly property int reached: rounds.filter(round => round.ties.some(isOwn)).length - 1
    readonly property bool out: {
        const tie = rounds[reached]?.ties[place(reached)]
        return !tie || tie.played && tie.won >= 0 && [tie.home, tie.away][tie.won]?.id !== own
    }
    readonly property real step: Theme.px(304)
    readonly property real gap: Theme.px(52)
    readonly property real pitch: Theme.px(Theme.snug ? 92 : 106)
    // lies between two rounds while it is dragged
    readonly property real at: (columns.contentX - columns.originX) / step
    // so that the winner still stands at the right
    readonly property int last: Math.min(rounds.length - 2, Math.max(0, rounds.length + 1 - Math.floor(width / step)))
    readonly property int round: Math.max(0, Math.min(rounds.length - 2, Math.floor(at + 0.01)))
    readonly property real tall: need(round) + Math.max(0, at - round) * (need(round + 1) - need(round))
    readonly property real share: tall > board.height
        ? Math.max(0, Math.min(1, board.contentY / (tall - board.height)))
        : 0

    function need(k) { return Math.max((rounds[k]?.ties.length ?? 0) * pitch, board.height) }
    function isOwn(tie) { return !!tie.home && tie.home.id === own || !!tie.away && tie.away.id === own }
    // The place in round k that the player's club has or would have.
    function place(k) {
        const start = rounds[0]?.ties.findIndex(isOwn) ?? -1
        return start < 0 ? -1 : start >> k
    }
    onStepChanged: Qt.callLater(stay)
    function stay() {
        way.stop()
        columns.forceLayout()
        columns.contentX = columns.originX + Math.min(rest, last) * step
    }
    // Brings a round to the left edge, with the club's tie in the middle or the first one at the top.
    function go(k, atOnce, toTop) {
        const side = rest = Math.max(0, Math.min(last, k))
        way.duration = climb.duration = atOnce ? 0 : Theme.calm
        way.to = columns.originX + side * step
        climb.to = toTop ? 0 : (place(side) + 0.5) / rounds[side].ties.length
        way.restart()
        climb.restart()
    }
    // A flick turns to the next round by itself; whoever takes his time gets the nearest one.
    function settleSideways() {
        way.duration = Theme.calm
        way.to = columns.originX + Math.min(last, Math.round(at)) * step
        way.restart()
    }
    function snap() {
        if (!ladder || rounds.length === 0 || width <= 0)
            return
        const k = ladder.takeSnap()
        if (k >= 0)
            go(k, !ladder.snapsToClub, !ladder.snapsToClub)
    }
    onRoundsChanged: Qt.callLater(snap)
    onWidthChanged: Qt.callLater(snap)
    Connections { target: root.ladder; function onSnapAsked() { Qt.callLater(root.snap) } }
    onMiddleChanged: settle()
    onTallChanged: settle()
    function settle() {
        if (!board.moving)
            board.contentY = Math.max(0, Math.min(tall - board.height, middle * tall - board.height / 2))
    }

    NumberAnimation { id: way; target: columns; property: "contentX"; easing.type: Easing.OutCubic }
    NumberAnimation { id: climb; target: root; property: "middle"; easing.type: Easing.OutCubic }

    Item {
        id: heads
        width: parent.width
        height: Theme.px(Theme.snug ? 40 : 52)
        clip: true
        Repeater {
            model: root.rounds
            Item {
                id: head
                required property var modelData
                required property int index
                x: (index - root.at) * root.step
                width: root.step - root.gap
                height: parent.height
                SectionHead { width: parent.width; text: head.modelData.name; reserved: day.width + Theme.px(8) }
                Label {
                    id: day
                    anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                    text: head.modelData.day ?? ""
                    font: Theme.small
                    color: Theme.inkSoft
                }
            }
        }
        SectionHead { x: (root.rounds.length - root.at) * root.step; width: root.step - root.gap; text: root.champions }
    }
    Flickable {
        id: board
        anchors { top: heads.bottom; bottom: parent.bottom; left: parent.left; right: parent.right }
        contentHeight: root.tall
        onContentYChanged: if (moving) root.middle = (contentY + height / 2) / root.tall
        boundsBehavior: Flickable.StopAtBounds
        interactive: root.ladder?.swipingAllowed ?? true
        clip: true

        ListView {
            id: columns
            width: board.width
            height: root.rounds.length ? root.need(0) : 0
            orientation: ListView.Horizontal
            snapMode: ListView.SnapOneItem
            interactive: board.interactive
            boundsBehavior: Flickable.StopAtBounds
            cacheBuffer: 2 * root.step
            property real taken         // when a thumb took hold of it
            onDraggingChanged: {
                if (dragging) {
                    way.stop()          // which would take the ladder out of its hold
                    taken = Date.now()
                } else if (Date.now() - taken > 500) {
                    Qt.callLater(root.settleSideways)
                }
            }
            onMovementEnded: root.rest = Math.round(root.at)
            model: root.rounds
            delegate: Item {
                id: column
                required property var modelData
                required property int index
                readonly property int count: modelData.ties.length
                readonly property real tall: Math.max(root.need(index), root.tall)
                readonly property real cell: tall / count
                readonly property bool last: index === root.rounds.length - 1
                readonly property int mine: root.place(index)
                // The lines of a round that is pushed out at the left go before its ties do.
                readonly property real lines: 1 - Math.max(0, Math.min(1, 4 * (root.at - index)))

                width: root.step
                height: parent?.height ?? 0
                Repeater {
                    model: column.modelData.ties
                    Item {
                        id: slot
                        required property var modelData
                        required property int index
                        readonly property bool way: index === column.mine && (!root.out || column.index < root.reached)
                        readonly property bool beaten: way && column.index < root.reached
                        readonly property real thick: way ? Theme.px(beaten ? 8 : 4) : Theme.px(2)
                        readonly property color line: way ? Theme.spot : Theme.inkFaint

                        y: index * column.cell - (column.tall - root.tall) * root.share
                        z: way ? 1 : 0
                        width: root.step
                        height: column.cell
                        visible: y + height > board.contentY && y < board.contentY + board.height
                        CupTie {
                            id: tie
                            anchors.verticalCenter: parent.verticalCenter
                            width: root.step - root.gap
                            height: root.pitch - Theme.px(Theme.snug ? 16 : 22)
                            tie: slot.modelData
                            own: root.own
                            ahead: slot.way
                            hint: root.hint
                            dated: !column.modelData.day        // which stands over the round
                            onClicked: root.ladder?.tap(slot.modelData.id)
                            onClubTapped: club => root.ladder?.tapClub(club.id)
                        }
                        // To the middle between two ties, from there to the next round.
                        Rectangle {
                            visible: !column.last
                            opacity: column.lines
                            x: tie.width
                            anchors.verticalCenter: parent.verticalCenter
                            width: (root.gap + slot.thick) / 2
                            height: slot.thick
                            color: slot.line
                        }
                        Rectangle {
                            visible: !column.last
                            opacity: column.lines
                            x: tie.width + (root.gap - width) / 2
                            y: slot.index % 2 ? 0 : parent.height / 2
                            width: slot.thick
                            height: parent.height / 2
                            color: slot.line
                        }
                        Rectangle {
                            visible: !column.last && (slot.way || slot.index % 2 === 0)
                            opacity: column.lines
                            x: tie.width + (root.gap - slot.thick) / 2
                            y: (slot.index % 2 ? 0 : parent.height) - height / 2
                            width: (root.gap + slot.thick) / 2
                            height: slot.thick
                            color: slot.line
                        }
                    }
                }
            }
            footer: Item {
                width: Math.max(root.step, columns.width - (root.rounds.length - root.last) * root.step)
                height: columns.height
                Column {
                    width: root.step - root.gap
                    y: (root.tall - height) / 2
                    spacing: Theme.px(6)
                    Icon {
                        anchors.horizontalCenter: parent.horizontalCenter
                        name: root.ladder?.trophy ?? "trophy"
                        size: Math.max(Theme.px(60),
                            Math.min(root.step - root.gap, board.height - champion.height - Theme.px(24)))
                        color: Theme.spot
                    }
                    Label {
                        id: champion
                        width: parent.width
                        horizontalAlignment: Text.AlignHCenter
                        text: root.winner
                        font: text.length > 20 ? Theme.figure : Theme.speech
                        wrapMode: Text.Wrap
                        maximumLineCount: 2
                        lineHeight: 0.9
                    }
                }
            }
        }
    }
}
