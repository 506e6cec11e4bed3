/*
 * Builds two lists of rows: one leads to the store, the feedback mail, the credits and the log
 * console, the other writes the fixtures, players and clubs to files. Both tabs are complete once
 * constructed. Their handlers work directly on the services they refer to, which must outlive the
 * tabs.
 */
#include "OtherTabs.h"

#include "Mail.h"
#include "core/StateFiles.h"
#include "log.h"

#include <QElapsedTimer>

Settings_OtherSettingsViewModel::Settings_OtherSettingsViewModel(BaseTabView& view, ILocalizer& texts,
                                                                 const GlobalSettingsScriptable& settings,
                                                                 TSIDCService& console)
    : SettingsTabViewModel(view, texts) {
    std::vector<Made> all;
    // Players judge a game where they got it.
    if (!settings.googlePlayLink.isEmpty()) {
        // Left out altogether without a store link. The handler keeps a reference to the settings
        // and reads the link on the click, unlike the data tab, which copies its addresses.
        all.push_back(Link(
            "rate-app", "rate",
            [&settings] {
                Log.Info("Click on 'Rate App'");
                QDesktopServices::openUrl(settings.googlePlayLink);
            },
            true));
    }
    all.push_back(Link(
        "leave-feedback", "email",
        [&settings] {
            Log.Info("Click on 'Leave Feedback'");
            OpenMail(settings.supportAddress, "Goalward - Feedback",
                     "Please describe your experience and feedback here.");
        },
        true));
    all.push_back(Link("game-credits", "website", [&settings] {
        Log.Info("Click on 'Credits'");
        QDesktopServices::openUrl(settings.creditsLink);
    }));
    // Starts from what the console reports now. The handler only shows or hides it and stores no
    // preference.
    all.push_back(Toggle("toggle-logger", console.GetManagerState(),
                         [&console](bool on) { on ? console.ShowManager() : console.HideManager(); }));
    rows.Show(std::move(all));
}

Settings_DebugViewModel::Settings_DebugViewModel(BaseTabView& view, ILocalizer& texts, const DataFolder& folder,
                                                 FixtureState& fixtures, PlayerState& players, ClubState& clubs)
    : SettingsTabViewModel(view, texts) {
    // One recipe for the three kinds of state. The key labels the row, file names what is written,
    // and what appears only in the log. The handler keeps file and what as bare pointers, so they
    // have to be string literals.
    const auto write = [&](const char* key, const char* file, const char* what, auto& state) {
        return Link(key, "save", [&folder, &state, file, what] {
            QElapsedTimer timer;
            timer.start();
            // The time taken covers both getting the data and writing it.
            WriteToFile(folder, file, state.GetData());
            EngineLog.Info(QString("----> Writing %1 state data took %2 ms!").arg(what).arg(timer.elapsed()));
        });
    };
    rows.Show({write("save-fixtures", "FixtureData", "fixture", fixtures),
               write("save-players", "PlayerData", "player", players), write("save-clubs", "ClubData", "club", clubs)});
}
