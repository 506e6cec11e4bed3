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
    readonly property bool changes: !differ(guestFirst, hostFirst)

    readonly property var grounds: [host, guest]
    readonly property var faces: grounds.map(Theme.inkOn)       // letters on them
    readonly property var shirts: [hostFirst, changes ? guest : guestFirst]
    readonly property var trims: [hostSecond, changes ? guestFirst : guestSecond]

    function firstApart(colours) {
        return colours.map(Theme.apart).find(c => shows(c) && differ(c, host)) ?? Theme.inkSoft
    }
    function tint(c) { return Theme.mix(c, Theme.white, 0.62) }
    function shows(c) { return Theme.contrast(c, Theme.white) > 1.35 }
    // Distance in the Oklab colour space, where hue counts twice: dark green and navy differ, two blues don't. One man
    // in twelve sees no difference between green and red, so that it mustn't be all there is.
    function differ(c, d) {
        const a = lab(c), b = lab(d), seenByAll = Math.hypot(a[0] - b[0], 2 * (a[2] - b[2]))
        return Math.hypot(seenByAll, 2 * (a[1] - b[1])) > 0.24 && seenByAll > 0.15
    }
    function lab(c) {
        const r = Theme.channel(c.r), g = Theme.channel(c.g), b = Theme.channel(c.b)
        const l = Math.cbrt(0.4122 * r + 0.5363 * g + 0.0514 * b)
        const m = Math.cbrt(0.2119 * r + 0.6807 * g + 0.1074 * b)
        const s = Math.cbrt(0.0883 * r + 0.2817 * g + 0.63 * b)
        return [
            0.2105 * l + 0.7936 * m - 0.0041 * s,
            1.978 * l - 2.4286 * m + 0.4506 * s,
            0.0259 * l + 0.7828 * m - 0.8087 * s
        ]
    }
}
