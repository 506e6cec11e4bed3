pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Shop
import Goalward.Widgets

// Gold, cash and boosts in a shop's window: each pack is a pile on the shelf, with its price on the edge.
Item {
    id: page

    required property ShopScreen_CurrenciesViewModel viewModel

    Connections {
        target: page.viewModel
        function onPageChanged() { shop.current = page.viewModel.page }
    }
    Shelves {
        id: shop
        anchors.fill: parent
        visible: shelves.length > 0
        shelves: page.viewModel.pages
        current: page.viewModel.page
        onCurrentChanged: if (current >= 0) page.viewModel.page = current
        delegate: Rectangle {
            id: window
            required property ShopPage modelData
            width: ListView.view.width
            height: ListView.view.height
            color: Theme.spot

            Rectangle {
                id: edge
                anchors.bottom: parent.bottom
                width: parent.width
                height: Theme.px(Theme.snug ? 100 : 116)
                color: Theme.inkOnSpot
            }
            ListView {
                id: packs
                anchors.fill: parent
                orientation: ListView.Horizontal
                boundsBehavior: Flickable.StopAtBounds
                clip: true
                model: window.modelData.boxes
                delegate: Item {
                    id: pack
                    required property ShopBox modelData
                    required property int index
                    width: packs.width / Math.min(4.3, packs.count)
                    height: packs.height
                    ThornvaleButton {
                        anchors.bottom: parent.bottom
                        width: parent.width
                        height: edge.height + pile.height + Theme.px(16)
                        enabled: !pack.modelData.owned
                        text: pack.modelData.amount + " " + window.modelData.name + ", " + pack.modelData.price
                        objectName: window.modelData.icon + "-" + (pack.index + 1)
                        onClicked: page.viewModel.buy(pack.modelData)
                    }
                    Pile {
                        id: pile
                        anchors {
                            horizontalCenter: parent.horizontalCenter
                            bottom: parent.bottom
                            bottomMargin: edge.height
                        }
                        size: Math.min(Theme.px(80), pack.width / 4.1)
                        icon: window.modelData.icon
                        rows: Math.min(4, pack.index + 1 + Math.max(0, 3 - packs.count))
                    }
                    // A paper flag, planted on the pile.
                    Rectangle {
                        visible: pack.modelData.isBestValue
                        anchors { bottom: pile.top; bottomMargin: Theme.px(14); left: pile.horizontalCenter }
                        width: remark.width + Theme.px(16)
                        height: Theme.px(28)
                        color: Theme.white
                        Label {
                            id: remark
                            anchors.centerIn: parent
                            text: Texts.of("shop-best-value")
                            font: Theme.smallStrong
                        }
                        Rectangle { width: Theme.px(3); height: parent.height + Theme.px(14); color: Theme.white }
                    }
                    Column {
                        anchors {
                            left: parent.left
                            right: parent.right
                            verticalCenter: parent.bottom
                            verticalCenterOffset: -edge.height / 2
                        }
                        Label {
                            width: parent.width
                            horizontalAlignment: Text.AlignHCenter
                            text: pack.modelData.amount
                            font: Theme.title
                            color: Theme.blackInk
                        }
                        PriceTag {
                            anchors.horizontalCenter: parent.horizontalCenter
                            price: pack.modelData.price
                            icon: pack.modelData.owned ? "clock" : pack.modelData.currency
                        }
                    }
                }
            }
            Label {
                id: name
                x: Theme.px(28)
                y: Theme.px(Theme.snug ? -4 : 8)
                width: Math.min(implicitWidth, parent.width - 2 * x)
                text: window.modelData.name
                font: Theme.poster
                color: Theme.second
                Accessible.role: Accessible.Heading
            }
            ActionButton {
                visible: window.modelData.freeAmount !== ""
                anchors { left: name.left; top: name.bottom; topMargin: Theme.px(8) }
                kind: "second"
                icon.name: "play"
                text: Texts.of("shop-get-free", {amount: window.modelData.freeAmount})
                objectName: "free-" + window.modelData.icon
                onClicked: page.viewModel.takeFreePack(window.modelData)
            }
        }
    }
    FetchedArea {
        id: fetched
        anchors.fill: parent
        fetching: page.viewModel.fetching
        empty: !shop.visible
        text: Texts.of("shop-not-fetched")
    }
    Missing {
        anchors.fill: parent
        visible: !shop.visible && !fetched.visible
        icon: "shop"
        empty: Texts.of("shop-no-packs")
        hint: Texts.of("shop-no-packs-hint")
    }
}
