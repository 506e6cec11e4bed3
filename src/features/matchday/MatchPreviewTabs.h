// The tabs of a match's preview, but for the one for developers.
#pragma once

#include "MatchChecklist.h"
#include "MatchLineupViewModel.h"
#include "MatchTabs.h"
#include "SquadTable.h"
#include "parameters/MatchParams.h"

// Whom to watch, how both sides set out last time, and for the player's own match what is still to do.
class MatchPreview_OverviewTabViewModel : public MatchTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(bool, ours)
    SHOWN(bool, known)  // both sides have played before
    SHOWN(bool, atHome)
    SHOWN_PART(KeyPlayer, homeStar)
    SHOWN_PART(KeyPlayer, awayStar)
    SHOWN_PART(PitchUIComponent, homeFormation)
    SHOWN_PART(PitchUIComponent, awayFormation)
    SHOWN_PART(MatchChecklist, checklist)

public:
    MatchPreview_OverviewTabViewModel(BaseTabView& view, const FixtureServices& services, MatchChecklist& checklist)
        : MatchTabViewModel(view, services), checklist(checklist) {}
    Task<> OnShown(MatchPreviewTabParams params);
    Q_INVOKABLE void prepare();

private:
    KeyPlayer homeStar{on}, awayStar{on};
    PitchUIComponent homeFormation{on.looks}, awayFormation{on.looks};
    MatchChecklist& checklist;
    MatchPreviewTabParams params;
};

// The best players of the opponent, or of both clubs where neither is the player's, best first.
class MatchPreview_ReportTabViewModel : public MatchTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_ROWS(KeyPlayer, homeBest)
    SHOWN_ROWS(KeyPlayer, awayBest)

public:
    MatchPreview_ReportTabViewModel(BaseTabView& view, const FixtureServices& services, IPlayerRepository& players)
        : MatchTabViewModel(view, services), players(players) {}
    Task<> OnShown(MatchPreviewTabParams params);

private:
    std::vector<std::shared_ptr<KeyPlayer>> BestOf(const MatchTeam& team, int count) const;

    IPlayerRepository& players;
};

class MatchPreview_LastFixtureTabViewModel : public MatchTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(MatchLineupViewModel, lineups)

public:
    MatchPreview_LastFixtureTabViewModel(BaseTabView& view, const FixtureServices& services,
                                         MatchLineupViewModel& lineups)
        : MatchTabViewModel(view, services), lineups(lineups) {}
    Task<> OnShown(MatchPreviewTabParams params);

private:
    MatchLineupViewModel& lineups;
};

// Getting the team ready: the checks with their repairs, beside those who are named.
class MatchPreview_PreparationViewModel : public MatchTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(MatchChecklist, checklist)
    SHOWN_PART(SquadTable, squad)

public:
    MatchPreview_PreparationViewModel(BaseTabView& view, const FixtureServices& services, MatchChecklist& checklist,
                                      SquadTable& squad)
        : MatchTabViewModel(view, services), checklist(checklist), squad(squad) {}
    Task<> OnCreated();
    Task<> OnShown(MatchPreviewTabParams params);
    Q_INVOKABLE void train() { Leave(UIConstants::ScreenViewID::TrainingOverviewScreen_Options); }
    Q_INVOKABLE void arrange() { Leave(UIConstants::ScreenViewID::TacticsScreen); }

protected:
    void OnClose() override;

private:
    void Leave(UIConstants::ScreenViewID to);

    MatchChecklist& checklist;
    SquadTable& squad;
};
