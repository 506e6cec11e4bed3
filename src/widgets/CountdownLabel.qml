import QtQuick
import Goalward.Widgets

// Shows a CountdownTimer: in words such as "2d 3h 4m", or as digits that lie on a yellow card in the last ten seconds.
Item {
    id: root

    enum TimerType { SimpleString, Digits }

    property CountdownTimer timer
    property int timerType: CountdownLabel.SimpleString
    property font font: timerType === CountdownLabel.Digits ? Theme.heading : Theme.strong
    property color color: Theme.ink
    readonly property bool hurries: timerType === CountdownLabel.Digits && timer !== null && timer.isLastSeconds

    implicitWidth: label.implicitWidth + (hurries ? Theme.px(12) : 0)
    implicitHeight: label.implicitHeight

    Rectangle { visible: root.hurries; anchors.fill: parent; color: Theme.caution }
    Label {
        id: label
        anchors.centerIn: parent
        text: !root.timer ? "" : root.timerType === CountdownLabel.Digits ? root.timer.digits : root.timer.text.trim()
        font: root.font
        color: root.hurries ? Theme.cautionInk : root.color
    }
}
