pragma Singleton
import QtQuick

// Every colour, size, font and duration of the look.
// A club prints its own programme: ink in its first colour, on paper tinted with its second. Everything else here
// follows from these two. A first colour too light for white letters changes places with the second.
QtObject {
    // The club whose programme this is.
    property color clubFirst: "#0f5843"
    property color clubSecond: "#f6b3c3"

    // The window, told by its page; all sizes follow.
    property real viewWidth: 1280
    property real viewHeight: 720
    // What a phone's notch and round corners take from its sides, in pixels.
    property real safeLeft: 0
    property real safeRight: 0
    readonly property real fit: Math.min(viewWidth / 1280, viewHeight / 720)
    readonly property real unit: fit >= 0.9 ? fit : fit + (0.9 - fit) * 0.5
    readonly property real gridHeight: viewHeight / unit
    readonly property bool snug: gridHeight < 640
    readonly property bool narrow: viewWidth < 1000 * unit      // the smallest phones
    function px(n) { return Math.round(n * unit) }
    readonly property int finger: 44        // anything smaller is missed, whatever the scale
    function touchPx(n) { return Math.max(finger, px(n)) }

    // Relative luminance and contrast as the WCAG define them.
    function channel(c) { return c <= 0.03928 ? c / 12.92 : Math.pow((c + 0.055) / 1.055, 2.4) }
    function luminance(c) { return 0.2126 * channel(c.r) + 0.7152 * channel(c.g) + 0.0722 * channel(c.b) }
    function contrast(a, b) {
        const x = luminance(a), y = luminance(b)
        return (Math.max(x, y) + 0.05) / (Math.min(x, y) + 0.05)
    }
    function mix(a, b, t) { return Qt.rgba(a.r + (b.r - a.r) * t, a.g + (b.g - a.g) * t, a.b + (b.b - a.b) * t, 1) }
    function readable(c, ground, wanted) {
        const end = luminance(ground) > 0.18 ? black : white
        let out = c
        for (let t = 0; t <= 1 && contrast(out, ground) < wanted; t += 0.04)
            out = mix(c, end, t)
        return out
    }
    function stock(c) {
        if (luminance(c) > 0.9)
            return mix(white, spot, 0.06)
        let t = 0.22
        while (t > 0.03 && luminance(mix(white, c, t)) < 0.86)
            t -= 0.01
        return mix(white, c, t)
    }
    function tint(c, lightness) {
        return c.hslHue < 0 ? Qt.hsla(0, 0, lightness, 1) : Qt.hsla(c.hslHue, c.hslSaturation * 0.6, lightness, 1)
    }
    // A red club prints in a deeper red, so that the referee's red stays alone. Pink can't be taken for it.
    function apart(c) {
        const red = c.hslSaturation > 0.45 && c.hslLightness > 0.36 && c.hslLightness < 0.7
            && (c.hslHue < 0.04 || c.hslHue > 0.95)
        return red ? mix(c, black, 0.34) : c
    }
    function inkOn(c) { return contrast(white, c) >= 4.5 ? white : ink }

    // Paper and inks.
    readonly property color white: "#ffffff"
    readonly property color black: "#0c0f0e"
    readonly property color paper: stock(swapped ? clubFirst : clubSecond)
    readonly property color card: white
    readonly property color ink: mix(black, spot, 0.10)
    readonly property color inkSoft: mix(ink, paper, 0.27)
    readonly property color inkFaint: mix(ink, paper, 0.62)
    readonly property color rule: mix(ink, paper, 0.84)
    readonly property bool swapped: contrast(white, clubFirst) < 3.2
        && contrast(white, clubSecond) > contrast(white, clubFirst)
    readonly property color spot: apart(readable(swapped ? clubSecond : clubFirst, white, 4.6))
    readonly property color spotInk: inkOn(spot)
    // A black club's stamps are printed lighter, as nothing is darker than its ink.
    readonly property color spotDeep: luminance(spot) < 0.02 ? mix(spot, white, 0.13) : mix(spot, black, 0.28)
    readonly property color spotTint: tint(spot, 0.89)
    readonly property color spotTint2: tint(spot, 0.86)
    readonly property color spotMid: tint(spot, 0.64)
    readonly property color spotText: readable(spot, spotTint, 4.5)    // the darkest of the grounds that it stands on
    readonly property color spotInkSoft: mix(spotInk, spot, 0.25)
    readonly property color spotDeepInk: readable(spotMid, spotDeep, 4.6)   // for what is over or still to come
    // A black club's ink and black would be lost on each other.
    readonly property bool isBlack: contrast(spot, ink) < 1.5
    readonly property color spotOnInk: isBlack ? mix(ink, second, 0.3) : spot
    readonly property color inkOnSpot: isBlack ? spotDeep : ink
    readonly property color second: readable(swapped ? clubFirst : clubSecond, spot, 4.5)
    readonly property color secondInk: inkOn(second)
    readonly property color veil: Qt.rgba(ink.r, ink.g, ink.b, 0.72)

    // The referee's colours: the only others, and only as warnings.
    readonly property color caution: "#ffc61a"
    readonly property color cautionInk: black
    readonly property color stop: "#c9281f"
    readonly property color stopInk: white

    // More ink means more quality: white, tint, the club's ink, black. 4 is the special print, in the second colour.
    function tier(rating) { return rating <= 50 ? 0 : rating <= 75 ? 1 : rating <= 88 ? 2 : 3 }
    function tierGround(t) { return [paper, spotTint, spot, ink, second][t] }
    function tierInk(t) { return [ink, ink, spotInk, blackInk, secondInk][t] }
    readonly property color blackInk: contrast(second, ink) >= 4.5 ? second : white
    function care(fitness) { return fitness <= 50 ? 2 : fitness <= 75 ? 1 : 0 }
    function careGround(level) { return [card, caution, stop][level] }
    function careInk(level) { return [ink, cautionInk, stopInk][level] }

    // People.
    readonly property var skins: ["#f3cfb3", "#dfa67f", "#b3764c", "#7b4a2e", "#53301f"]
    readonly property var hairs: ["#17130f", "#3a2416", "#6f4526", "#b9823f", "#8d8a84"]
    readonly property color mouth: Qt.rgba(black.r, black.g, black.b, 0.45)
    readonly property color fold: Qt.rgba(black.r, black.g, black.b, 0.10)

    // Type. Headlines and figures in a heavy narrow serif, text in a calm sans.
    readonly property FontLoader headFile: FontLoader { source: "fonts/ProgrammeHead.ttf" }
    readonly property FontLoader textFile: FontLoader { source: "fonts/ProgrammeText.ttf" }
    readonly property FontLoader boldFile: FontLoader { source: "fonts/ProgrammeBold.ttf" }
    readonly property FontLoader iconFile: FontLoader { source: "fonts/ProgrammeStamps.ttf" }
    function head(n) { return Qt.font({ family: headFile.name, pixelSize: px(n) }) }
    function text(n) { return Qt.font({ family: textFile.name, pixelSize: px(n) }) }
    function bold(n) { return Qt.font({ family: boldFile.name, pixelSize: px(n) }) }

    readonly property font giant: head(236)
    readonly property int posterSize: snug ? 68 : 92
    readonly property font poster: head(posterSize)
    readonly property font title: head(snug ? 38 : 44)
    readonly property font speech: head(32)
    readonly property font heading: head(28)
    readonly property font figure: head(23)
    readonly property font lead: text(20)
    readonly property font body: text(17)
    readonly property font strong: bold(17)
    readonly property font small: text(15)
    readonly property font smallStrong: bold(15)
    readonly property font tag: bold(13.5)

    // Measures. Corners are square; only people, balls and badges are round.
    readonly property int margin: px(snug ? 24 : 32)
    readonly property int gap: px(snug ? 14 : 20)
    readonly property int touch: touchPx(52)
    readonly property int rowHeight: touchPx(46)
    readonly property int hair: 1
    readonly property real pressShade: 0.14

    // Motion, in milliseconds.
    readonly property int quick: 120
    readonly property int calm: 260
    readonly property int slow: 900
}
