// What a match came to, in tabs: for those who played it and those who only ask.
#pragma once

#include "Fetching.h"
#include "FixturePreviews.h"
#include "TabbedScreenController.h"
#include "ViewModels.h"
#include "fixtures/Match.h"
#include "notifications/NotificationsService.h"
#include "players/IPlayerRepository.h"
#include "settings/FeatureSettings.h"

// Ready turns true at the end of a successful load and isn't taken back by a later one that fails.
class MatchReportModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(FixtureReport, fixture)
    SHOWN_PART(TabbedScreenController, tabs)
    SHOWN_PART(Fetching, fetching)
    SHOWN(bool, missing)  // the game doesn't know that match
    SHOWN(bool, ready)

public:
    MatchReportModalViewModel(BaseModalView& view, const FixtureServices& services, FixtureReport& fixture,
                              IPlayerRepository& players, INotificationsService& notifications,
                              const FeatureSettingsScriptable& features);

    Task<> OnShown(int fixtureId);
    Q_INVOKABLE void close();

private:
    // Needs the fixture that OnShown has found, and may run more than once for it.
    Task<> Load();
    // Takes the pointer by value, so the team stays alive while the players are awaited.
    Task<> RefreshPlayers(std::shared_ptr<MatchTeam> team);

    // The references belong to others and must outlive this object.
    const FixtureServices& on;
    FixtureReport& fixture;
    IPlayerRepository& players;
    INotificationsService& notifications;
    const FeatureSettingsScriptable& features;
    std::shared_ptr<Fixture> shown;
    TabbedScreenController tabs;
    // The callback holds a bare this, so a fetch must not outlast the view model.
    Fetching fetching{"The match report", [this] { return Load(); }};
};
