import QtQuick
import Goalward.Screens
import Goalward.Squad
import Goalward.Widgets

// The columns of a squad, in the order that its table wants.
Item {
    id: root

    required property SquadTable squad
    property alias table: table

    component Figure: TableColumnStyles { width: 62; least: 44 }
    readonly property list<TableColumnStyles> styles: [
        TableColumnStyles {
            objectName: "Pos"
            width: 54
            positionType: TableColumnStyles.Absolute
            horizontalAlignment: Text.AlignLeft
            strong: true
            textColor: Theme.spotText
            importance: 3
        },
        TableColumnStyles {
            objectName: "Sts"
            width: 54
            positionType: TableColumnStyles.Absolute
            isSortable: false
            content: PortraitCell {}
        },
        TableColumnStyles {
            objectName: "Name"
            width: 250
            least: 150
            horizontalAlignment: Text.AlignLeft
            importance: 3
            content: NameCell {}
        },
        TableColumnStyles { objectName: "Nat"; width: 52; content: FlagCell {} },
        TableColumnStyles { objectName: "Rat"; width: 72; importance: 3; content: RatingCell {} },
        TableColumnStyles { objectName: "Potential"; width: 112; content: StarsCell {} },
        TableColumnStyles { objectName: "Age"; width: 52 },
        TableColumnStyles { objectName: "Con"; width: 84; importance: 2; content: ConditionCell {} },
        TableColumnStyles { objectName: "Mor"; width: 70; content: MoraleCell {} },
        TableColumnStyles { objectName: "Contract"; width: 92; content: ContractCell {} },
        TableColumnStyles { objectName: "Wage"; width: 70; horizontalAlignment: Text.AlignRight },
        TableColumnStyles {
            objectName: "Value"
            width: 84
            least: 80
            horizontalAlignment: Text.AlignRight
            strong: true
        },
        Figure { objectName: "Apps" },
        Figure { objectName: "AvgP"; strong: true },
        Figure { objectName: "Gs" },
        Figure { objectName: "Asst" },
        Figure { objectName: "Mom" },
        Figure { objectName: "Yc" },
        Figure { objectName: "Rc" },
        Figure { objectName: "Tck" },
        Figure { objectName: "Mrk" },
        Figure { objectName: "Hdi" },
        Figure { objectName: "Pas" },
        Figure { objectName: "Cro" },
        Figure { objectName: "Dri" },
        Figure { objectName: "Fin" },
        Figure { objectName: "Pac" }
    ]

    DataTable {
        id: table
        anchors { fill: parent; leftMargin: Theme.margin; rightMargin: Theme.margin }
        visible: !missing.visible
        objectName: "squad-table"
        longPressDuration: 0.3
        table: root.squad.table
        columnStyles: {
            const all = Array.from(root.styles)
            return Array.from(root.squad.columns).map(name => all.find(style => style.objectName === name))
        }
        notice { icon: "squad"; text: Texts.of("squad-empty"); hint: Texts.of("squad-empty-hint") }
    }
    FetchedArea {
        id: missing
        anchors { fill: parent; leftMargin: Theme.margin; rightMargin: Theme.margin; topMargin: Theme.gap }
        fetching: root.squad.fetching
        empty: root.squad.table.isWaiting
        text: Texts.of("squad-not-fetched")
    }
}
