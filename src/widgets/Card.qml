import QtQuick

// A flat sheet on the page. tone: "plain" white, "second" the club's second colour, "spot" its first, "ink" black.
// Text on it takes the colour face. A live card is a button as a whole.
Rectangle {
    id: root

    default property alias content: inside.data
    property string tone: "plain"
    property bool live: false
    property string text        // what the live card does, for those who can't see it
    readonly property color face: ({ second: Theme.secondInk, spot: Theme.spotInk, ink: Theme.blackInk })[tone]
        || Theme.ink
    signal clicked

    color: ({ second: Theme.second, spot: Theme.spot, ink: Theme.ink })[tone] || Theme.card
    clip: true

    Item { id: inside; anchors.fill: parent }
    Loader {
        anchors.fill: parent
        active: root.live
        sourceComponent: ThornvaleButton { text: root.text; onClicked: root.clicked() }  // qmllint disable unqualified
    }
}
