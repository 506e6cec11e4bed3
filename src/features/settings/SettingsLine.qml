import QtQuick
import Goalward.Settings
import Goalward.Widgets

// One line of the settings, with its switch, choice or button.
SettingRow {
    id: root

    required property SettingsRow row

    text: row.label
    hint: row.hint
    focusPolicy: Qt.NoFocus     // its control has it
    objectName: row.name
    onClicked: {
        switch (row.kind) {
        case SettingsRow.Toggle: return row.toggle(!row.isOn)
        case SettingsRow.Dropdown: return choice.popup.open()
        case SettingsRow.Link: return row.click()
        }
    }

    Toggle {
        visible: root.row.kind === SettingsRow.Toggle
        checked: root.row.isOn
        Accessible.name: root.text + ", " + root.row.state
        onToggled: { root.row.toggle(checked); checked = Qt.binding(() => root.row.isOn) }
    }
    Dropdown {
        id: choice
        visible: root.row.kind === SettingsRow.Dropdown
        width: Theme.px(220)
        entries: root.row.entries
        currentIndex: root.row.index
        Accessible.name: root.text
        onPicked: index => root.row.choose(index)
    }
    ActionButton {
        visible: root.row.kind === SettingsRow.Link
        anchors.verticalCenter: parent.verticalCenter
        kind: root.row.buttonKind
        text: root.row.buttonText
        enabled: root.row.interactable
        busy: root.row.busy
        Accessible.name: root.text + ", " + text
        onClicked: root.row.click()
    }
}
