import QtQuick
import QtQuick.Shapes
import Goalward.Widgets
import "heraldry.js" as H

// A club badge: outline, pattern and charge in the club's colours.
Item {
    id: root

    property string outline: "shield"   // shield heater round diamond pennant plaque
    property string pattern: "plain"    // any pattern of heraldry.js
    property string charge: ""          // anchor tower pine sun waves wheel key bridge crown star
    property color field: Theme.spot
    property color figure: Theme.second
    property color edge: Theme.white
    property color mark: figure
    property real size: Theme.px(48)
    width: size
    height: size

    function inside() { return H.inset(H.outline(outline), 0.88) }

    Shape {
        anchors.fill: parent
        ShapePath {
            strokeWidth: -1
            fillColor: root.edge
            PathSvg { path: H.named(root.outline, () => [H.outline(root.outline)], root.width, root.height) }
        }
        ShapePath {
            strokeWidth: -1
            fillColor: root.field
            PathSvg { path: H.named(root.outline + " inside", () => [root.inside()], root.width, root.height) }
        }
        ShapePath {
            strokeWidth: -1
            fillColor: root.figure
            PathSvg {
                path: H.named(root.outline + " " + root.pattern, () => H.pattern(root.inside(), root.pattern),
                    root.width, root.height)
            }
        }
    }
    Icon {
        visible: root.charge !== ""
        anchors.horizontalCenter: parent.horizontalCenter
        y: (root.height - height) * (root.outline === "shield" || root.outline === "heater" ? 0.42 : 0.5)
        name: "charge-" + root.charge
        size: root.height * 0.5
        color: root.mark
    }
}
