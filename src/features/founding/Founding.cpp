/*
 * Keeps the answers of a new manager in the club state's CreationData and shows them through
 * bindings, so the cover follows each change. Ask writes the answers and the current question to
 * the preferences, under a key for each user. Resume reads them back and picks the question to go
 * on with, and Finish deletes them. The comparisons of questions rest on the order of the screen
 * ids.
 */
#include "Founding.h"

#include "helpers/HelperTexts.h"
#include "log.h"

using enum UIConstants::ScreenViewID;

namespace {

// Items are kept by id and looked up in the inventory again on Resume. The question is kept by its
// name, so a renumbered enum doesn't shift it.
struct Kept {
    QString question, managerName, clubName, badge, homeKit, awayKit;
    FIELDS(question, managerName, clubName, badge, homeKit, awayKit)
};

QString IdOf(const std::shared_ptr<InventoryItem>& item) { return item ? item->id.Get() : QString(); }

// In the player's language, if the texts know the item.
QVariant Named(QVariantMap look, const InventoryItem& item, ILocalizer& texts) {
    // Text keys have hyphens where ids have underscores: "red_lion" is looked up as "red-lion". A
    // result that starts with "##" counts as unknown, and the item's own name is shown.
    const QString name = texts.LocalizeAsync(QString(item.id).replace('_', '-'));
    look["name"] = name.startsWith("##") ? item.name.Get() : name;
    return look;
}

}  // namespace

Founding::Founding(ClubState& clubs, const InventoryState& inventory, const UserState& user, const Looks& looks,
                   ILocalizer& texts, Preferences& preferences)
    : answers(clubs.GetData().CreationData),
      inventory(inventory),
      user(user),
      looks(looks),
      texts(texts),
      preferences(preferences) {
    // Trims the ends and joins inner spaces, for display only: "  Ann   Lee " shows as "Ann Lee",
    // while the answer stays as it was typed.
    manager.setBinding([this] { return answers.managerName.Get().simplified(); });
    club.setBinding([this] { return answers.clubName.Get().simplified(); });
    // Reads the club binding, so the ground changes with the club's name. Without a name there is
    // no ground either.
    ground.setBinding([this, &texts] {
        return club.value().isEmpty() ? QString() : HelperStrings::StadiumText(texts, club, AutomaticStadiumName(club));
    });
    badge.setBinding([this] { return BadgeOf(answers.badgeItem); });
    home.setBinding([this] { return KitOf(answers.homeKitItem); });
    away.setBinding([this] { return KitOf(answers.awayKitItem); });
}

QVariant Founding::BadgeOf(const std::shared_ptr<InventoryItem>& item) const {
    return item ? Named(looks.Badge(item->id), *item, texts) : QVariant();
}
QVariant Founding::KitOf(const std::shared_ptr<InventoryItem>& item) const {
    return item ? Named(looks.Kit(item->id), *item, texts) : QVariant();
}

void Founding::Ask(Question question) {
    if (question < ClubCreationSummaryScreen) {
        steps.Show();
        // The manager's name is step 0 and each later id counts one further.
        steps.SetStepIndex(static_cast<int>(question) - static_cast<int>(ClubCreationManagerNameScreen));
    } else {
        steps.Hide();
    }
    const Kept now{EnumName(question),      answers.managerName,       answers.clubName,
                   IdOf(answers.badgeItem), IdOf(answers.homeKitItem), IdOf(answers.awayKitItem)};
    // An answer given at this question is written with the next Ask, not at the moment it changes.
    preferences.Set(Key(), QString(ToJsonText(now)));
    preferences.Save();
}

Founding::Question Founding::Resume() {
    // answers refers to the shared CreationData, so this clears it for the club state as well,
    // before anything is brought back.
    answers = {};
    finished = false;
    Kept before;
    // If the text can't be parsed, before keeps its empty strings, and the founding starts at the
    // first question.
    try {
        if (IsKept()) before = FromJsonText<Kept>(preferences.GetText(Key()).toUtf8());
    } catch (const JsonError& error) {
        Log.Warn(QString("What a new manager has answered can't be read: ") + error.what());
    }
    answers.managerName = before.managerName;
    answers.clubName = before.clubName;
    answers.badgeItem = inventory.GetItemFromUsersInventoryById(before.badge);
    answers.homeKitItem = inventory.GetItemFromUsersInventoryById(before.homeKit);
    answers.awayKitItem = inventory.GetItemFromUsersInventoryById(before.awayKit);
    // Never past a question whose answer is gone.
    const auto question = ParseEnum<Question>(before.question).value_or(ClubCreationManagerNameScreen);
    // Finds the first question without an answer, in asking order. The home shirt's question also
    // answers for the away shirt, so either one missing leads back there.
    const Question open = answers.managerName.Get().isEmpty()            ? ClubCreationManagerNameScreen
                          : answers.clubName.Get().isEmpty()             ? ClubCreationClubNameScreen
                          : !answers.badgeItem                           ? ClubCreationLogoSelectScreen
                          : !answers.homeKitItem || !answers.awayKitItem ? ClubCreationHomeKitSelectScreen
                                                                         : ClubCreationTermsAndConditionsScreen;
    // If the terms were kept as the question but the badge is no longer owned, open is the badge
    // question and wins. If the club's name was kept and nothing is missing, the player returns to
    // the club's name.
    return std::clamp(question, ClubCreationManagerNameScreen, open);
}

void Founding::Finish() {
    // FoundingStage looks at this flag to drop the cover at the next screen push.
    finished = true;
    preferences.Delete(Key());
    preferences.Save();
}
