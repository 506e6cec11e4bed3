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
    property real chargeSize: 0.5
    property real size: Theme.px(48)
    width: size
    height: size

    readonly property var shape100: H.outline(outline)
    readonly property var inner100: H.inset(shape100, 0.88)

    Shape {
        anchors.fill: parent
        ShapePath {
            strokeWidth: -1
            fillColor: root.edge
            PathSvg { path: H.path([root.shape100], root.width, root.height) }
        }
        ShapePath {
            strokeWidth: -1
            fillColor: root.field
            PathSvg { path: H.path([root.inner100], root.width, root.height) }
        }
        ShapePath {
            strokeWidth: -1
            fillColor: root.figure
            PathSvg { path: H.path(H.pattern(root.inner100, root.pattern), root.width, root.height) }
        }
    }
    Icon {
        visible: root.charge !== ""
        anchors.horizontalCenter: parent.horizontalCenter
        y: (root.height - height) * (root.outline === "shield" || root.outline === "heater" ? 0.42 : 0.5)
        name: "charge-" + root.charge
        size: root.height * root.chargeSize
        color: root.mark
    }
}
