import QtQuick

// A line over everything else, such as the game's version.
Label {
    property string label

    z: 1000
    text: label
    font: Theme.small
    color: Theme.inkSoft
}
