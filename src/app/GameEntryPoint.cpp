#include "GameEntryPoint.h"

#include "Fetching.h"
#include "ViewContainer.h"
#include "parameters/ModalParams.h"
#include "players/Player.h"

using UIConstants::ModalViewID;
using UIConstants::ScreenViewID;

GameEntryPoint::GameEntryPoint(
    Navigator& navigator, const UserState& user, ITimerService& timers, IRPCService& rpc,
    LoadingSpinnerViewModel& spinner, IObjectivesRepository& objectives, IAssistantManagerRepository& inbox,
    INewsFeedRepository& news, IAnalyticsHandler& analytics, IClubRepository& clubs, IPlayerRepository& players,
    ILocalizer& texts, const PreloadedAssetLoader& pages, const Broker<UpdateSquadEvent>& updateSquad,
    FixtureTicker& ticker, MatchPreparationService& preparation, NewsFeedHandler& newsFeed,
    TutorialController& tutorial, const TutorialsScriptableObject& tour, const ScreenContainers& containers,
    IEconomySystem& economy, const DataPackChoice& dataPacks, Welcome& welcome, const Broker<TickMinuteEvent>& minutes)
    : navigator(navigator),
      user(user),
      timers(timers),
      rpc(rpc),
      spinner(spinner),
      objectives(objectives),
      inbox(inbox),
      news(news),
      analytics(analytics),
      clubs(clubs),
      players(players),
      texts(texts),
      pages(pages),
      updateSquad(updateSquad),
      ticker(ticker),
      preparation(preparation),
      newsFeed(newsFeed),
      tutorial(tutorial),
      tour(tour),
      containers(containers),
      economy(economy),
      dataPacks(dataPacks),
      welcome(welcome),
      minutes(minutes) {}

void GameEntryPoint::Dispose() {
    subscriptions.Dispose();
    newsFeed.Dispose();
    StopTasks();
}

// One step of the start as the analytics see it.
class GameEntryPoint::Step {
public:
    Step(IAnalyticsHandler& analytics, const char* name) : analytics(analytics), name(name) { Tell("Start"); }
    Step(const Step&) = delete;
    ~Step() { Tell("Completed"); }

private:
    void Tell(const char* how) const { analytics.LogEvent("GameEntryLoadingStep", name, QString(how)); }
    IAnalyticsHandler& analytics;
    const char* const name;
};

Task<> GameEntryPoint::Run() {
    {
        const Step step(analytics, "PopulateRepositories");
        co_await spinner.ShowSpinner(PopulateRepositories());
    }
    subscriptions += texts.OnSelectedLocale([this, known = texts.SelectedLocale()](const QString& code) mutable {
        if (std::exchange(known, code) != code) All(PopulateRepositories()).Detach();
    });
    subscriptions += dataPacks.Applied.Subscribe([this] { news.Get().Detach(); });  // it names players
    {
        const Step step(analytics, "CheckTutorial");
        co_await ShowFirstScreen();
    }
    timers.Init();
    {
        const Step step(analytics, "PopulateScheduledFixtures");
        ticker.PopulateScheduledFixtures();
    }
    {
        const Step step(analytics, "CreateMatchPreparationTasks");
        preparation.CreateMatchPreparationTasks();
    }
    {
        const Step step(analytics, "InitializeNewsFeed");
        InitializeNewsFeed().Detach();
    }
    LogLeaving("sessionStartingRetired", "countRetired", players.GetRetiredPlayers());
    LogLeaving("sessionStartingExpired", "countExpired", players.GetExpiredContractPlayers());
    subscriptions += updateSquad.Subscribe([this](const auto& event) { OnUpdateSquad(event); });
    players.RetirePlayers().Detach();
    players.ExpirePlayers().Detach();
    subscriptions += minutes.Subscribe([this](const auto&) { FollowTheDays(); });
}

// The game may stay open for days. Nobody is given a ticket in the middle of something.
void GameEntryPoint::FollowTheDays() {
    if (!players.GetRetiredPlayers().empty()) players.RetirePlayers().Detach();
    if (!players.GetExpiredContractPlayers().empty()) players.ExpirePlayers().Detach();
    if (welcome.IsNewDay() && navigator.GetTopScreenID() == ScreenViewID::ClubOverviewScreen &&
        !navigator.GetModalCount())
        welcome.CheckStreaks().Detach();
}

// A newcomer goes on where the tour has left him.
Task<> GameEntryPoint::ShowFirstScreen() {
    if (!tour.skipOnboardingTutorial) {
        if (tour.wipeProgressOnStart) co_await spinner.ShowSpinner(tutorial.ClearTutorialHistory());
        if (co_await spinner.ShowSpinner(tutorial.CheckForPartiallyCompletedTutorial())) co_return;
    }
    const auto first = navigator.InitialScreenToShow();
    if (pages.Has(EnumName(first)))
        navigator.ShowScreen(first, navigator.InitialScreenData()).Detach();
    else
        navigator.ShowScreen(ScreenViewID::ClubOverviewScreen).Detach();
}

std::vector<Task<>> GameEntryPoint::PopulateRepositories() { return {objectives.Refresh(), inbox.Get(), GetNews()}; }

// The two go out together, as there is hardly ever anybody to be found.
Task<> GameEntryPoint::GetNews() {
    const auto haveCome = newsFeed.FindNewManagers();
    co_await news.Get();
    if (co_await haveCome) co_await news.Get();  // with theirs
}

// From then on the server tells of auctions, news and experience.
Task<> GameEntryPoint::InitializeNewsFeed() {
    co_await rpc.Connect();
    newsFeed.Subscribe();
    subscriptions += rpc.SocketReplaced.Subscribe([this] {
        JoinUpdates().Detach();
        catchingUp.Clear();
        CatchUp().Detach(catchingUp);
    });
    co_await JoinUpdates();
}

// All that a view model and its parts fetch.
static void Collect(QObject* part, std::vector<QPointer<Fetching>>& found, QSet<QObject*>& seen) {
    if (!part || seen.contains(part)) return;
    seen << part;
    if (auto* fetching = qobject_cast<Fetching*>(part)) return found.emplace_back(fetching), void();
    const auto* type = part->metaObject();
    for (int i = QObject::staticMetaObject.propertyCount(); i < type->propertyCount(); ++i) {
        const auto property = type->property(i);
        if (property.isConstant() && property.metaType().flags() & QMetaType::PointerToQObject)
            Collect(property.read(part).value<QObject*>(), found, seen);
    }
}

// The server may have told of changes while nobody listened. What the player looks at comes first, and nothing shows
// that it is fetched.
Task<> GameEntryPoint::CatchUp() {
    std::vector<QPointer<Fetching>> shown;
    QSet<QObject*> seen;
    for (const auto* container : containers.instances)
        for (const auto* view : container->findChildren<View*>(Qt::FindDirectChildrenOnly))
            if (view->IsSeen().value() && !view->IsDestroyed()) Collect(view->viewModel, shown, seen);
    for (const auto& fetching : shown)
        if (fetching) fetching->again();
    co_await All(objectives.Refresh(), inbox.CatchUp(), GetNews(), economy.RefreshWallet(), ReloadSquad(false));
}

Task<> GameEntryPoint::JoinUpdates() {
    return WithoutResult(rpc.SocketRpcAsync("rpc_join_async_updator", user.GetUserId().toUtf8()));
}

void GameEntryPoint::LogLeaving(const char* event, const char* count, const IPlayerRepository::Players& leaving) {
    QStringList ratings, ages;
    for (const auto& player : leaving) {
        ratings << QString::number(player->Rating, 'f', 0);
        ages << QString::number(player->Age);
    }
    analytics.LogEvent(event, "",
                       EventParameters{{count, QString::number(leaving.size())},
                                       {"ratingArray", ratings.join(',')},
                                       {"ageArray", ages.join(',')}});
}

void GameEntryPoint::OnUpdateSquad(const UpdateSquadEvent& event) {
    if (!event.ShowModal) return ReloadSquad(false).Detach();
    CustomModalParams params;
    params.Title = texts.LocalizeAsync("update-squad");
    params.Message = texts.LocalizeAsync("update-squad-message");
    params.ConfirmButtonText = params.Title;
    params.OnConfirm = [this] { ReloadSquad(true).Detach(); };
    navigator.ShowModal(ModalViewID::CustomModal, params).Detach();
}

Task<> GameEntryPoint::ReloadSquad(bool thenShowClub) {
    const QString id = user.GetUserId();
    co_await clubs.GetSquad(id, false);
    co_await clubs.GetClubsPlayers(id);
    co_await players.GetClubsPlayers(id);
    if (thenShowClub) navigator.ShowScreen(ScreenViewID::ClubOverviewScreen).Detach();
}
