/*
 * Lets a player found a club on one page and sends the outcome to the server. The names, the badge
 * and the kits are kept in the shared Founding answers, to which the shown names are bound, while
 * the stadium name is made here from the club name. Confirming checks the fields and opens the
 * terms; the event of their acceptance then starts Register, which saves the manager name first
 * and registers the club second. A refusal comes back as text beside the matching field or as an
 * error modal. The busy flag keeps a second registration from starting beside the first.
 */
#include "ClubCreationScreenViewModel.h"

#include "FailureText.h"
#include "NameSteps.h"
#include "Region.h"
#include "ServerClubs.h"
#include "ServerCosmetics.h"
#include "http/HTTPExceptions.h"
#include "log.h"
#include "validators/InputValidation.h"

using UIConstants::ModalViewID;

static constexpr char noBadge[] = "Club Badge selection is null in club creation",
                      noHomeKit[] = "Home Kit selection is null in club creation",
                      noAwayKit[] = "Away Kit selection is null in club creation";

ClubCreationScreenViewModel::ClubCreationScreenViewModel(
    BaseScreenView& view, Founding& founding, const InventoryState& inventory, const UserState& user,
    IUserRepository& users, IGameWorldRepository& gameWorld, Navigator& navigator, ILocalizer& texts,
    LoadingSpinnerViewModel& spinner, const Broker<RegisterOnTermsAcceptedEvent>& termsAccepted,
    const Broker<ClubCreatedEvent>& clubCreated, const Broker<WebRequestError>& requestFailed)
    : BaseScreenViewModel(view),
      founding(founding),
      inventory(inventory),
      user(user),
      users(users),
      gameWorld(gameWorld),
      navigator(navigator),
      texts(texts),
      spinner(spinner),
      clubCreated(clubCreated) {
    // The lambdas capture the Founding itself and not a copy, so a name written into the answers
    // shows up here without a second assignment. The Founding has to outlive this object.
    managerName.setBinding([&founding] { return founding.answers.managerName.Get(); });
    clubName.setBinding([&founding] { return founding.answers.clubName.Get(); });
    // Acceptance arrives as an event from the terms modal, so this is the one link between
    // confirm() and Register().
    listening += termsAccepted.Subscribe([this](const auto&) { Register().Detach(); });
    listening += requestFailed.Subscribe([this](const WebRequestError& error) {
        if (!busy) ShowError(error.reason);  // a founding that fails tells so itself
    });
}

// Two kits that differ, for a start.
Task<> ClubCreationScreenViewModel::OnCreated() {
    auto& answers = founding.answers;
    // With fewer than two kits the away kit finds no item at index 1: the complaint is logged, the
    // answer stays as it was, and confirm() refuses to go on while it is null.
    SetSelected(answers.badgeItem, inventory.GetUsersBadges(), 0, noBadge);
    SetSelected(answers.homeKitItem, inventory.GetUsersKits(), 0, noHomeKit);
    SetSelected(answers.awayKitItem, inventory.GetUsersKits(), 1, noAwayKit);
    co_return;
}

void ClubCreationScreenViewModel::SetSelected(Reactive<Item>& answer, const InventoryItems& options, int index,
                                              const char* complaint) {
    // The pickers hand their index to this method too, so the range is checked here for both uses.
    // An index equal to the size, which a failed search yields, is refused as well.
    if (index < 0 || index >= std::ssize(options)) return Log.Error(complaint);
    answer = options[index];
}

void ClubCreationScreenViewModel::enterManagerName(const QString& name) {
    founding.answers.managerName = name;
    ValidateInput();
}

void ClubCreationScreenViewModel::enterClubName(const QString& name) {
    founding.answers.clubName = name;
    // The stadium name is drawn anew whenever a club name is entered: "Rovers" becomes "Rovers
    // Road" or "Rovers Park", and entering the same name again may change it. It must be set
    // before the validation below, which checks it too.
    stadiumName = name + (random.Chance(0.5) ? " Road" : " Park");
    ValidateInput();
}

// Each field says what is wrong with it.
bool ClubCreationScreenViewModel::ValidateInput() {
    bool isValid = true;
    // Clears the old message first, so a corrected field loses its complaint, including one that
    // the server had put there. Failures reported under another code than the field's own don't
    // count against it.
    const auto check = [&](const QString& field, const QString& text, ShownValue<QString>& error) {
        error = QString();
        for (const auto& failure : InputValidation::Validate(field, text)) {
            if (failure.ErrorCode != field) continue;
            error = texts.LocalizeAsync(failure.ErrorMessage);  // of several the last one stays
            isValid = false;
        }
    };
    check("ManagerName", managerName, managerNameError);
    check("ClubName", clubName, clubNameError);
    check("StadiumName", stadiumName, stadiumNameError);
    return isValid;
}

void ClubCreationScreenViewModel::chooseBadge() {
    const auto& options = inventory.GetUsersBadges();
    SelectorModalSetup<Item> setup{.selectorMode = SelectorMode::BadgeSelection, .options = options};
    // Without a match the search ends at options.end(), so five badges give 5. The picker takes
    // such an index as no choice and falls back to the first one on offer.
    setup.currentChoice =
        static_cast<int>(std::ranges::find(options, founding.answers.badgeItem.Get()) - options.begin());
    // The callback keeps its own copy of the list, so the index still means the badge that was on
    // show even if the inventory changes while the modal is open. The QPointer turns it into a
    // no-op once this view model is gone.
    setup.choiceIndexCallback = [self = QPointer(this), options](int index) {
        if (self) self->SetSelected(self->founding.answers.badgeItem, options, index, noBadge);
    };
    navigator.ShowModal(ModalViewID::ClubLogoPickerModal, setup).Detach();
}

// A home kit never looks like the away kit.
void ClubCreationScreenViewModel::ChooseKit(SelectorMode mode) {
    const bool atHome = mode == SelectorMode::HomeKitSelection;
    auto& answers = founding.answers;
    // Both names are references into the Founding answers, so the callback below can write to the
    // right kit after this method has returned.
    auto& own = atHome ? answers.homeKitItem : answers.awayKitItem;
    const auto& other = atHome ? answers.awayKitItem : answers.homeKitItem;
    const auto& options = inventory.GetUsersKits();
    const auto indexOf = [&options](const Item& item) {
        return static_cast<int>(std::ranges::find(options, item) - options.begin());
    };
    SelectorModalSetup<Item> setup{.selectorMode = mode, .options = options, .currentChoice = indexOf(own)};
    // The kit worn on the other occasion can be seen but not taken. If none is chosen there yet,
    // the index equals the size of the list and no kit on offer is blocked.
    setup.disabledChoices = {indexOf(other)};
    setup.choiceIndexCallback = [self = QPointer(this), &own, options, atHome](int index) {
        if (self) self->SetSelected(own, options, index, atHome ? noHomeKit : noAwayKit);
    };
    navigator.ShowModal(ModalViewID::ClubKitPickerModal, setup).Detach();
}

void ClubCreationScreenViewModel::confirm() {
    const auto& answers = founding.answers;
    // Busy is tested first, so the messages on the page aren't touched while a registration runs.
    // The badge and kits have no message of their own here; a missing one just stops the
    // confirmation.
    if (busy || !ValidateInput() || !answers.badgeItem || !answers.homeKitItem || !answers.awayKitItem) return;
    navigator.ShowModal(ModalViewID::TermsModal).Detach();
}

Task<> ClubCreationScreenViewModel::Register() {
    // The terms can be accepted again while the first registration is still waiting for the
    // server; that second event ends here.
    if (busy) co_return;
    busy = true;
    const auto& answers = founding.answers;
    // Copies, taken before the first wait, so that a later change of the answers can't mix other
    // items into the registration under way.
    const Item home = answers.homeKitItem, away = answers.awayKitItem, badge = answers.badgeItem;
    try {
        // An empty text means that the name was accepted. Any other text goes straight to the
        // field, and the club isn't registered.
        managerNameError = WhyNameIsRefused(co_await spinner.ShowSpinner(users.SaveUsername(
                                                user.GetUserId(), managerName, {}, {}, RegionOfDevice(), {}, {})),
                                            texts);
        if (managerNameError.value().isEmpty()) {
            co_await spinner.ShowSpinner(gameWorld.RegisterUserAndClub(managerName, clubName, user.GetUserId(),
                                                                       GameServices::Badge::CreateSimple(badge->id), {},
                                                                       {}, home, away, badge, {stadiumName, ""}),
                                         true);
            founding.Finish();
            clubCreated.Publish({});
            co_return;  // the next scene is on its way
        }
    } catch (const InvalidRequestException& refusal) {
        // Handlers are tried in order, so the refusal with its messages by field has to stand
        // before the general one.
        RenderServerErrors(refusal);
    } catch (const std::exception& failure) {
        ShowError(FailureText(failure, texts));
    }
    // Reached after a refusal or a failure alone. On success busy stays true, which keeps
    // confirm() and Register() shut until the next scene takes over.
    busy = false;
    // Closes the terms by their id, so that the fields with their messages come into view and an
    // error modal raised just above isn't the one closed.
    navigator.CloseSpecificModal(ModalViewID::TermsModal);
}

// Translates the server's names for the fields into those of the page: "username" is the manager
// name, "name" the club name and "stadium" the stadium name. The log gets the full list of
// messages, the page the first one. A field unknown here goes to the error modal with its name in
// front.
void ClubCreationScreenViewModel::RenderServerErrors(const InvalidRequestException& refusal) {
    for (const auto& [field, messages] : refusal.validationErrors) {
        Log.Error("<color=red>Club Registration Error: " + field + "</color>\n - " + messages.join("\n - "));
        // Calling first() on an empty Qt list is undefined, so this test has to come before the
        // messages are handed out.
        if (messages.isEmpty()) {
            Log.Error("Failed to render server error, errors list was not populated");
            continue;
        }
        if (field == "username")
            managerNameError = messages.first();
        else if (field == "name")
            clubNameError = messages.first();
        else if (field == "stadium")
            stadiumNameError = messages.first();
        else
            ShowError(field + ": " + messages.first());
    }
}

void ClubCreationScreenViewModel::ShowError(const QString& text) {
    navigator.ShowModal(ModalViewID::ErrorModal, text).Detach();
}
