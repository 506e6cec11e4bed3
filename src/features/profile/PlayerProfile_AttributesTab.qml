pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Templates as T
import Goalward.Profile
import Goalward.Widgets

// Three columns: the middle one has room for two small groups.
Flickable {
    id: page

    required property PlayerProfile_AttributesTabViewModel viewModel
    readonly property var groups: viewModel.groups
    readonly property var columns: groups.length === 4
        ? [[groups[0]], [groups[2], groups[1]], [groups[3]]]
        : groups.map(group => [group])

    contentHeight: grid.height
    clip: true
    boundsBehavior: Flickable.StopAtBounds
    T.ScrollBar.vertical: ScrollMark {}

    Row {
        id: grid
        width: parent.width
        spacing: Theme.px(30)
        Repeater {
            model: page.columns
            Column {
                id: column
                required property var modelData
                width: (page.width - 2 * grid.spacing) / 3
                spacing: Theme.px(Theme.snug ? 8 : 18)
                Repeater {
                    model: column.modelData
                    Column {
                        id: group
                        required property AttributeGroupViewModel modelData
                        width: column.width
                        Item {
                            width: parent.width
                            height: Theme.px(Theme.snug ? 34 : 40)
                            Label {
                                text: group.modelData.title
                                font: Theme.figure
                                anchors { left: parent.left; right: rating.left; verticalCenter: rating.verticalCenter }
                            }
                            RatingChip { id: rating; anchors.right: parent.right; rating: group.modelData.rating }
                        }
                        Repeater {
                            model: group.modelData.attributes
                            AttributeRow {
                                required property AttributeProgressBarComponent modelData
                                objectName: modelData.key
                                width: group.width
                                name: modelData.name
                                value: modelData.value
                            }
                        }
                    }
                }
            }
        }
    }
}
