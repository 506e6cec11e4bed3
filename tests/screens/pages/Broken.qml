import QtQuick

Item {
    required property var missing
}
