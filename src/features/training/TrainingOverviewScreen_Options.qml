pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Training
import Goalward.Widgets

// Eleven shirts or one: the whole team, or single players?
Page {
    id: page

    required property TrainingOverviewScreen_OptionsViewModel viewModel

    // A way into training, with its picture over the words.
    component Door: Card {
        id: door
        default property alias picture: frame.data
        property string about
        property string again           // how things stand there today
        live: true
        Item { id: frame; anchors { left: parent.left; right: parent.right; top: parent.top; bottom: words.top } }
        Column {
            id: words
            anchors {
                left: parent.left
                right: parent.right
                bottom: parent.bottom
                margins: Theme.px(28)
                bottomMargin: Theme.px(Theme.snug ? 14 : 24)
            }
            Label {
                width: parent.width
                text: door.text
                font: Theme.poster
                minimumPixelSize: Theme.title.pixelSize
                color: door.tone === "spot" ? Theme.second : door.face
                height: implicitHeight * 0.9
            }
            Label { width: parent.width; text: door.about; font: Theme.lead; color: door.face }
            Amount {
                opacity: page.viewModel.known ? 1 : 0
                topPadding: Theme.px(6)
                icon: door.again ? "check" : ""
                text: door.again ? Texts.of("training-done") + ". " + door.again : Texts.of("training-not-yet")
                color: door.face
            }
        }
    }
    Row {
        id: doors
        anchors { fill: parent; margins: Theme.gap; leftMargin: Theme.margin; rightMargin: Theme.margin }
        spacing: Theme.gap
        Door {
            objectName: "team"
            width: Math.round((doors.width - doors.spacing) * 0.62)
            height: doors.height
            tone: "spot"
            text: Texts.of("training-team")
            about: Texts.of("training-team-about")
            again: page.viewModel.teamAgain
            onClicked: page.viewModel.openTeam()
            PitchLines {
                id: pitch
                anchors { fill: parent; margins: Theme.px(Theme.snug ? 14 : 20); bottomMargin: 0 }
                ink: Theme.mix(Theme.spot, Theme.spotInk, 0.3)
                Repeater {
                    model: [[6, 50], [26, 14], [22, 38], [22, 62], [26, 86], [50, 14], [46, 38], [46, 62], [50, 86],
                        [76, 32], [76, 68]]
                    ClubShirt {
                        required property var modelData
                        x: pitch.width * modelData[0] / 100
                        y: pitch.height * modelData[1] / 100 - height / 2
                        size: pitch.height * 0.2
                        club: page.viewModel.club
                        edge: Theme.px(3)
                    }
                }
            }
        }
        Door {
            objectName: "players"
            width: doors.width - x
            height: doors.height
            tone: "second"
            text: Texts.of("training-single")
            about: Texts.of("training-single-about")
            again: page.viewModel.playersAgain
            onClicked: page.viewModel.openPlayers()
            Rectangle {
                anchors { centerIn: parent; verticalCenterOffset: Theme.px(6) }
                width: Math.min(parent.width, parent.height) * 0.92
                height: width
                radius: width / 2
                color: Theme.spot
                ClubShirt {
                    anchors.centerIn: parent
                    size: parent.width * 0.76
                    club: page.viewModel.club
                    edge: Theme.px(5)
                }
            }
        }
    }
}
