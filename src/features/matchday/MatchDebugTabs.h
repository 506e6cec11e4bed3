// For developers: the tabs of a match's preview and report that join any match, and change what comes before one.
#pragma once

#include "MatchTabs.h"
#include "match/IMatchRepository.h"
#include "messages/ScreenMessages.h"
#include "parameters/MatchParams.h"
#include "settings/ApplicationSettingsState.h"

struct MatchDebugServices {
    const FixtureServices& fixtures;
    IMatchRepository& matches;
    LoadingSpinnerViewModel& spinner;
    const GlobalSettingsScriptable& settings;
    ApplicationSettingsState& switches;
    const Broker<RequestSceneChangeEvent>& sceneChange;
};

class MatchDebugTabViewModel : public MatchTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, fixtureId)
    SHOWN(bool, showPlayerStats)

public:
    // What was typed. Whatever is no number is refused.
    Q_INVOKABLE void joinMatch(const QString& id);
    Q_INVOKABLE void joinAnyMatch(const QString& id, const QString& startTime, bool forcePenalties);
    Q_INVOKABLE void togglePlayerStats();

protected:
    MatchDebugTabViewModel(BaseTabView& view, const MatchDebugServices& services);
    const MatchDebugServices& debug;

private:
    Task<> Join(int id, bool anyMatch, int startTime, bool forcePenalties);
};

class MatchReport_DebugViewModel : public MatchDebugTabViewModel {
    Q_OBJECT
    QML_ANONYMOUS

public:
    MatchReport_DebugViewModel(BaseTabView& view, const MatchDebugServices& services)
        : MatchDebugTabViewModel(view, services) {}
    Task<> OnShown(MatchReportTabParams params);
};

// The changes to the first player of the line-up are only this device's.
class MatchPreview_DebugTabViewModel : public MatchDebugTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")

public:
    MatchPreview_DebugTabViewModel(BaseTabView& view, const MatchDebugServices& services, const PlayerState& players)
        : MatchDebugTabViewModel(view, services), players(players) {}
    Task<> OnShown(MatchPreviewTabParams params);
    Q_INVOKABLE void addInjury();
    Q_INVOKABLE void addSuspension();
    Q_INVOKABLE void reduceFitness();
    Q_INVOKABLE void reduceMorale();
    Q_INVOKABLE void changeTime() { ChangeTime().Detach(); }

private:
    std::shared_ptr<Player> FirstPlayer(const char* change) const;
    Task<> ChangeTime();

    const PlayerState& players;
};
