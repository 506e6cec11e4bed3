/*
 * Makes the rows of the settings tabs and passes the player's changes on to them. Toggle and Link
 * both start from Row and add their own parts. Texts are bindings, not fixed strings, so they are
 * worked out again when something they read changes.
 */
#include "SettingsRow.h"

void SettingsRow::toggle(bool on) {
    // An unchanged value ends here, so a page that reports back what it was just given doesn't set
    // off the handler again.
    if (isOn == on) return;
    // Set before the handler runs, which thus finds the row in its new state.
    isOn = on;
    if (OnToggled) OnToggled(on);
}

void SettingsRow::choose(int chosen) {
    if (index == chosen) return;
    index = chosen;
    if (OnChosen) OnChosen(chosen);
}

SettingsTabViewModel::Made SettingsTabViewModel::Row(SettingsRow::Kind kind, const QString& key, bool hasHint) const {
    auto row = std::make_shared<SettingsRow>();
    row->kind = kind;
    row->name = key;
    row->interactable = true;
    // The binding reads texts through this tab, so a row must not be used after its tab is gone.
    row->label.setBinding([this, key] { return texts.LocalizeAsync(key); });
    if (hasHint) row->hint.setBinding([this, key] { return texts.LocalizeAsync(key + "-hint"); });
    return row;
}

SettingsTabViewModel::Made SettingsTabViewModel::Toggle(const QString& key, bool on, std::function<void(bool)> toggled,
                                                        bool hasHint) const {
    auto row = Row(SettingsRow::Toggle, key, hasHint);
    row->isOn = on;
    // Holds a plain pointer because the row owns the binding; a shared one would keep the row
    // alive for good.
    row->state.setBinding([this, shown = row.get()] { return texts.LocalizeAsync(shown->isOn ? "on" : "off"); });
    row->OnToggled = std::move(toggled);
    return row;
}

SettingsTabViewModel::Made SettingsTabViewModel::Link(const QString& key, const char* buttonKey,
                                                      std::function<void()> clicked, bool hasHint) const {
    auto row = Row(SettingsRow::Link, key, hasHint);
    row->buttonKind = "line";
    // Only the pointer is kept, so the button's key must be a string literal.
    row->buttonText.setBinding([this, buttonKey] { return texts.LocalizeAsync(buttonKey); });
    row->OnClick = std::move(clicked);
    return row;
}
