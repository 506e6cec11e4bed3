/*
 * Takes the player into a match, back into it after a lost connection, and out again. Reset begins
 * each attempt: it renews thisMatch, and coroutines that waited meanwhile compare their own copy
 * with it to see whether their match is still the current one. Failures while joining end in a
 * toast; those of a running match go through OnError, which either rejoins or goes home by way of
 * GoHome and LeaveMatch. Leaving then reloads what the match may have changed. Replays use the
 * same data, filled from the match report.
 */
#include "match/MatchRepository.h"

#include "FailureText.h"
#include "ServerError.h"
#include "ServerLink.h"
#include "parameters/ModalParams.h"

using GWDConstants::CompetitionType;
using std::chrono::seconds;
using UIConstants::ModalViewID;

// Limits how long GoHome waits for LeaveMatch before the scene changes anyway.
static constexpr seconds longestGoodbye{10};
// Rejoin tries again every two seconds for this long, so about 15 times if each attempt fails at
// once. It is a double because it is added to the loop's time.
static constexpr double longestAbsence = 30;  // seconds

MatchRepository::MatchRepository(MatchState& state, MatchEventQueue& events, IMatchService& service,
                                 const Neighbours& neighbours, const FixtureState& fixtures, const PlayerState& players,
                                 const ClubState& clubs, Navigator& navigator, LoadingSpinnerViewModel& loadingSpinner,
                                 ILocalizer& texts, const Broker<RequestSceneChangeEvent>& sceneChange,
                                 const GlobalSettingsScriptable& settings, MainLoop& loop, const Clock& clock)
    : state(state),
      data(state.GetData()),
      events(events),
      service(service),
      neighbours(neighbours),
      fixtures(fixtures),
      players(players),
      navigator(navigator),
      loadingSpinner(loadingSpinner),
      texts(texts),
      sceneChange(sceneChange),
      settings(settings),
      loop(loop),
      clock(clock),
      startMapper(data, clubs, players),
      statsMapper(data),
      halfTimeMapper(data),
      tacticsPauseMapper(data) {
    // Being called from the constructor, this runs the version of this very class, even if another
    // one derives from it.
    InitHandlers();
}

// The socket tells everything on the main loop, in the order in which it happened.
void MatchRepository::InitHandlers() {
    // Drops earlier subscriptions, so a second call doesn't have each message handled twice.
    listening.Clear();
    listening += service.Connected.Subscribe([this] {
        Log.Info("Socket connected.");
        data.ConnectionStatus = MatchStateData::Connection::Connected;
    });
    listening += service.Closed.Subscribe([this] {
        Log.Info("Socket closed.");
        data.ConnectionStatus = MatchStateData::Connection::NotConnected;
    });
    listening += service.ReceivedError.Subscribe([this](const auto& failure) { OnError(failure); });
    listening += service.ReceivedMatchState.Subscribe([this](const auto& message) { OnMatchStateRecieved(message); });
    listening += service.ReceivedMatchPresence.Subscribe([](const Wire::MatchPresence& presence) {
        for (const auto& user : presence.Joins) Log.Info("Received match presence - User Joined: " + user.UserId);
        for (const auto& user : presence.Leaves) Log.Info("Received match presence - User Left: " + user.UserId);
    });
}

void MatchRepository::Reset() {
    // Renewed first, so that whatever still runs for the old match finds its token out of date.
    thisMatch = matches.Next();
    // A download for the old match returns without clearing this flag, so it has to be cleared
    // here or the next match would never fetch its players.
    isFetchingPlayers = false;
    events.Drop();
    ForgetChanges();
    state.ResetData();
}

Task<> MatchRepository::Join(MatchMode matchMode, int fixtureId, bool anyMatch, int startMatchTime,
                             bool penaltiesForced) {
    Reset();
    data.Mode = matchMode;
    auto fixture = fixtures.GetFixtureByID(fixtureId);
    if (!fixture) {
        co_await neighbours.fixtures.GetFixtureByID(fixtureId);
        // Looks again in the fixture state, where the download has put the fixture if it exists.
        fixture = fixtures.GetFixtureByID(fixtureId);
    }
    if (!fixture) throw std::runtime_error("there is no such fixture");
    data.Fixture = fixture;
    // The other modes need only the fixture; no server match is joined for them.
    if (matchMode != MatchMode::PlayMatch) co_return;
    Log.Info(QString::number(fixtureId));
    const auto match = co_await service.GetAndJoinMatch(fixtureId, anyMatch, startMatchTime, penaltiesForced);
    // OnError ignores failures while this id is empty, so from here on a broken line leads to a
    // rejoin.
    data.MatchHandlerId = match.value().Id;
}

Task<bool> MatchRepository::GetAndJoinMatch(MatchMode matchMode, int fixtureId, bool anyMatch, int startMatchTime,
                                            bool penaltiesForced) {
    if (IsOnTheWay()) co_return true;
    co_return co_await Enter(Join(matchMode, fixtureId, anyMatch, startMatchTime, penaltiesForced));
}

Task<bool> MatchRepository::JoinEventMatch(QString eventLeaderboardID, QString homeClubID, QString awayClubID,
                                           int startMatchTime, bool fakeOpponent) {
    // Kept for Rejoin, which is given only the mode and a fixture id and couldn't otherwise ask
    // for the same event match.
    eventMatch = {eventLeaderboardID, homeClubID, awayClubID, startMatchTime, fakeOpponent};
    co_return co_await Enter(JoinEvent());
}

bool MatchRepository::IsOnTheWay() const {
    const bool is = service.IsConnected() || service.IsConnecting();
    if (is) Log.Info("Socket is already connected or connecting.");
    return is;
}

Task<> MatchRepository::JoinEvent() {
    Reset();
    data.Mode = MatchMode::EventMatch;
    data.EventLeaderboardID = eventMatch->leaderboardId;
    // An event match has no stored fixture, yet LeaveMatch and OnError read data.Fixture without
    // testing for null. This one stands in, and its id of -1 isn't used when an event match is
    // rejoined.
    data.Fixture = std::make_shared<Fixture>();
    data.Fixture->ID = -1;
    data.Fixture->FixtureCompetitionType = CompetitionType::Event;
    const auto match =
        co_await service.JoinEventMatch(eventMatch->leaderboardId, eventMatch->homeClubId, eventMatch->awayClubId,
                                        eventMatch->startMatchTime, eventMatch->fakeOpponent);
    data.MatchHandlerId = match.value().Id;
    Log.Debug("Event match id: " + data.MatchHandlerId);
}

// Who has left meanwhile hears nothing of a failure.
Task<bool> MatchRepository::Enter(Task<> joining) {
    // Read once the joining has begun, because the Reset in Join and JoinEvent replaces thisMatch.
    const auto match = thisMatch;
    try {
        co_await joining;
        co_return true;
    } catch (const std::exception& error) {
        Log.Error(QString("Error while joining %1match: %2")
                      .arg(data.Mode == MatchMode::EventMatch ? "event " : "", error.what()));
        if (match.IsLatest()) {
            navigator.Toast(texts.LocalizeAsync("live-matches-failed-to-join") + " " + FailureText(error, texts));
            service.Disconnect().Detach();  // an open line would look like the way in
        }
        co_return false;
    }
}

// The match scene and a lost connection may both ask.
Task<bool> MatchRepository::ReconnectToMatch(MatchMode mode, int fixtureId) {
    // While an attempt runs, a second caller gets the same task, so two attempts never reset each
    // other's match.
    if (!rejoining || rejoining->IsDone()) rejoining = Rejoin(mode, fixtureId);
    return *rejoining;
}

// A line that breaks is often back within seconds.
Task<bool> MatchRepository::Rejoin(MatchMode mode, int fixtureId) {
    if (IsOnTheWay()) co_return true;
    for (const double end = loop.Time() + longestAbsence;;) {
        auto joining = mode == MatchMode::EventMatch ? JoinEvent() : Join(mode, fixtureId, true, 0, false);
        // Each attempt resets the match and so has its own token, which is why it is taken inside
        // the loop and after the call.
        const auto match = thisMatch;
        try {
            co_await joining;
            co_return true;
        } catch (const std::exception& error) {
            Log.Error(QString("Error while re-joining match: ") + error.what());
        }
        // Only a league or cup style match with a fixture can be looked up this way, and the check
        // comes after the handler because co_await isn't allowed in a catch block.
        const bool hasEnded = match.IsLatest() && mode == MatchMode::PlayMatch && co_await HasEnded(fixtureId);
        if (!hasEnded && loop.Time() < end) co_await loop.Delay(seconds(2));
        // Both the lookup and the delay give the player time to leave or to join another match;
        // then this attempt ends quietly.
        if (!match.IsLatest()) co_return false;
        if (hasEnded) {
            const auto showReport = [this, fixtureId] {
                navigator.ShowModal(ModalViewID::MatchReportModal, fixtureId).Detach();
            };
            GoHome(showReport).Detach();
            co_return false;
        }
        if (loop.Time() >= end) break;
    }
    const std::runtime_error failure("Error while re-joining match..");
    Log.Error(failure.what());
    HandleError(std::make_exception_ptr(failure), ErrorHandling::LeaveMatch).Detach();
    co_return false;
}

// Perhaps while the player was away.
Task<bool> MatchRepository::HasEnded(int fixtureId) {
    try {
        co_await neighbours.fixtures.GetFixtureByID(fixtureId);
    } catch (const std::exception& error) {
        // Without a fresh fixture the stored one decides, so a failed download usually means
        // another attempt at joining.
        Log.Error(error.what());
    }
    const auto fixture = fixtures.GetFixtureByID(fixtureId);
    co_return fixture && fixture->HasFinished();
}

// A match that only lost its connection goes on with a new one.
void MatchRepository::OnError(const std::exception_ptr& failure) {
    Log.Error(Describe(failure));
    // Who is on the way in hears it there, and after the last word there is nothing to miss.
    if (data.MatchHandlerId.isEmpty() || data.CurrentMatchStatus == MatchStatus::Done) return;
    try {
        // Thrown again to sort it by type. A ConnectionError in a match that isn't over leads to a
        // rejoin; anything else, and a connection lost after the end, falls through to HandleError
        // below.
        std::rethrow_exception(failure);
    } catch (const ConnectionError&) {
        data.ConnectionStatus = MatchStateData::Connection::NotConnected;  // the new start resets it without a word
        if (!data.IsOver()) {
            if (!unanswered.empty()) navigator.Toast(texts.LocalizeAsync("live-matches-change-unsure"));
            return ReconnectToMatch(data.Mode, data.Fixture->ID).Detach();
        }
    } catch (...) {
    }
    HandleError(failure, ErrorHandling::LeaveMatch).Detach();
}

Task<> MatchRepository::HandleError(std::exception_ptr failure, ErrorHandling handling) {
    // Lets the caller finish first, since the steps below may leave the match in which the failure
    // arose.
    co_await loop.NextFrame();
    if (handling == ErrorHandling::OnlyLog) {
        const QString message = MessageOf(failure);
        Log.Error(message.isEmpty() ? "An unexpected error occured." : message);
        Log.Error(KindOf(failure));
        navigator.Toast(message.isEmpty() ? texts.LocalizeAsync("live-matches-an-unexpected-error-occurred")
                                          : FailureText(failure, texts));
        co_return;
    }
    co_await GoHome(
        [this, failure] { navigator.ShowModal(ModalViewID::ErrorModal, ErrorModalParam(failure, {})).Detach(); });
}

Task<> MatchRepository::GoHome(std::function<void()> then) {
    // Several failures can come together. The first one leads home and the rest return here, so
    // the scene changes once and only the first callback runs.
    if (givingUp) co_return;
    const Raised flag(givingUp);
    const Departure departure(loadingSpinner);
    // Nobody has to stay in a dead match, whatever fails on the way out.
    try {
        // Running out of time and failing are both just logged, so the scene change below follows
        // either way.
        co_await Within(&loop, longestGoodbye, LeaveMatch());
    } catch (const std::exception&) {
        Log.Error(Describe(std::current_exception()));
    }
    sceneChange.Publish(
        {.newSceneName = settings.gameScene, .wipeNavigator = true, .callbackOnChange = std::move(then)});
}

// Keeps an exception from one step of leaving from stopping the next. The complaint is logged only
// for a ServerError, the description for each failure.
static Task<> Logged(Task<> step, const char* complaint) {
    try {
        co_await std::move(step);
    } catch (const std::exception& error) {
        if (dynamic_cast<const ServerError*>(&error)) Log.Error(complaint);
        Log.Error(Describe(std::current_exception()));
    }
}

Task<> MatchRepository::LeaveMatch() {
    thisMatch = matches.Next();  // also for who is on the way back in
    // Emptied before the first wait, so that OnError doesn't take the closing of the line for a
    // lost connection and rejoin.
    const QString id = std::exchange(data.MatchHandlerId, QString(""));
    if (data.Mode != MatchMode::WatchHighlights) {  // a replay runs without the server
        if (id.isEmpty())
            Log.Warn("Attempted to a match with a null or empty matchID");
        else
            co_await Logged(service.LeaveMatch(id), "Failed to leave match");
        co_await Logged(service.Disconnect(), "Failed to disconnect match socket");
    }
    // Both are read before Reset, which clears the match data.
    const int fixtureId = data.Fixture->ID;
    const auto competition = data.Fixture->FixtureCompetitionType.Get();
    Reset();
    co_await Logged(RefreshAfterMatch(fixtureId, competition), "Failed to refresh after the match");
}

Task<> MatchRepository::RefreshAfterMatch(int fixtureId, CompetitionType competition) {
    const auto club = neighbours.clubs.GetUsersClub();
    std::vector<Task<>> loading;
    if (const auto fixture = fixtures.GetFixtureByID(fixtureId)) {
        // Reset has just emptied the match data, so the fixture is put back before it is loaded
        // anew.
        data.Fixture = fixture;
        loading.push_back(WithoutResult(neighbours.fixtures.GetFixtureByID(fixtureId)));
    }
    // Without a club only the fixture is refreshed. With one, its players are loaded too, and the
    // table or the cup ladder that belongs to the competition.
    if (club) {
        const auto& competitions = club->competitions;
        loading.push_back(WithoutResult(neighbours.players.GetClubsPlayers(club->ClubID)));
        if (fixtureId > 0 && competition == CompetitionType::League)
            loading.push_back(
                WithoutResult(neighbours.leagues.GetLeagueStandings(competitions.DomesticLeague.LeagueID)));
        if (competition == CompetitionType::Euro)
            loading.push_back(neighbours.tournaments.GetChampionsCupLadder(competitions.ChampionsCup.ChampionsCupID,
                                                                           competitions.ChampionsCup.KnockoutID));
        if (competition == CompetitionType::Cup)
            loading.push_back(neighbours.tournaments.GetCupLadder(competitions.DomesticCup.CupID));
    }
    co_await All(std::move(loading));
}

Task<> MatchRepository::DownloadPlayers() {
    const auto club = neighbours.clubs.GetUsersClub();
    std::vector<QString> opponents;
    // In the user's own match this leaves the other club alone; someone who only looks on gets
    // both.
    for (const auto* team : {&data.HomeTeam, &data.AwayTeam})
        if (!club || team->clubUid != club->ClubID.Get()) opponents.push_back(team->clubUid);
    if (!opponents.empty()) co_await neighbours.clubs.GetClubs(opponents);
    for (const auto* team : {&data.HomeTeam, &data.AwayTeam}) {
        auto ids = team->squad.GetLineUpPlayerIDs();
        // An id of 0 is a place without a player and can't be asked for.
        std::erase(ids, 0);
        if (!ids.empty()) co_await neighbours.players.GetBulkPlayers(ids);
    }
}

Task<> MatchRepository::FetchMatchPlayers() {
    if (isFetchingPlayers) {
        Log.Warn("FetchMatchPlayers called while already in progress. Ignoring.");
        co_return;
    }
    isFetchingPlayers = true;
    const auto match = thisMatch;
    std::exception_ptr failure;
    try {
        co_await DownloadPlayers();
    } catch (...) {
        // Kept until the flag below has been cleared; thrown at once, it would leave the flag set
        // and block later downloads.
        failure = std::current_exception();
    }
    // The flag isn't touched here, because Reset has cleared it already and a download for the new
    // match may have raised it again.
    if (!match.IsLatest()) co_return;
    isFetchingPlayers = false;
    if (failure) std::rethrow_exception(failure);
    // Replaces the players built from the message by those of the player state. Whoever isn't
    // found there keeps the player he had.
    const auto link = [this](const MatchTeamData& team, const char* side) {
        for (const auto& entry : team.squad.Lineup) {
            if (entry->PlayerInstanceId == 0)
                Log.Error(QString("Null Player Instance ID for %1 Team").arg(side));
            else if (const auto player = players.GetPlayerByID(entry->PlayerInstanceId))
                entry->Player = player;
        }
    };
    link(data.HomeTeam, "Home");
    link(data.AwayTeam, "Away");
}

void MatchRepository::AddMatchEvents(std::vector<ServerTypes::MatchEventWrapper> matchevents, bool historicEvents) {
    historicEvents ? events.AddHistory(matchevents) : events.Add(matchevents);
}

static void SetTeam(MatchTeamData& to, const QString& clubId, const MatchTeam& report) {
    to.Reset();
    to.clubUid = to.userUid = clubId;
    to.connected = true;
    to.squad.Formation = report.Squad->Formation;
    for (const auto& [id, player] : report.Players) {
        const auto entry = std::make_shared<MatchLineupPlayer>();
        entry->PlayerInstanceId = id;
        entry->Player = player;
        to.squad.Lineup.Add(entry);
    }
}

// Needs data.Fixture, so a join in the highlights mode has to come first. The report fills both
// teams, and Initialized is set only after the players have been fetched.
Task<> MatchRepository::PrepareHighlights() {
    const auto match = thisMatch;
    const auto fixture = co_await neighbours.fixtures.GetMatchReportData(data.Fixture->ID, true);
    if (!match.IsLatest()) co_return;
    const auto report = fixture ? fixture->Match.Get() : nullptr;
    if (!report || !report->MatchOverview || !report->HomeTeam || !report->AwayTeam)
        throw std::runtime_error("this match has no report");
    SetTeam(data.HomeTeam, fixture->HomeID, *report->HomeTeam.Get());
    SetTeam(data.AwayTeam, fixture->AwayID, *report->AwayTeam.Get());
    co_await FetchMatchPlayers();
    if (match.IsLatest()) data.Initialized = true;
}

Task<> MatchRepository::SetupHighlights() {
    try {
        co_await PrepareHighlights();
    } catch (const std::exception&) {
        HandleError(std::current_exception(), ErrorHandling::LeaveMatch).Detach();
        // Thrown on so that the caller doesn't go ahead with the replay, while the way home runs
        // by itself.
        throw;
    }
}
