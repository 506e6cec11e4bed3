pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Widgets

// A player on the pitch, and what fakes his state: whatever is switched on follows its slider.
Page {
    id: page

    component Fake: ToggleSliderElement {
        property int real           // while it isn't faked
        readonly property int value: toggle.checked ? slider.value : real
        width: parent.width
        slider { from: 0; to: 100; stepSize: 1; value: real }
    }

    Pitch {
        anchors { left: parent.left; right: fakes.left; top: parent.top; bottom: parent.bottom; margins: Theme.margin }
        PlayerMarker {
            anchors.centerIn: parent
            plate: true
            text: "Garravaglio"
            place: "DC"
            shirt.number: "5"
            condition: condition.value
            rating: rating.value
        }
    }
    Column {
        id: fakes
        anchors { right: parent.right; verticalCenter: parent.verticalCenter; rightMargin: Theme.margin }
        width: Theme.px(520)
        spacing: Theme.px(12)
        Fake { id: condition; name: "Condition"; real: 72; toggle.checked: true }
        Fake { id: rating; name: "Rating"; real: 82 }
    }
}
