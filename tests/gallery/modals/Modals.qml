import QtQuick
import Goalward.GalleryModals
import Goalward.Widgets

// The modals that any screen may open.
Page {
    Column {
        anchors { fill: parent; margins: Theme.margin }
        spacing: Theme.px(12)
        SectionHead { text: "Any screen may open them" }
        ActionButton { text: "Ask"; kind: "quiet"; onClicked: modals.ask() }
        ActionButton { text: "Fail"; kind: "quiet"; onClicked: modals.fail() }
        ActionButton { text: "Lack cash"; kind: "quiet"; objectName: "lack"; onClicked: modals.lack(0, 240000) }
        ActionButton { text: "Lack more than any pack holds"; kind: "quiet"; onClicked: modals.lack(0, 2000000000) }
        ActionButton { text: "Lack what nobody sells"; kind: "quiet"; onClicked: modals.lack(6, 7) }
        ActionButton { text: "Say something in passing"; kind: "quiet"; onClicked: modals.toast() }
    }
    SampleModals { id: modals; anchors.fill: parent }
}
