pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Gallery
import Goalward.Widgets

// All pages of the gallery, and clubs to print them for.
Page {
    id: gallery

    readonly property var pages: ["Pieces", "Inputs", "Players", "Squad", "Cards", "Deals", "Matches", "Live",
        "Pitches", "Cups", "Grounds", "Covers", "Sheets", "Chrome", "Motion", "FacilityTestToggles", "AppStateFaker",
        "../GalleryModals/Modals"]
    property int current: 0

    Loader {
        anchors { fill: parent; bottomMargin: bar.height }
        source: gallery.pages[gallery.current] + ".qml"
    }
    Rectangle {
        id: bar
        anchors.bottom: parent.bottom
        width: parent.width
        height: Theme.px(56)
        color: Theme.ink
        Row {
            height: parent.height
            Repeater {
                model: gallery.pages
                ThornvaleButton {
                    id: tab
                    required property string modelData
                    required property int index
                    width: (bar.width - clubs.width) / gallery.pages.length
                    height: parent.height
                    text: modelData.split("/").pop()
                    contentItem: Label {
                        text: tab.text
                        font: Theme.tag
                        color: tab.index === gallery.current ? Theme.blackInk : Theme.paper
                        horizontalAlignment: Text.AlignHCenter
                    }
                    onClicked: gallery.current = index
                }
            }
        }
    }
    Rectangle {
        id: clubs
        anchors { right: parent.right; bottom: parent.bottom }
        width: row.width
        height: bar.height
        color: Theme.ink
        Row {
            id: row
            Repeater {
                model: Sample.clubs
                ThornvaleButton {
                    id: club
                    required property var modelData
                    width: Theme.px(44)
                    height: clubs.height
                    text: modelData.name
                    Badge {
                        anchors.centerIn: parent
                        size: Theme.px(34)
                        outline: club.modelData.outline
                        pattern: club.modelData.pattern
                        field: club.modelData.first
                        figure: club.modelData.second
                    }
                    onClicked: {
                        Theme.clubFirst = modelData.first
                        Theme.clubSecond = modelData.second
                    }
                }
            }
        }
    }
}
