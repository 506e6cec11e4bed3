pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Templates as T
import Goalward.Tactics
import Goalward.Widgets

// Those who are neither on the pitch nor on the bench. A swipe up or down moves the list; a pull to the side, or a
// finger that rests, takes a player out.
GridView {
    id: root

    required property TacticsComponent tactics
    required property Item board        // over which players are carried: all points are points of it
    required property var hidden        // a function: is this player in the air?
    property var fits: []
    readonly property int first: 16     // the line-up comes before them
    signal taken(int place, point at)
    signal carried(point at)
    signal letGo
    signal lost
    signal tapped(int place)
    signal keyed(int place, var event)
    signal reached(int place)

    function centre(place) {
        const i = place - first
        return mapToItem(board, (i % 3 + 0.5) * cellWidth, (Math.floor(i / 3) + 0.5) * cellHeight - contentY)
    }
    function placeAt(at) {
        const here = mapFromItem(board, at)
        const i = visible && contains(here) ? indexAt(here.x, here.y + contentY) : -1
        return i < 0 ? -1 : i + first
    }
    function reach(place) {
        positionViewAtIndex(place - first, GridView.Contain)
        itemAtIndex(place - first)?.forceActiveFocus()
    }

    clip: true
    T.ScrollBar.vertical: ScrollMark { }
    cellWidth: Math.floor(width / 3)
    cellHeight: Theme.px(Theme.snug ? 96 : 104)
    boundsBehavior: Flickable.StopAtBounds
    model: Math.max(0, tactics.places.length - first)
    delegate: FocusScope {
        id: tile
        required property int index
        readonly property int place: index + root.first
        readonly property TacticsPlayer player: root.tactics.places[place] ?? null
        width: root.cellWidth
        height: root.cellHeight
        opacity: root.hidden(player) ? 0 : 1

        Magnet {
            anchors.centerIn: parent
            width: parent.width - Theme.px(4)
            focus: true
            player: tile.player
            open: !(root.fits[tile.place] > 1)
            objectName: "place-" + tile.place
            onClicked: root.tapped(tile.place)
            onActiveFocusChanged: if (activeFocus) root.reached(tile.place)
            Keys.onPressed: event => root.keyed(tile.place, event)
        }
    }

    // Flickable would take every pull that isn't quite level.
    MouseArea {
        property string does        // "lift" or "scroll", once it is clear
        property point start
        property point last
        property real speed
        width: root.width
        height: Math.max(root.height, root.contentHeight)
        z: 1
        preventStealing: true
        pressAndHoldInterval: 180
        function lift() {
            const place = root.placeAt(start)
            does = place < 0 ? "" : "lift"
            if (place >= 0)
                root.taken(place, start)
        }
        onPressed: mouse => {
            root.cancelFlick()
            does = ""
            speed = 0
            start = last = mapToItem(root.board, mouse.x, mouse.y)
        }
        onPressAndHold: if (does === "") lift()
        onPositionChanged: mouse => {
            const at = mapToItem(root.board, mouse.x, mouse.y)
            const aside = Math.abs(at.x - start.x), along = Math.abs(at.y - start.y)
            if (does === "" && Math.max(aside, along) > Qt.styleHints.startDragDistance) {
                if (aside > 0.7 * along || root.contentHeight <= root.height)
                    lift()
                else
                    does = "scroll"
            }
            if (does === "lift")
                root.carried(at)
            if (does === "scroll") {
                speed = at.y - last.y
                root.contentY = Math.max(0, Math.min(root.contentHeight - root.height, root.contentY - speed))
            }
            last = at
        }
        onReleased: {
            const place = root.placeAt(start)
            if (does === "lift")
                root.letGo()
            else if (does === "scroll")
                root.flick(0, 60 * speed)
            else if (place >= 0)
                root.tapped(place)
        }
        onCanceled: if (does === "lift") root.lost()
    }
}
