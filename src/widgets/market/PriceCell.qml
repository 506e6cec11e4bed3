import QtQuick
import Goalward.Widgets

// A table's cell with a player's price. Its content: cash, gold, saving; and of an auction win or lose.
BaseCellComponent {
    id: root

    Price {
        anchors { right: parent.right; rightMargin: Theme.px(18); verticalCenter: parent.verticalCenter }
        room: root.width - Theme.px(22)
        cash: root.content?.cash ?? ""
        gold: root.content?.gold ?? ""
        saving: root.content?.saving ?? ""
        face: root.content?.win ? Theme.spotText : root.content?.lose ? Theme.inkSoft : root.face
    }
}
