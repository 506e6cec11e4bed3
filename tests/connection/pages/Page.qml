import QtQuick

Item { property var viewModel }
