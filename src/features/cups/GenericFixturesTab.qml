pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Templates as T
import Goalward.Cups
import Goalward.Screens
import Goalward.Widgets

// Every match of a competition by its day. The date stays beside its matches while they scroll; the list opens at the
// club's next match.
Item {
    id: page

    required property GenericFixturesTabViewModel viewModel

    ListView {
        id: list
        objectName: "matches"
        readonly property int bleed: Theme.px(12)      // the club's own matches reach into the margin
        readonly property real rowHeight: Theme.touchPx(50)
        anchors { fill: parent; topMargin: Theme.gap; leftMargin: Theme.margin; rightMargin: Theme.margin - bleed }
        clip: true
        model: page.viewModel.days
        onHeightChanged: open()
        function open() {
            positionViewAtIndex(page.viewModel.startDay, ListView.Beginning)
            const above = Math.max(0, page.viewModel.startMatch - Math.floor(height / 2 / rowHeight))      // whole rows
            if (above > 0)
                contentY = Math.min(contentY + above * rowHeight + Theme.px(4), originY + contentHeight - height)
        }
        Connections { target: page.viewModel; function onOpened() { Qt.callLater(list.open) } }
        T.ScrollBar.vertical: ScrollMark {}
        delegate: Item {
            id: day
            required property CompetitionDay modelData
            width: list.width - list.bleed
            height: Math.max(matches.height, leaf.height) + Theme.px(28)

            Rectangle { width: parent.width; height: Theme.px(4); color: Theme.ink }
            Column {
                id: leaf
                y: Math.max(0, Math.min(list.contentY - day.y, day.height - Theme.px(28) - height))
                width: Theme.px(Theme.snug ? 130 : 170)
                topPadding: Theme.px(10)
                Label { width: parent.width; text: day.modelData.weekday; font: Theme.strong }
                Label { text: day.modelData.date; font: Theme.poster; height: Theme.px(Theme.snug ? 62 : 84) }
                Label { width: parent.width; text: day.modelData.month; font: Theme.strong }
                Label { width: parent.width; text: page.viewModel.competition; font: Theme.small; color: Theme.inkSoft }
            }
            Column {
                id: matches
                anchors { left: leaf.right; right: parent.right }
                topPadding: Theme.px(4)
                Repeater {
                    model: day.modelData.matches
                    MatchRow {
                        required property CompetitionMatch modelData
                        required property int index
                        objectName: "match-" + modelData.fixtureId
                        width: matches.width
                        home: modelData.home
                        away: modelData.away
                        hour: modelData.hour
                        winner: modelData.winner
                        own: modelData.own
                        next: modelData.isNext
                        last: index === day.modelData.matches.length - 1
                        shootOut: modelData.shootOut
                        score {
                            phase: modelData.phase
                            text: modelData.score
                            result: modelData.result
                            onJoined: page.viewModel.join(modelData)
                        }
                        onClicked: page.viewModel.open(modelData)
                    }
                }
            }
        }
    }
    Missing {
        anchors { fill: parent; margins: Theme.gap; leftMargin: Theme.margin; rightMargin: Theme.margin }
        icon: "calendar"
        empty: page.viewModel.days.length ? "" : Texts.of("not-drawn-yet")
        hint: Texts.of("cup-not-drawn-hint")
    }
}
