import QtQuick
import Goalward.Widgets

// A list of players on the market: who they are. A page adds the columns that tell how they are to be had.
DataTable {
    id: root

    // Few rows stand higher.
    rowStyle: TableRowStyles { rowHeight: Math.max(46, Theme.px(56), Math.min(Theme.px(76), (root.height - Theme.px(32)) / Math.max(1, root.list.count))) }

    TableColumnStyles { width: 42; positionType: TableColumnStyles.Absolute; content: FlagCell {} }
    TableColumnStyles { width: 64; positionType: TableColumnStyles.Absolute; importance: 3; content: PortraitCell {} }
    TableColumnStyles { width: 130; horizontalAlignment: Text.AlignLeft; strong: true }
    TableColumnStyles { width: 44; positionType: TableColumnStyles.Absolute }
    TableColumnStyles { width: 54; positionType: TableColumnStyles.Absolute; importance: 2 }
    TableColumnStyles { width: 64; positionType: TableColumnStyles.Absolute; importance: 3; content: RatingCell {} }
}
