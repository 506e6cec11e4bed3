pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Gallery
import Goalward.Widgets

// What a player sets, writes and chooses, and what counts down or fills up.
Page {
    id: page

    property bool asking: false
    property bool choosing: false
    property real share: 0.62

    SampleModels { id: models }

    Row {
        id: sheet

        readonly property real column: (width - 2 * spacing) / 3

        anchors { fill: parent; margins: Theme.margin }
        spacing: Theme.px(36)

        Column {
            width: sheet.column
            spacing: Theme.px(12)

            SectionHead { text: "Set" }
            Toggle { text: "Sounds"; checked: true }
            Toggle { text: "Match-day messages" }
            Toggle { text: "Photographs"; enabled: false; checked: true }
            Slider { width: parent.width; value: 0.4; Accessible.name: "Volume" }
            MinMaxSlider { width: parent.width; label: "Age"; from: 16; to: 40 }
            ToggleSliderElement { width: parent.width; name: "Pressing"; toggle.checked: true; slider.value: 0.7 }
            SectionHead { text: "Choose" }
            Dropdown {
                id: competition
                width: parent.width
                entries: ["All competitions", "League", "Domestic Cup", "Champions Cup"]
                currentIndex: 1
            }
            MultiSelectionDropdown {
                visible: !page.choosing
                width: parent.width
                text: "Positions"
                entries: ["Goalkeepers", "Defenders", "Midfielders", "Forwards"]
                allOn: true
            }
        }
        Column {
            width: sheet.column
            spacing: Theme.px(12)

            SectionHead { text: "Write" }
            InputField { width: parent.width; label: "Club name"; text: "Tarnmoor Athletic" }
            InputField { width: parent.width; label: "Stadium"; placeholderText: "Where you play at home" }
            InputField { width: parent.width; label: "Manager"; text: "Jo"; error: "At least three letters" }
            SectionHead { text: "Until the end" }
            Row {
                spacing: Theme.px(24)
                CountdownLabel { timer: models.season; anchors.verticalCenter: parent.verticalCenter }
                CountdownLabel { timer: models.offer; timerType: CountdownLabel.Digits }
                CountdownLabel { timer: models.last; timerType: CountdownLabel.Digits }
            }
            SectionHead { text: "How much" }
            ProgressBar { width: parent.width; targetAmount: page.share }
            ProgressBar { width: parent.width; targetAmount: 0; Accessible.name: "Nothing yet" }
            StatProgressBar {
                width: parent.width
                label: "Possession"
                valueLeft: 54
                valueRight: 46
                symbol: "%"
                leftColor: Theme.spot
                rightColor: Theme.ink
            }
        }
        Column {
            width: sheet.column
            spacing: Theme.px(12)

            SectionHead { text: "Page by page" }
            ListPaginatorView {
                width: parent.width
                paginator: models.results
                delegate: NoteRow {
                    required property string item
                    width: sheet.column
                    icon.name: "ball"
                    text: item
                    source: "Tarnmoor 2–1 Port Sallow"
                }
            }
            SectionHead { text: "Steps and prices" }
            ProgressIndicator { currentStepIndex: 1 }
            Row {
                spacing: Theme.px(10)
                SpecialButton { text: "Restore condition"; specialText: "17"; icon.name: "energy" }
                SpecialButton { text: "Heal"; specialText: "4"; icon.name: "aid"; enabled: false }
            }
            SectionHead { text: "Side by side" }
            CarouselView {
                width: parent.width
                height: Theme.px(112)
                kept: 1
                model: [["Weekend Cup", "Ends in 1 d 4 h"], ["Golden boot", "12 goals to go"],
                    ["Derby days", "Starts on Friday"]]
                delegate: CarouselCell {
                    id: cup
                    required property int index
                    required property var modelData
                    readonly property color face: index === 1 ? Theme.secondInk : Theme.ink
                    Card {
                        anchors.fill: parent
                        tone: cup.index === 1 ? "second" : "plain"
                        live: true
                        text: cup.modelData[0]
                        Column {
                            anchors {
                                left: parent.left
                                bottom: parent.bottom
                                margins: Theme.px(16)
                                bottomMargin: Theme.px(12)
                            }
                            Label { text: cup.modelData[0]; font: Theme.heading; color: cup.face }
                            Label { text: cup.modelData[1]; color: cup.face }
                        }
                    }
                }
            }
        }
    }
    InputBoxSheet { box: models.clubName; title: "Rename the club"; label: "New name" }
    Component.onCompleted: {
        if (choosing)
            Qt.callLater(competition.popup.open)  // qmllint disable type
        if (asking) {
            models.clubName.text = "Jo"
            models.clubName.isShown = true
            models.clubName.save()
        }
    }
}
