pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Templates as T
import Goalward.Competitions
import Goalward.Screens
import Goalward.Widgets

// All divisions as one pyramid that runs over the fold: the club's badge stands on its step.
CoverSheet {
    id: sheet

    required property LeagueTablePyramidModalViewModel viewModel

    title: Texts.of("all-divisions")
    onClosed: viewModel.close()

    ListView {
        id: list
        parent: sheet.sheet
        anchors { fill: parent; topMargin: Theme.px(Theme.snug ? 60 : 84) }
        clip: true
        boundsBehavior: Flickable.StopAtBounds
        model: sheet.viewModel.divisions
        // Opens at the club's division, and follows it.
        currentIndex: sheet.viewModel.division - 1
        highlightRangeMode: ListView.ApplyRange
        highlightMoveDuration: 500
        preferredHighlightBegin: height * 0.4
        preferredHighlightEnd: height * 0.6
        onHeightChanged: positionViewAtIndex(currentIndex, ListView.Contain)    // the phone may be turned
        T.ScrollBar.vertical: ScrollMark {}
        delegate: DivisionRow {
            required property int index
            width: list.width
            fold: sheet.side.width
            division: index + 1
            count: sheet.viewModel.divisions
            own: division === sheet.viewModel.division
            club: sheet.viewModel.club
            text: Texts.of("competition-overview-league-title", {leagueNumber: division})
            summary: own ? sheet.viewModel.played : ""
            objectName: "division-" + division
            onRulesTapped: sheet.viewModel.openRules(division)
            onPrizesTapped: sheet.viewModel.openPrizes(division)
        }
    }
}
