import QtQuick
import Goalward.Console
import Goalward.Widgets

CoverSheet {
    id: page

    required property TestTabbedModalViewModel viewModel

    head: "TabbedModal"
    cover: SideTabs {
        icon: "settings"
        tabs: page.viewModel.tabs
        current: page.viewModel.current
        onPicked: index => page.viewModel.pick(index)
    }
    onClosed: viewModel.close()

    Item { anchors.fill: parent; children: [page.viewModel.container] }
}
