pragma ComponentBehavior: Bound
import QtQuick
import Goalward.Founding
import Goalward.Screens
import Goalward.Widgets

// The home shirt; the next one in the row becomes the away shirt.
ChoicePage {
    id: page

    question: Texts.of("founding-shirt-question")
    hint: Texts.of("founding-shirt-hint", {name: viewModel.founding.away?.name ?? ""})
    action: Texts.of("founding-shirt-next")
    delegate: ChoiceTile {
        id: tile
        required property var modelData
        required property int index
        text: modelData.name
        checked: index === page.viewModel.selectedIndex
        objectName: "choice-" + index
        onClicked: page.viewModel.choose(index)
        ClubShirt { anchors.centerIn: parent; size: tile.pictureSize; edge: Theme.px(3); club: tile.modelData }
    }
}
