import QtQuick
import Goalward.Widgets

// Qt 6.4 can't load components that are bound to their page, and without that its qmllint knows no id of the page
// there.
// qmllint disable unqualified

// Shows a Table: its titles, its rows, and what stands there while there are none. Holds its columns.
Item {
    id: root

    property Table table
    default property list<TableColumnStyles> columnStyles
    property TableRowStyles rowStyle: TableRowStyles {}
    property list<TableRowStylesOverride> rowStyleOverrides
    property bool fixedHeader: true         // else the titles scroll away with the rows
    property bool grows: false              // as high as its rows, in a page that scrolls as a whole
    property real cellSpacing: 0
    property real scrollAmountOnDrag: 1     // heights of the list in a second
    property real longPressDuration: 1      // in seconds
    property real clickDuration: 0.5
    property real clickRange: 30            // a finger that goes further wipes or scrolls
    property int turn: 0                    // which of the turns is shown
    property int waitingRows: 8
    readonly property int bleed: Theme.px(12)   // a highlighted row reaches into the margins
    property alias notice: notice           // what an empty table says
    property alias list: list
    // The columns for which there is room at a time: one turn of them, or several to swipe through.
    readonly property var turns: {
        const columns = Array.from(columnStyles), ranked = columns.slice()
        ranked.sort((a, b) => b.importance - a.importance || columns.indexOf(a) - columns.indexOf(b))
        const stay = ranked.filter(column => column.importance >= 3)
        const need = column => Theme.px(column.least) + cellSpacing
        const room = width + cellSpacing - stay.reduce((sum, column) => sum + need(column), 0)
        const turns = []
        let left = ranked.slice(stay.length)
        do {
            let free = room
            const next = left.findIndex(column => (free -= need(column)) < 0)
            turns.push(stay.concat(left.splice(0, next < 0 ? left.length : Math.max(1, next))))
        } while (left.length)
        return turns
    }
    // Where each column stands: whole pixels that fill the width. Those of another turn have none.
    readonly property var spans: {
        const columns = Array.from(columnStyles), shown = turns[Math.min(turn, turns.length - 1)] ?? []
        const sum = name => shown.reduce((sum, column) => sum + Theme.px(column[name]),
            cellSpacing * (shown.length - 1))
        const shares = column => column.positionType !== TableColumnStyles.Absolute
        const wanted = sum("width"), least = sum("least"), sharing = shown.filter(shares).length
        const extra = sharing ? Math.max(0, width - wanted) / sharing : 0
        const squeeze = wanted > width && wanted > least ? (wanted - width) / (wanted - least) : 0
        let x = 0
        return columns.map(column => {
            const start = Math.round(x)
            if (!shown.includes(column))
                return { x: start, width: 0 }
            x += Theme.px(column.width) - squeeze * (Theme.px(column.width) - Theme.px(column.least))
                + (shares(column) ? extra : 0)
            const span = { x: start, width: Math.round(x) - start }
            x += cellSpacing
            return span
        })
    }
    readonly property real bodyHeight: !table || table.isWaiting ? waiting.height
        : table.isEmpty ? notice.y + notice.height
        : list.contentHeight

    implicitHeight: grows ? (head.active ? head.height : 0) + bodyHeight : 0

    function styleOf(index, place) {
        const isFor = other => other.index < 0 ? other.index + list.count === place : other.index === index
        return Array.from(rowStyleOverrides).find(isFor)?.style ?? rowStyle
    }
    function columnAt(x) {
        const column = spans.findIndex(span => span.width > 0 && x < span.x + span.width)
        return column < 0 ? spans.length - 1 : column
    }
    function turnBy(step) {
        const next = Math.max(0, Math.min(turns.length - 1, turn + step)), turned = next !== turn
        turn = next
        return turned
    }
    // The place of the row under a point of the table, or -1.
    function placeAt(point) {
        const inside = list.mapFromItem(root, point)
        return list.contains(inside) ? list.indexAt(inside.x, inside.y + list.contentY) : -1
    }

    Component {
        id: titles
        Item {
            z: 2
            x: root.fixedHeader ? 0 : root.bleed
            width: root.width
            height: Theme.px(32)
            // How far the columns are turned.
            Rectangle {
                visible: root.turns.length > 1
                anchors.bottom: parent.bottom
                width: parent.width / root.turns.length
                height: Theme.px(3)
                x: width * Math.min(root.turn, root.turns.length - 1)
                color: Theme.ink
                Behavior on x { NumberAnimation { duration: Theme.calm; easing.type: Easing.OutCubic } }
            }
            Repeater {
                model: root.table ? root.table.titles : []
                ThornvaleButton {
                    id: title

                    required property int index
                    required property string modelData
                    readonly property TableColumnStyles column: root.columnStyles[index] || null
                    readonly property bool sorted: root.table.sortedColumn === index
                    readonly property int side: column ? column.horizontalAlignment : Text.AlignHCenter

                    x: root.spans[index] ? root.spans[index].x : 0
                    width: root.spans[index] ? root.spans[index].width : 0
                    height: parent.height
                    visible: width > 0
                    bleed: Theme.px(5)
                    text: modelData
                    contentItem: Item {
                        Row {
                            x: title.side === Text.AlignLeft ? 0
                                : title.side === Text.AlignRight ? parent.width - width
                                : (parent.width - width) / 2
                            height: parent.height
                            spacing: Theme.px(5)
                            Label {
                                width: Math.min(implicitWidth, title.width - (title.sorted ? Theme.px(18) : 0))
                                height: parent.height
                                text: title.text
                                font: title.sorted ? Theme.smallStrong : Theme.small
                                color: title.sorted ? Theme.ink : Theme.inkSoft
                            }
                            Icon {
                                visible: title.sorted
                                name: root.table.sortedDescending ? "down" : "up"
                                size: Theme.px(13)
                                anchors.verticalCenter: parent.verticalCenter
                            }
                        }
                    }
                    onClicked: root.table.pressTitle(index, column ? column.isSortable : undefined)
                }
            }
        }
    }
    Loader {
        id: head
        active: root.fixedHeader && root.table && root.table.titles.length > 0 && !root.table.isEmpty
        sourceComponent: titles
    }
    InfiniteScroll {
        id: list
        anchors {
            fill: parent
            topMargin: head.active ? head.height : 0
            leftMargin: -root.bleed
            rightMargin: -root.bleed
        }
        header: root.fixedHeader ? null : titles
        model: root.table
        interactive: (!root.table || root.table.carriedPlace < 0) && !root.grows
        creationStyle: root.table ? root.table.animationStyle : Table.None
        Component.onCompleted: if (root.table) jumpTo(root.table.startingPlace)
        onPulled: direction => root.table.pull(direction)
        onActiveFocusChanged: {
            if (activeFocus && currentIndex < 0) currentIndex = Math.max(0, indexAt(width / 2, contentY + 1))
        }
        Keys.onLeftPressed: event => event.accepted = root.turnBy(-1)
        Keys.onRightPressed: event => event.accepted = root.turnBy(1)
        Keys.onReturnPressed: event => press(event)
        Keys.onEnterPressed: event => press(event)
        Keys.onSpacePressed: event => press(event)
        function press(event) { if (!event.isAutoRepeat) root.table.pressCell(currentIndex, 0) }

        delegate: Item {
            id: line

            required property int index
            readonly property TableRowStyles style: root.styleOf(row.index, index)
            readonly property real presence: list.presence(index)
            // a heavy rule between two sections
            readonly property bool parting: row.isSubHeader && row.cell(0).text === ""

            width: list.width
            height: !row.isSubHeader ? style.rowHeight
                : !parting ? section.height + Theme.px(14)
                : index < list.count - 1 ? Theme.px(28)
                : 0
            opacity: presence
            scale: list.creationStyle === Table.AnimatedEaseOutBack ? 0.9 + 0.1 * presence : 1
            ListView.onPooled: row.active = false
            ListView.onReused: row.active = true
            Accessible.role: Accessible.Row

            TableRow { id: row; table: root.table; place: line.index }
            Loader {
                id: section
                active: row.isSubHeader && !line.parting
                anchors.bottom: parent.bottom
                x: root.bleed
                width: root.width
                sourceComponent: SectionHead {
                    id: title
                    readonly property int next: root.spans.findIndex((span, i) => i > 0 && span.width > 0
                        && row.cell(i).text !== "")
                    text: row.cell(0).text
                    reserved: next < 0 ? 0 : width - root.spans[next].x
                    Repeater {
                        model: root.columnStyles.length
                        TextCell {
                            cell: row.cell(index)
                            column: root.columnStyles[index]
                            line: ({ spans: root.spans, height: title.height + Theme.px(4), row: row, face: Theme.ink })
                            text: index > 0 ? cell.text : ""
                        }
                    }
                }
            }
            Rectangle {
                visible: line.parting && line.height > 0
                x: root.bleed
                width: root.width
                anchors.bottom: parent.bottom
                height: Theme.px(4)
                color: Theme.ink
            }
            DataRow {
                visible: !row.isSubHeader
                appears: line.presence > 0 && !row.isSubHeader
                x: root.bleed
                width: root.width
                bleed: root.bleed
                height: line.style.rowHeight
                row: row
                columns: root.columnStyles
                spans: root.spans
                style: line.style
            }
            MouseArea {
                id: touch
                property double since
                property point start
                z: -1
                anchors.fill: parent
                enabled: !row.isSubHeader && !row.disabled
                pressAndHoldInterval: 1000 * root.longPressDuration
                onPressed: mouse => {
                    since = Date.now()
                    start = Qt.point(mouse.x, mouse.y)
                }
                onPressAndHold: mouse => root.table.longPress(line.index, mapToItem(root, mouse.x, mouse.y))
                onClicked: mouse => {
                    const way = Math.hypot(mouse.x - start.x, mouse.y - start.y)
                    if (Date.now() - since <= 1000 * root.clickDuration && way < root.clickRange)
                        root.table.pressCell(line.index, root.columnAt(mouse.x - root.bleed))
                }
            }
            PressMark {
                pressed: touch.pressed && root.table.carriedPlace < 0
                focused: list.activeFocus && list.currentIndex === line.index
            }
            MouseArea { anchors.fill: parent; visible: moved.running }
        }
    }
    Connections {
        target: root.table
        function onJumped(place) { list.jumpTo(place) }
        function onScrolled(place, seconds, basedOnDistance) { list.moveTo(place, seconds, basedOnDistance) }
        function onFlung(direction, seconds) { list.moveToSide(direction, seconds) }
        function onChanged() { moved.restart() }
    }
    // The second of two quick taps isn't for whoever has come under the finger after the first.
    Timer { id: moved; interval: Qt.styleHints.mouseDoubleClickInterval }

    // A row is carried with the finger that picked it up, wherever the list scrolls meanwhile. Lies above the list,
    // which would keep a touch from what is below it.
    Item {
        anchors.fill: parent
        PointHandler {
            id: finger
            function drag() { root.table.drag(root.placeAt(point.position), point.position) }
            onPointChanged: if (active && root.table) drag()
            onActiveChanged: if (!active && root.table) root.table.release(root.placeAt(point.position))
        }
        DragHandler {
            property real way
            enabled: root.turns.length > 1 && root.table && root.table.carriedPlace < 0
            target: null
            yAxis.enabled: false
            onTranslationChanged: if (active) way = translation.x
            onActiveChanged: if (!active && Math.abs(way) > Theme.px(40)) root.turnBy(way < 0 ? 1 : -1)
        }
    }
    FrameAnimation {
        running: root.table && root.table.carriedPlace >= 0
        onTriggered: {
            const y = finger.point.position.y - list.y, edge = Theme.px(100)
            if (y >= edge && y <= list.height - edge)
                return
            list.scroll((y < edge ? -1 : 1) * root.scrollAmountOnDrag * frameTime)
            finger.drag()   // another row has come under it
        }
    }
    Loader {
        active: root.table && root.table.carriedPlace >= 0
        x: Math.min(finger.point.position.x + Theme.px(20), root.width - width)
        y: finger.point.position.y - height - Theme.px(8)
        sourceComponent: Rectangle {
            width: Math.min(root.width, Theme.px(460))
            height: root.rowStyle.rowHeight
            scale: 1.05
            color: Theme.card
            border { width: Theme.px(2); color: Theme.ink }
            clip: true
            TableRow { id: copy; table: root.table; place: root.table.carriedPlace }
            DataRow {
                carried: true
                x: Theme.px(10)
                width: root.width
                height: parent.height
                row: copy
                columns: root.columnStyles
                spans: root.spans
                style: root.rowStyle
            }
        }
    }

    Column {
        id: waiting
        visible: !root.table || root.table.isWaiting
        anchors { left: parent.left; right: parent.right; top: list.top }
        Repeater { model: parent.visible ? root.waitingRows : 0; Waiting { width: root.width } }
    }
    Notice {
        id: notice
        visible: root.table !== null && root.table.isEmpty
        anchors { left: parent.left; right: parent.right; top: list.top; topMargin: Theme.gap }
        text: root.table ? root.table.emptyText : ""
    }
}
