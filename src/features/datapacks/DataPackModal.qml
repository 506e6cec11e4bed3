pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Templates as T
import Goalward.DataPacks
import Goalward.Screens
import Goalward.Widgets

CoverSheet {
    id: page

    required property DataPackModalViewModel viewModel

    veiled: false
    head: Texts.of("data-packs")
    text: Texts.of("data-packs-what")
    canClose: viewModel.canClose
    onClosed: viewModel.close()
    cover: Portrait {
        edge: Theme.px(5)
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        height: parent.height * (Theme.snug ? 0.4 : 0.56)
        skin: 3
        hair: 0
        cut: 7
        beard: 2
        shirt: Theme.clubFirst
        trim: Theme.clubSecond
    }

    Row {
        id: tools
        spacing: Theme.px(8)
        InputField {
            id: input
            width: Theme.px(340)
            placeholderText: Texts.of("data-packs-search", {number: page.viewModel.pages.totalItems})
            objectName: "search-text"
            onAccepted: page.viewModel.search(text)
        }
        IconButton {
            icon.name: "search"
            text: Texts.of("data-packs-find")
            objectName: "search"
            onClicked: page.viewModel.search(input.text)
        }
        ActionButton {
            visible: page.viewModel.isSearchApplied
            kind: "line"
            text: Texts.of("data-packs-show-all")
            objectName: "show-all"
            onClicked: {
                input.text = ""
                page.viewModel.resetView()
            }
        }
    }
    GridView {
        id: list
        anchors { top: tools.bottom; topMargin: Theme.px(16); bottom: foot.top; bottomMargin: Theme.px(12) }
        width: parent.width + Theme.px(24)
        cellWidth: Math.floor(width / 2)
        cellHeight: Theme.touchPx(64)
        visible: !area.visible
        boundsBehavior: Flickable.StopAtBounds
        clip: true
        model: page.viewModel.packs
        T.ScrollBar.vertical: ScrollMark {}
        delegate: DataPackRow {
            required property var modelData
            readonly property bool isApplied: page.viewModel.applying === modelData.id
            width: list.cellWidth - Theme.px(24)
            height: list.cellHeight
            text: modelData.standard ? Texts.of("data-packs-default") : modelData.name
            rating: modelData.rating
            premium: modelData.premium
            checked: page.viewModel.inUse === modelData.id
            note: isApplied ? Texts.of("data-packs-applying")
                : checked ? Texts.of("data-packs-in-use")
                : premium ? Texts.of("data-packs-our-pick")
                : ""
            enabled: page.viewModel.applying === 0
            objectName: "pack-" + modelData.id
            onClicked: page.viewModel.select(modelData.id)
        }
    }
    FetchedArea {
        id: area
        anchors { top: list.top; bottom: list.bottom; left: parent.left; right: parent.right }
        fetching: page.viewModel.fetching
        text: Texts.of("data-packs-not-fetched")
        plain: true
    }
    Item {
        id: foot
        anchors.bottom: parent.bottom
        width: parent.width
        height: Theme.touch
        ActionButton {
            kind: "line"
            icon.name: "plus"
            text: Texts.of("data-packs-offer")
            objectName: "offer"
            onClicked: page.viewModel.offer()
        }
        Row {
            anchors.right: parent.right
            IconButton {
                icon.name: "left"
                text: Texts.of("previous-page")
                enabled: page.viewModel.pages.currentPage > 1
                objectName: "previous-page"
                onClicked: page.viewModel.pages.previousPage()
            }
            Label {
                height: Theme.touch
                text: page.viewModel.pages.currentPage + "/" + page.viewModel.pages.maxPage
                font: Theme.figure
                objectName: "page"
            }
            IconButton {
                icon.name: "right"
                text: Texts.of("next-page")
                enabled: page.viewModel.pages.currentPage < page.viewModel.pages.maxPage
                objectName: "next-page"
                onClicked: page.viewModel.pages.nextPage()
            }
        }
    }
}
