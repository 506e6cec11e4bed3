import QtQuick
import QtQuick.Shapes
import Goalward.Widgets
import "heraldry.js" as H

// A match shirt in a club's style and colours, cut out of white paper.
Item {
    id: root

    property string pattern: "plain"    // any pattern of heraldry.js
    property color body: Theme.clubFirst
    property color figure: Theme.clubSecond
    property color sleeve: body
    property color trim: figure
    property string number: ""
    property real edge: 0               // width of the white paper edge; a pale shirt without one has an outline
    readonly property bool pale: Theme.luminance(body) > 0.75
    property real size: Theme.px(64)
    width: size
    height: size

    function of(part, polys) { return H.named("shirt " + part, polys, width, height) }

    Shape {
        anchors.fill: parent
        ShapePath {
            strokeWidth: root.edge > 0 ? root.edge * 2 : -1
            strokeColor: Theme.white
            joinStyle: ShapePath.MiterJoin
            fillColor: "transparent"
            PathSvg { path: root.of("whole", () => [H.shirt()]) }
        }
        ShapePath {
            strokeWidth: root.pale && root.edge === 0 ? Theme.px(2) : -1
            strokeColor: Theme.inkFaint
            fillColor: root.sleeve
            PathSvg { path: root.of("whole", () => [H.shirt()]) }
        }
        ShapePath { strokeWidth: -1; fillColor: root.body; PathSvg { path: root.of("body", () => [H.shirtBody()]) } }
        ShapePath {
            strokeWidth: -1
            fillColor: root.figure
            PathSvg { path: root.of(root.pattern, () => H.pattern(H.shirtBody(), root.pattern)) }
        }
        ShapePath {
            strokeWidth: -1
            fillColor: root.trim
            PathSvg { path: root.of("trim", () => H.cuffs().concat([H.collar()])) }
        }
        ShapePath {
            strokeWidth: -1
            fillColor: root.width > Theme.px(90) ? Theme.fold : "transparent"
            PathSvg { path: root.of("folds", () => [[[24, 39], [24, 97], [33, 97]], [[76, 39], [76, 97], [67, 97]]]) }
        }
    }
    Rectangle {
        visible: root.number !== "" && root.pattern !== "plain"
        anchors.centerIn: digits
        width: root.width * 0.36
        height: root.height * 0.44
        color: root.body
    }
    Label {
        id: digits
        anchors.horizontalCenter: parent.horizontalCenter
        y: root.height * 0.55 - height / 2
        text: root.number
        font.family: Theme.headFile.name
        font.pixelSize: Math.max(1, Math.round(root.height * 0.46))
        color: Theme.contrast(root.body, root.trim) > 3 ? root.trim : Theme.inkOn(root.body)
    }
}
