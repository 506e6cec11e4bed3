/*
 * Turns the application's settings into a list of switches and adds a choice of language. The
 * settings' Fields call hands its fields to Switches, which collects the plain booleans; each
 * becomes a toggle that writes the value and saves at once. Labels come from the field names
 * through ToKebabCase, so renaming a field also changes the text key it needs.
 */
#include "GameSettingsTab.h"

#include <QLocale>
#include <QRegularExpression>

namespace {

// Finds the switches among the fields of the settings, so that a new one gets its line by itself.
struct Switches {
    // Swallows the fields that get no switch. For a plain Reactive<bool> the overload below wins,
    // since a non-template is preferred on an equal match; one passed with further arguments lands
    // here.
    template <class Field, class... Form> void operator()(const char*, Field&, const Form&...) {}
    void operator()(const char* name, Reactive<bool>& value) {
        static const QStringList others{"Saving", "ShowPlayerExpireRetireDebugButtons"};
        if (!others.contains(name)) found.emplace_back(name, &value);
    }
    // The pointers lead into the state's own data, which must therefore outlive the rows made from
    // them.
    std::vector<std::pair<QString, Reactive<bool>*>> found;
};

}  // namespace

Settings_GameSettingsViewModel::Settings_GameSettingsViewModel(BaseTabView& view, ILocalizer& texts,
                                                               ApplicationSettingsState& state,
                                                               LanguageChange& language, const Scenes& scenes,
                                                               const GlobalSettingsScriptable& settings)
    : SettingsTabViewModel(view, texts) {
    Switches switches;
    state.GetData().Fields(switches);
    std::vector<Made> all;
    for (const auto& [name, value] : switches.found) {
        // The handler copies the pointer, as the loop's variables are gone by the time somebody
        // flips the switch.
        all.push_back(Toggle(
            ToKebabCase(name), *value,
            [&state, value = value](bool on) {
                *value = on;
                state.Save();
            },
            true));
    }
    // Whoever plays a match would lose sight of it.
    if (scenes.active.Get() != settings.matchScene) all.push_back(LanguageDropdown(language));
    rows.Show(std::move(all));
}

QString Settings_GameSettingsViewModel::ToKebabCase(QString name) {
    static const QRegularExpression others("[^A-Za-z0-9]+"), hump("([a-z0-9])([A-Z])"), ends("^-+|-+$");
    name.remove("enabled", Qt::CaseInsensitive);
    // The humps must be split before toLower, which removes the capitals they are found by.
    // "Enabled_PushNews" becomes "_PushNews", "-PushNews", "-Push-News", "-push-news" and, without
    // its outer dash, "push-news".
    return name.replace(others, "-").replace(hump, "\\1-\\2").toLower().remove(ends);
}

SettingsTabViewModel::Made Settings_GameSettingsViewModel::LanguageDropdown(LanguageChange& language) const {
    const QStringList codes = Localizer::AvailableLocales();
    const auto row = Row(SettingsRow::Dropdown, "language");
    QStringList names;
    for (const auto& code : codes) {
        // Qt would write "American English".
        const QString name = code == "en" ? "English" : QLocale(code).nativeLanguageName();
        // Some languages write their own name small: "français" is listed as "Français".
        names << name.left(1).toUpper() + name.mid(1);
    }
    row->entries = names;
    // Names and codes share one order, so an index into one fits the other. It is -1 if the
    // selected locale isn't among them.
    row->index = static_cast<int>(codes.indexOf(texts.SelectedLocale()));
    row->OnChosen = [&language, codes](int chosen) { language.Choose(codes.value(chosen)); };
    return row;
}
