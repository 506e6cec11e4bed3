import QtQuick
import Goalward.Console
import Goalward.Widgets

CoverSheet {
    id: page

    required property TestModalViewModel viewModel

    head: "TestModal"
    onClosed: viewModel.close()

    Column {
        width: parent.width
        FactRow { width: parent.width; name: "Name"; value: page.viewModel.player?.name ?? "" }
        FactRow { width: parent.width; name: "Rating"; value: page.viewModel.player?.rating ?? "" }
        FactRow { width: parent.width; name: "Value"; value: page.viewModel.player?.value ?? "" }
        Item { width: 1; height: Theme.gap }
        ActionButton { text: "Upgrade"; objectName: "upgrade"; onClicked: page.viewModel.upgrade() }
    }
}
