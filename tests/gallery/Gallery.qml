pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Gallery
import Goalward.Widgets

// All pages of the gallery, and clubs to print them for.
Page {
    id: gallery

    readonly property var pages: ["Pieces", "Inputs", "Players", "Squad", "Chrome", "Motion", "FacilityTestToggles", "../GalleryModals/Modals"]

    Loader {
        anchors { fill: parent; bottomMargin: tabs.height }
        source: gallery.pages[tabs.currentIndex] + ".qml"
    }
    NavTabs {
        id: tabs
        anchors.bottom: parent.bottom
        width: parent.width - clubs.width
        NavTab { icon.name: "star"; text: gallery.pages[0] }
        NavTab { icon.name: "settings"; text: gallery.pages[1] }
        NavTab { icon.name: "tactics"; text: gallery.pages[2] }
        NavTab { icon.name: "table"; text: gallery.pages[3] }
        NavTab { icon.name: "menu"; text: gallery.pages[4] }
        NavTab { icon.name: "play"; text: gallery.pages[5] }
        NavTab { icon.name: "stadium"; text: "Facility" }
        NavTab { icon.name: "chat"; text: "Modals" }
    }
    Rectangle {
        id: clubs
        anchors { right: parent.right; bottom: parent.bottom }
        width: row.width
        height: tabs.height
        color: Theme.ink
        Row {
            id: row
            Repeater {
                model: Sample.clubs
                ThornvaleButton {
                    id: club
                    required property var modelData
                    width: Theme.px(60)
                    height: clubs.height
                    text: modelData.name
                    Badge { anchors.centerIn: parent; size: Theme.px(40); outline: club.modelData.outline; pattern: club.modelData.pattern; field: club.modelData.first; figure: club.modelData.second }
                    onClicked: {
                        Theme.clubFirst = modelData.first
                        Theme.clubSecond = modelData.second
                    }
                }
            }
        }
    }
}
