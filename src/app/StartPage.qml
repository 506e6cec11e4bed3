import QtQuick
import Goalward.Game
import Goalward.Screens
import Goalward.Widgets

// What the player sees while the game gets ready: the stand fills. When it can't go on, a sheet beside it says why.
Page {
    id: page

    required property InitialEntryPoint viewModel

    // The club that played here last, in whose colours the page is printed. Without one the game names itself.
    required property var club
    readonly property bool isKnown: !!club.name

    readonly property var notice: {
        switch (viewModel.trouble) {
        case InitialEntryPoint.Maintenance:
            return {
                icon: "clock", title: Texts.of("start-maintenance"),
                hint: Texts.of("start-maintenance-hint"), action: Texts.of("try-again")
            }
        case InitialEntryPoint.Update:
            return {
                icon: "on", title: Texts.of("update-needed"),
                hint: Texts.of("update-needed-why"), action: Texts.of("update-open-store")
            }
        case InitialEntryPoint.Damaged:
            return {
                icon: "warning", title: Texts.of("start-damaged"),
                hint: Texts.of("start-damaged-hint"), action: Texts.of("start-new-world")
            }
        case InitialEntryPoint.Offline:
            return {
                icon: "signal0", title: Texts.of("start-offline"),
                hint: viewModel.error.errorMessage, action: ""
            }
        case InitialEntryPoint.OpenAlready:
            return {
                icon: "whistle", title: Texts.of("start-open-already"),
                hint: Texts.of("start-open-already-hint"), action: Texts.of("start-close")
            }
        case InitialEntryPoint.Failed:
            return {
                icon: "whistle", title: Texts.of("start-failed"),
                hint: viewModel.error.errorMessage, action: Texts.of("try-again")
            }
        }
        return null
    }

    Binding { target: Theme; property: "safeLeft"; value: page.viewModel.safeLeft; restoreMode: Binding.RestoreNone }
    Binding { target: Theme; property: "safeRight"; value: page.viewModel.safeRight; restoreMode: Binding.RestoreNone }
    ClubInk { look: page.club.home }
    FoundingCover {
        id: cover
        width: page.notice ? Math.round(page.width * 0.54) : page.width
        height: page.height
        face: page.notice ? Theme.poster : Theme.giant
        standShare: page.notice ? 0.58 : 0.42
        founder: page.isKnown ? "Goalward" : ""
        club: page.club.name ?? "Goalward"
        badge: page.club.badge
        home: page.club.home
        away: page.club.away
        ground: page.notice ? Texts.of("start-delayed") : page.viewModel.text
        note: Texts.of("version", {number: Qt.application.version})
        // In steps, as each frame drawn here would keep the start from going on.
        stand {
            calm: false
            crowd: page.isKnown ? page.viewModel.progress : 0
            lit: page.isKnown && !page.notice
            opened: page.isKnown
        }
        ProgressBar {
            instant: true
            visible: !page.notice
            anchors.bottom: cover.sign.top
            width: parent.width
            height: Theme.px(10)
            fill: Theme.second
            track: Theme.spotDeep
            targetAmount: page.viewModel.progress
            objectName: "loading"
        }
    }
    Item {
        visible: !!page.notice
        anchors {
            left: cover.right
            right: parent.right
            top: parent.top
            bottom: parent.bottom
            margins: Theme.margin
            rightMargin: Theme.margin + Theme.safeRight
        }
        Icon {
            x: -width * 0.09
            name: page.notice?.icon || ""
            size: Theme.px(Theme.snug ? 150 : 240)
            color: Theme.spotText
        }
        Column {
            anchors { bottom: act.top; bottomMargin: act.visible ? Theme.gap : 0 }
            width: parent.width
            spacing: Theme.px(10)
            Label {
                width: parent.width
                text: page.notice?.title || ""
                font: Theme.title
                wrapMode: Text.Wrap
                lineHeight: 0.9
                Accessible.role: Accessible.Heading
            }
            Label {
                width: parent.width
                text: page.notice?.hint || ""
                font: Theme.lead
                wrapMode: Text.Wrap
                objectName: "trouble"
            }
        }
        ActionButton {
            id: act
            visible: text !== ""
            anchors.bottom: parent.bottom
            width: parent.width
            height: visible ? implicitHeight : 0
            text: page.notice?.action || ""
            objectName: "notice-action"
            onClicked: page.viewModel.goOn()
        }
    }
}
