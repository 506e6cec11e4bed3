pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Templates as T
import Goalward.Console
import Goalward.Widgets

// The testers' console. Closed, only its tab lies on the game.
Item {
    id: page

    required property TSIngameDebugConsole viewModel
    property int unfolded: -1   // the line that is read in full
    readonly property bool covered: viewModel.tools.shown && Theme.snug   // a phone has no room for both

    function turn() {
        const window = Window.window, width = window.width
        window.width = window.height
        window.height = width
    }
    Connections {
        target: page.viewModel
        function onCommandPrepared() {
            field.field.forceActiveFocus()
            field.field.selectAll()
        }
    }

    Rectangle {
        visible: page.viewModel.isOpen
        anchors.fill: parent
        color: Theme.ink

        MouseArea { anchors.fill: parent; onWheel: wheel => wheel.accepted = true }
        Rectangle { width: parent.width; height: studio.height; color: Theme.paper }
        Label {
            id: name
            x: Theme.px(20) + Theme.safeLeft
            height: studio.height
            text: "Console"
            font: Theme.heading
        }
        Row {
            id: studio
            anchors { right: parent.right; top: parent.top; rightMargin: Theme.safeRight }
            height: Theme.touch
            component Studio: Chip {
                id: tool
                implicitHeight: studio.height
                background: Rectangle { color: tool.checked ? Theme.ink : "transparent" }
            }
            Studio {
                icon.name: "stats"
                text: "Frame rate"
                checked: page.viewModel.monitor
                objectName: "frame-rate"
                onClicked: page.viewModel.monitor = !page.viewModel.monitor
            }
            Studio { icon.name: "refresh"; text: "Turn screen"; objectName: "turn-screen"; onClicked: page.turn() }
            Studio {
                icon.name: "settings"
                text: "Tools"
                checked: page.viewModel.tools.shown
                objectName: "tools"
                onClicked: page.viewModel.tools.toggle()
            }
            IconButton {
                icon.name: "close"
                text: "Close"
                objectName: "close-console"
                onClicked: page.viewModel.hideLogWindow()
            }
        }

        ListView {
            id: log
            property bool follows: true     // what is written, until the tester looks further up
            anchors {
                left: parent.left
                right: misc.visible ? misc.left : parent.right
                top: studio.bottom
                bottom: line.top
                leftMargin: Theme.px(20) + Theme.safeLeft
            }
            topMargin: Theme.px(8)
            bottomMargin: Theme.px(8)
            visible: !page.covered
            clip: true
            model: page.viewModel.log
            onMovementEnded: follows = atYEnd
            onCountChanged: Qt.callLater(keepUp)
            onVisibleChanged: {
                follows = true
                Qt.callLater(keepUp)
            }
            onHeightChanged: Qt.callLater(keepUp)
            function keepUp() {
                if (follows)
                    positionViewAtEnd()
            }
            delegate: ThornvaleButton {
                id: said
                required property string time
                required property int level
                required property string words
                required property int index
                readonly property bool full: index === page.unfolded
                width: log.width
                implicitHeight: message.height + Theme.px(10)
                text: words
                onClicked: page.unfolded = full ? -1 : index
                contentItem: Item {  // qmllint disable deferred-property-id
                    Label {
                        id: when
                        y: Theme.px(5)
                        width: Theme.px(74)
                        text: said.time
                        font: Theme.small
                        color: Theme.inkFaint
                    }
                    Rectangle {
                        visible: said.level > 0
                        x: when.width
                        y: Theme.px(7)
                        width: Theme.px(12)
                        height: Theme.px(16)
                        color: Theme.careGround(said.level)
                    }
                    Label {
                        id: message
                        anchors {
                            left: when.right
                            leftMargin: Theme.px(20)
                            right: parent.right
                            rightMargin: Theme.px(16)
                        }
                        y: Theme.px(5)
                        text: said.full ? said.words : said.words.split("\n")[0]
                        font: said.level ? Theme.smallStrong : Theme.small
                        color: Theme.white
                        fontSizeMode: Text.FixedSize
                        wrapMode: said.full ? Text.Wrap : Text.NoWrap
                    }
                }
            }
            T.ScrollBar.vertical: ScrollMark {}
        }
        ToolsPanel {
            id: misc
            visible: page.viewModel.tools.shown
            anchors { right: parent.right; top: studio.bottom; bottom: line.top }
            width: page.covered ? parent.width : Math.round(parent.width * 0.6)
            tools: page.viewModel.tools
        }
        Rectangle {
            id: line
            anchors.bottom: parent.bottom
            width: parent.width
            height: Theme.touch + Theme.px(16)
            color: Theme.paper
            InputField {
                id: field
                anchors {
                    left: parent.left
                    right: run.left
                    margins: Theme.px(8)
                    verticalCenter: parent.verticalCenter
                }
                text: page.viewModel.input
                placeholderText: "Command"
                field.objectName: "command"
                onEdited: page.viewModel.input = text
                onAccepted: page.viewModel.submit()
            }
            ActionButton {
                id: run
                anchors { right: parent.right; rightMargin: Theme.px(8); verticalCenter: parent.verticalCenter }
                text: "Run"
                objectName: "run-command"
                onClicked: page.viewModel.submit()
            }
        }
    }

    Rectangle {     // lies on everything
        id: monitor
        visible: page.viewModel.monitor || page.viewModel.device !== ""
        x: page.viewModel.isOpen ? name.x + name.width + Theme.px(20) : Theme.px(8) + Theme.safeLeft
        y: page.viewModel.isOpen ? (studio.height - height) / 2 : page.height - height - Theme.px(68)
        width: figures.width + Theme.px(16)
        height: Theme.px(30)
        color: Theme.ink
        border { width: 1; color: Theme.white }
        FrameAnimation { id: frames; running: monitor.visible }
        Timer {
            interval: 500
            repeat: true
            triggeredOnStart: true
            running: monitor.visible
            onTriggered: rate.text = frames.smoothFrameTime > 0
                ? `${Math.round(1 / frames.smoothFrameTime)} fps  ${(1000 * frames.smoothFrameTime).toFixed(1)} ms`
                : "…"
        }
        Row {
            id: figures
            anchors.centerIn: parent
            spacing: Theme.px(12)
            Label { id: rate; font: Theme.smallStrong; color: Theme.white }
            Label {
                visible: text !== ""
                text: page.viewModel.device
                font: Theme.small
                color: Theme.white
                objectName: "device"
            }
        }
    }
    IconButton {
        visible: page.viewModel.popup && !page.viewModel.isOpen
        anchors { right: parent.right; verticalCenter: parent.verticalCenter; rightMargin: Theme.safeRight }
        width: Theme.margin   // where pages have nothing that it could hide
        height: Math.round(1.5 * Theme.touch)   // with room for the count above the arrow
        icon.name: "left"
        text: "Console"
        objectName: "open-console"
        color: Theme.blackInk
        count: page.viewModel.errors
        background: Rectangle { color: Theme.ink; border { width: Theme.px(2); color: Theme.white } }
        onClicked: page.viewModel.showLogWindow()
    }
}
