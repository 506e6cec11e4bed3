import QtQuick
import Goalward.Widgets

// A list of players on the market: who they are. A page adds the columns that tell how they are to be had.
DataTable {
    id: root

    default property list<TableColumnStyles> more
    property var names: []      // a view model that chooses its columns lists their objectNames
    readonly property list<TableColumnStyles> who: [
        TableColumnStyles {
            objectName: "Nat"
            width: 42
            positionType: TableColumnStyles.Absolute
            content: FlagCell {}
        },
        TableColumnStyles {
            objectName: "Face"
            width: 64
            positionType: TableColumnStyles.Absolute
            importance: 3
            isSortable: false
            content: PortraitCell {}
        },
        TableColumnStyles { objectName: "Name"; width: 130; horizontalAlignment: Text.AlignLeft; strong: true },
        TableColumnStyles { objectName: "Age"; width: 44; positionType: TableColumnStyles.Absolute },
        TableColumnStyles { objectName: "Pos"; width: 54; positionType: TableColumnStyles.Absolute; importance: 2 },
        TableColumnStyles {
            objectName: "Rat"
            width: 64
            positionType: TableColumnStyles.Absolute
            importance: 3
            content: RatingCell {}
        }
    ]

    // Few rows stand higher.
    rowStyle: TableRowStyles {
        rowHeight: Math.max(46, Theme.px(56),
            Math.min(Theme.px(76), (root.height - Theme.px(32)) / Math.max(1, root.list.count)))
    }
    columnStyles: {
        const all = Array.from(who).concat(Array.from(more)), chosen = Array.from(names)
        return chosen.length ? chosen.map(name => all.find(column => column.objectName === name)) : all
    }
}
