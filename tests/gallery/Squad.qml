pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Gallery
import Goalward.Widgets

// A squad to sort, scroll, pull and drag.
Page {
    id: page

    property int players: 200
    property bool waiting: false
    property bool marked: false
    property int startingRow: 0

    SampleSquad { id: squad; count: page.players }
    Component.onCompleted: Qt.callLater(() => {  // qmllint disable type
        table.list.jumpTo(startingRow)
        if (marked)
            squad.mark()
    })

    TopBar {
        id: top
        badge { outline: "heater"; charge: "pine" }
        title: "Squad"
        note: squad.news || page.players + " players"
        IconButton { icon.name: "filter"; text: "Filter"; anchors.verticalCenter: parent.verticalCenter }
    }
    DataTable {
        id: table
        anchors {
            top: top.bottom
            bottom: parent.bottom
            left: parent.left
            right: parent.right
            leftMargin: Theme.margin
            rightMargin: Theme.margin
            topMargin: Theme.px(8)
        }
        longPressDuration: 0.3
        table: page.waiting ? null : squad.table
        notice {
            icon: "squad"
            text: "No players yet"
            hint: "Players you sign are listed here."
            action: "See the market"
        }

        TableColumnStyles {
            width: 54
            positionType: TableColumnStyles.Absolute
            horizontalAlignment: Text.AlignLeft
            strong: true
            textColor: Theme.spotText
        }
        TableColumnStyles {
            width: 54
            positionType: TableColumnStyles.Absolute
            isSortable: false
            content: PortraitCell {}
        }
        TableColumnStyles { width: 250; horizontalAlignment: Text.AlignLeft; content: NameCell {} }
        TableColumnStyles { width: 52; isSortable: false; content: FlagCell {} }
        TableColumnStyles { width: 72; content: RatingCell {} }
        TableColumnStyles { width: 112; content: StarsCell {} }
        TableColumnStyles { width: 52 }
        TableColumnStyles { width: 84; content: ConditionCell {} }
        TableColumnStyles { width: 70; content: MoraleCell {} }
        TableColumnStyles { width: 92; content: ContractCell {} }
        TableColumnStyles { width: 70; horizontalAlignment: Text.AlignRight }
        TableColumnStyles { width: 76; horizontalAlignment: Text.AlignRight; strong: true }
    }
}
