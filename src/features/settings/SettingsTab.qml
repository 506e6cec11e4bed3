import QtQuick
import QtQuick.Templates as T
import Goalward.Settings
import Goalward.Widgets

Flickable {
    id: page

    required property SettingsTabViewModel viewModel

    contentHeight: list.height + Theme.px(20)
    boundsBehavior: Flickable.StopAtBounds
    clip: true
    T.ScrollBar.vertical: ScrollMark {}

    Column {
        id: list
        width: parent.width
        Repeater {
            model: page.viewModel.rows
            SettingsLine { required property SettingsRow modelData; row: modelData }
        }
    }
}
