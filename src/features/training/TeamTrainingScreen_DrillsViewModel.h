// The team's day: how much of it goes into defence, midfield and attack, what that takes, and off they go.
#pragma once

#include "Rows.h"
#include "TeamTrainingScreenViewModel.h"
#include "TrainingGround.h"
#include "adverts/AdsController.h"
#include "clubs/IClubRepository.h"
#include "preferences.h"

// A third of the pitch with its share of the day.
class DayThird : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to the team's day")
    SHOWN(QString, name)
    SHOWN(int, share)     // in percent
    SHOWN(QString, fact)  // how many can take part

public:
    explicit DayThird(PositionRatingArea area) : area(area) {}
    const PositionRatingArea area;
};

class TeamTrainingScreen_DrillsViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_ROWS(DayThird, thirds)  // defence, midfield, attack
    SHOWN(int, rest)
    SHOWN(int, plan)  // the one whose shares stand there, or -1
    SHOWN(QString, tiredness)
    SHOWN(QString, risk)
    SHOWN(int, squad)
    SHOWN(int, injured)
    SHOWN(int, healing)  // boosts that heal them all
    SHOWN(bool, isHealing)
    SHOWN(int, tired)
    SHOWN(int, refreshing)  // boosts that make them all fit
    SHOWN(bool, isRefreshing)
    SHOWN(bool, isTrainingRunning)
    SHOWN(QString, again)  // when it goes on, once they have trained today

public:
    TeamTrainingScreen_DrillsViewModel(BaseTabView& view, TrainingGround& ground, ITrainingRepository& trainings,
                                       const TrainingState& state, IClubRepository& clubs, const PlayerState& players,
                                       IPlayerRepository& playerRepository, const IMonetisationService& monetisation,
                                       AdsController& adverts, IAnalyticsHandler& analytics, Preferences& preferences,
                                       ILocalizer& texts, MainLoop& loop);
    Task<> OnShown(TrainingTabParams params);

    Q_INVOKABLE void move(int third, int share);  // takes no more than what is left
    Q_INVOKABLE void choose(int plan);
    Q_INVOKABLE void clear() { ResetSliderValues(); }
    Q_INVOKABLE void train() { StartTraining(false).Detach(); }
    Q_INVOKABLE void watchAndTrain() { WatchAndTrain().Detach(); }
    Q_INVOKABLE void heal() { Repair(&isHealing, &IPlayerRepository::ResetPlayersInjuries, Injured()).Detach(); }
    Q_INVOKABLE void refresh() { Repair(&isRefreshing, &IPlayerRepository::ResetPlayersFitness, Tired()).Detach(); }

private:
    using Ids = std::vector<int>;
    Ids Injured() const;
    Ids Tired() const;
    int Count(PositionRatingArea area, bool fitOnly) const;
    QString Sizes() const;
    QString Ratings() const;
    float Share(PositionRatingArea area) const;

    void Set(const std::array<int, 3>& shares);
    void ResetSliderValues() { Set({0, 0, 0}); }
    bool CanSomebodyTrain() const;
    Task<> WatchAndTrain();
    Task<> StartTraining(bool adBoosted);
    Task<bool> RunTeamTraining(bool adBoost);
    Task<> TellOutcome(QString initialRatings, bool rerun);
    void GoToReportTab();
    Task<> Repair(Reactive<bool>* busy, Task<> (IPlayerRepository::*reset)(Ids), Ids ids);

    TrainingGround& ground;
    ITrainingRepository& trainings;
    const TrainingState& state;
    IClubRepository& clubs;
    const PlayerState& players;
    IPlayerRepository& playerRepository;
    AdsController& adverts;
    IAnalyticsHandler& analytics;
    Preferences& preferences;
    ILocalizer& texts;
    MainLoop& loop;
    QString quickSelectId;  // of the plan that was taken last, for the analytics
    TrainingTabParams paramSetup;
};
