// Both line-ups of a match, with how everybody played; or those of both clubs in the matches before it.
#pragma once

#include "MatchTabs.h"
#include "settings/ApplicationSettingsState.h"

// The match has its report by then, or those of the matches before it.
struct MatchLineupParams {
    std::shared_ptr<::Fixture> Fixture;
    bool IsMatchPreview = false;
};

class MatchLineupViewModel : public QObject, public TaskOwner {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QVariantMap, home)
    SHOWN(QVariantMap, away)
    SHOWN_PART(PitchUIComponent, homeTeam)
    SHOWN_PART(PitchUIComponent, awayTeam)

public:
    MatchLineupViewModel(const FixtureServices& services, const ApplicationSettingsState& settings)
        : on(services), settings(settings) {}
    void OnShow(const MatchLineupParams& params);

private:
    void Setup(PitchUIComponent& pitch, const MatchTeam& team, const ServerTypes::TeamStat* stats);

    const FixtureServices& on;
    const ApplicationSettingsState& settings;
    PitchUIComponent homeTeam{on.looks}, awayTeam{on.looks};
};
