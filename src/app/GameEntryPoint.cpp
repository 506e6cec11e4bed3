/*
 * Run brings the repositories up to date, opens the first screen and only then starts the timers,
 * the news feed and the work that recurs. What the next step needs is awaited; the rest is
 * detached and goes on by itself. When the socket is replaced, CatchUp fetches again what may have
 * changed in the meantime. Subscriptions and tasks point back to this object, so Dispose has to
 * end them while it still lives.
 */
#include "GameEntryPoint.h"

#include "Fetching.h"
#include "ViewContainer.h"
#include "parameters/ModalParams.h"
#include "players/Player.h"

using UIConstants::ModalViewID;
using UIConstants::ScreenViewID;

// The subscriptions go first, so that no event starts a new task while the running ones are being
// stopped.
void GameEntryPoint::Dispose() {
    subscriptions.Dispose();
    on.newsFeed.Dispose();
    StopTasks();
}

Task<> GameEntryPoint::Run() {
    const auto tell = [this](const char* step, const char* how) {
        on.analytics.LogEvent("GameEntryLoadingStep", step, QString(how));
    };
    tell("PopulateRepositories", "Start");
    co_await on.spinner.ShowSpinner(PopulateRepositories());
    tell("PopulateRepositories", "Completed");
    // The lambda keeps the last code in known and puts the new one in its place: from "en" to "en"
    // nothing happens, from "en" to "de" everything is fetched again.
    subscriptions += on.texts.OnSelectedLocale([this, known = on.texts.SelectedLocale()](const QString& code) mutable {
        if (std::exchange(known, code) != code) PopulateRepositories().Detach();
    });
    subscriptions += on.dataPacks.Applied.Subscribe([this] { on.news.Get().Detach(); });  // it names players
    tell("CheckTutorial", "Start");
    co_await ShowFirstScreen();
    tell("CheckTutorial", "Completed");
    on.timers.Init();
    tell("PopulateScheduledFixtures", "Start");
    on.ticker.PopulateScheduledFixtures();
    tell("PopulateScheduledFixtures", "Completed");
    tell("CreateMatchPreparationTasks", "Start");
    on.preparation.CreateMatchPreparationTasks();
    tell("CreateMatchPreparationTasks", "Completed");
    tell("InitializeNewsFeed", "Start");
    InitializeNewsFeed().Detach();
    tell("InitializeNewsFeed", "Completed");
    // Both lists are logged before the two calls below act on them, so the numbers are those with
    // which the session starts.
    LogLeaving("sessionStartingRetired", "countRetired", on.players.GetRetiredPlayers());
    LogLeaving("sessionStartingExpired", "countExpired", on.players.GetExpiredContractPlayers());
    subscriptions += on.updateSquad.Subscribe([this](const auto& event) { OnUpdateSquad(event); });
    on.players.RetirePlayers().Detach();
    on.players.ExpirePlayers().Detach();
    subscriptions += on.minutes.Subscribe([this](const auto&) { FollowTheDays(); });
    subscriptions += on.screenShown.Subscribe([this](const auto&) { on.welcome.ComeHome().Detach(); });
}

// The game may stay open for days.
void GameEntryPoint::FollowTheDays() {
    // This runs at each tick of the minute. The checks for empty lists keep a minute in which
    // nobody leaves from starting tasks; BeginDay is called in any case.
    if (!on.players.GetRetiredPlayers().empty()) on.players.RetirePlayers().Detach();
    if (!on.players.GetExpiredContractPlayers().empty()) on.players.ExpirePlayers().Detach();
    on.welcome.BeginDay().Detach();
}

// A newcomer goes on where the tour has left him.
Task<> GameEntryPoint::ShowFirstScreen() {
    if (!on.tour.skipOnboardingTutorial) {
        // The wipe has to be over before the check, which would otherwise still find the old
        // history. If the check finds a tutorial half done, no screen is opened here.
        if (on.tour.wipeProgressOnStart) co_await on.spinner.ShowSpinner(on.tutorial.ClearTutorialHistory());
        if (co_await on.spinner.ShowSpinner(on.tutorial.CheckForPartiallyCompletedTutorial())) co_return;
    }
    const auto first = on.navigator.InitialScreenToShow();
    // Pages are looked up by the name of the enum value. Where there is none, the club overview
    // takes its place, without the data meant for the other screen.
    if (on.pages.Has(EnumName(first)))
        on.navigator.ShowScreen(first, on.navigator.InitialScreenData()).Detach();
    else
        on.navigator.ShowScreen(ScreenViewID::ClubOverviewScreen).Detach();
}

Task<> GameEntryPoint::PopulateRepositories() { return All(on.objectives.Refresh(), on.inbox.Get(), GetNews()); }

// The two go out together, as there is hardly ever anybody to be found.
Task<> GameEntryPoint::GetNews() {
    // The search starts before the news is awaited, and its answer is read afterwards. Only if it
    // is true is the news fetched a second time.
    const auto haveCome = on.newsFeed.FindNewManagers();
    co_await on.news.Get();
    if (co_await haveCome) co_await on.news.Get();  // with theirs
}

// From then on the server tells of auctions, news and experience.
Task<> GameEntryPoint::InitializeNewsFeed() {
    co_await on.rpc.Connect();
    // Listeners are in place before the join is sent, so that nothing the server tells after it is
    // missed.
    on.newsFeed.Subscribe();
    subscriptions += on.rpc.SocketReplaced.Subscribe([this] {
        JoinUpdates().Detach();
        // The bag is emptied first, so that after two replacements in a row it holds only the
        // newer round of catching up.
        catchingUp.Clear();
        CatchUp().Detach(catchingUp);
    });
    co_await JoinUpdates();
}

// All that a view model and its parts fetch.
static void Collect(QObject* part, std::vector<QPointer<Fetching>>& found, QSet<QObject*>& seen) {
    // Parts may point back to their owner or be shared; without seen the walk could go round in
    // circles or list a part twice.
    if (!part || seen.contains(part)) return;
    seen << part;
    if (auto* fetching = qobject_cast<Fetching*>(part)) return found.emplace_back(fetching), void();
    const auto* type = part->metaObject();
    // Starts behind the properties that QObject itself brings, such as objectName.
    for (int i = QObject::staticMetaObject.propertyCount(); i < type->propertyCount(); ++i) {
        const auto property = type->property(i);
        // Only constant properties are followed, as their object stays the same for the owner's
        // whole life.
        if (property.isConstant() && property.metaType().flags() & QMetaType::PointerToQObject)
            Collect(property.read(part).value<QObject*>(), found, seen);
    }
}

// The server may have told of changes while nobody listened. What the player looks at comes first, and nothing shows
// that it is fetched.
Task<> GameEntryPoint::CatchUp() {
    std::vector<QPointer<Fetching>> shown;
    QSet<QObject*> seen;
    for (const auto* container : on.containers.instances)
        for (const auto* view : container->findChildren<View*>(Qt::FindDirectChildrenOnly))
            if (view->IsSeen().value() && !view->IsDestroyed()) Collect(view->viewModel, shown, seen);
    // One again() may lead to the end of a later object in the list. Its QPointer is null by then,
    // and it is passed over.
    for (const auto& fetching : shown)
        if (fetching) fetching->again();
    co_await All(on.objectives.Refresh(), on.inbox.CatchUp(), GetNews(), on.economy.RefreshWallet(),
                 ReloadSquad(false));
}

Task<> GameEntryPoint::JoinUpdates() {
    return WithoutResult(on.rpc.SocketRpcAsync("rpc_join_async_updator", on.user.GetUserId().toUtf8()));
}

void GameEntryPoint::LogLeaving(const char* event, const char* count, const IPlayerRepository::Players& leaving) {
    QStringList ratings, ages;
    // The same place in both lists belongs to the same player: ratings 71.6 and 64.2 with ages 34
    // and 36 give "72,64" and "34,36".
    for (const auto& player : leaving) {
        ratings << QString::number(player->Rating, 'f', 0);
        ages << QString::number(player->Age);
    }
    on.analytics.LogEvent(event, "",
                          EventParameters{{count, QString::number(leaving.size())},
                                          {"ratingArray", ratings.join(',')},
                                          {"ageArray", ages.join(',')}});
}

void GameEntryPoint::OnUpdateSquad(const UpdateSquadEvent& event) {
    // Without a modal the squad is reloaded at once and the player stays where he is. With one,
    // nothing is fetched until he confirms, and the club overview opens afterwards.
    if (!event.ShowModal) return ReloadSquad(false).Detach();
    CustomModalParams params;
    params.Title = on.texts.LocalizeAsync("update-squad");
    params.Message = on.texts.LocalizeAsync("update-squad-message");
    params.ConfirmButtonText = params.Title;
    params.OnConfirm = [this] { ReloadSquad(true).Detach(); };
    on.navigator.ShowModal(ModalViewID::CustomModal, params).Detach();
}

Task<> GameEntryPoint::ReloadSquad(bool thenShowClub) {
    // The id is read once, so that all three calls ask for the same club. If one of them throws,
    // the screen below isn't opened.
    const QString id = on.user.GetUserId();
    co_await on.clubs.GetSquad(id, false);
    co_await on.clubs.GetClubsPlayers(id);
    co_await on.players.GetClubsPlayers(id);  // fails where the club only logs it
    if (thenShowClub) on.navigator.ShowScreen(ScreenViewID::ClubOverviewScreen).Detach();
}
