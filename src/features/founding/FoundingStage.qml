import QtQuick
import Goalward.Founding
import Goalward.Screens
import Goalward.Widgets

// The cover at the left stays while the questions beside it change. The whole page is printed in what has been chosen
// so far: the home shirt's colours, before that the badge's. Once the club exists its cover fills the page.
Page {
    id: stage

    required property Founding founding

    ClubInk { look: stage.founding.home || stage.founding.badge }
    FoundingCover {
        id: cover
        width: stage.founding.finished ? stage.width : Math.round(stage.width * 0.54)
        height: stage.height
        face: stage.founding.finished ? Theme.giant : Theme.poster
        standShare: stage.founding.finished ? 0.42 : 0.58
        blank: Texts.of("founding-blank")
        founder: stage.founding.manager ? Texts.of("founding-by", {name: stage.founding.manager}) : ""
        club: stage.founding.club
        ground: stage.founding.ground || Texts.of("founding-field")
        note: answers > 0 ? Texts.of("founding-crowd-" + answers) : ""
        badge: stage.founding.badge
        home: stage.founding.home
        away: stage.founding.away
    }
    ProgressIndicator {
        visible: stage.founding.steps.isShown && !stage.founding.finished
        anchors { left: cover.right; leftMargin: Theme.margin; top: parent.top; topMargin: Theme.margin }
        currentStepIndex: stage.founding.steps.currentStepIndex
    }
}
