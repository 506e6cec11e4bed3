import QtQuick
import Goalward.Screens
import Goalward.Settings
import Goalward.Widgets

CoverSheet {
    id: page

    required property SettingsModalViewModel viewModel
    readonly property var tabs: viewModel.tabs.tabs
    readonly property int current: tabs.findIndex(tab => tab.selected)

    veiled: false
    sheet {
        height: Math.min(page.height - Theme.px(Theme.snug ? 28 : 56), Theme.px(600))
        width: Math.min(page.width - 2 * Theme.margin, Theme.px(1000))
    }
    side.width: Theme.px(Theme.snug ? 260 : 290)
    head: Texts.of("settings")
    title: current < 0 ? "" : Texts.of(tabs[current].text + "-head")
    onClosed: viewModel.close()
    cover: SideTabs {
        icon: "settings"
        foot: Texts.of("version", {number: page.viewModel.version})
        tabs: page.tabs.map(tab => Texts.of(tab.text))
        current: page.current
        onPicked: index => page.viewModel.tabs.press(page.tabs[index])
    }

    Item { anchors.fill: parent; children: [page.viewModel.tabs.container] }
}
