pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Templates as T
import Goalward.Matchday
import Goalward.Screens
import Goalward.Widgets

// Fixtures and results: the whole season as a line of bars, then every match by its day. Both open at the next match.
Page {
    id: page

    required property FixturesScreenViewModel viewModel
    readonly property var season: viewModel.fixtures
    readonly property int next: season.findIndex(match => match.phase !== "over")
    // Where the list opens: with the day of the next match, or of the last one.
    readonly property int start: season.map((match, i) => match.day !== "" && (next < 0 || i <= next)).lastIndexOf(true)
    onStartChanged: later.restart()
    onHeightChanged: later.restart()
    onVisibleChanged: if (visible) later.restart()
    Timer {
        id: later
        interval: 0
        onTriggered: {
            if (page.start < 0) return
            list.positionViewAtIndex(page.start, ListView.Beginning)
            list.opened = list.contentY
        }
    }

    // The season in one block of the club's ink
    Rectangle {
        id: cover
        anchors {
            left: parent.left
            top: parent.top
            bottom: parent.bottom
            margins: Theme.gap
            leftMargin: Theme.margin
        }
        width: Math.round(page.width * 0.36)
        color: Theme.spot

        Label {
            id: place
            objectName: "position"
            x: Theme.px(24)
            y: Theme.px(4)
            text: page.viewModel.position
            font: Theme.poster
            color: Theme.second
        }
        Label {
            anchors { left: place.right; leftMargin: Theme.px(14); baseline: place.baseline }
            text: Texts.of("fixtures-in-the-league")
            font: Theme.lead
            color: Theme.spotInk
        }

        Item {
            id: line
            readonly property real step: width / Math.max(1, page.season.length)
            readonly property real zero: height * 0.54
            readonly property int most: Math.max(3,
                ...page.season.map(match => match.phase === "over" ? Math.abs(match.lead) : 0))
            readonly property real goal: height * 0.44 / most
            anchors {
                left: parent.left
                leftMargin: Theme.px(24)
                right: parent.right
                rightMargin: Theme.px(24)
                top: place.bottom
                bottom: sums.top
            }
            Rectangle { y: line.zero; width: parent.width; height: Theme.px(2); color: Theme.spotInk }
            Repeater {
                model: page.season
                Item {
                    id: match
                    required property SeasonFixture modelData
                    required property int index
                    readonly property bool over: modelData.phase === "over"
                    readonly property int lead: modelData.lead
                    z: index === page.next ? 1 : 0
                    x: index * line.step
                    width: line.step
                    height: line.height
                    Rectangle {
                        visible: match.over
                        width: Math.max(2, parent.width - Theme.px(3))
                        height: Math.max(Theme.px(8), Math.abs(match.lead) * line.goal)
                        y: match.lead > 0 ? line.zero - height
                            : match.lead < 0 ? line.zero + Theme.px(2)
                            : line.zero - height / 2
                        color: match.lead > 0 ? Theme.second : match.lead < 0 ? Theme.inkOnSpot : Theme.spotInk
                    }
                    Rectangle {
                        visible: !match.over
                        width: Theme.px(4)
                        height: width
                        radius: width / 2
                        y: line.zero - Theme.px(1)
                        x: (parent.width - width) / 2
                        color: Theme.spotInk
                    }
                    Rectangle {
                        visible: match.index === page.next
                        width: Theme.px(26)
                        height: width
                        radius: width / 2
                        anchors.horizontalCenter: parent.horizontalCenter
                        y: line.zero - width / 2 + Theme.px(1)
                        color: cover.color
                        Icon { anchors.centerIn: parent; name: "ball"; size: Theme.px(22); color: Theme.second }
                    }
                }
            }
        }
        Flow {
            id: sums
            anchors {
                left: parent.left
                right: parent.right
                bottom: doors.top
                margins: Theme.px(24)
                bottomMargin: Theme.px(12)
            }
            spacing: Theme.px(24)
            Repeater {
                model: ["fixtures-won", "fixtures-drawn", "fixtures-lost"]
                Row {
                    id: one
                    required property string modelData
                    required property int index
                    spacing: Theme.px(7)
                    Label {
                        id: sum
                        text: page.viewModel.tally[one.index] ?? 0
                        font: Theme.heading
                        color: Theme.spotInk
                    }
                    Label { anchors.baseline: sum.baseline; text: Texts.of(one.modelData); color: Theme.spotInk }
                }
            }
        }
        Column {
            id: doors
            anchors { left: parent.left; right: parent.right; bottom: parent.bottom }

            component Door: ThornvaleButton {
                id: door
                property string place
                width: doors.width
                height: Theme.touch
                background: Rectangle {
                    color: Theme.spotDeep
                    Hairline { color: Theme.spot }
                }
                contentItem: Item {  // qmllint disable deferred-property-id
                    Icon {
                        id: stamp
                        x: Theme.px(24)
                        name: door.icon.name
                        size: Theme.px(22)
                        color: Theme.second
                        anchors.verticalCenter: parent.verticalCenter
                    }
                    Label {
                        anchors { left: stamp.right; leftMargin: Theme.px(14); verticalCenter: parent.verticalCenter }
                        text: door.text
                        font: Theme.strong
                        color: Theme.spotInk
                    }
                    Label {
                        anchors { right: arrow.left; rightMargin: Theme.px(10); verticalCenter: parent.verticalCenter }
                        text: door.place
                        color: Theme.spotInk
                    }
                    Icon {
                        id: arrow
                        anchors {
                            right: parent.right
                            rightMargin: Theme.px(20)
                            verticalCenter: parent.verticalCenter
                        }
                        name: "right"
                        size: Theme.px(16)
                        color: Theme.second
                    }
                }
            }
            Door {
                objectName: "league"
                icon.name: "table"
                text: Texts.of("league")
                place: page.viewModel.points
                onClicked: page.viewModel.openLeague()
            }
            Door {
                objectName: "domestic-cup"
                icon.name: "trophy"
                text: Texts.of("domestic-cup")
                place: page.viewModel.domesticCup
                onClicked: page.viewModel.openDomesticCup()
            }
            Door {
                objectName: "champions-cup"
                icon.name: "star"
                text: Texts.of("champions-cup")
                place: page.viewModel.championsCup
                onClicked: page.viewModel.openChampionsCup()
            }
        }
    }
    Notice {
        visible: page.season.length === 0
        anchors { left: list.left; right: list.right; verticalCenter: cover.verticalCenter }
        icon: "calendar"
        text: Texts.of("fixtures-none")
        hint: Texts.of("fixtures-none-hint")
    }
    ListView {
        id: list
        objectName: "fixtures"
        property real opened    // where it was opened
        // How far it reaches is known only once the last days are there. Whoever has moved it stays where he is.
        onContentHeightChanged: if (contentY === opened) later.restart()
        anchors {
            left: cover.right
            leftMargin: Theme.px(28)
            right: parent.right
            rightMargin: Theme.margin
            top: cover.top
            bottom: parent.bottom
        }
        clip: true
        model: page.season
        onModelChanged: later.restart()     // a match that is drawn meanwhile leads back to the first one
        T.ScrollBar.vertical: ScrollMark {}
        delegate: Column {
            id: row
            required property SeasonFixture modelData
            width: ListView.view.width
            SectionHead { visible: text !== ""; text: row.modelData.day }
            FixtureRow {
                width: parent.width
                objectName: "fixture-" + row.modelData.fixtureId
                club: row.modelData.club
                venue: row.modelData.venue
                competition: row.modelData.competition
                last: row.modelData.last
                score {
                    phase: row.modelData.phase
                    text: row.modelData.text
                    result: row.modelData.result
                    shootOut: row.modelData.shootOut
                    shootOutWinner: row.modelData.shootOutWinner
                    onJoined: page.viewModel.join(row.modelData)
                }
                onClicked: page.viewModel.open(row.modelData)
            }
            Item { visible: row.modelData.last; width: 1; height: Theme.px(10) }
        }
    }
}
