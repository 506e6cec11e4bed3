// One line of the settings: a switch, a choice, or something to open or copy. The tab that makes it says what happens.
#pragma once

#include "Rows.h"
#include "ViewModels.h"
#include "localizer.h"

class SettingsRow : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its tab")

public:
    enum Kind { Toggle, Dropdown, Link };
    Q_ENUM(Kind)

private:
    SHOWN(Kind, kind)
    SHOWN(QString, name)  // for tests
    SHOWN(QString, label)
    SHOWN(QString, hint)
    SHOWN(bool, isOn)
    SHOWN(QString, state)  // "On" or "Off", for those who can't see the switch
    SHOWN(QStringList, entries)
    SHOWN(int, index)
    SHOWN(QString, buttonText)
    SHOWN(QString, buttonKind)  // as ActionButton has it
    SHOWN(bool, interactable)
    SHOWN(bool, busy)

public:
    std::function<void()> OnClick;
    std::function<void(bool)> OnToggled;
    std::function<void(int)> OnChosen;

    Q_INVOKABLE void click() {
        if (OnClick && interactable && !busy) OnClick();
    }
    Q_INVOKABLE void toggle(bool on);
    Q_INVOKABLE void choose(int chosen);
};

// A tab is a list of such lines.
class SettingsTabViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_ROWS(SettingsRow, rows)

protected:
    SettingsTabViewModel(BaseTabView& view, ILocalizer& texts) : BaseTabViewModel(view), texts(texts) {}

    using Made = std::shared_ptr<SettingsRow>;
    // The key's label, and below it the text of the same key with "-hint", where it has one.
    Made Row(SettingsRow::Kind kind, const QString& key, bool hasHint = false) const;
    Made Toggle(const QString& key, bool on, std::function<void(bool)> toggled, bool hasHint = false) const;
    Made Link(const QString& key, const char* buttonKey, std::function<void()> clicked, bool hasHint = false) const;

    ILocalizer& texts;
};
