pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Gallery
import Goalward.Widgets

// A squad to sort, scroll, pull and drag.
Page {
    id: page

    property int players: 200
    property bool waiting: false
    readonly property var flags: [
        ["nordic", "#7d2447", "#ffffff", ""], ["vertical", "#1c6e7d", "#f2c230", "#1c6e7d"], ["horizontal", "#2e4a8f", "#ffffff", "#3f7f3a"],
        ["diagonal", "#232323", "#f2c230", ""], ["disc", "#352a6e", "#e08a3c", ""], ["vertical", "#d07a2a", "#16383a", "#f4f4f0"],
        ["horizontal", "#1f7a50", "#232323", "#d8742c"], ["nordic", "#1f6b4a", "#ffffff", ""], ["vertical", "#2f4f9a", "#f2c230", "#c03030"]
    ]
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
        anchors { top: top.bottom; bottom: parent.bottom; left: parent.left; right: parent.right; leftMargin: Theme.margin; rightMargin: Theme.margin; topMargin: Theme.px(8) }
        longPressDuration: 0.3
        table: page.waiting ? null : squad.table
        notice { icon: "squad"; text: "No players yet"; hint: "Players you sign are listed here."; action: "See the market" }

        TableColumnStyles { width: 54; positionType: TableColumnStyles.Absolute; horizontalAlignment: Text.AlignLeft; strong: true; textColor: Theme.spotText }
        TableColumnStyles {
            width: 54; positionType: TableColumnStyles.Absolute; isSortable: false
            content: BaseCellComponent {
                id: person
                Portrait {
                    anchors.bottom: parent.bottom
                    width: Theme.px(44); height: parent.height - Theme.px(2)
                    skin: person.content ? person.content[0] : 0
                    hair: person.content ? person.content[1] : 0
                    cut: person.content ? person.content[2] : 0
                    beard: person.content ? person.content[3] : 0
                }
            }
        }
        TableColumnStyles {
            width: 250; horizontalAlignment: Text.AlignLeft
            content: BaseCellComponent {
                id: name
                Label {
                    id: words
                    height: parent.height
                    verticalAlignment: Text.AlignVCenter
                    width: Math.min(implicitWidth, parent.width - Theme.px(40))
                    text: name.text
                    font: Theme.strong
                    color: name.face
                }
                RefCard {
                    anchors { left: words.right; leftMargin: Theme.px(10); verticalCenter: parent.verticalCenter }
                    visible: icon !== ""
                    face: name.face
                    level: icon === "gavel" ? 0 : 2
                    icon: name.content || ""
                    implicitWidth: Theme.px(24); implicitHeight: Theme.px(24)
                }
            }
        }
        TableColumnStyles { width: 52; isSortable: false; content: BaseCellComponent { id: nation; Flag { anchors.centerIn: parent; flag: page.flags[nation.content || 0] } } }
        TableColumnStyles { width: 72; content: BaseCellComponent { id: rated; RatingChip { anchors.centerIn: parent; rating: rated.content || 0 } } }
        TableColumnStyles { width: 112; content: BaseCellComponent { id: hope; Stars { face: hope.face; anchors.centerIn: parent; rating: hope.content ? hope.content[0] : 0; potential: hope.content ? hope.content[1] : 0 } } }
        TableColumnStyles { width: 52 }
        TableColumnStyles { width: 84; content: BaseCellComponent { id: fit; RefCard { anchors.centerIn: parent; face: fit.face; text: fit.text; level: Theme.care(fit.content || 0) } } }
        TableColumnStyles { width: 70; content: BaseCellComponent { id: mood; Morale { face: mood.face; anchors.centerIn: parent; value: mood.content || 0 } } }
        TableColumnStyles { width: 92; content: BaseCellComponent { id: contract; RefCard { anchors.centerIn: parent; face: contract.face; text: contract.text; level: contract.content <= 0 ? 2 : contract.content < 14 ? 1 : 0 } } }
        TableColumnStyles { width: 70; horizontalAlignment: Text.AlignRight }
        TableColumnStyles { width: 76; horizontalAlignment: Text.AlignRight; strong: true }
    }
}
