import QtQuick
import QtQuick.Shapes
import Goalward.Cards
import Goalward.Screens
import Goalward.Widgets

// The ring around the player shows how he is, and how he would be.
CoverSheet {
    id: page

    required property BoostModalViewModel viewModel
    readonly property bool several: viewModel.fullBoostCost > 1

    sheet { width: Math.min(page.width - 2 * Theme.margin, Theme.px(820)); height: Theme.px(440) }
    side.width: Theme.px(340)
    title: viewModel.title
    onClosed: viewModel.close()

    cover: Item {
        id: ring

        property real share: page.viewModel.share
        Behavior on share { NumberAnimation { id: filling; duration: 1000; easing.type: Easing.InOutQuad } }

        anchors.centerIn: parent
        width: Theme.px(276)
        height: width
        component Arc: Shape {
            id: arc
            property color color
            property real share: 1
            property real line: Theme.px(16)
            anchors.fill: parent
            ShapePath {
                fillColor: "transparent"
                strokeColor: arc.color
                strokeWidth: arc.line
                capStyle: ShapePath.FlatCap
                PathAngleArc {
                    centerX: arc.width / 2
                    centerY: centerX
                    radiusX: (arc.width - arc.line) / 2
                    radiusY: radiusX
                    startAngle: -90
                    sweepAngle: 359.99 * arc.share
                }
            }
        }
        Rectangle {
            anchors { fill: parent; margins: rim.line }
            radius: width / 2
            color: page.viewModel.care ? Theme.careGround(page.viewModel.care) : Theme.spotTint
        }
        Portrait {
            face: page.viewModel.face
            edge: Theme.px(4)
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
            width: Theme.px(236)
            height: width
        }
        Arc { color: Theme.spot; line: Theme.px(80); anchors.margins: -line }      // cuts his shoulders round
        Arc { id: rim; color: Theme.spotDeep }
        Arc { visible: share > ring.share; color: Theme.second; share: page.viewModel.afterOne }
        Arc { color: Theme.ink; share: ring.share }
    }

    Label {
        id: status
        objectName: "status"
        width: parent.width
        // A share counts up with the ring.
        text: filling.running && page.viewModel.status.endsWith("%")
            ? (100 * ring.share).toLocaleString(Qt.locale(), "f", 1) + "%"
            : page.viewModel.status
        font: Theme.poster
        minimumPixelSize: Theme.title.pixelSize
    }
    Label {
        anchors { top: status.bottom; left: parent.left; right: parent.right }
        text: page.viewModel.info
        wrapMode: Text.Wrap
        maximumLineCount: 3
    }
    Column {
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        spacing: Theme.px(10)
        Row {
            spacing: Theme.px(6)
            Icon {
                name: page.viewModel.icon
                size: Theme.px(18)
                color: Theme.spotText
                anchors.verticalCenter: parent.verticalCenter
            }
            Label { text: page.viewModel.owned; font: Theme.small; color: Theme.inkSoft }
        }
        SpecialButton {
            objectName: "all-boosts"
            visible: page.several
            width: parent.width
            enabled: !page.viewModel.isPerformingBoost
            text: page.viewModel.allBoosts
            icon.name: page.viewModel.icon
            specialText: page.viewModel.fullBoostCost
            onClicked: page.viewModel.useAllBoosts()
        }
        ActionButton {
            objectName: "one-boost"
            width: parent.width
            kind: page.several ? "line" : "spot"
            enabled: page.viewModel.fullBoostCost > 0
            busy: page.viewModel.isPerformingBoost
            icon.name: page.viewModel.icon
            text: Texts.of("boosts-for-one", { effect: page.viewModel.oneBoost })
            onClicked: page.viewModel.useBoost()
        }
    }
}
