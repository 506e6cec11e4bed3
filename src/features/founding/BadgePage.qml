pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Founding
import Goalward.Screens
import Goalward.Widgets

// The badge brings the colours: with it the whole page changes its ink.
ChoicePage {
    id: page

    question: Texts.of("founding-badge-question")
    hint: Texts.of("founding-badge-hint")
    action: Texts.of("founding-badge-next")
    delegate: ChoiceTile {
        id: tile
        required property var modelData
        required property int index
        text: modelData.name
        checked: index === page.viewModel.selectedIndex
        objectName: "choice-" + index
        onClicked: page.viewModel.choose(index)
        ClubBadge { anchors.centerIn: parent; size: tile.pictureSize; club: tile.modelData }
    }
}
