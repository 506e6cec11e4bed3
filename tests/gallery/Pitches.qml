pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Gallery
import Goalward.Widgets

// Teams and places on a pitch, and formations to choose from.
Page {
    id: page

    readonly property var formations: [
        ["4-2-3-1", [[0, 2], [2, 2], [4, 2], [6, 2], [2, 4], [4, 4], [6, 6], [3, 6], [0, 6], [3, 8]]],
        ["3-1-4-1-1", [[1, 2], [3, 2], [5, 2], [3, 3], [0, 5], [2, 5], [4, 5], [6, 5], [3, 6], [3, 8]]]
    ]
    readonly property var men: Array.from([[3, 0], ...formations[0][1]], (place, i) => ({
        name: Sample.players[i % 3].name, number: i + 1, rating: [0, 100, 78][i % 3],
        place: i ? "DMC" : "GK", column: place[0], row: place[1],
        mark: [10, 5.9, 7][i % 3], condition: 100 - 9 * i, trouble: i === 4 ? "injury" : "", captain: i === 6
    }))
    readonly property var bench: [
        { name: "Li", number: 12, mark: -1 },
        { name: "Papadimitropoulos-Vandenberghe", number: 14, mark: 10 },
        { name: "Dray", number: 99, mark: 0 }
    ]

    LineUps {
        id: both
        x: Theme.margin
        y: Theme.gap
        width: parent.width * 0.62
        height: parent.height - 2 * y
        inks: MatchInks { home: Sample.clubs[1]; away: Sample.clubs[4] }
        teams: [{ formation: "4-2-3-1", men: page.men, bench: page.bench },
            { formation: "4-2-3-1", men: page.men, bench: page.bench }]
    }
    Column {
        anchors {
            left: both.right
            leftMargin: Theme.gap
            right: parent.right
            rightMargin: Theme.margin
            top: both.top
        }
        spacing: Theme.gap
        LineUp {
            width: parent.width
            height: Theme.px(300)
            men: page.men
            kit: Sample.clubs[3]
            keeperKit: Sample.clubs[6]
        }
        Row {
            spacing: Theme.px(12)
            PlacesPitch {
                width: Theme.px(160)
                height: Theme.px(128)
                places: [{ name: "AML", x: 0.7, y: 0.15 }, { name: "DMC", x: 0.4, y: 0.5 },
                    { name: "FC", x: 0.88, y: 0.5, best: true }]
            }
            Repeater {
                model: page.formations
                FormationTile {
                    width: Theme.px(112)
                    required property var modelData
                    required property int index
                    text: modelData[0]
                    places: modelData[1]
                    checked: index === 0
                }
            }
        }
        Row {
            spacing: Theme.px(12)
            Repeater {
                model: page.formations
                FormationSketch {
                    required property var modelData
                    width: Theme.px(110)
                    height: Theme.px(130)
                    places: modelData[1]
                }
            }
        }
    }
}
