import QtQuick

// A line over everything else, such as the game's version.
Label {
    z: 1000
    font: Theme.small
    color: Theme.inkSoft
}
