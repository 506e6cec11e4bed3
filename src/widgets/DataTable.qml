import QtQuick
import Goalward.Widgets

// Qt 6.4 can't load components that are bound to their page, and without that its qmllint knows no id of the page there.
// qmllint disable unqualified

// Shows a Table: its titles, its rows, and what stands there while there are none. Holds its columns.
Item {
    id: root

    property Table table
    default property list<TableColumnStyles> columnStyles
    property TableRowStyles rowStyle: TableRowStyles {}
    property list<TableRowStylesOverride> rowStyleOverrides
    property bool fixedHeader: true         // else the titles scroll away with the rows
    property real cellSpacing: 0
    property real scrollAmountOnDrag: 1     // heights of the list in a second
    property real longPressDuration: 1      // in seconds
    property real clickDuration: 0.5
    property int waitingRows: 8
    readonly property int bleed: Theme.px(12)   // a highlighted row reaches into the margins
    property alias notice: notice           // what an empty table says
    property alias list: list

    // Where each column stands: whole pixels that fill the width.
    readonly property var spans: {
        const columns = Array.from(columnStyles), type = TableColumnStyles.Absolute
        const fixed = columns.reduce((sum, column) => sum + Theme.px(column.width), cellSpacing * (columns.length - 1))
        const sharing = columns.filter(column => column.positionType !== type).length
        const extra = sharing ? Math.max(0, width - fixed) / sharing : 0
        let x = 0
        return columns.map(column => {
            const start = Math.round(x)
            x += Theme.px(column.width) + (column.positionType === type ? 0 : extra)
            const span = { x: start, width: Math.round(x) - start }
            x += cellSpacing
            return span
        })
    }
    function styleOf(index) {
        const count = list.count + (table.titles.length > 0)
        const other = Array.from(rowStyleOverrides).find(other => other.index === index || other.index + count === index)
        return other ? other.style : rowStyle
    }
    function columnAt(x) {
        const column = spans.findIndex(span => x < span.x + span.width)
        return column < 0 ? spans.length - 1 : column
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
                    text: modelData
                    contentItem: Item {
                        Row {
                            x: title.side === Text.AlignLeft ? 0 : title.side === Text.AlignRight ? parent.width - width : (parent.width - width) / 2
                            height: parent.height
                            spacing: Theme.px(5)
                            Label {
                                height: parent.height
                                verticalAlignment: Text.AlignVCenter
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
    Loader { id: head; active: root.fixedHeader && root.table && root.table.titles.length > 0; sourceComponent: titles }
    InfiniteScroll {
        id: list
        anchors { fill: parent; topMargin: head.active ? head.height : 0; leftMargin: -root.bleed; rightMargin: -root.bleed }
        header: root.fixedHeader ? null : titles
        model: root.table
        interactive: !root.table || root.table.carriedPlace < 0
        creationStyle: root.table ? root.table.animationStyle : Table.None
        Component.onCompleted: if (root.table) jumpTo(root.table.startingPlace)
        onPulled: direction => root.table.pull(direction)
        Keys.onReturnPressed: root.table.pressCell(currentIndex, 0)
        Keys.onEnterPressed: root.table.pressCell(currentIndex, 0)
        Keys.onSpacePressed: root.table.pressCell(currentIndex, 0)

        delegate: Item {
            id: line

            required property int index
            readonly property TableRowStyles style: root.styleOf(row.index)
            readonly property real presence: list.presence(index)

            width: list.width
            height: row.isSubHeader ? section.height + Theme.px(14) : style.rowHeight
            opacity: presence
            scale: list.creationStyle === Table.AnimatedEaseOutBack ? 0.9 + 0.1 * presence : 1
            ListView.onPooled: row.active = false
            ListView.onReused: row.active = true
            Accessible.role: Accessible.Row

            TableRow { id: row; table: root.table; place: line.index }
            Loader {
                id: section
                active: row.isSubHeader
                anchors.bottom: parent.bottom
                x: root.bleed
                width: root.width
                sourceComponent: SectionHead { text: row.cell(0).text }
            }
            DataRow {
                visible: !row.isSubHeader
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
                z: -1
                anchors.fill: parent
                enabled: !row.isSubHeader && !row.disabled
                pressAndHoldInterval: 1000 * root.longPressDuration
                onPressed: since = Date.now()
                onPressAndHold: mouse => root.table.longPress(line.index, mapToItem(root, mouse.x, mouse.y))
                onClicked: mouse => {
                    if (Date.now() - since <= 1000 * root.clickDuration)
                        root.table.pressCell(line.index, root.columnAt(mouse.x - root.bleed))
                }
            }
            Rectangle {
                readonly property bool reached: list.activeFocus && list.currentIndex === line.index
                readonly property bool pressed: touch.pressed && root.table.carriedPlace < 0
                visible: pressed || reached
                anchors.fill: parent
                color: pressed ? Qt.alpha(Theme.ink, Theme.pressShade) : "transparent"
                border { width: reached ? Theme.px(3) : 0; color: Theme.ink }
            }
        }
    }
    Connections {
        target: root.table
        function onJumped(place) { list.jumpTo(place) }
        function onScrolled(place, seconds, basedOnDistance) { list.moveTo(place, seconds, basedOnDistance) }
        function onFlung(direction, seconds) { list.moveToSide(direction, seconds) }
    }

    // A row is carried with the finger that picked it up, wherever the list scrolls meanwhile. Lies above the list, which
    // would keep a touch from what is below it.
    Item {
        anchors.fill: parent
        PointHandler {
            id: finger
            onPointChanged: if (active && root.table) root.table.drag(root.placeAt(point.position), point.position)
            onActiveChanged: if (!active && root.table) root.table.release(root.placeAt(point.position))
        }
    }
    FrameAnimation {
        running: root.table && root.table.carriedPlace >= 0
        onTriggered: {
            const y = finger.point.position.y - list.y, edge = Theme.px(100)
            if (y < edge || y > list.height - edge)
                list.scroll((y < edge ? -1 : 1) * root.scrollAmountOnDrag * frameTime)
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
            DataRow { carried: true; x: Theme.px(10); width: root.width; height: parent.height; row: copy; columns: root.columnStyles; spans: root.spans; style: root.rowStyle }
        }
    }

    Column {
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
