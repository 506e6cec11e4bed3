import QtQuick
import Goalward.Screens
import Goalward.SeasonEnd
import Goalward.Widgets

// The season is over: the pages of the yearbook, and the button that closes it for good.
CoverSheet {
    id: page

    required property EndOfSeasonModalViewModel viewModel
    readonly property var tabs: viewModel.tabs.tabs
    readonly property int current: tabs.findIndex(tab => tab.selected)

    veiled: false
    head: viewModel.season
    title: current < 0
        ? ""
        : Texts.of(({summary: "season-summary", players: "season-players"})[tabs[current].text] ?? tabs[current].text)
    onClosed: viewModel.close()
    cover: [
        SideTabs {
            icon: "trophy"
            tabs: page.tabs.map(tab => Texts.of(tab.text))
            current: page.current
            onPicked: index => page.viewModel.tabs.press(page.tabs[index])
        },
        ActionButton {
            anchors {
                left: parent.left
                right: parent.right
                bottom: parent.bottom
                margins: Theme.px(28)
                bottomMargin: Theme.px(Theme.snug ? 14 : 24)
            }
            kind: "second"
            text: Texts.of("season-finish")
            objectName: "finish-season"
            onClicked: page.viewModel.finishSeason()
        }
    ]

    Column {
        visible: !page.viewModel.ready
        width: parent.width
        Repeater { model: 6; Waiting { width: parent?.width ?? 0 } }
    }
    Item { anchors.fill: parent; children: [page.viewModel.tabs.container] }
}
