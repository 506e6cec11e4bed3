/*
 * Founds the club when the player signs. Next runs Register under the spinner, and Register founds
 * the club, saves the terms, selects a data pack, finishes the founding and publishes
 * ClubCreatedEvent, in that order. The flags hasTried, founded and termsSaved remember how far an
 * earlier try got, so a new signature doesn't repeat finished steps. Errors from these steps rise
 * to Next, which reports them and frees the button.
 */
#include "SignStep.h"

#include "ServerClubs.h"
#include "http/HTTPExceptions.h"
#include "log.h"
#include "parameters/ModalParams.h"

#include <QDesktopServices>
#include <QUrl>

using GWDConstants::DefaultPackID;

ClubCreationTermsAndConditionsScreenViewModel::ClubCreationTermsAndConditionsScreenViewModel(
    BaseScreenView& view, Navigator& navigator, Founding& founding, const FoundingOffices& offices,
    const UserState& user, const GlobalSettingsScriptable& settings, LoadingSpinnerViewModel& spinner,
    IAnalyticsHandler& analytics)
    : FoundingStep(view, navigator, founding),
      offices(offices),
      user(user),
      settings(settings),
      spinner(spinner),
      analytics(analytics) {
    // The best-rated pack is the default choice.
    highestDataPack = true;
}

void ClubCreationTermsAndConditionsScreenViewModel::openTermsOfUseUrl() {
    QDesktopServices::openUrl(settings.termsOfUseLink);
}
void ClubCreationTermsAndConditionsScreenViewModel::openPrivacyPolicyUrl() {
    QDesktopServices::openUrl(settings.privacyPolicyLink);
}

void ClubCreationTermsAndConditionsScreenViewModel::back() {
    // Once founded, the club exists on the server, so the earlier answers can no longer be
    // changed, even if a later step failed.
    if (busy || founded) return;
    analytics.LogEvent("termsAndConditionsAccepted", "selection", "decline");
    FoundingStep::back();
}

// The button stays off once all is done: the next scene is on its way.
Task<> ClubCreationTermsAndConditionsScreenViewModel::Next() {
    busy = true;
    analytics.LogEvent("termsAndConditionsAccepted", "selection", "accept");
    try {
        co_await spinner.ShowSpinner(Register(), true);
        // Leaves busy raised; only the failures below get as far as lowering it.
        co_return;
    } catch (const InvalidRequestException& why) {
        // Tell has to be called inside the handler, where current_exception() still holds the
        // failure.
        Tell(std::current_exception(), "InvalidRequest");
        for (const auto& [field, messages] : why.validationErrors) {
            QString line = "<color=red>Club Registration Error: " + field + "</color>";
            for (const auto& message : messages) line += "\n - " + message;
            Log.Error(line);
        }
    } catch (const std::exception&) {
        Tell(std::current_exception(), "Exception");
    }
    busy = false;
}

void ClubCreationTermsAndConditionsScreenViewModel::Tell(const std::exception_ptr& failure, const char* kind) {
    const ErrorModalParam error(failure, {});
    Log.Error("Club Registration Error: " + error.message);
    analytics.LogEvent("clubCreation", "clubCreationFailed", kind);
    navigator.ShowModal(UIConstants::ModalViewID::ErrorModal, error).Detach();
}

// After a failure the next signature goes on with the step that failed.
Task<> ClubCreationTermsAndConditionsScreenViewModel::Register() {
    // founded is set only after FoundClub has returned. If saving the terms then fails, the next
    // signature skips this block and goes straight on to the tracking and the terms.
    if (!founded) {
        co_await FoundClub();
        founded = true;
        analytics.LogEvent("clubCreation", "clubCreationSuccess", "true");
    }
    offices.tracking.DetermineTracking();
    if (!termsSaved) {
        // accepted is the choice that TermsModalViewModel::accept stored, so it is read here, at
        // the time of signing.
        const auto& marketing = user.GetData().Marketing;
        co_await offices.users.SaveTermsAndConditions(true, marketing.advertisingId, marketing.accepted);
        termsSaved = true;
        analytics.LogEvent("clubCreation", "clubCreated", "true");
    }
    co_await SelectStartingPack();
    // Finishing comes before publishing: a screen pushed in answer to the event then finds
    // finished set, and FoundingStage drops the cover.
    founding.Finish();
    offices.clubCreated.Publish({});
}

// Translates an owned shirt into the form the server takes; the sprite's name serves as the kit's
// style.
static GameServices::Kit KitOf(const InventoryItem& item) {
    GameServices::Kit kit;
    kit.id = item.id;
    kit.Name = item.name;
    kit.KitStyle = item.spriteName;
    kit.PrimaryColour = item.primaryColour;
    kit.SecondaryColour = item.secondaryColour;
    return kit;
}

// The answer to an earlier try may have got lost, but not its club.
Task<bool> ClubCreationTermsAndConditionsScreenViewModel::HasClub(QString id) {
    // Only a NotFoundException means that there is no club. Any other error passes on to Next and
    // fails this try, so a lost connection doesn't lead to a second registration.
    try {
        co_await offices.clubs.Get(id);
        co_return true;
    } catch (const NotFoundException&) {
        co_return false;
    }
}

Task<> ClubCreationTermsAndConditionsScreenViewModel::FoundClub() {
    const QString id = user.GetUserId();
    // exchange returns the old value. On the first try that is false, and HasClub isn't asked;
    // from the second on it is true. It is set before the request, so a try that throws counts as
    // well.
    if (std::exchange(hasTried, true) && co_await HasClub(id)) {
        // The club is there already, so registering is skipped, and only its squad and its place
        // in the world are initialised.
        co_await offices.clubs.InitialiseSquad(id);
        co_await offices.world.InitialiseClub(id);
        co_return;
    }
    const auto& answers = founding.answers;
    // The local pointers keep the items alive during the request even if the answers change. All
    // three are dereferenced below and must be set; Resume doesn't lead here while one is missing.
    const std::shared_ptr<InventoryItem> home = answers.homeKitItem, away = answers.awayKitItem,
                                         badge = answers.badgeItem;
    co_await offices.world.RegisterUserAndClub(answers.managerName, answers.clubName, id,
                                               GameServices::Badge::CreateSimple(badge->id), KitOf(*home), KitOf(*away),
                                               home, away, badge, {ServerTypes::Stadium::unnamed, "ff00ff"});
}

// The best-rated pack, or the built-in one where there is no other.
Task<> ClubCreationTermsAndConditionsScreenViewModel::SelectStartingPack() {
    // A failed fetch or an empty page falls through to the built-in pack, so a missing list
    // doesn't stop the founding. An error from SelectDataPack isn't caught here and fails the try.
    if (highestDataPack) {
        IDataPackRepository::Page page;
        try {
            page = co_await offices.packs.GetDataPack(0);
        } catch (const std::exception&) {
            // The repository has logged it.
        }
        if (page && !page->datapacks.empty()) {
            // Looks at page 0 only. Among equals the first wins: ratings 3, 5, 5 give the second
            // pack.
            const auto best = *std::ranges::max_element(page->datapacks, {}, &ServerTypes::DataPackMetaData::Rating);
            co_await offices.dataPacks.SelectDataPack(best.PackID, best.DataPackURL, best.DataPackName);
            Log.Debug(QString("Selected Data Pack: %1 (ID: %2, Rating: %3)")
                          .arg(best.DataPackName, QString::number(best.PackID), QString::number(best.Rating)));
            co_return;
        }
    }
    co_await offices.dataPacks.SelectDataPack(DefaultPackID, "", "");
    Log.Debug("Selected Default Data Pack");
}
