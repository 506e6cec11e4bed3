// What the manager has achieved and what is near. The ones to claim come first.
#pragma once

#include "Fetching.h"
#include "Navigator.h"
#include "ObjectiveMessageRow.h"
#include "Rows.h"
#include "ViewModels.h"
#include "objectives/IObjectivesRepository.h"
#include "objectives/ObjectivesState.h"

// One achievement, with how hard it is.
class ClubProfileAchievementBox : public ObjectiveMessageRow {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its tab")
    SHOWN(QString, difficulty)

public:
    // The localizer is kept by reference in the binding below and has to outlive the box.
    ClubProfileAchievementBox(const std::shared_ptr<Objective>& shown, ILocalizer& texts,
                              const MonetaryFormatter& money)
        : ObjectiveMessageRow(shown, texts, money) {
        difficulty.setBinding([this, &texts] { return texts.LocalizeAsync(objective->transDifficultyKey); });
    }
};

// Shows one row for each achievement in the objectives state. The rows are held by shared
// pointers, and the page knows them by plain ones.
class ClubProfile_AchievementsTabViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_ROWS(ClubProfileAchievementBox, achievements)
    SHOWN_PART(Fetching, fetching)

public:
    ClubProfile_AchievementsTabViewModel(BaseTabView& view, const ObjectivesState& state,
                                         IObjectivesRepository& repository, Navigator& navigator, ILocalizer& texts,
                                         const MonetaryFormatter& money)
        : BaseTabViewModel(view),
          state(state),
          repository(repository),
          navigator(navigator),
          texts(texts),
          money(money) {}

    // Fetches again on every showing, with the known achievements on view in the meantime.
    Task<> OnShown() { return fetching.Run(); }
    Q_INVOKABLE void claimAchievement(ClubProfileAchievementBox* box) {
        // Turns the page's plain pointer into the shared one from the list. A box that is no
        // longer listed isn't found, and the click is ignored.
        if (const auto row = achievements.Find(box)) Claim(row).Detach();
    }

private:
    Task<> RefreshAchievements();
    void ShowAchievements();
    // Takes the row by value, which keeps it alive across the waits even if the list drops it
    // meanwhile.
    Task<> Claim(std::shared_ptr<ClubProfileAchievementBox> row);

    const ObjectivesState& state;
    IObjectivesRepository& repository;
    Navigator& navigator;
    ILocalizer& texts;
    const MonetaryFormatter& money;
    // The lambda reaches the other members through this, so it must not run before the constructor
    // is done. Refreshing on show and after a claim both go through here.
    Fetching fetching{"The achievements", [this] { return RefreshAchievements(); }};
};
