import QtQuick
import Goalward.Founding
import Goalward.Screens
import Goalward.Widgets

// The last step: the terms, the players' names and faces, and the signature that founds the club.
FoundingPage {
    id: page

    required property ClubCreationTermsAndConditionsScreenViewModel viewModel
    readonly property string club: viewModel.founding.club

    step: viewModel
    canGoBack: !viewModel.founded
    isNumbered: false
    question: Texts.of("founding-sign-question")
    hint: Texts.of("founding-sign-hint", {club: club})
    action: Texts.of("founding-sign-next", {club: club})

    Column {
        id: lines
        width: parent.width
        SectionHead { text: Texts.of("founding-sign-players") }
        Toggle {
            width: parent.width
            text: Texts.of("founding-sign-faces")
            checked: page.viewModel.highestDataPack
            objectName: "highest-data-pack"
            onToggled: page.viewModel.highestDataPack = checked
        }
        Item { width: 1; height: Theme.px(Theme.snug ? 4 : 20) }
        SectionHead { text: Texts.of("founding-sign-print") }
        Grid {
            columns: Theme.snug ? 2 : 1
            NoteRow {
                width: lines.width / parent.columns
                icon.name: "contract"
                text: Texts.of("founding-sign-terms")
                source: Texts.of("founding-sign-browser")
                last: Theme.snug
                objectName: "terms"
                onClicked: page.viewModel.openTermsOfUseUrl()
            }
            NoteRow {
                width: lines.width / parent.columns
                icon.name: "padlock"
                text: Texts.of("founding-sign-privacy")
                source: Texts.of("founding-sign-browser")
                last: true
                objectName: "privacy"
                onClicked: page.viewModel.openPrivacyPolicyUrl()
            }
        }
    }
    // The name is written on the line when the manager signs.
    Item {
        anchors.bottom: parent.bottom
        width: parent.width
        height: Theme.px(Theme.snug ? 88 : 112)
        Item {
            width: page.viewModel.busy ? name.implicitWidth : 0
            height: line.y
            clip: true
            Behavior on width { NumberAnimation { duration: Theme.calm; easing.type: Easing.InOutSine } }
            Label {
                id: name
                anchors.bottom: parent.bottom
                text: page.viewModel.founding.manager
                font: Theme.title
                color: Theme.spotText
            }
        }
        Rectangle {
            id: line
            y: parent.height - Theme.px(Theme.snug ? 24 : 32)
            width: parent.width
            height: Theme.px(2)
            color: Theme.ink
        }
        Label {
            anchors.bottom: parent.bottom
            text: Texts.of("founding-sign-line", {club: page.club})
            font: Theme.small
            color: Theme.inkSoft
        }
    }
}
