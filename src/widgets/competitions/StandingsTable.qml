import QtQuick
import Goalward.Widgets

// The table of a league or a group. Its view model says where each place leads, see PlaceCell.
DataTable {
    id: root

    property int own            // the row of the player's club, titles counted
    rowStyleOverrides: TableRowStylesOverride {
        index: root.own
        style: TableRowStyles { rowHeight: root.rowStyle.rowHeight; color: Theme.spot; textColor: Theme.spotInk }
    }

    component Figure: TableColumnStyles {
        width: 44
        least: 34
        positionType: TableColumnStyles.Absolute
        horizontalAlignment: Text.AlignRight
    }
    TableColumnStyles { width: 40; positionType: TableColumnStyles.Absolute; importance: 3; content: PlaceCell {} }
    TableColumnStyles { width: 54; positionType: TableColumnStyles.Absolute; importance: 3; content: BadgeCell {} }
    TableColumnStyles { width: 200; least: 130; horizontalAlignment: Text.AlignLeft }
    Figure { importance: 2 }
    Figure {}
    Figure {}
    Figure {}
    Figure {}
    Figure {}
    Figure { importance: 2 }
    Figure { width: 52; importance: 3; content: FigureCell {} }
    TableColumnStyles {
        width: 122
        positionType: TableColumnStyles.Absolute
        horizontalAlignment: Text.AlignRight
        importance: 2
        content: FormCell {}
    }
}
