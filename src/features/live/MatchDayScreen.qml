pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Fixtures
import Goalward.Live
import Goalward.Screens
import Goalward.Widgets

// The frame of a live match: score board, tabs, the tab's content, and the commentary below it.
Page {
    id: page

    required property MatchDayScreenViewModel viewModel
    readonly property MatchBoard match: viewModel.board
    readonly property MatchVoice voice: viewModel.voice
    readonly property bool waiting: viewModel.breakSeconds >= 0
    readonly property bool speaking: !waiting && !viewModel.lost
    // On a phone the board takes the room of the commentary; the clock above tells how long it may.
    readonly property bool atTheBoard: Theme.snug && !viewModel.lost
        && strip.tabs.tabs[strip.currentIndex]?.text === "tactics"
    // A line stands until the next one. After a break only that counts which is being said.
    readonly property string said: voice.bar.text
    property var line: ({ text: "", mark: "" })
    // who comes late hears nothing until something happens
    readonly property bool silent: !waiting && line.text === ""
    onSaidChanged: if (said !== "") line = { text: said, mark: voice.bar.mark }
    onWaitingChanged: if (!waiting && !voice.shouldShowPlayerCard) line = { text: "", mark: "" }
    Connections {
        target: page.Window.window
        function onClosing(close) { close.accepted = page.viewModel.mayClose() }
    }

    ScoreBoard {
        id: board
        width: parent.width
        inset: Theme.margin
        home: page.match.home
        away: page.match.away
        homeGoals: page.match.homeGoals
        awayGoals: page.match.awayGoals
        fresh: page.match.fresh
        homeNote: page.match.scorers[0] ?? ""
        awayNote: page.match.scorers[1] ?? ""
        clock: page.viewModel.timer === "--:--" ? "" : page.viewModel.timer
        late: page.viewModel.late
        status: page.viewModel.timer === "" ? "" : page.viewModel.status
        own: page.match.replay ? -1 : page.match.own
        pauses: page.viewModel.pauses
        kicks: page.match.shootout && !page.viewModel.canShowPlayerCard ? page.match.kicks : []
    }
    PageTabs {
        id: strip
        anchors { top: board.bottom; topMargin: Theme.px(Theme.snug ? 4 : 8) }
        tabs: page.viewModel.tabs
    }
    Row {
        id: tools
        anchors { right: strip.right; verticalCenter: strip.verticalCenter }
        IconButton {
            icon.name: "settings"
            text: Texts.of("settings")
            objectName: "settings"
            onClicked: page.viewModel.openSettings()
        }
        IconButton {
            icon.name: "home"
            text: Texts.of("match-leave")
            objectName: "leave"
            onClicked: page.viewModel.leave()
        }
    }
    Label {
        visible: !Theme.snug
        anchors { right: tools.left; rightMargin: Theme.px(12); verticalCenter: strip.verticalCenter }
        text: page.viewModel.competition
        color: Theme.inkSoft
        objectName: "competition"
    }
    Item {
        id: content
        visible: moment.y > board.height
        anchors { left: parent.left; right: parent.right; top: strip.bottom; bottom: commentary.top }
        children: [page.viewModel.tabs.container]
    }
    Rectangle { visible: page.viewModel.lost; anchors.fill: content; color: Theme.paper; opacity: 0.7 }
    MatchCommentary {
        id: commentary
        commentary: page.voice.bar
        inks: board.inks
        width: parent.width
        height: page.atTheBoard ? 0 : implicitHeight
        clip: page.atTheBoard
        anchors.bottom: parent.bottom
        alarm: page.viewModel.lost
        side: page.waiting ? page.viewModel.breakSide : page.voice.bar.side
        text: page.viewModel.lost ? Texts.of("match-lost-line")
            : page.waiting ? page.viewModel.breakText
            : page.line.text || Texts.of(page.viewModel.timer === "" ? "match-in-the-tunnel" : "match-is-on")
        mark: page.speaking ? page.line.mark : ""
        icon: page.viewModel.lost ? "warning" : page.waiting ? page.viewModel.breakIcon : page.silent ? "whistle" : ""
        seconds: page.viewModel.lost ? -1 : page.viewModel.breakSeconds
        span: page.viewModel.breakSpan
        player: page.speaking && page.viewModel.canShowPlayerCard && page.voice.shouldShowPlayerCard
            ? page.voice.player
            : null
    }
    // For a chance the commentary stands up and takes the page.
    MatchMoment {
        id: moment
        readonly property int now: page.viewModel.canShowPlayerCard && page.voice.bar.outcome !== ""
            ? page.voice.bar.beat
            : 0
        commentary: page.voice.bar
        visible: y < page.height
        y: now > 0 ? board.height : page.height
        width: parent.width
        height: page.height - board.height
        inks: board.inks
        striker: page.voice.player
        keeper: page.voice.keeper
        when: page.voice.when
        goals: page.voice.goals
        onNowChanged: if (now > 0) beat = now     // its last picture goes down with it
        Behavior on y { NumberAnimation { duration: Theme.calm; easing.type: Easing.OutCubic } }
    }
}
