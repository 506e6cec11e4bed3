import QtQuick
import Goalward.Competitions
import Goalward.Widgets

// Two lists of invented leaders side by side, for testers.
Row {
    id: root

    component Leaders: DataTable {
        TableColumnStyles {
            content: BaseCellComponent {
                id: cell
                LeaderStrip {
                    width: parent.width
                    height: parent.height
                    objectName: name
                    name: cell.content?.name ?? ""
                    what: cell.content?.club ?? ""
                    amount: cell.content?.amount ?? ""
                    portrait.visible: false
                }
            }
        }
        rowStyle: TableRowStyles { rowHeight: Theme.px(74) }
    }

    readonly property real half: (width - spacing) / 2

    spacing: Theme.px(28)
    LeagueTableController { id: sample }
    Leaders { width: root.half; height: root.height; objectName: "most-goals"; table: sample.tableMostGoals }
    Leaders { width: root.half; height: root.height; objectName: "highest-rated"; table: sample.tableHighestRated }
}
