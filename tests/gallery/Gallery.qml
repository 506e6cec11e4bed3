import QtQuick
import Goalward.Gallery
import Goalward.Widgets

// All pages of the gallery, and clubs to print them for.
Page {
    id: gallery

    readonly property var pages: ["Pieces", "Inputs", "Players", "Squad", "Chrome"]

    Loader {
        anchors { fill: parent; bottomMargin: tabs.height }
        source: gallery.pages[tabs.currentIndex] + ".qml"
    }
    NavTabs {
        id: tabs
        anchors.bottom: parent.bottom
        Repeater { model: gallery.pages; NavTab { text: modelData; icon.name: "news" } }
        Repeater {
            model: Sample.clubs
            NavTab {
                text: modelData.short
                icon.name: "shirt"
                checkable: false
                onClicked: {
                    Theme.clubFirst = modelData.first
                    Theme.clubSecond = modelData.second
                }
            }
        }
    }
}
