pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Templates as T
import Goalward.Screens
import Goalward.Sponsors
import Goalward.Widgets

// Who would like to have a free space, among the classified advertisements.
CoverSheet {
    id: page

    required property SponsorshipModalViewModel viewModel

    veiled: false
    // On a narrow screen the sponsors' names need its room.
    side.visible: width >= Theme.px(1100)
    side.width: side.visible ? Theme.px(Theme.snug ? 260 : 344) : 0
    title: Texts.of("sponsorship")
    note: viewModel.sponsors.length ? Texts.of("sponsor-paid-each-season") : ""
    cover: EmptyFrame {
        enabled: false
        anchors { fill: parent; margins: Theme.px(Theme.snug ? 14 : 24) }
        text: Texts.of("sponsor-space-number", {number: page.viewModel.space})
        hint: Texts.of("sponsor-space-number-hint")
        icon.name: "contract"
        face: Theme.spotInk
        stamp: Theme.second
        ground: Theme.spotDeep
    }
    onClosed: viewModel.close()

    Missing {
        anchors.fill: parent
        plain: true
        icon: "contract"
        empty: page.viewModel.sponsors.length ? "" : Texts.of("sponsor-none")
        hint: Texts.of("sponsor-none-hint")
    }
    ListView {
        id: list
        anchors { fill: parent; bottomMargin: -Theme.px(Theme.snug ? 16 : 24) }
        clip: true
        model: page.viewModel.sponsors
        delegate: SponsorRow {
            required property FilledSponsor modelData
            required property int index
            visible: modelData.passes
            width: list.width
            height: visible ? implicitHeight : 0
            name: modelData.name
            trade: modelData.trade
            icon: modelData.icon
            pay: modelData.pay
            bonus: modelData.bonus
            time: modelData.days
            perks: modelData.perks
            objectName: "sponsor-" + (index + 1)
            onChosen: page.viewModel.sign(modelData)
        }
        T.ScrollBar.vertical: ScrollMark {}
    }
}
