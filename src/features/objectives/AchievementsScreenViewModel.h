// For testers: all achievements as the server knows them, to claim and to count on by hand.
#pragma once

#include "MetaGameSystems.h"
#include "ViewModels.h"
#include "economy/IEconomyRepository.h"
#include "objectives/IObjectivesRepository.h"

#include <set>

// The page reads three ready-made lists and calls claim or trigger with an id from them. Neither
// edits the lists: they change when the achievements system reports a change.
class AchievementsScreenViewModel : public BaseScreenViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    // Each with id, text, done, goal, claimed and repeating.
    SHOWN(QVariantList, once)
    SHOWN(QVariantList, daily)
    SHOWN(QVariantList, weekly)

public:
    AchievementsScreenViewModel(BaseScreenView& view, IObjectivesRepository& objectives, IEconomyRepository& economy,
                                IAchievementsSystem& achievements, IEconomySystem& wallet)
        : BaseScreenViewModel(view),
          objectives(objectives),
          economy(economy),
          achievements(achievements),
          wallet(wallet) {}

    Task<> OnCreated();
    Task<> OnShown();
    // Returns at once, and the work goes on in the detached task.
    Q_INVOKABLE void claim(const QString& id) { Claim(id).Detach(); }
    Q_INVOKABLE void trigger(const QString& id) { Trigger(id).Detach(); }

private:
    void OnAchievementsSystemUpdated();
    QVariantList QuestGrid(const QString& category, bool repeating) const;
    // The id is taken by value, since the coroutine outlives the call and the caller's reference.
    Task<> Claim(QString id);
    Task<> Trigger(QString id);

    IObjectivesRepository& objectives;
    IEconomyRepository& economy;
    IAchievementsSystem& achievements;
    IEconomySystem& wallet;
    // Ids with a claim or a trigger under way.
    std::set<QString> changing;
    // Its handler captures this. As the last member it is destroyed first, before anything the
    // handler uses.
    Subscription changes;
};
