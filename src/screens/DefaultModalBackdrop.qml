import QtQuick

Rectangle {
    color: "black"
    opacity: 0.72
}
