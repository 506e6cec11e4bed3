import QtQuick
import Goalward.DataPacks
import Goalward.Screens
import Goalward.Widgets

CoverSheet {
    id: page

    required property DataPackCreateModal viewModel

    veiled: false
    head: Texts.of("data-pack-offer")
    text: Texts.of("data-pack-offer-what")
    onClosed: viewModel.close()
    // Who is this? The pack will say.
    cover: Shirt {
        x: Theme.px(20)
        y: parent.height - height * 0.86
        size: Theme.px(Theme.snug ? 230 : 330)
        rotation: -6
        edge: Theme.px(6)
        body: Theme.second
        figure: Theme.spot
        number: "?"
    }

    Column {
        y: Theme.px(Theme.snug ? 20 : 48)
        width: parent.width
        spacing: Theme.px(Theme.snug ? 12 : 20)
        InputField {
            id: name
            width: parent.width
            label: Texts.of("data-pack-offer-name")
            error: page.viewModel.nameError
            objectName: "pack-name"
        }
        InputField {
            id: address
            width: parent.width
            label: Texts.of("data-pack-offer-address")
            error: page.viewModel.addressError
            objectName: "pack-address"
        }
        NoteRow {
            width: parent.width
            icon.name: "info"
            text: Texts.of("data-pack-offer-guide")
            source: Texts.of("data-pack-offer-guide-hint")
            last: true
            objectName: "guide"
            onClicked: page.viewModel.showGuide()
        }
    }
    ActionButton {
        anchors.bottom: parent.bottom
        width: parent.width
        text: Texts.of("data-pack-offer-send")
        busy: page.viewModel.busy
        objectName: "send"
        onClicked: page.viewModel.submit(name.text, address.text.trim())
    }
}
