import QtQuick
import Goalward.ClubProfile
import Goalward.Screens
import Goalward.Widgets

// A new club on a single page: its dressing room, and beside it the names.
Page {
    id: page

    required property ClubCreationScreenViewModel viewModel

    Item {
        anchors { fill: parent; margins: Theme.gap; leftMargin: Theme.margin; rightMargin: Theme.margin }

        Wardrobe {
            id: wardrobe
            width: Math.round(parent.width * 0.62)
            height: parent.height
            badge: page.viewModel.founding.badge
            homeKit: page.viewModel.founding.home
            awayKit: page.viewModel.founding.away
            onBadgeTapped: page.viewModel.chooseBadge()
            onHomeKitTapped: page.viewModel.chooseHomeKit()
            onAwayKitTapped: page.viewModel.chooseAwayKit()
        }
        Column {
            anchors { left: wardrobe.right; leftMargin: Theme.px(28); right: parent.right }
            spacing: Theme.px(Theme.snug ? 8 : 18)
            SectionHead { text: Texts.of("screen-name-club-creation") }
            InputField {
                width: parent.width
                label: Texts.of("manager")
                text: page.viewModel.managerName
                error: page.viewModel.managerNameError
                objectName: "manager-name"
                onFinished: page.viewModel.enterManagerName(text)
            }
            InputField {
                width: parent.width
                label: Texts.of("club")
                text: page.viewModel.clubName
                error: page.viewModel.clubNameError
                objectName: "club-name"
                onFinished: page.viewModel.enterClubName(text)
            }
            FactRow {
                width: parent.width
                name: page.viewModel.stadiumNameError || Texts.of("stadium")
                value: page.viewModel.stadiumName
                wrong: page.viewModel.stadiumNameError !== ""
                objectName: "stadium-name"
            }
        }
        ActionButton {
            anchors { left: wardrobe.right; leftMargin: Theme.px(28); right: parent.right; bottom: parent.bottom }
            text: Texts.of("found-the-club")
            busy: page.viewModel.busy
            objectName: "create"
            onClicked: page.viewModel.confirm()
        }
    }
}
