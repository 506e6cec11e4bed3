pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Tactics
import Goalward.Widgets

// A coach's board. Whoever is taken stays under the finger, the places that suit him light up, and the one whose place
// he would get makes room. Places are numbered as in the line-up: eleven on the pitch, five on the bench, then the
// squad.
FocusScope {
    id: root

    required property TacticsComponent tactics
    property bool panelOpen: true
    property TacticsPlayer watched      // while somebody is opened over the board, the others step back
    readonly property var places: tactics.places
    readonly property var cells: tactics.placesOf(tactics.formation)
    readonly property bool low: Theme.snug || pitch.height < Theme.px(420)
    readonly property bool waiting: places.length === 0 && tactics.fetching.loading
    signal chosen(TacticsPlayer player)     // one of the line-up was tapped

    // The hand.
    property int from: -1           // the place of whoever is held
    property int over: -1           // the place that he would take
    property int offered: -1        // it makes room
    property var fits: []           // how each place takes him, while he is carried
    property point grip
    property bool dropping: false
    property var stood: []
    readonly property bool carrying: fits.length > 0

    objectName: "tactics-editor"

    function centre(place) {
        if (place > 15)
            return panel.squad.centre(place)
        if (place > 10)
            return Qt.point(bench.x + row.x + row.width * (place - 10.5) / 5, bench.y + bench.height / 2)
        const [column, line] = cells[place]
        return Qt.point(pitch.x + pitch.width / 9 * (0.62 + line * 0.919),
                        pitch.y + pitch.height / 2 + (column - 3) * pitch.height / 7 * 0.91)
    }
    function placeAt(at, reach) {
        let nearest = panel.squad.placeAt(at), least = reach
        for (let place = 0; place < 16; ++place) {
            const there = centre(place), distance = Math.hypot(there.x - at.x, there.y - at.y)
            if (distance < least) {
                least = distance
                nearest = place
            }
        }
        return nearest
    }
    function isAloft(player) { return player !== null && (held.player === player || yielding.player === player) }

    function take(place, at) {
        const player = places[place]
        if (from >= 0 || !player || player.used && !player.interactive)
            return false
        const there = centre(place)
        from = place
        grip = Qt.point(at.x - there.x, at.y - there.y)
        held.put(player, there)
        return true
    }
    function carry(at) {
        if (from < 0)
            return
        const start = centre(from), x = at.x - grip.x, y = at.y - grip.y
        held.put(held.player, Qt.point(x, y))
        if (!carrying && Math.hypot(x - start.x, y - start.y) > Qt.styleHints.startDragDistance)
            fits = tactics.fits(held.player)
        if (!carrying)
            return
        const place = placeAt(at, Theme.px(66))
        over = place === from ? -1 : place
    }
    function letGo() {
        const player = held.player
        if (!player)        // he has left the club meanwhile
            return rest()
        const other = places[over] ?? null
        const left = over < 0 ? null : seats.itemAt(over)?.seen() ?? centre(over)
        dropping = true
        const moved = over >= 0 && tactics.drop(player, other, over)
        dropping = false
        held.land(centre(places.indexOf(player)))
        if (moved && other) {
            yielding.put(other, left)
            yielding.land(centre(places.indexOf(other)))
        }
        rest()
    }
    function putBack() {
        if (from >= 0)
            held.land(centre(from))
        rest()
    }
    function rest() {
        from = over = offered = -1
        fits = []
    }
    function tap(place) {
        const player = places[place]
        if (!player || player.used)
            return
        if (tactics.isMatch || place > 15)
            tactics.press(player)
        else
            chosen(player)
    }

    // By keys: space takes a player and puts him down, arrows go from place to place, escape lets everything be.
    function key(place, event) {
        const way = ({
            [Qt.Key_Left]: [-1, 0], [Qt.Key_Right]: [1, 0], [Qt.Key_Up]: [0, -1], [Qt.Key_Down]: [0, 1]
        })[event.key]
        event.accepted = true
        if (way)
            step(place, way[0], way[1])
        else if (event.key === Qt.Key_Escape && from >= 0)
            putBack()
        else if (event.key === Qt.Key_Space && from < 0 && take(place, centre(place)))
            fits = tactics.fits(held.player)
        else if (event.key === Qt.Key_Space && from >= 0)
            letGo()
        else
            event.accepted = false
    }
    function step(place, dx, dy) {
        const start = centre(place)
        let next = -1, least = Infinity
        for (let i = 0; i < (panel.squad.visible ? places.length : 16); ++i) {
            const there = centre(i), x = there.x - start.x, y = there.y - start.y, along = x * dx + y * dy
            const cost = along + 2.5 * Math.abs(x * dy + y * dx)
            if (along > 4 && cost < least) {
                least = cost
                next = i
            }
        }
        if (next > 15)
            panel.squad.reach(next)
        else if (next >= 0)
            seats.itemAt(next).forceActiveFocus()
    }
    function reached(place) {
        if (!carrying || touch.pressed)
            return
        over = place === from ? -1 : place
        const there = centre(place), aside = over < 0 ? 0 : Theme.px(18)
        held.glide(Qt.point(there.x + aside, there.y - aside))
    }

    onOverChanged: {
        offered = -1
        if (over >= 0 && fits[over] < 3)
            making.restart()
        else
            making.stop()
    }
    // Two who changed places by themselves, because the server refused a change, are seen to go back.
    onPlacesChanged: {
        const moved = stood.filter((player, place) => player && places[place] !== player && places.includes(player))
        if (!dropping && moved.length === 2)
            [held, yielding].forEach((ghost, i) => {
                ghost.put(moved[i], centre(stood.indexOf(moved[i])))
                ghost.land(centre(places.indexOf(moved[i])))
            })
        stood = Array.from(places)      // Qt 6.8 would keep the list itself, which changes
    }
    onVisibleChanged: if (!visible) putBack()
    onWidthChanged: settled.restart()
    onHeightChanged: settled.restart()
    Timer { id: making; interval: 90; onTriggered: root.offered = root.over }
    Timer { id: settled; interval: 100; running: true }

    Pitch {
        id: pitch
        objectName: "pitch"
        anchors {
            left: parent.left
            top: parent.top
            bottom: bench.top
            right: panel.left
            leftMargin: Theme.margin
            topMargin: Theme.gap
            rightMargin: Theme.gap
        }

        Repeater {
            model: 11
            Rectangle {
                required property int index
                readonly property point middle: root.centre(index)
                visible: root.carrying && root.from !== index && root.fits[index] < 2
                width: pitch.width / 5
                height: pitch.height * 0.27
                x: Math.max(pitch.inset, Math.min(pitch.width - width - pitch.inset, middle.x - pitch.x - width / 2))
                y: Math.max(pitch.inset, Math.min(pitch.height - height - pitch.inset, middle.y - pitch.y - height / 2))
                z: root.fits[index] === 0 ? 1 : 0
                color: root.fits[index] === 0 ? Theme.spotMid : Theme.mix(Theme.spotTint2, Theme.spotMid, 0.35)
            }
        }
    }
    Card {
        id: bench
        anchors { left: pitch.left; right: pitch.right; bottom: parent.bottom; bottomMargin: Theme.gap }
        height: Theme.px(102)
        Label {
            id: title
            x: Theme.px(16)
            anchors.verticalCenter: parent.verticalCenter
            text: Texts.of("bench")
            font: Theme.figure
        }
        Item { id: row; anchors { left: title.right; right: parent.right; leftMargin: Theme.px(8) } }
    }
    TacticsPanel {
        id: panel
        anchors {
            right: parent.right
            rightMargin: root.panelOpen ? Theme.margin : -width + Theme.margin - Theme.gap
            top: pitch.top
            bottom: bench.bottom
        }
        width: Theme.px(388)
        visible: root.panelOpen
        opacity: root.watched ? 0.3 : 1
        tactics: root.tactics
        board: root
        hidden: root.isAloft
        squad {
            fits: root.fits
            onTaken: (place, at) => root.take(place, at)
            onCarried: at => root.carry(at)
            onLetGo: root.letGo()
            onLost: root.putBack()
            onTapped: place => root.tap(place)
            onKeyed: (place, event) => root.key(place, event)
            onReached: place => root.reached(place)
        }
    }
    IconButton {
        objectName: "panel"
        visible: !root.watched
        anchors { top: pitch.top; right: pitch.right }
        z: 2
        icon.name: root.panelOpen ? "right" : "left"
        text: Texts.of(root.panelOpen ? "close" : "tactics-more")
        background: Rectangle { color: Theme.card }
        onClicked: root.panelOpen = !root.panelOpen
    }

    Repeater {
        id: seats
        model: 16
        FocusScope {
            id: seat
            required property int index
            readonly property TacticsPlayer player: root.places[index] ?? null
            readonly property point home: root.centre(index)
            readonly property point away: root.offered === index ? root.centre(root.from) : home
            function seen() { return Qt.point(x + marker.dx, y + marker.dy) }

            x: home.x
            y: home.y
            z: activeFocus ? 1 : 0
            opacity: root.isAloft(player) ? 0 : 1
            Behavior on x {
                enabled: !settled.running
                NumberAnimation { duration: Theme.calm; easing.type: Easing.OutCubic }
            }
            Behavior on y {
                enabled: !settled.running
                NumberAnimation { duration: Theme.calm; easing.type: Easing.OutCubic }
            }

            Rectangle {     // somebody will
                visible: root.waiting
                anchors.centerIn: parent
                width: Theme.px(58)
                height: width
                radius: width / 2
                color: seat.index < 11 ? Theme.white : Theme.rule
                SequentialAnimation on opacity {
                    running: root.waiting
                    loops: Animation.Infinite
                    NumberAnimation { from: 0.8; to: 0.35; duration: Theme.slow; easing.type: Easing.InOutSine }
                    NumberAnimation { from: 0.35; to: 0.8; duration: Theme.slow; easing.type: Easing.InOutSine }
                }
            }
            Rectangle {     // nobody stands here
                visible: !seat.player && root.places.length > 0
                anchors.centerIn: parent
                width: Theme.px(50)
                height: width
                radius: width / 2
                color: "transparent"
                border { width: Theme.px(3); color: Theme.spot }
            }
            Magnet {
                id: marker
                property real dx: seat.away.x - seat.home.x
                property real dy: seat.away.y - seat.home.y
                x: dx - width / 2
                y: dy - height / 2
                focus: true
                visible: seat.player !== null
                width: seat.index < 11 ? Theme.px(seat.index === 0 ? 104 : 124) : Math.min(Theme.px(124), row.width / 5)
                compact: root.low
                tight: seat.index < 11 && pitch.height < Theme.px(260)
                objectName: "place-" + seat.index
                player: seat.player
                plate: seat.index < 11
                playing: root.tactics.isMatch
                open: root.watched
                    ? seat.player === root.watched
                    : !root.carrying || seat.index === root.over || root.fits[seat.index] < 2
                onClicked: root.tap(seat.index)
                onActiveFocusChanged: if (activeFocus) root.reached(seat.index)
                Keys.onPressed: event => root.key(seat.index, event)
                Behavior on dx { NumberAnimation { duration: 180; easing.type: Easing.OutCubic } }
                Behavior on dy { NumberAnimation { duration: 180; easing.type: Easing.OutCubic } }
            }
        }
    }
    MouseArea {
        id: touch
        z: 1    // also over whoever has the keyboard
        anchors { left: pitch.left; right: pitch.right; top: pitch.top; bottom: bench.bottom }
        preventStealing: true
        function inPage(at) { return Qt.point(at.x + x, at.y + y) }
        onPressed: mouse => {
            const place = root.placeAt(inPage(mouse), Theme.px(52))
            mouse.accepted = place >= 0 && root.take(place, inPage(mouse))
        }
        onPositionChanged: mouse => root.carry(inPage(mouse))
        onReleased: {
            if (root.carrying)
                return root.letGo()
            const place = root.from
            root.putBack()
            root.tap(place)
        }
        onCanceled: root.putBack()
    }

    component Ghost: Item {
        id: ghost
        property TacticsPlayer player
        property bool lifted: false
        function put(who, at) {
            flight.stop()
            player = who
            lifted = true
            x = at.x
            y = at.y
        }
        function glide(to) {
            flight.stop()
            flight.ends = false
            toX.to = to.x
            toY.to = to.y
            flight.start()
        }
        function land(at) {
            glide(at)
            flight.ends = true
            lifted = false
        }
        visible: player !== null
        z: 2
        Magnet {
            x: -width / 2
            y: -height / 2
            player: ghost.player
            plate: true
            compact: root.low
            playing: root.tactics.isMatch
            held: ghost.lifted
            misfit: root.over >= 0 && root.over < 11 && ghost.lifted
                ? Math.min(root.fits[root.over] ?? 0, 2)
                : player?.misfit ?? 0
            focusPolicy: Qt.NoFocus
            enabled: false
            Behavior on scale { NumberAnimation { duration: Theme.quick; easing.type: Easing.OutCubic } }
        }
        ParallelAnimation {
            id: flight
            property bool ends: false
            NumberAnimation { id: toX; target: ghost; property: "x"; duration: 180; easing.type: Easing.OutCubic }
            NumberAnimation { id: toY; target: ghost; property: "y"; duration: 180; easing.type: Easing.OutCubic }
            onFinished: if (ends) ghost.player = null
        }
    }
    Ghost { id: yielding }
    Ghost { id: held; objectName: "carried" }

    FetchedArea {
        anchors.fill: pitch
        fetching: root.tactics.fetching
        empty: root.places.length === 0 && !root.waiting
        text: Texts.of("tactics-not-fetched")
    }
}
