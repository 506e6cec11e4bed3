pragma ComponentBehavior: Bound
import QtQuick
import Goalward.ClubProfile
import Goalward.Screens
import Goalward.Widgets

// A club's identity card: what it wears, who runs it, how it has done. On the player's own club all of it can be
// changed.
Item {
    id: page

    required property ClubProfile_InformationTabViewModel viewModel
    readonly property bool own: viewModel.own
    readonly property var cosmetics: viewModel.cosmetics

    Item {
        id: body
        anchors { fill: parent; bottomMargin: Theme.gap }
        visible: page.viewModel.clubName !== ""

        Wardrobe {
            id: wardrobe
            width: Math.round(parent.width * 0.62)
            height: parent.height
            live: page.own
            badge: page.cosmetics.badge
            homeKit: page.cosmetics.homeKit
            awayKit: page.cosmetics.awayKit
            onBadgeTapped: page.cosmetics.changeBadge()
            onHomeKitTapped: page.cosmetics.changeHomeKit()
            onAwayKitTapped: page.cosmetics.changeAwayKit()
        }
        Column {
            id: facts
            anchors { left: wardrobe.right; leftMargin: Theme.px(28); right: parent.right; top: wardrobe.top }
            Rectangle { width: parent.width; height: Theme.px(4); color: Theme.ink }
            FactRow {
                width: parent.width
                name: Texts.of("name")
                value: page.viewModel.clubName
                flag: page.viewModel.managerName ? null : page.viewModel.flag ?? null
                action: page.own ? Texts.of("rename") : ""
                objectName: "club-name"
                onTapped: page.viewModel.editClubName()
            }
            FactRow {
                visible: page.viewModel.managerName !== ""
                width: parent.width
                name: Texts.of("manager")
                value: page.viewModel.managerName
                flag: page.viewModel.flag ?? null
            }
            Row {
                width: parent.width
                FactRow {
                    visible: page.viewModel.founded !== ""
                    width: parent.width * 0.6
                    name: Texts.of("founded")
                    value: page.viewModel.founded
                }
                FactRow {
                    width: parent.width * (page.viewModel.founded !== "" ? 0.4 : 1)
                    name: Texts.of("league-level")
                    value: page.viewModel.leagueLevel
                }
            }
        }
        Card {
            id: ground
            anchors {
                left: facts.left
                right: facts.right
                top: facts.bottom
                topMargin: Theme.px(14)
                bottom: record.top
                bottomMargin: Theme.px(14)
            }
            live: page.own
            text: Texts.of("see-the-stadium")
            objectName: "stadium"
            onClicked: page.viewModel.viewStadium()
            Arena {     // of another club only the outline is known
                anchors { right: parent.right; rightMargin: Theme.px(10); bottom: parent.bottom }
                width: height * 1.5
                height: Math.min(parent.height * 1.2, parent.width * (Theme.snug ? 0.31 : 0.46))
                wall: Theme.spot
                glass: Theme.card
                ghost: Theme.spotTint
                trim: Theme.spotMid
                seats: Math.max(0, page.viewModel.stadiumLevel)
                lights: Math.min(4, seats)
                roof: lights
            }
            FactRow {
                x: Theme.px(16)
                width: parent.width * (page.own || Theme.snug ? 0.5 : 0.9)
                name: page.viewModel.stadiumCapacity
                    ? Texts.of("number-of-seats",
                        {number: Number(page.viewModel.stadiumCapacity).toLocaleString(Qt.locale(), "f", 0)})
                    : Texts.of("stadium")
                value: page.viewModel.stadiumName
                ruled: false
            }
        }
        ThornvaleButton {
            visible: page.own
            anchors { left: ground.left; leftMargin: Theme.px(16); bottom: ground.bottom }
            text: Texts.of("rename")
            height: Theme.touch
            contentItem: Label {
                text: Texts.of("rename")
                font: Theme.smallStrong
                color: Theme.spotText
            }
            objectName: "rename-stadium"
            onClicked: page.viewModel.editStadiumName()
        }
        Column {
            id: record
            anchors { left: facts.left; right: facts.right; bottom: wardrobe.bottom }
            SectionHead {
                text: Texts.of("this-season")
                reserved: share.width
                Label {
                    id: share
                    anchors {
                        right: parent.right
                        verticalCenter: parent.verticalCenter
                        verticalCenterOffset: Theme.px(2)
                    }
                    text: Texts.of("share-won", {share: page.viewModel.winPercentage})
                    font: Theme.strong
                }
            }
            RecordBand {
                width: parent.width
                won: page.viewModel.wins
                drawn: page.viewModel.draws
                lost: page.viewModel.losses
            }
        }
    }
    FetchedArea {
        anchors.fill: body
        fetching: page.viewModel.fetching
        empty: !body.visible
        text: Texts.of("club-not-fetched")
    }
    InputBoxSheet { box: page.viewModel.clubNameInputBox; title: Texts.of("new-club-name"); label: Texts.of("name") }
    InputBoxSheet {
        box: page.viewModel.stadiumNameInputBox
        title: Texts.of("new-stadium-name")
        label: Texts.of("name")
    }
}
