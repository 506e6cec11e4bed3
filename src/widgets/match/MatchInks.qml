import QtQuick
import Goalward.Widgets

// The two inks in which a match prints its clubs; every list has the hosts first. A club whose first colour would be
// lost on white paper prints in its second. So does a guest who would look like the host, or in a tint of his own.
QtObject {
    property var home
    property var away

    readonly property color hostFirst: home?.first ?? Theme.ink
    readonly property color hostSecond: home?.second ?? Theme.white
    readonly property color guestFirst: away?.first ?? Theme.ink
    readonly property color guestSecond: away?.second ?? Theme.white
    readonly property color host: Theme.apart(shows(hostFirst) ? hostFirst : shows(hostSecond) ? hostSecond : Theme.ink)
    readonly property color guest: firstApart([guestFirst, guestSecond, tint(guestFirst), tint(guestSecond), Theme.ink])
    // Shirts have a paper edge of their own, so white ones stay white.
    readonly property bool changes: !Inks.differ(guestFirst, hostFirst)

    readonly property var grounds: [host, guest]
    readonly property var faces: grounds.map(Theme.inkOn)       // letters on them
    readonly property var shirts: [hostFirst, changes ? guest : guestFirst]
    readonly property var trims: [hostSecond, changes ? guestFirst : guestSecond]

    function firstApart(colours) {
        return colours.map(Theme.apart).find(c => shows(c) && Inks.differ(c, host)) ?? Theme.inkSoft
    }
    function tint(c) { return Theme.mix(c, Theme.white, 0.62) }
    function shows(c) { return Theme.contrast(c, Theme.white) > 1.35 }
}
