pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Facilities
import Goalward.Screens
import Goalward.Widgets
import "plots.js" as Plots

// The club's grounds in one picture: every part is a house that grows by a storey with each level.
Rectangle {
    id: grounds

    required property FacilitiesOverviewScreenViewModel viewModel
    readonly property real earth: Theme.px(Theme.snug ? 80 : 98)
    readonly property real sky: height - earth

    color: Theme.spot
    clip: true

    Rectangle { anchors.bottom: parent.bottom; width: parent.width; height: parent.earth; color: Theme.ink }
    Column {
        x: Theme.px(28)
        y: Theme.px(18)
        spacing: -Theme.px(6)
        Label { text: Texts.of("facilities-room-for"); font: Theme.lead; color: Theme.spotInk }
        Label { text: grounds.viewModel.seats; font: Theme.poster; color: Theme.second; objectName: "seats" }
    }
    Row {
        id: street
        x: Theme.px(28)
        width: parent.width - 2 * x
        height: parent.height
        spacing: width * 0.0075
        Repeater {
            model: grounds.viewModel.facilities
            ThornvaleButton {
                id: plot
                required property FacilityPlot modelData
                required property int index
                readonly property bool stadium: Plots.isStadium(modelData)
                width: street.width * Plots.share(modelData)
                height: street.height
                text: modelData.name
                objectName: modelData.kind
                onClicked: grounds.viewModel.enter(modelData)

                StadiumPicture {
                    visible: plot.stadium
                    width: parent.width
                    height: grounds.sky * 0.66
                    y: grounds.sky - height
                    plot: plot.stadium ? plot.modelData : null
                }
                Row {
                    id: houses
                    readonly property int count: plot.stadium ? 0 : plot.modelData.parts.length
                    width: parent.width
                    height: grounds.sky
                    spacing: Theme.px(4)
                    Repeater {
                        model: plot.stadium ? [] : plot.modelData.parts
                        PartTower {
                            required property SubFacilityRow modelData
                            required property int index
                            part: modelData
                            anchors.bottom: parent.bottom
                            width: (houses.width + houses.spacing) / houses.count - houses.spacing
                            // a street, not a fence
                            storey: grounds.sky * [0.056, 0.049, 0.053, 0.046][(plot.index + index) % 4]
                        }
                    }
                }
                Crane {
                    readonly property int site: plot.modelData.parts.findIndex(part => part.building)
                    visible: site >= 0
                    width: Theme.px(150)
                    height: grounds.sky * 0.62
                    x: plot.stadium
                        ? parent.width * 0.62
                        : (site + 0.5) * parent.width / Math.max(1, houses.count) - width * 0.18
                    y: grounds.sky - height
                }
                Column {
                    width: parent.width
                    y: grounds.sky + Theme.px(Theme.snug ? 22 : 28)
                    Label {
                        width: parent.width
                        text: plot.modelData.name
                        font: Theme.figure
                        minimumPixelSize: Theme.strong.pixelSize
                        color: Theme.blackInk
                    }
                    Label { width: parent.width; text: plot.modelData.level; color: Theme.paper }
                }
            }
        }
    }
}
