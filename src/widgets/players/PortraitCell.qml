import QtQuick
import Goalward.Widgets

// A table's cell with a player's face. Its content: skin, hair, cut and beard, and a fifth with the address of his
// photograph if there is one.
BaseCellComponent {
    id: root

    Portrait {
        anchors.bottom: parent.bottom
        width: Theme.px(44)
        height: parent.height - Theme.px(2)
        skin: root.content?.[0] ?? 0
        hair: root.content?.[1] ?? 0
        cut: root.content?.[2] ?? 0
        beard: root.content?.[3] ?? 0
        photo: root.content?.[4] ?? ""
    }
}
