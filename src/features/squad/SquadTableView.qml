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
    readonly property var styles: ({
        Pos: pos, Sts: face, Name: name, Nat: nat, Rat: rat, Potential: potential, Age: age, Con: con, Mor: mor,
        Contract: contract, Wage: wage, Value: value,
        Apps: apps, AvgP: avgP, Gs: gs, Asst: asst, Mom: mom, Yc: yc, Rc: rc,
        Tck: tck, Mrk: mrk, Hdi: hdi, Pas: pas, Cro: cro, Dri: dri, Fin: fin, Pac: pac
    })

    TableColumnStyles {
        id: pos
        width: 54
        positionType: TableColumnStyles.Absolute
        horizontalAlignment: Text.AlignLeft
        strong: true
        textColor: Theme.spotText
        importance: 3
    }
    TableColumnStyles {
        id: face
        width: 54
        positionType: TableColumnStyles.Absolute
        isSortable: false
        content: PortraitCell {}
    }
    TableColumnStyles {
        id: name
        width: 250
        least: 150
        horizontalAlignment: Text.AlignLeft
        content: NameCell {}
        importance: 3
    }
    TableColumnStyles { id: nat; width: 52; content: FlagCell {} }
    TableColumnStyles { id: rat; width: 72; content: RatingCell {} importance: 3 }
    TableColumnStyles { id: potential; width: 112; content: StarsCell {} }
    TableColumnStyles { id: age; width: 52 }
    TableColumnStyles { id: con; width: 84; content: ConditionCell {} importance: 2 }
    TableColumnStyles { id: mor; width: 70; content: MoraleCell {} }
    TableColumnStyles { id: contract; width: 92; content: ContractCell {} }
    TableColumnStyles { id: wage; width: 70; horizontalAlignment: Text.AlignRight }
    TableColumnStyles { id: value; width: 84; least: 80; horizontalAlignment: Text.AlignRight; strong: true }
    Figure { id: apps }
    Figure { id: avgP; strong: true }
    Figure { id: gs }
    Figure { id: asst }
    Figure { id: mom }
    Figure { id: yc }
    Figure { id: rc }
    Figure { id: tck }
    Figure { id: mrk }
    Figure { id: hdi }
    Figure { id: pas }
    Figure { id: cro }
    Figure { id: dri }
    Figure { id: fin }
    Figure { id: pac }

    DataTable {
        id: table
        anchors { fill: parent; leftMargin: Theme.margin; rightMargin: Theme.margin }
        visible: !missing.visible
        objectName: "squad-table"
        longPressDuration: 0.3
        table: root.squad.table
        columnStyles: Array.from(root.squad.columns).map(name => root.styles[name])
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
