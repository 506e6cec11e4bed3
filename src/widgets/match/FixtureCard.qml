import QtQuick
import Goalward.Screens
import Goalward.Widgets

// One match of the club in brief: the opponent, how it stands, and the one thing to do about it.
// Before the match it lies on white paper, while it runs on the club's ink, and the result is printed in its own ink.
Card {
    id: root

    property var club                   // the opponent, once the tie is drawn
    property string phase: "ahead"      // ahead, kickoff, running, over, none
    property string competition         // "League, at home"
    property string headline            // "2:14:09", "0:42", "2–1"
    property string note                // "Tonight, 19:30"
    property real rating
    property string form                // as for FormMarks
    property string manager             // of the opponent
    property real preparation: -1       // of the player's club, from 0 to 1; negative where it isn't to be seen
    property string preparationText
    property string action
    property string unknown: Texts.of("not-drawn-yet")
    property color ink: club?.first ?? Theme.spot
    readonly property bool now: phase === "kickoff" || phase === "running"
    readonly property bool drawn: !!club
    readonly property real shirtSize: Math.min(height * 0.8, width * 0.52)
    signal acted

    tone: now ? "spot" : "plain"
    implicitWidth: Theme.px(392)
    implicitHeight: Theme.px(manager || preparation >= 0 ? 316 : 252)
    readonly property bool roomy: height >= Theme.px(300)

    ClubShirt {
        visible: root.drawn
        club: root.club
        ink: root.ink
        edge: root.now ? Theme.px(4) : 0
        size: root.shirtSize
        rotation: 9
        x: root.width - width * 0.74
        y: root.height - size * 0.8
    }
    // Nobody's shirt yet.
    Shirt { visible: !root.drawn; body: Theme.spotTint; figure: Theme.spotTint2; number: "?"; size: root.shirtSize; rotation: 9; x: root.width - width * 0.74; y: root.height - size * 0.8 }
    Column {
        anchors { left: parent.left; right: parent.right; top: parent.top; margins: Theme.px(16); topMargin: Theme.px(12) }
        Label { width: parent.width - (chip.visible ? chip.width + Theme.px(8) : 0); text: root.competition; font: Theme.small; color: root.now ? root.face : Theme.inkSoft }
        Label { width: parent.width - (chip.visible ? chip.width + Theme.px(8) : 0); text: root.club?.short ?? root.club?.name ?? root.unknown; font: Theme.speech; fontSizeMode: Text.HorizontalFit; minimumPixelSize: Theme.figure.pixelSize; color: root.face }
        Label { visible: text !== "" && root.roomy; width: parent.width * 0.6; text: root.manager; font: Theme.small; color: root.now ? root.face : Theme.inkSoft }
        FormMarks { visible: root.drawn && root.phase === "ahead"; topPadding: Theme.px(6); form: root.form; size: Theme.px(22) }
    }
    RatingChip { id: chip; visible: root.rating > 0 && root.phase === "ahead" && root.drawn; rating: root.rating; anchors { right: parent.right; top: parent.top; margins: Theme.px(16) } }
    Column {
        anchors { left: parent.left; bottom: parent.bottom; margins: Theme.px(16); bottomMargin: Theme.px(root.action === "" ? 12 : 16) }
        Label { visible: text !== ""; text: root.note; color: root.now ? root.face : Theme.inkSoft; bottomPadding: -Theme.px(root.phase === "over" ? 12 : 4) }
        Label { visible: text !== ""; width: Math.min(implicitWidth, root.width * 0.6); text: root.headline; font: root.phase === "over" ? Theme.poster : Theme.title; color: root.now ? Theme.second : root.face; bottomPadding: Theme.px(root.phase !== "over" ? 6 : Theme.snug ? 0 : -6) }
        Readiness { visible: root.preparation >= 0 && root.phase === "ahead" && root.roomy; width: root.width * 0.48; bottomPadding: Theme.px(10); level: root.preparation; text: root.preparationText; face: root.face; track: Theme.rule }
        ActionButton { visible: text !== ""; kind: root.now ? "second" : "line"; text: root.action; icon.name: root.phase === "over" ? "play" : ""; onClicked: root.acted() }
    }
}
