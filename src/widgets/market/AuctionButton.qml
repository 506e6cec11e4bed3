import QtQuick
import Goalward.Screens
import Goalward.Widgets

// What a manager can do about an auction: bid, bid-again, claim, recall, relist or withdraw.
ActionButton {
    required property string modelData
    property string claim       // what there is to claim

    text: modelData === "claim" ? claim : Texts.of(modelData)
}
