/*
 * Decides what a notification leads to, whether it was pushed by a server or comes from the inbox.
 * A tapped push is turned into an inbox-style message that is never stored, so it takes the same
 * path through HandleNotificationClick as a tap in the inbox. A push that arrives during play is
 * stored in the inbox instead, with its modal and fixture, for a later tap. Pushes are read in two
 * steps: HasData must have said yes before the type or the fixture is looked up, as those lookups
 * dereference the additional data.
 */
#include "NotificationClickHandler.h"

#include "log.h"
#include "one_at_a_time.h"
#include "random.h"

using UIConstants::ModalViewID;
using UIConstants::ScreenViewID;

namespace {

constexpr int matchReminder = 1, matchFinished = 2, noType = -1;

// Both 1 and "1" give 1, while a missing, null or non-numeric type gives noType.
int TypeOf(const PushNotification& pushed) {
    const auto* type = pushed.AdditionalData->Find("type");
    if (!type || type->is_null()) return noType;
    bool isNumber = false;
    const int number = PushNotification::TextOf(*type).toInt(&isNumber);
    return isNumber ? number : noType;
}

struct NotificationMetaData {
    int FixtureId = 0;
    template <class V> void Fields(V& v) { v("FixtureId", FixtureId); }
};

// 0 when the notification names no fixture.
int FixtureOf(const PushNotification& pushed) {
    const auto* metadata = pushed.AdditionalData->Find("metadata");
    if (!metadata) return 0;
    try {
        // The metadata may be an object or a string that holds JSON; TextOf turns either into JSON
        // text, so {"FixtureId": 42} gives 42 in both forms. Text that can't be parsed counts as
        // no fixture.
        return FromJsonText<NotificationMetaData>(PushNotification::TextOf(*metadata).toUtf8()).FixtureId;
    } catch (const JsonError&) {
        return 0;
    }
}

// Logs the notification as it came, and tells whether TypeOf and FixtureOf may be called on it.
bool HasData(const char* event, const PushNotification& pushed) {
    Log.Info(QString("Handle Notification: ") + event);
    Log.Info("Additional data: " + (pushed.AdditionalData ? ToJsonText(*pushed.AdditionalData) : "none"));
    Log.Info("Raw payload: " + pushed.RawPayload);
    if (!pushed.AdditionalData) Log.Debug("The notification has no additional data");
    return pushed.AdditionalData.has_value();
}

}  // namespace

NotificationClickHandler::NotificationClickHandler(Navigator& navigator, LoadingSpinnerViewModel& loadingSpinner,
                                                   IClubActions& club, IMatchActions& match, FixtureState& fixtures,
                                                   ClubState& clubs, const UserState& user,
                                                   AssistantManagerState& inbox, const Scenes& scenes,
                                                   const GlobalSettingsScriptable& settings,
                                                   Broker<RequestSceneChangeEvent>& sceneChange, ILocalizer& texts,
                                                   const Clock& clock)
    : navigator(navigator),
      loadingSpinner(loadingSpinner),
      club(club),
      match(match),
      fixtures(fixtures),
      clubs(clubs),
      user(user),
      inbox(inbox),
      scenes(scenes),
      settings(settings),
      sceneChange(sceneChange),
      texts(texts),
      clock(clock) {}

void NotificationClickHandler::HandlePushNotificationClick(const PushNotification& pushed) {
    if (!HasData("Click", pushed)) return;
    const int fixtureId = FixtureOf(pushed);
    if (fixtureId <= 0) return Log.Error("Fixture ID is null or empty");
    // From its sheet the player goes on to his squad or to a club, and no way leads back into the match he is in.
    if (scenes.active.Get() == settings.matchScene) return;
    AssistantManagerMessage message;
    // Only a reminder opens the preview; any other type, and a missing one too, opens the report.
    message.NavigatesToModalID =
        TypeOf(pushed) == matchReminder ? ModalViewID::MatchPreviewModal : ModalViewID::MatchReportModal;
    message.screenData = fixtureId;
    HandleNotificationClick(message);
}

// Takes the notification by value, since the coroutine may still be waiting for the club's name
// after the caller's object is gone.
Task<> NotificationClickHandler::HandleForegroundNotificationAsync(PushNotification pushed) {
    if (!HasData("Foreground", pushed)) co_return;
    const int type = TypeOf(pushed), fixtureId = FixtureOf(pushed);
    if (type == noType) co_return Log.Debug("Failed To Parse Notification Type");
    if (fixtureId <= 0) co_return Log.Error("Fixture ID is null or empty");

    const auto fixture = fixtures.GetFixtureByID(fixtureId);
    const QString ownClub = user.GetUserId();
    // Only a known match of the player's own club is worth a message; without his club among the
    // two there would be no opponent to name.
    if (!fixture || !clubs.HasClub(ownClub) || !fixture->HasClub(ownClub)) co_return;
    const QString opponent = fixture->GetClubOppositionID(ownClub);
    const auto known = clubs.GetClubByID(opponent);
    // The server is asked only for a club that the state doesn't hold. If that gives no name
    // either, a general text stands in.
    QString name = known ? known->Name.Get() : co_await club.LoadClubName(opponent);
    if (name.isEmpty()) name = texts.LocalizeAsync("match-unknown-club");
    // Other types pass every check above but leave no message.
    if (type == matchReminder)
        CreateAssistantManagerMessage("match-reminder", name, ModalViewID::MatchPreviewModal, fixtureId);
    else if (type == matchFinished)
        CreateAssistantManagerMessage("match-finished", name, ModalViewID::MatchReportModal, fixtureId);
}

void NotificationClickHandler::CreateAssistantManagerMessage(const QString& key, const QString& opponent,
                                                             ModalViewID modal, int fixtureId) {
    const auto message = std::make_shared<AssistantManagerMessage>();
    message->ID = NewId();
    // The key is a stem: "match-reminder" leads to the texts "match-reminder-title" and
    // "match-reminder-message", the second with the opponent filled in as "club".
    message->Title = texts.LocalizeAsync(key + "-title");
    message->Description = texts.LocalizeAsync(key + "-message", "club", opponent);
    message->Type = AssistantManagerMessageType::Match;
    message->NavigatesToModalID = modal;
    // Stored as a plain int, which HandleNotificationClick relies on: its any_cast finds nothing
    // in an any that holds another type, even another kind of integer.
    message->screenData = fixtureId;
    message->Priority = AssistantManagerMessagePriority::High;
    message->ReadAt = message->CreatedAt = clock.Now();
    inbox.GetData().AddMessage(message);
}

void NotificationClickHandler::HandleNotificationClick(const AssistantManagerMessage& message) {
    // Without this check, a message that leads nowhere would still close the open modals and end
    // on the objectives screen, the last choice in OpenByType.
    if (!Leads(message)) return;
    // A modal goes before a screen, and the message's type counts only if it names neither.
    if (message.NavigatesToModalID != ModalViewID::None) {
        navigator.CloseAllModals();
        ModalViewID modal = message.NavigatesToModalID;
        // Only the modal is exchanged; the report gets the same fixture ID. Data that is no int,
        // or a fixture that isn't in the state, leaves the preview as it was.
        if (const int* id = std::any_cast<int>(&message.screenData); id && modal == ModalViewID::MatchPreviewModal)
            if (const auto match = fixtures.GetFixtureByID(*id); match && match->HasFinished())
                modal = ModalViewID::MatchReportModal;  // a reminder outlives its match
        navigator.ShowModal(modal, message.screenData).Detach();
    } else if (message.NavigatesToScreenID != ScreenViewID::None) {
        navigator.LeaveModalsFor(message.NavigatesToScreenID, message.screenData).Detach();
    } else {
        OpenByType(message.Type);
    }
}

// Must agree with the branches of HandleNotificationClick: a modal, a screen, or a type that
// OpenByType can act on.
bool NotificationClickHandler::Leads(const AssistantManagerMessage& message) {
    using Type = AssistantManagerMessageType;
    return message.NavigatesToModalID != ModalViewID::None || message.NavigatesToScreenID != ScreenViewID::None ||
           (message.Type != Type::Generic && message.Type != Type::None);
}

void NotificationClickHandler::OpenByType(AssistantManagerMessageType type) {
    using Type = AssistantManagerMessageType;
    navigator.CloseAllModals();
    // Such a message names no fixture, so this goes to the player's next match, whichever one that
    // is by now.
    if (type == Type::Match) return JoinMatch();
    const ScreenViewID screen = type == Type::Facilities  ? ScreenViewID::FacilitiesOverviewScreen
                                : type == Type::Finances  ? ScreenViewID::FinancesScreen
                                : type == Type::Squad     ? ScreenViewID::SquadScreen
                                : type == Type::Transfers ? ScreenViewID::TransfersOverviewScreen
                                                          : ScreenViewID::ObjectivesScreen;
    navigator.ShowScreen(screen).Detach();
}

// Enters the player's next match if it is being played or about to start, and otherwise shows its
// preview. The time check is asked about a moment one minute ahead, so at 14:59:30 a match set for
// 15:00 already counts as started.
Task<> NotificationClickHandler::Join() {
    // A second tap while a join is still under way does nothing, so a match isn't joined twice at
    // once.
    if (joining) co_return;
    const Raised flag(joining);
    const Departure departure(loadingSpinner);
    const auto next = fixtures.GetNextFixturesFromState(1, user.GetUserId());
    if (next.empty()) co_return Log.Error("Failed To Find Next Fixture");
    const auto& fixture = *next.front();
    // A message outlives its match, and the next one may be days away.
    if (fixture.FixtureStatus != GWDConstants::FixtureStatus::InProgress &&
        !fixture.HasElapsed(clock.Now() + std::chrono::minutes(1)))
        co_return navigator.ShowModal(ModalViewID::MatchPreviewModal, fixture.ID.Get()).Detach();
    // The scene changes only when joining succeeded; after a failure the player stays where he is.
    if (co_await loadingSpinner.ShowSpinner(match.JoinMatch(fixture.ID)))
        sceneChange.Publish({settings.matchScene, EnqueueType::ChildOfCurrent, true, {}});
}
