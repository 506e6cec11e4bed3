pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Facilities
import Goalward.Screens
import Goalward.Widgets
import "plots.js" as Plots

// One facility: its parts side by side, each with what its next level brings and takes.
Item {
    id: root

    required property FacilitiesOverviewScreenViewModel viewModel
    readonly property FacilityPlot plot: viewModel.open
    readonly property bool stadium: Plots.isStadium(plot)
    readonly property bool free: viewModel.building === null

    Rectangle {
        id: sky
        anchors { left: parent.left; right: parent.right; top: parent.top; bottom: columns.top }
        color: Theme.spot

        Column {
            x: Theme.px(28)
            y: Theme.px(14)
            spacing: -Theme.px(6)
            Label {
                text: Texts.of(root.stadium ? "facilities-room-for" : "facilities-built-up-to")
                font: Theme.lead
                color: Theme.spotInk
            }
            Label {
                text: root.stadium ? root.viewModel.seats : root.plot?.level ?? ""
                font: Theme.title
                color: Theme.second
            }
        }
        StadiumPicture {
            visible: root.stadium
            anchors { bottom: parent.bottom; horizontalCenter: parent.horizontalCenter }
            width: height * 2.1
            height: parent.height * 0.76
            plot: root.stadium ? root.plot : null
            Crane {
                visible: root.plot?.parts.some(part => part.building) ?? false
                width: Theme.px(180)
                height: parent.height * (Theme.snug ? 0.93 : 1)
                drop: height * 0.05
                x: parent.width * 0.68
                anchors.bottom: parent.bottom
            }
        }
    }
    Row {
        id: columns
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        height: Theme.px(Theme.snug ? 126 : 134) + (root.free ? Theme.touch + Theme.px(10) : 0)
        spacing: Theme.gap
        Repeater {
            model: root.plot?.parts ?? []
            Item {
                id: part
                required property SubFacilityRow modelData
                readonly property bool chosen: root.viewModel.chosen === modelData
                readonly property int whole: Math.floor(modelData.level)
                // While the builders are busy there is nothing to choose, but what they do first to be told.
                function press() {
                    if (root.free) root.viewModel.chosen = modelData
                    else if (!modelData.building) root.viewModel.upgrade(modelData)
                }
                width: (columns.width + columns.spacing) / root.plot.parts.length - columns.spacing
                height: columns.height
                PartTower {
                    id: house
                    part: part.modelData
                    visible: !root.stadium
                    glows: part.modelData.building || root.free && part.chosen && !part.modelData.complete
                    anchors { left: parent.left; leftMargin: Theme.px(28); bottom: parent.top }
                    width: Math.min(parent.width - Theme.px(56), Math.max(Theme.px(120), parent.width * 0.42))
                    // the crane's hook is there
                    sign: part.modelData.building && part.whole > 7 ? "" : Plots.sign(part.modelData)
                    storey: (sky.height - Theme.px(Theme.snug ? 100 : 116)) / 12
                }
                Crane {
                    visible: house.visible && part.modelData.building
                    anchors { left: house.horizontalCenter; leftMargin: -width * 0.18; bottom: parent.top }
                    width: Theme.px(160)
                    height: house.storey * Math.min(12.3, part.whole + 7.5)
                    drop: Math.max(Theme.px(4),
                        Math.min(height * 0.16,
                            height * 0.9 - house.storey * (part.whole + 3) - load * 0.6 - Theme.px(6)))
                }
                // The ground line counts the levels.
                Row {
                    id: levels
                    width: parent.width
                    spacing: Theme.px(2)
                    Repeater {
                        model: 10
                        Rectangle {
                            required property int index
                            width: (levels.width + levels.spacing) / 10 - levels.spacing
                            height: Theme.px(6)
                            color: index < part.whole ? Theme.ink : Theme.rule
                        }
                    }
                }
                Column {
                    y: Theme.px(12)
                    width: parent.width
                    Label {
                        width: parent.width
                        text: part.modelData.name
                        font: Theme.figure
                        minimumPixelSize: Theme.strong.pixelSize
                    }
                    Label { width: parent.width; text: part.modelData.effect; font: Theme.small; color: Theme.inkSoft }
                    Row {
                        spacing: Theme.px(8)
                        topPadding: Theme.px(4)
                        Label { text: part.modelData.current; font: Theme.heading }
                        Icon {
                            visible: part.modelData.upgraded !== ""
                            name: "next"
                            size: Theme.px(18)
                            color: Theme.spotText
                            anchors.verticalCenter: parent.verticalCenter
                        }
                        Label { text: part.modelData.upgraded; font: Theme.heading; color: Theme.spotText }
                    }
                    Row {
                        spacing: Theme.px(6)
                        topPadding: Theme.px(4)
                        Icon {
                            name: part.modelData.building ? "up" : part.modelData.complete ? "check" : "cash"
                            size: Theme.px(18)
                            color: Theme.inkSoft
                            anchors.verticalCenter: parent.verticalCenter
                        }
                        Label {
                            text: part.modelData.building ? Texts.of("facility-building")
                                : part.modelData.complete ? Texts.of("facilities-level-max")
                                : part.modelData.price
                            font: Theme.strong
                            rightPadding: Theme.px(10)
                        }
                        Icon {
                            visible: time.text !== ""
                            name: "clock"
                            size: Theme.px(16)
                            color: Theme.inkSoft
                            anchors.verticalCenter: parent.verticalCenter
                        }
                        Label {
                            id: time
                            text: part.modelData.building || part.modelData.complete ? "" : part.modelData.time
                        }
                    }
                }
                ThornvaleButton {
                    anchors {
                        fill: parent
                        topMargin: Theme.px(Theme.snug ? 100 : 116) - sky.height
                        bottomMargin: root.free ? Theme.touch : 0
                    }
                    shade: false
                    text: part.modelData.name
                    objectName: "part-" + part.modelData.kind
                    onClicked: part.press()
                }
                ActionButton {
                    visible: root.free && !part.modelData.complete
                    anchors.bottom: parent.bottom
                    width: Math.min(parent.width, Theme.px(384))
                    kind: part.chosen ? "spot" : "quiet"
                    busy: part.modelData.busy
                    text: Texts.of("facility-build-level", {level: part.whole + 1})
                    objectName: "build-" + part.modelData.kind
                    onClicked: root.viewModel.upgrade(part.modelData)
                }
            }
        }
    }
}
