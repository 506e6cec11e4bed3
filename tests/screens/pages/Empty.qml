import QtQuick

Item {
    required property var viewModel
}
