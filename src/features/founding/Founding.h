// What a new manager has answered so far, printed on the cover of his club's first programme. It is kept on the device:
// a founding that was closed in the middle goes on where it was.
#pragma once

#include "Looks.h"
#include "ProgressIndicatorViewModel.h"
#include "user/UserState.h"

class Founding : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, manager)
    SHOWN(QString, club)
    SHOWN(QString, ground)
    // As ClubBadge and ClubShirt draw them, with their names; undefined until they are chosen.
    SHOWN(QVariant, badge)
    SHOWN(QVariant, home)
    SHOWN(QVariant, away)
    SHOWN(bool, finished)  // the club exists
    SHOWN_PART(ProgressIndicatorViewModel, steps)

public:
    using Question = UIConstants::ScreenViewID;

    Founding(ClubState& clubs, const InventoryState& inventory, const UserState& user, const Looks& looks,
             ILocalizer& texts, Preferences& preferences);

    QVariant BadgeOf(const std::shared_ptr<InventoryItem>& item) const;
    QVariant KitOf(const std::shared_ptr<InventoryItem>& item) const;

    // The player is at this question now.
    void Ask(Question question);
    // Brings back what was kept, and tells where to go on: at the first question for who is new.
    Question Resume();
    // Whether a founding was closed in the middle.
    bool IsKept() const { return preferences.Has(Key()); }
    void Finish();

    ClubCreationData& answers;

private:
    // He may found a club in a friend's world, too.
    QString Key() const { return "founding-" + user.GetUserId(); }

    const InventoryState& inventory;
    const UserState& user;
    const Looks& looks;
    ILocalizer& texts;
    Preferences& preferences;
    ProgressIndicatorViewModel steps;
};
