import QtQuick
import QtQuick.Shapes

// A small flag from a layout and three colours.
Rectangle {
    id: root

    property var flag: ["vertical", Theme.spot, Theme.white, Theme.second]
    implicitWidth: Theme.px(27)
    implicitHeight: Theme.px(18)
    readonly property string layout: flag[0]
    color: layout === "nordic" || layout === "disc" || layout === "diagonal" ? flag[1] : flag[2]
    clip: true
    Rectangle { visible: root.layout === "vertical"; width: root.width / 3; height: root.height; color: root.flag[1] }
    Rectangle { visible: root.layout === "vertical"; x: root.width * 2 / 3; width: root.width / 3; height: root.height; color: root.flag[3] }
    Rectangle { visible: root.layout === "horizontal"; width: root.width; height: root.height / 3; color: root.flag[1] }
    Rectangle { visible: root.layout === "horizontal"; y: root.height * 2 / 3; width: root.width; height: root.height / 3; color: root.flag[3] }
    Rectangle { visible: root.layout === "nordic"; x: root.width * 0.28; width: root.width * 0.18; height: root.height; color: root.flag[2] }
    Rectangle { visible: root.layout === "nordic"; y: root.height * 0.37; width: root.width; height: root.height * 0.26; color: root.flag[2] }
    Rectangle { visible: root.layout === "disc"; anchors.centerIn: parent; width: root.height * 0.6; height: width; radius: width / 2; color: root.flag[2] }
    Rectangle { visible: root.layout === "diagonal"; anchors.centerIn: parent; width: root.width * 1.4; height: root.height * 0.34; rotation: -33; color: root.flag[2] }
    Rectangle { anchors.fill: parent; color: "transparent"; border.width: Theme.hair; border.color: Theme.fold }
}
