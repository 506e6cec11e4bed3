import QtQuick
import Goalward.Widgets

// A voucher that knows which product it stands for, for pages that show one by itself.
Voucher {
    id: root

    property string productId
    property int discountPercentage
    signal clicked(string productId)

    discount: discountPercentage < 1 ? "" : "−" + discountPercentage + "%"
    onBuyTapped: clicked(productId)
}
