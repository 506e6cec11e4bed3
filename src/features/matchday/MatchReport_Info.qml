pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Templates as T
import Goalward.Matchday
import Goalward.Screens
import Goalward.Widgets

// When, where and for what they played, how strong they are, and where it leaves both clubs.
Item {
    id: root

    required property MatchReport_InfoTabViewModel viewModel
    readonly property var clubs: viewModel.table

    MatchInks { id: colours; home: root.viewModel.home; away: root.viewModel.away }
    Column {
        id: facts
        width: parent.width * (table.count ? 0.42 : 1)
        FactRow { width: parent.width; name: Texts.of("match-date"); value: root.viewModel.date }
        FactRow { width: parent.width; name: Texts.of("match-competition"); value: root.viewModel.competition }
        FactRow { width: parent.width; name: Texts.of("match-stadium"); value: root.viewModel.stadium }
        FactRow { width: parent.width; name: Texts.of("match-attendance"); value: root.viewModel.attendance }
        Repeater {
            model: ["defence", "midfield", "attack"]
            DuelRow {
                required property string modelData
                readonly property var figures: root.viewModel.ratings[modelData] ?? [0, 0]
                objectName: modelData
                text: Texts.of(modelData)
                home: figures[0]
                away: figures[1]
                inks: colours
            }
        }
    }
    Item {
        visible: table.count > 0
        anchors {
            left: facts.right
            leftMargin: Theme.px(40)
            right: parent.right
            top: parent.top
            bottom: parent.bottom
        }

        component Line: Item {
            property var cells: []
            property bool head: false
            property bool marked: false
            readonly property font face: head ? Theme.small : marked ? Theme.strong : Theme.body
            height: table.row
            Label {
                id: place
                width: Theme.px(34)
                text: parent.cells[0] ?? ""
                font: parent.face
                color: Theme.inkSoft
                anchors.verticalCenter: parent.verticalCenter
            }
            Label {
                anchors {
                    left: place.right
                    leftMargin: Theme.px(46)
                    right: played.left
                    verticalCenter: parent.verticalCenter
                }
                text: parent.cells[1] ?? ""
                font: parent.face
                color: parent.head ? Theme.inkSoft : Theme.ink
            }
            Label {
                id: played
                anchors { right: points.left; verticalCenter: parent.verticalCenter }
                width: Theme.px(56)
                horizontalAlignment: Text.AlignRight
                text: parent.cells[2] ?? ""
                font: parent.face
                color: Theme.inkSoft
            }
            Label {
                id: points
                anchors { right: parent.right; rightMargin: Theme.px(12); verticalCenter: parent.verticalCenter }
                width: Theme.px(56)
                horizontalAlignment: Text.AlignRight
                text: parent.cells[3] ?? ""
                font: parent.head ? Theme.small : Theme.strong
                color: parent.head ? Theme.inkSoft : Theme.ink
            }
        }
        Line {
            id: head
            width: parent.width
            head: true
            cells: ["#", Texts.of("match-table-team"), Texts.of("match-table-played"), Texts.of("match-table-points")]
        }
        ListView {
            id: table
            objectName: "table"
            readonly property real row: Theme.px(36)
            readonly property int rows: Math.floor((parent.height - row) / row)     // whole ones only
            anchors { top: head.bottom; left: parent.left; right: parent.right }
            height: rows * row
            clip: true
            model: root.clubs
            boundsBehavior: Flickable.StopAtBounds
            currentIndex: root.clubs.findIndex(club => club.marked)
            highlightMoveDuration: 0
            highlightRangeMode: ListView.ApplyRange
            preferredHighlightBegin: Math.floor(rows / 2) * row
            preferredHighlightEnd: preferredHighlightBegin + row
            T.ScrollBar.vertical: ScrollMark {}
            delegate: Line {
                required property var modelData
                width: ListView.view.width
                marked: modelData.marked
                cells: [modelData.place, modelData.club.name ?? "", modelData.played, modelData.points]
                Rectangle { z: -1; anchors.fill: parent; color: Theme.spotTint; visible: parent.marked }
                ClubBadge {
                    x: Theme.px(40)
                    anchors.verticalCenter: parent.verticalCenter
                    club: parent.modelData.club
                    size: Theme.px(26)
                }
                Hairline { anchors.bottom: parent.bottom }
            }
        }
    }
}
