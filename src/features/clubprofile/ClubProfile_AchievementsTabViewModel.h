// What the manager has achieved and what is near. The ones to claim come first.
#pragma once

#include "ClubProfileAchievementBox.h"
#include "Fetching.h"
#include "Rows.h"
#include "ViewModels.h"
#include "objectives/IObjectivesRepository.h"
#include "objectives/ObjectivesState.h"

#include <set>

class ClubProfile_AchievementsTabViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_ROWS(ClubProfileAchievementBox, achievements)
    SHOWN_PART(Fetching, fetching)

public:
    ClubProfile_AchievementsTabViewModel(BaseTabView& view, const ObjectivesState& state,
                                         IObjectivesRepository& repository, ILocalizer& texts,
                                         const MonetaryFormatter& money)
        : BaseTabViewModel(view), state(state), repository(repository), texts(texts), money(money) {}

    Task<> OnShown() { return fetching.Run(); }
    Q_INVOKABLE void claimAchievement(ClubProfileAchievementBox* box) { Claim(box->subject->ID).Detach(); }

private:
    Task<> RefreshAchievements();
    void ShowAchievements();
    Task<> Claim(QString id);

    const ObjectivesState& state;
    IObjectivesRepository& repository;
    ILocalizer& texts;
    const MonetaryFormatter& money;
    std::set<QString> claiming;
    Fetching fetching{"The achievements", [this] { return RefreshAchievements(); }};
};
