// The tabs of a match's preview, but for the one for developers.
#pragma once

#include "Fetching.h"
#include "MatchChecklist.h"
#include "MatchLineupViewModel.h"
#include "MatchTabs.h"
#include "SquadTable.h"
#include "parameters/MatchParams.h"

// What tells of both sides' matches before this one. The sheet has fetched them, unless that failed.
class MatchPreviewTabViewModel : public MatchTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(Fetching, fetching)
    SHOWN(bool, known)

protected:
    using MatchTabViewModel::MatchTabViewModel;
    Task<> LookBack();
    virtual void ShowPrevious(const Match& match) = 0;

private:
    Task<> Load();

    Fetching fetching{"How both sides played last", [this] { return Load(); }};
};

// Whom to watch, how both sides set out last time, and for the player's own match what is still to do.
class MatchPreview_OverviewTabViewModel : public MatchPreviewTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(bool, ours)
    SHOWN(bool, atHome)
    SHOWN_PART(KeyPlayer, homeStar)
    SHOWN_PART(KeyPlayer, awayStar)
    SHOWN_PART(PitchUIComponent, homeFormation)
    SHOWN_PART(PitchUIComponent, awayFormation)
    SHOWN(QString, homeEleven)  // their names, in matches of others
    SHOWN(QString, awayEleven)
    SHOWN_PART(MatchChecklist, checklist)

public:
    MatchPreview_OverviewTabViewModel(BaseTabView& view, const FixtureServices& services, MatchChecklist& checklist)
        : MatchPreviewTabViewModel(view, services), checklist(checklist) {}
    Task<> OnShown(MatchPreviewTabParams params);
    Q_INVOKABLE void prepare();

private:
    void ShowPrevious(const Match& match) override;

    KeyPlayer homeStar{on}, awayStar{on};
    PitchUIComponent homeFormation{on.looks}, awayFormation{on.looks};
    MatchChecklist& checklist;
    MatchPreviewTabParams params;
};

// The best players of the opponent, or of both clubs where neither is the player's, best first.
class MatchPreview_ReportTabViewModel : public MatchPreviewTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_ROWS(KeyPlayer, homeBest)
    SHOWN_ROWS(KeyPlayer, awayBest)

public:
    MatchPreview_ReportTabViewModel(BaseTabView& view, const FixtureServices& services, IPlayerRepository& players)
        : MatchPreviewTabViewModel(view, services), players(players) {}
    Task<> OnShown(MatchPreviewTabParams params);

private:
    void ShowPrevious(const Match& match) override;
    std::vector<std::shared_ptr<KeyPlayer>> BestOf(const MatchTeam& team, int count) const;

    IPlayerRepository& players;
};

class MatchPreview_LastFixtureTabViewModel : public MatchPreviewTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(MatchLineupViewModel, lineups)

public:
    MatchPreview_LastFixtureTabViewModel(BaseTabView& view, const FixtureServices& services,
                                         MatchLineupViewModel& lineups)
        : MatchPreviewTabViewModel(view, services), lineups(lineups) {}
    Task<> OnShown(MatchPreviewTabParams params);

private:
    void ShowPrevious(const Match&) override { lineups.OnShow({fixture, true}); }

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
