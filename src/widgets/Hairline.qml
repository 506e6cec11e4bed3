import QtQuick

// What parts one row of a list from the next.
Rectangle {
    width: parent.width
    height: Theme.hair
    color: Theme.inkFaint
}
