pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Gallery
import Goalward.Widgets

// Buttons, choices, marks and notices in all their states.
Page {
    Component.onCompleted: Qt.callLater(() => sell.forceActiveFocus(Qt.TabFocusReason))  // qmllint disable type

    Row {
        id: sheet

        readonly property real column: (width - 2 * spacing) / 3

        anchors { fill: parent; margins: Theme.margin }
        spacing: Theme.px(36)

        Column {
            width: sheet.column
            spacing: Theme.px(12)

            SectionHead { text: "Buttons" }
            Row {
                spacing: Theme.px(10)
                ActionButton { text: "Save" }
                ActionButton { id: sell; text: "Sell"; kind: "line"; icon.name: "gavel" }
                ActionButton { text: "Bid"; kind: "quiet" }
            }
            Row {
                spacing: Theme.px(10)
                ActionButton { text: "Bid again"; kind: "care" }
                ActionButton { text: "Release"; kind: "stop" }
            }
            Row {
                spacing: Theme.px(10)
                ActionButton { text: "Claim"; enabled: false }
                ActionButton { text: "Upgrade"; busy: true }
                ActionButton { text: "Save"; busy: true }
            }
            Rectangle {
                width: parent.width
                height: Theme.px(76)
                color: Theme.spot
                ActionButton {
                    anchors.centerIn: parent
                    text: "Prepare the match"
                    kind: "second"
                    icon.name: "whistle"
                }
            }
            SectionHead { text: "Choices" }
            TabStrip {
                width: parent.width
                Tab { text: "Season" }
                Tab { text: "Deals"; count: 3 }
                Tab { text: "Tactics"; enabled: false }
            }
            Row {
                spacing: Theme.px(8)
                Chip { text: "GK" }
                Chip { text: "DEF"; checked: true }
                Chip { text: "MID" }
                Chip { text: "FWD"; enabled: false }
            }
            Row {
                spacing: Theme.px(10)
                Repeater {
                    model: Sample.clubs
                    Badge {
                        required property var modelData
                        size: Theme.px(46)
                        outline: modelData.outline
                        pattern: modelData.pattern
                        charge: modelData.charge
                        field: modelData.first
                        figure: modelData.second
                        mark: modelData.pattern === "plain" ? modelData.second : Theme.white
                    }
                }
            }
        }
        Column {
            width: sheet.column
            spacing: Theme.px(14)

            SectionHead { text: "More ink, better player" }
            Row {
                spacing: Theme.px(10)
                Repeater {
                    model: [46, 68, 83, 91]
                    RatingChip { required property int modelData; rating: modelData; large: true }
                }
            }
            Row {
                spacing: Theme.px(24)
                Stars { rating: 71; potential: 93; size: Theme.px(24) }
                Stars { rating: 60; potential: 60; size: Theme.px(24) }
            }
            SectionHead { text: "Only the referee has other colours" }
            Row {
                spacing: Theme.px(14)
                Repeater {
                    model: [96, 68, 41]
                    RefCard { required property int modelData; text: modelData; level: Theme.care(modelData) }
                }
                RefCard { level: 2; icon: "injury" }
                RefCard { level: 2; icon: "suspended" }
                RefCard { level: 2; text: "Expired" }
            }
            Row {
                spacing: Theme.px(5)
                Repeater {
                    model: [96, 68, 41]
                    ConditionRing {
                        required property int modelData
                        value: modelData
                        Shirt { anchors.centerIn: parent; size: parent.width * 0.62; number: "8" }
                    }
                }
                Repeater {
                    model: 5
                    Morale {
                        required property int index
                        value: 4 - index
                        anchors.verticalCenter: parent.verticalCenter
                    }
                }
            }
            SectionHead { text: "Shirts" }
            Row {
                spacing: Theme.px(4)
                Repeater {
                    model: ["plain", "stripes", "hoops", "sash", "halves"]
                    Shirt { required property string modelData; size: Theme.px(73); pattern: modelData }
                }
            }
            Row {
                spacing: Theme.px(4)
                Repeater {
                    model: ["chevron", "pinstripes", "band", "cross", "quarters"]
                    Shirt {
                        required property string modelData
                        required property int index
                        size: Theme.px(73)
                        pattern: modelData
                        number: index + 7
                    }
                }
            }
        }
        Column {
            width: sheet.column

            SectionHead { text: "On the press" }
            Repeater { model: 3; Waiting { width: sheet.column } }
            Item { width: 1; height: Theme.px(26) }
            SectionHead { text: "Nothing there" }
            Notice {
                width: parent.width
                icon: "gavel"
                text: "No bids yet"
                hint: "Players you bid for are listed here."
                action: "See auctions"
            }
            Item { width: 1; height: Theme.px(26) }
            SectionHead { text: "Not fetched" }
            Notice {
                width: parent.width
                failed: true
                text: "The table did not arrive"
                hint: "Your club is safe. Check the connection."
                action: "Fetch again"
            }
        }
    }
}
