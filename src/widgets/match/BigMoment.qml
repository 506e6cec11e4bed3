pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Widgets

// A chance, told in three beats over the whole page. In the first nobody can know how it ends: only the striker's back,
// the keeper and the ball on its way. The second says it in one word, with the ball for a letter. The third tells how,
// and so does the second of what has no word of its own: a penalty that was no goal.
Rectangle {
    id: root

    property int beat: 0                // 0 none, 1 the shot, 2 the word, 3 the story
    property real span: 2000            // length of a beat in milliseconds
    property int side: 0                // who attacks: 0 home, 1 away
    property string outcome: "goal"     // "goal", "saved" or "missed"
    property var texts: ["", "", ""]    // one for each beat
    property MatchInks inks
    property var striker                // { name, number, skin, hair, cut, beard }; side after an own goal
    property var keeper
    property string when
    property var goals: []              // the scorer's minutes today

    readonly property bool scored: outcome === "goal"
    readonly property int winner: scored || beat < 2 ? side : 1 - side
    readonly property var hero: (winner === side ? striker : keeper) || {}
    readonly property bool worded: beat === 2 && texts[1] !== texts[2]
    readonly property bool flash: beat === 2 && scored && flashing.on
    readonly property color face: inks.faces[winner]
    readonly property color letters: flash ? inks.grounds[side] : face
    readonly property real ballSize: metrics.xHeight * 1.1

    color: flash ? face : inks.grounds[winner]
    clip: true

    FontMetrics { id: metrics; font: Theme.giant }
    // Two changes a second at most, which no eye takes harm from.
    Timer {
        id: flashing
        property bool on: false
        running: root.visible && root.beat === 2 && root.scored
        interval: 2 * Theme.calm
        repeat: true
        onTriggered: on = !on
        onRunningChanged: on = false
    }

    // The shot, as the striker sees it.
    Item {
        visible: root.beat === 1
        anchors.fill: parent
        Item {
            id: mouth
            x: root.width * 0.44
            y: root.height * 0.13
            width: root.width * 0.5
            height: root.height * 0.56
            Repeater {
                model: 17
                Rectangle {
                    required property int index
                    x: (index + 1) * mouth.width / 18
                    width: Theme.px(1.5)
                    height: mouth.height
                    color: root.face
                    opacity: 0.22
                }
            }
            Repeater {
                model: 8
                Rectangle {
                    required property int index
                    y: (index + 1) * mouth.height / 9
                    width: mouth.width
                    height: Theme.px(1.5)
                    color: root.face
                    opacity: 0.22
                }
            }
            Rectangle { width: parent.width; height: Theme.px(14); color: root.face }
            Rectangle { width: Theme.px(14); height: parent.height; color: root.face }
            Rectangle { anchors.right: parent.right; width: Theme.px(14); height: parent.height; color: root.face }
            Shirt {
                anchors {
                    horizontalCenter: parent.horizontalCenter
                    horizontalCenterOffset: parent.width * 0.08
                    bottom: parent.bottom
                }
                size: mouth.height * 0.66
                edge: Theme.px(4)
                number: root.keeper?.number ?? ""
                body: Theme.white
                figure: root.inks.grounds[1 - root.side]
            }
        }
        Rectangle { y: mouth.y + mouth.height; width: parent.width; height: Theme.px(4); color: root.face }
        Shirt {
            size: root.height * 0.88
            x: root.width * 0.03
            y: root.height * 0.4
            rotation: 7
            edge: Theme.px(6)
            number: root.striker?.number ?? ""
            body: root.inks.shirts[root.side]
            figure: root.inks.trims[root.side]
        }
        Label {
            anchors {
                left: parent.left
                top: parent.top
                leftMargin: Theme.margin
                topMargin: Theme.px(Theme.snug ? 12 : 24)
            }
            width: mouth.x - Theme.margin - Theme.px(24)
            text: root.texts[0] ?? ""
            font: Theme.title
            color: root.face
            wrapMode: Text.Wrap
            maximumLineCount: 3
            lineHeight: 0.92
        }
    }

    // The word and the story, beside his face.
    Portrait {
        readonly property int his: root.hero.side ?? root.winner
        visible: root.beat > 1
        anchors { right: parent.right; rightMargin: Theme.margin; bottom: parent.bottom }
        width: Math.min(root.height * 0.97, root.width * 0.44)
        height: width
        face: root.hero
        edge: Theme.px(7)
        shirt: root.inks.shirts[his]
        trim: root.inks.trims[his]
    }
    Row {
        id: word
        readonly property string text: root.texts[1] ?? ""
        readonly property int hole: text.search(/[o\u043e\u03bf]/)     // Latin, Cyrillic, Greek
        visible: root.worded
        x: Theme.margin
        y: root.height * 0.42 - height / 2
        scale: Math.min(1.3, root.width * 0.6 / width)
        transformOrigin: Item.Left
        Label {
            id: before
            text: word.hole < 0 ? word.text : word.text.slice(0, word.hole)
            font: Theme.giant
            color: root.letters
        }
        Item { id: gap; width: root.ballSize; height: before.height }
        Label { text: word.hole < 0 ? "" : word.text.slice(word.hole + 1); font: Theme.giant; color: root.letters }
    }
    Label {
        visible: root.beat > 1 && !root.worded
        anchors {
            left: parent.left
            top: parent.top
            leftMargin: Theme.margin
            topMargin: Theme.px(Theme.snug ? 12 : 24)
        }
        width: root.width * 0.54
        text: root.texts[2] ?? ""
        font: Theme.title
        color: root.face
        wrapMode: Text.Wrap
        maximumLineCount: 5
        lineHeight: 0.92
    }
    Column {
        visible: root.beat > 1
        anchors {
            left: parent.left
            leftMargin: Theme.margin
            bottom: parent.bottom
            bottomMargin: Theme.px(Theme.snug ? 12 : 28)
        }
        Label {
            width: Math.min(implicitWidth, root.width * 0.5)
            text: root.hero.surname ?? root.hero.name ?? ""
            font: Theme.title
            color: root.letters
        }
        Label { visible: root.beat === 2 || !root.scored; text: root.when; font: Theme.lead; color: root.letters }
        Row {
            visible: root.beat === 3 && root.scored
            spacing: Theme.px(22)
            Repeater {
                model: root.goals
                Row {
                    required property var modelData
                    spacing: Theme.px(8)
                    Icon {
                        name: "ball"
                        size: Theme.px(28)
                        color: root.letters
                        anchors.verticalCenter: parent.verticalCenter
                    }
                    Label { text: parent.modelData; font: Theme.speech; color: root.letters }
                }
            }
        }
    }

    // It takes the whole first beat to get there, and then no time at all.
    Icon {
        property real way
        property real flight
        readonly property real landed: root.beat === 2 ? flight : 0
        // Where it is, and its size.
        readonly property var shot: [
            root.width * (0.46 + 0.1 * way), root.height * (0.93 - 0.09 * way), root.height * (0.22 - 0.06 * way)
        ]
        readonly property var letter: [
            word.x + (gap.x + gap.width / 2) * word.scale,
            word.y + word.height / 2 + (before.baselineOffset - metrics.xHeight / 2 - word.height / 2) * word.scale,
            root.ballSize * word.scale
        ]
        function between(i) { return shot[i] + (letter[i] - shot[i]) * landed }
        visible: root.beat === 1 || root.worded
        name: "ball"
        color: root.letters
        size: between(2)
        x: between(0) - width / 2
        y: between(1) - height / 2
        NumberAnimation on way { running: root.beat === 1; from: 0; to: 1; duration: root.span }
        NumberAnimation on flight {
            running: root.beat === 2
            from: 0
            to: 1
            duration: Theme.calm
            easing.type: Easing.OutCubic
        }
    }
}
