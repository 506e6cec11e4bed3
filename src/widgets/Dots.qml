import QtQuick

// As many dots as there is room for: from a title to how things stand there, or along which a ticket is torn.
Label {
    text: ".".repeat(160)
    elide: Text.ElideNone
    clip: true
    Accessible.ignored: true
}
