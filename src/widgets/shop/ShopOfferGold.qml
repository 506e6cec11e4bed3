import QtQuick
import Goalward.Widgets

// Gold that is cheaper for a while.
StoreItem {
    id: root

    property string reward      // how much gold

    contents: [{ icon: "credits", amount: reward }]
}
