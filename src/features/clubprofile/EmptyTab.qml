import QtQuick
import Goalward.Screens
import Goalward.Widgets

Item {
    required property QtObject viewModel

    Notice { width: parent.width; text: Texts.of("nothing-on-show") }
}
