pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Matchday
import Goalward.Screens
import Goalward.Widgets

// What the match was worth: experience, money, and what every player took home.
Item {
    id: root

    required property MatchReport_RewardsTabViewModel viewModel
    readonly property Fetching development: viewModel.development

    Rectangle {
        id: pass
        width: Theme.px(Theme.snug ? 250 : 300)
        height: parent.height
        color: Theme.spot
        clip: true
        Label {
            id: points
            objectName: "experience"
            x: Theme.px(20)
            y: Theme.px(2)
            width: parent.width - 2 * x
            text: root.viewModel.result
                ? Texts.of("match-report-xp-earned", { matchXp: root.viewModel.experience })
                : ""
            font: Theme.head(Theme.snug ? 92 : 124)
            color: Theme.second
        }
        Label {
            anchors { top: points.bottom; topMargin: -Theme.px(14) }
            x: Theme.px(20)
            width: parent.width - 2 * x
            visible: root.viewModel.result !== ""
            text: Texts.of("match-experience") + "\n" + root.viewModel.result
            font: Theme.lead
            color: Theme.spotInk
        }
        ClubBadge {
            visible: !Theme.snug
            club: root.viewModel.club
            size: Theme.px(132)
            rotation: -6
            anchors { right: parent.right; rightMargin: Theme.px(20); bottom: bar.top; bottomMargin: Theme.px(6) }
        }
        Column {
            id: bar
            anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: Theme.px(20) }
            spacing: Theme.px(10)
            Item {
                width: parent.width
                height: Theme.px(24)
                Label {
                    text: Texts.of("finances-level", { Number: root.viewModel.passLevel })
                    font: Theme.strong
                    color: Theme.spotInk
                }
                Label {
                    anchors.right: parent.right
                    text: root.viewModel.passText
                    font: Theme.small
                    color: Theme.spotInk
                }
            }
            ProgressBar {
                width: parent.width
                targetAmount: root.viewModel.passShare
                fill: Theme.second
                track: Theme.spotDeep
            }
            ActionButton {
                width: parent.width
                kind: "second"
                text: Texts.of("match-season-pass")
                icon.name: "ticket"
                objectName: "season-pass"
                onClicked: root.viewModel.openSeasonPass()
            }
        }
    }
    Item {
        id: money
        anchors { left: pass.right; leftMargin: Theme.px(28) }
        width: (parent.width - pass.width - Theme.px(56)) * 0.44
        height: parent.height
        SectionHead { id: gate; text: Texts.of("match-takings") }
        Label {
            id: sum
            objectName: "total"
            anchors { top: gate.bottom; topMargin: -Theme.px(12) }
            width: parent.width
            text: root.viewModel.total || "–"
            font: Theme.poster
            minimumPixelSize: Theme.heading.pixelSize
        }
        Column {
            anchors { top: sum.bottom; topMargin: -Theme.px(4) }
            width: parent.width
            Label {
                visible: !root.viewModel.atHome
                width: parent.width
                text: Texts.of("match-away-takings")
                color: Theme.inkSoft
                wrapMode: Text.Wrap
            }
            Repeater {
                model: root.viewModel.income
                ThornvaleButton {
                    id: source
                    required property FacilityFinancesRow modelData
                    required property int index
                    objectName: "source-" + index
                    width: parent.width
                    height: Theme.touchPx(Theme.snug ? 46 : 64)
                    text: modelData.name
                    onClicked: root.viewModel.openFacility(modelData)
                    contentItem: Item {  // qmllint disable deferred-property-id
                        Label {
                            id: what
                            anchors { verticalCenter: parent.verticalCenter; verticalCenterOffset: -Theme.px(7) }
                            width: Math.min(implicitWidth, amount.x - level.implicitWidth - Theme.px(20))
                            text: source.text
                            font: Theme.strong
                        }
                        Label {
                            id: level
                            anchors { left: what.right; leftMargin: Theme.px(10); baseline: what.baseline }
                            text: source.modelData.level
                            font: Theme.small
                            color: Theme.inkSoft
                        }
                        Label {
                            id: amount
                            anchors { right: parent.right; baseline: what.baseline }
                            text: source.modelData.amount
                            font: Theme.figure
                        }
                        ProgressBar {
                            anchors {
                                left: parent.left
                                right: parent.right
                                bottom: parent.bottom
                                bottomMargin: Theme.px(8)
                            }
                            height: Theme.px(6)
                            targetAmount: source.modelData.share
                        }
                    }
                }
            }
        }
    }
    Item {
        anchors { left: money.right; leftMargin: Theme.px(28); right: parent.right }
        height: parent.height
        SectionHead { id: school; text: Texts.of("match-learned") }
        Missing {
            loading: root.development.loading && root.viewModel.learned.length === 0
            anchors { top: school.bottom; bottom: parent.bottom }
            width: parent.width
            clip: true
        }
        Notice {
            visible: root.development.failed && !root.development.loading
            anchors { top: school.bottom; topMargin: Theme.px(8) }
            width: parent.width
            failed: true
            text: Texts.of("match-learned-not-fetched")
            hint: Texts.of("check-connection")
            action: Texts.of("fetch-again")
            onTapped: root.development.again()
        }
        Label {
            visible: root.viewModel.learned.length === 0 && !root.development.loading && !root.development.failed
            anchors.top: school.bottom
            width: parent.width
            text: Texts.of("match-nobody-learned")
            color: Theme.inkSoft
            wrapMode: Text.Wrap
        }
        ListView {
            visible: count > 0
            anchors { top: school.bottom; bottom: parent.bottom; left: parent.left; right: parent.right }
            clip: true
            model: root.viewModel.learned
            delegate: Item {
                id: pupil
                required property PlayerDevelopmentRow modelData
                readonly property int whole: Math.floor(modelData.after)
                readonly property bool grown: whole > Math.floor(modelData.before)
                readonly property real gained: modelData.after - modelData.before
                width: ListView.view.width
                height: Theme.px(52)
                Label {
                    width: Theme.px(44)
                    text: pupil.modelData.place
                    font: Theme.smallStrong
                    color: Theme.spotText
                    anchors.verticalCenter: parent.verticalCenter
                }
                Column {
                    anchors {
                        left: parent.left
                        leftMargin: Theme.px(48)
                        right: chip.left
                        rightMargin: Theme.px(12)
                        verticalCenter: parent.verticalCenter
                    }
                    spacing: Theme.px(5)
                    Item {
                        width: parent.width
                        height: name.height
                        Label {
                            id: name
                            width: Math.min(implicitWidth, parent.width - gain.width - Theme.px(8))
                            text: pupil.modelData.name
                            font: Theme.strong
                        }
                        Label {
                            id: gain
                            anchors { right: parent.right; baseline: name.baseline }
                            text: [
                                pupil.grown
                                    ? Texts.of("match-grown-from", { rating: Math.floor(pupil.modelData.before) })
                                    : "",
                                pupil.gained >= 0.05 ? "+" + pupil.gained.toLocaleString(Qt.locale(), "f", 1) : ""
                            ].filter(part => part).join(", ") || "–"
                            font: pupil.grown ? Theme.smallStrong : Theme.small
                            color: pupil.grown ? Theme.ink : Theme.inkSoft
                        }
                    }
                    // How far he is on the way to his next whole point; what he gained today is printed black.
                    Rectangle {
                        width: parent.width
                        height: Theme.px(8)
                        color: Theme.rule
                        Rectangle {
                            height: parent.height
                            width: parent.width * (pupil.modelData.after - pupil.whole)
                            color: Theme.ink
                        }
                        Rectangle {
                            visible: !pupil.grown
                            height: parent.height
                            width: parent.width * (pupil.modelData.before - pupil.whole)
                            color: Theme.spotMid
                        }
                    }
                }
                RatingChip {
                    id: chip
                    anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                    rating: pupil.whole
                }
                Hairline { anchors.bottom: parent.bottom }
            }
        }
    }
}
