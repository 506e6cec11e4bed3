pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Templates as T
import Goalward.Console
import Goalward.Widgets

TestBench {
    id: page

    required property TestScreenViewModel viewModel

    bench: viewModel
    title: "TestScreen"
    actions: ["Change players", "Add player", "Add 10 players", "Remove player", "Remove 10 players"]
    status: "Changing Reactive Properties: " + (viewModel.shouldChange ? "Active" : "Not Active")
    onPressed: index => {
        switch (index) {
        case 0: viewModel.shouldChange = !viewModel.shouldChange; break
        case 1: viewModel.addPlayer(); break
        case 2: viewModel.add10Player(); break
        case 3: viewModel.removePlayer(); break
        case 4: viewModel.remove10Player(); break
        }
    }

    Flickable {
        anchors.fill: parent
        contentHeight: list.height
        boundsBehavior: Flickable.StopAtBounds
        clip: true
        ListPaginatorView {
            id: list
            width: parent.width
            paginator: page.viewModel.listPaginator
            delegate: ThornvaleButton {
                id: entry
                required property TestPlayer item
                width: list.width
                implicitHeight: Theme.rowHeight
                text: item?.name ?? ""
                objectName: "entry"
                onClicked: page.viewModel.select(item)
                contentItem: Item {  // qmllint disable deferred-property-id
                    component Cell: Label {
                        height: parent.height
                        horizontalAlignment: Text.AlignRight
                        width: Theme.px(90)
                    }
                    Cell {
                        width: parent.width - Theme.px(400)
                        horizontalAlignment: Text.AlignLeft
                        text: entry.text
                        font: Theme.strong
                    }
                    Cell { x: parent.width - Theme.px(390); text: entry.item?.age ?? "" }
                    Cell { x: parent.width - Theme.px(290); text: entry.item?.rating ?? ""; font: Theme.strong }
                    Cell { x: parent.width - Theme.px(190); text: entry.item ? entry.item.condition + "%" : "" }
                    Cell { x: parent.width - width; text: entry.item?.value ?? "" }
                    Hairline { anchors.bottom: parent.bottom }
                }
            }
        }
        T.ScrollBar.vertical: ScrollMark {}
    }
}
