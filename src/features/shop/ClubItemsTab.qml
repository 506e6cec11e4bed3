pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Screens
import Goalward.Shop
import Goalward.Widgets

// The club shop's clothes rail: kits and badges hang there with their prices. What the club owns has a black tag.
Item {
    id: page

    required property ShopScreen_ClubItemsViewModel viewModel

    Shelves {
        id: shop
        anchors.fill: parent
        visible: shelves.length > 0
        shelves: page.viewModel.pages
        delegate: Rectangle {
            id: window
            required property ShopPage modelData
            width: ListView.view.width
            height: ListView.view.height
            color: Theme.spot

            GridView {
                id: rails
                anchors.fill: parent
                flow: GridView.FlowTopToBottom
                boundsBehavior: Flickable.StopAtBounds
                clip: true
                cellWidth: width / (count > 6 ? 3.3 : 3)
                cellHeight: Math.floor(height / 2)
                model: window.modelData.boxes
                delegate: ThornvaleButton {
                    id: item
                    required property ShopBox modelData
                    readonly property real pictureSize: height - Theme.px(Theme.snug ? 40 : 76)
                    width: rails.cellWidth
                    height: rails.cellHeight
                    enabled: !modelData.owned
                    text: modelData.name + ", " + (modelData.owned ? Texts.of("shop-purchased") : modelData.price)
                    objectName: modelData.name
                    onClicked: page.viewModel.buy(modelData)
                    contentItem: Item {  // qmllint disable deferred-property-id
                        Rectangle {
                            id: rail
                            y: Theme.px(18)
                            width: parent.width
                            height: Theme.px(6)
                            color: Theme.second
                        }
                        Rectangle {
                            anchors { top: rail.top; horizontalCenter: parent.horizontalCenter }
                            width: Theme.px(4)
                            height: Theme.px(30)
                            color: Theme.white
                        }
                        Item {
                            anchors {
                                top: rail.bottom
                                topMargin: Theme.px(10)
                                horizontalCenter: parent.horizontalCenter
                            }
                            width: item.pictureSize
                            height: width
                            ClubShirt {
                                visible: item.modelData.look.kit !== undefined
                                size: parent.width
                                edge: Theme.px(5)
                                club: item.modelData.look
                            }
                            ClubBadge {
                                visible: item.modelData.look.outline !== undefined
                                size: parent.width
                                club: item.modelData.look
                            }
                        }
                        PriceTag {
                            anchors {
                                right: parent.right
                                rightMargin: Theme.px(20)
                                bottom: parent.bottom
                                bottomMargin: Theme.px(20)
                            }
                            price: item.modelData.price
                            icon: item.modelData.currency
                            owned: item.modelData.owned
                        }
                    }
                }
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
        icon: "shirt"
        empty: Texts.of("shop-no-club-items")
        hint: Texts.of("shop-no-club-items-hint")
    }
}
