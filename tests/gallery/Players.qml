pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Widgets

// Players on a pitch and a bench, in cards and rows, and one who is carried.
Page {
    id: page

    property bool carrying: false
    readonly property var places: [
        [0.1, 0.5, "GK", 1, 79, 96],
        [0.3, 0.15, "DL", 3, 74, 88], [0.3, 0.5, "DC", 5, 82, 72], [0.3, 0.85, "DR", 2, 77, 84],
        [0.55, 0.3, "DMC", 6, 84, 58], [0.55, 0.7, "MC", 8, 48, 90],
        [0.8, 0.15, "AML", 11, 83, 41], [0.88, 0.5, "FC", 9, 91, 95], [0.8, 0.85, "AMR", 7, 81, 93]
    ]
    readonly property var names: ["Vesterholt", "Penhallow", "Garravaglio", "Adekunle-Brandt", "Kouyaban",
        "Papadimitropoulos-Vandenberghe", "Demirhan", "Okonjwo", "Li"]

    Pitch {
        id: pitch
        anchors {
            left: parent.left
            top: parent.top
            bottom: bench.top
            leftMargin: Theme.margin
            topMargin: Theme.margin
        }
        width: Math.round((parent.width - 2 * Theme.margin) * 0.66)
        Repeater {
            model: page.places
            PlayerMarker {
                required property int index
                required property var modelData
                text: page.names[index]
                place: modelData[2]
                rating: modelData[4]
                condition: modelData[5]
                shirt.number: modelData[3]
                plate: true
                captain: index === 4
                misfit: index === 5 ? 1 : index === 1 ? 2 : 0
                mark: index === 6 ? "injury" : index === 5 ? "contract" : ""
                open: !page.carrying || index > 5
                x: pitch.width * modelData[0] - width / 2
                y: pitch.height * modelData[1] - height / 2
            }
        }
        PlayerMarker {
            visible: page.carrying
            held: true
            plate: true
            text: "Mensarah"
            place: "AML"
            rating: 69
            condition: 97
            shirt.number: "17"
            x: pitch.width * 0.62
            y: pitch.height * 0.25
        }
    }
    Card {
        id: bench
        anchors { left: pitch.left; right: pitch.right; bottom: parent.bottom; bottomMargin: Theme.gap }
        height: Theme.px(102)
        Label {
            id: title
            x: Theme.px(16)
            anchors.verticalCenter: parent.verticalCenter
            text: "Bench"
            font: Theme.figure
        }
        Row {
            anchors {
                left: title.right
                right: parent.right
                verticalCenter: parent.verticalCenter
                leftMargin: Theme.px(8)
            }
            Repeater {
                model: 5
                Item {
                    id: seat
                    required property int index
                    width: parent.width / 5
                    height: marker.height
                    PlayerMarker {
                        id: marker
                        anchors.horizontalCenter: parent.horizontalCenter
                        text: page.names[seat.index + 4]
                        place: "MC"
                        rating: 60 + seat.index * 4
                        condition: 99
                        shirt.number: 12 + seat.index
                        mark: seat.index === 4 ? "suspended" : ""
                    }
                }
            }
        }
    }
    Column {
        anchors {
            left: pitch.right
            leftMargin: Theme.px(28)
            right: parent.right
            rightMargin: Theme.margin
            top: pitch.top
        }
        spacing: Theme.gap
        Column {
            width: parent.width
            SectionHead { text: "Attributes" }
            Repeater {
                model: [["Finishing", 94], ["Dribbling", 88], ["Free kicks", 68], ["Throw-ins", 0]]
                AttributeRow {
                    required property var modelData
                    width: parent.width
                    name: modelData[0]
                    value: modelData[1]
                }
            }
        }
        Column {
            width: parent.width
            SectionHead { text: "So far" }
            Row {
                height: Theme.px(40)
                spacing: Theme.px(20)
                Repeater {
                    model: ["goal", "yellow", "red", "change", "injury", "missed"]
                    EventMark {
                        required property string modelData
                        kind: modelData
                        anchors.verticalCenter: parent.verticalCenter
                    }
                }
            }
        }
    }
}
