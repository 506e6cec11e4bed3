/*
 * Selects the new locale first, then resets the navigator and opens the club overview and the
 * settings again, so that they are built in the new language. The live-ops properties follow last.
 */
#include "LanguageChange.h"

#include "log.h"
#include "one_at_a_time.h"

using UIConstants::ModalViewID;
using UIConstants::ScreenViewID;
using namespace std::chrono_literals;

Task<> LanguageChange::Change(QString code) {
    // Choosing the current language, or another one during a change, does nothing.
    if (changing || code == localizer.SelectedLocale()) co_return;
    const Raised flag(changing);
    localizer.SelectLocale(code);
    analytics.LogEvent("languageSelect", "language", Localizer::EnglishName(code));
    co_await loop.Delay(500ms);
    // A failure from here on is only logged; the new language stays selected.
    try {
        navigator.ResetNavigator(true);
        co_await loop.Delay(100ms);
        co_await navigator.ShowScreen(ScreenViewID::ClubOverviewScreen);
        co_await navigator.ShowModal(ModalViewID::SettingsModal);
        co_await liveOps.UpdateProperties({{"language", code}}, {}, true);
    } catch (const std::exception& failure) {
        Log.Error(QString("Localization Error: %1").arg(failure.what()));
    }
}
