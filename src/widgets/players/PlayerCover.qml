import QtQuick
import Goalward.Screens
import Goalward.Widgets

// The one player on a page who matters most, as on the cover of a magazine: a figure, and before it his head. Below him
// his name, his price, and the buttons that stand inside. As wide as a Cover.
Rectangle {
    id: root

    default property alias actions: actions.data
    property var player
    property string head
    property string figure
    property bool hurry: false      // the figure lies on yellow
    property string cash
    property string gold
    property var rival              // the club that leads
    property string star            // how far he is under his value, printed instead of a figure
    property alias grade: ground.grade
    signal opened

    // A bid has just come in.
    function flash() { knock.restart() }

    // the list beside it needs room
    implicitWidth: Theme.snug ? Math.min(Theme.px(300), Theme.viewWidth / 4) : Theme.px(344)
    height: parent ? parent.height : 0
    color: Theme.card

    PlayerPicture {
        id: ground
        readonly property string kit: root.player?.face?.club?.kit ?? "plain"
        anchors { left: parent.left; right: parent.right; top: parent.top; bottom: foot.top }
        player: root.player
        pattern: kit === "plain" ? "halves" : kit       // the page's paper alone would be no ground
        figure: ""
        place: ""
        flag.visible: false
        portrait.visible: false

        Column {
            id: words
            x: Theme.px(24)
            y: Theme.px(Theme.snug ? 8 : 16)
            width: parent.width - 2 * x
            Row {
                spacing: Theme.px(8)
                Label {
                    text: root.head
                    width: Math.min(implicitWidth, words.width - (rival.visible ? Theme.px(38) : 0))
                    font: Theme.lead
                    color: ground.ink
                }
                ClubBadge {
                    id: rival
                    visible: !!root.rival
                    club: root.rival ?? {}
                    size: Theme.px(28)
                }
            }
            Rectangle {
                id: clock
                transformOrigin: Item.Left
                x: root.hurry ? -Theme.px(10) : 0
                width: figure.width + (root.hurry ? Theme.px(20) : 0)
                height: figure.height
                color: root.hurry ? Theme.caution : "transparent"
                Label {
                    id: figure
                    x: root.hurry ? Theme.px(10) : 0
                    width: Math.min(implicitWidth, words.width)
                    height: Theme.px(Theme.snug ? 84 : 118)
                    text: root.figure
                    font: Theme.head(Theme.snug ? 84 : 112)
                    minimumPixelSize: Theme.title.pixelSize
                    color: root.hurry ? Theme.cautionInk : ground.ink
                }
            }
        }
        NumberAnimation {
            id: knock
            target: clock
            property: "scale"
            from: 1.2
            to: 1
            duration: Theme.calm
            easing.type: Easing.OutCubic
        }
        Starburst {
            visible: root.star !== ""
            x: Theme.px(8)
            y: Theme.px(8)
            figure: root.star
            text: Texts.of("under-value")
        }
        Portrait {
            anchors { right: parent.right; rightMargin: -width * 0.1; bottom: parent.bottom }
            // His hair may touch the figure, and stands beside a short one; a photograph would hide it.
            readonly property bool beside: figure.width < parent.width * 0.5 && !photo.toString()
            height: Math.min(parent.height - (beside ? Theme.px(56) : words.y + words.height - Theme.px(14)),
                parent.width * (root.star ? 0.78 : 0.9))
            width: height
            edge: Theme.px(4)
            face: root.player?.face
        }
    }
    ThornvaleButton { anchors.fill: ground; text: root.player?.name ?? ""; onClicked: root.opened() }
    Column {
        id: foot
        anchors {
            left: parent.left
            right: parent.right
            bottom: parent.bottom
            margins: Theme.px(24)
            bottomMargin: Theme.px(Theme.snug ? 14 : 24)
        }
        topPadding: Theme.px(10)
        spacing: Theme.px(10)
        Item {
            width: parent.width
            height: name.height + price.height
            Label {
                id: name
                width: parent.width
                text: root.player?.short ?? ""
                font: Theme.heading
                minimumPixelSize: Theme.strong.pixelSize
            }
            Label {
                anchors {
                    left: parent.left
                    right: price.left
                    rightMargin: Theme.px(8)
                    verticalCenter: price.verticalCenter
                }
                text: root.player ? `${Math.floor(root.player.rating)} ${root.player.place}, ${root.player.age}` : ""
                color: Theme.inkSoft
            }
            Price {
                id: price
                anchors { right: parent.right; top: name.bottom }
                height: Theme.px(28)
                columns: root.gold ? 2 : 1
                cash: root.cash
                gold: root.gold
            }
        }
        Column { id: actions; visible: children.length > 0; width: parent.width; spacing: Theme.px(8) }
    }
}
