pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Gallery
import Goalward.Widgets

// The club's grounds, books and honours: empty, in between, and full.
Page {
    id: page

    Rectangle {
        id: site
        width: parent.width
        height: Theme.px(Theme.snug ? 300 : 360)
        color: Theme.spot
        Row {
            anchors { left: parent.left; leftMargin: Theme.margin; bottom: parent.bottom; bottomMargin: Theme.px(30) }
            spacing: Theme.gap
            Repeater {
                model: [0, 3.6, 10]
                Arena {
                    required property real modelData
                    width: Theme.px(230)
                    height: Theme.px(150)
                    seats: Math.max(1, modelData)
                    roof: modelData
                    lights: modelData
                }
            }
            Repeater {
                model: [0, 1, 4.5, 10]
                Tower {
                    required property real modelData
                    required property int index
                    width: Theme.px(74)
                    storey: Theme.px(14)
                    level: modelData
                    roof: ["flat", "gable", "arch", "saw"][index]
                    sign: "training"
                }
            }
        }
        SiteBoard {
            x: Theme.margin
            y: Theme.px(10)
            part: "Physical training ground, level 10"
            remaining: "12 d 23 h"
            share: 0.02
            price: "12,400"
            saving: "15 min less"
        }
        SiteBoard { anchors { right: parent.right; rightMargin: Theme.margin } y: Theme.px(10) }
    }
    Row {
        id: honours
        anchors {
            left: parent.left
            right: parent.right
            top: site.bottom
            margins: Theme.margin
            topMargin: Theme.gap
        }
        spacing: Theme.px(12)
        readonly property real cell: (width - 3 * spacing) / 4
        Repeater {
            model: [[0, 0], [50, 0], [50, 1]]
            AchievementCard {
                required property var modelData
                width: honours.cell
                height: Theme.px(150)
                title: "Champions of everything there is"
                about: "Win the league, both cups and the hearts of the neighbours in one season"
                difficulty: "Very hard"
                reward: "12,400"
                done: modelData[0]
                goal: 50
                claimed: modelData[1] === 1
            }
        }
        Column {
            width: honours.cell
            RecordBand { width: parent.width }
            RecordBand { width: parent.width; won: 1284; drawn: 3; lost: 12 }
        }
    }
    Row {
        id: lines
        anchors { left: honours.left; right: honours.right; top: honours.bottom; topMargin: Theme.gap }
        spacing: Theme.px(28)
        readonly property real cell: (width - 2 * spacing) / 3
        Column {
            width: lines.cell
            MoneyRow { width: parent.width; name: "Merchandise and hospitality"; today: "0"; season: "0" }
            MoneyRow { width: parent.width; name: "Tickets"; today: "999.9K"; season: "125.4M"; share: 0.8 }
            MoneyRow { width: parent.width; name: "All income"; today: "1M"; season: "125.4M"; total: true }
        }
        Column {
            width: lines.cell
            FactRow { width: parent.width; name: "Club"; value: Sample.clubs[5].name; action: "Rename" }
            FactRow {
                width: parent.width
                name: "Manager"
                value: "Bartholomäus Oosterveen-Fenstermacher"
                flag: ["nordic", "#7d2447", "#ffffff", "#7d2447"]
            }
        }
        Column {
            width: lines.cell
            CheckRow {
                width: parent.width
                icon: "injury"
                text: "Papadimitropoulos-Vandenberghe is injured"
                hint: "Back in 125 days"
                cost: 12
            }
            CheckRow { width: parent.width; text: "Nobody is suspended"; passed: true; last: true }
        }
    }
}
