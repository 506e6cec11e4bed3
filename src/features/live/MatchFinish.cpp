/*
 * Brings a match to its end for the player and takes him back to the game. After full time it
 * waits behind a spinner for the server's verdict; once the match is done it works out the result,
 * plays the crowd and opens the closing modal. Leaving is a path of its own, with a question first
 * when it would forfeit an event's match. The waits read the match's state again and again, so
 * they end by themselves when it changes.
 */
#include "MatchFinish.h"

#include <QGuiApplication>
#include <QStyleHints>

#include "helpers/HelperTexts.h"
#include "log.h"
#include "one_at_a_time.h"

using GWDConstants::FixtureStatus;
using UIConstants::ModalViewID;
using UIConstants::ScreenViewID;

// Upper limits for waiting on the server, so that silence from it can't hold the player on this
// screen.
static constexpr double longestVerdict = 20, longestGoodbye = 10;  // seconds

MatchFinish::MatchFinish(MatchState& match, MatchBoard& board, const FixtureState& fixtures, const UserState& user,
                         IMatchRepository& repository, IMatchService& service,
                         IEventLeaderboardsRepository& leaderboards, Navigator& navigator,
                         LoadingSpinnerViewModel& spinner, MatchDayAudioController& audio, IAnalyticsHandler& analytics,
                         ILocalizer& texts, const Broker<RequestSceneChangeEvent>& sceneChange,
                         const GlobalSettingsScriptable& settings, MainLoop& loop)
    : match(match.GetData()),
      board(board),
      fixtures(fixtures),
      user(user),
      repository(repository),
      service(service),
      leaderboards(leaderboards),
      navigator(navigator),
      spinner(spinner),
      audio(audio),
      analytics(analytics),
      texts(texts),
      sceneChange(sceneChange),
      settings(settings),
      loop(loop) {}

// A last goal is told to its end before anything lies over it.
Task<> MatchFinish::AwaitResult() {
    co_await loop.Until([this] { return !match.IsPaused; });
    co_await spinner.ShowSpinner(UntilResult());
}

// The server's last word comes without a result when that couldn't be saved, and never after a lost connection.
Task<> MatchFinish::UntilResult() {
    // Lives in the coroutine's frame, so the subscription may refer to it for as long as the wait
    // lasts. It is declared first and therefore outlives the subscription.
    bool over = false;
    const auto listening = service.ReceivedMatchState.Subscribe([&over](const Wire::MatchData& message) {
        // Once set it stays set, whatever messages follow.
        over |= ServerTypes::OpCode(message.OpCode) == ServerTypes::OpCode::DONE;
    });
    const double end = loop.Time() + longestVerdict;
    // Four ways out: the status moves on from full time, the server says it is done, twenty
    // seconds pass, or the connection goes.
    co_await loop.Until([this, end, &over] {
        return match.CurrentMatchStatus != Status::FullTime || over || loop.Time() >= end ||
               match.ConnectionStatus != MatchStateData::Connection::Connected;
    });
}

Task<> MatchFinish::OnMatchDone() {
    co_await loop.Until([this] { return !match.IsPaused; });
    // The status may have changed while a highlight was running, so it is looked at only now.
    if (match.CurrentMatchStatus != Status::Done) co_return;
    navigator.CloseSpecificModal(ModalViewID::ConfirmationModal);  // there is nothing left to forfeit
    board.Recount();
    // The leaderboard is fetched before the modal opens. A failure is logged and the result is
    // still shown.
    if (const QString id = match.LeaderboardId; !id.isEmpty()) {
        try {
            co_await leaderboards.GetLeaderboardByID(id);
        } catch (const std::exception& error) {
            Log.Error(QString("The leaderboard can't be brought up to date: ") + error.what());
        }
    }
    IsEvent() ? OnEventMatchEnded() : OnLiveMatchEnded();
}

void MatchFinish::OnLiveMatchEnded() {
    // The match's fixture and the one in the fixture list may be two objects, so both get the
    // score. The list needn't know the match at all.
    const auto fixture = match.Fixture, known = fixtures.GetFixtureByID(fixture->ID);
    for (const auto& one : {fixture, known}) {
        if (!one) continue;
        one->HomeScore = match.HomeTeam.goals;
        one->AwayScore = match.AwayTeam.goals;
        one->HomePenaltiesScore = match.HomeTeam.penaltyShootoutScore;
        one->AwayPenaltiesScore = match.AwayTeam.penaltyShootoutScore;
    }
    if (known) known->FixtureStatus = FixtureStatus::Completed;
    // The score and the status are written before the fixture is asked for its result. Whoever
    // merely watched gets no modal.
    if (known && known->HasClub(user.GetUserId()))
        ShowEndOfMatchModal(Result(known->GetMatchResultForTeam(user.GetUserId())), false);
    analytics.LogEvent("liveMatchCompleted", "", "");
}

void MatchFinish::OnEventMatchEnded() {
    const bool penalties = match.Fixture->Penalties;
    const auto score = [penalties](const MatchTeamData& team) -> int {
        return penalties ? team.penaltyShootoutScore : team.goals;
    };
    // When the fixture has penalties, the shoot-out alone decides. At 1-1 and 4-5 on penalties
    // ahead is -1; for the away club isHome is false as well, the two agree, and it has won.
    const int ahead = score(match.HomeTeam) - score(match.AwayTeam);
    const bool isHome = user.GetUserId() == match.HomeTeam.clubUid;
    ShowEndOfMatchModal(ahead == 0 ? Result::Draw : (ahead > 0) == isHome ? Result::Win : Result::Loss, true);
}

void MatchFinish::ShowEndOfMatchModal(Result result, bool isEvent) {
    // A draw stays silent.
    if (result == Result::Loss) audio.PlaySound(MatchAudioType::NegativeCrowdReaction);
    if (result == Result::Win) audio.PlaySound(MatchAudioType::PositiveCrowdReaction);
    const auto& [home, away] = std::tie(match.HomeTeam, match.AwayTeam);
    EndOfMatchModalParams params;
    params.Result = result;
    params.IsEvent = isEvent;
    params.PenaltyShootout = match.Fixture->Penalties;
    if (isEvent) {
        // The points belong to the user's own side, while the score below names the home side
        // first, wherever he plays.
        params.PointsWon = user.GetUserId() == home.clubUid ? match.LeaderboardHomePoints : match.LeaderboardAwayPoints;
        params.LeaderboardId = match.LeaderboardId;
    }
    const auto score = [this](int ours, int theirs) { return HelperStrings::ScoreText(texts, ours, theirs); };
    params.scoreText = params.PenaltyShootout ? score(home.penaltyShootoutScore, away.penaltyShootoutScore)
                                              : score(home.goals, away.goals);
    params.homeID = home.clubUid;
    params.awayID = away.clubUid;
    // Detached, because nothing here depends on how the modal is closed.
    navigator.ShowModal(ModalViewID::EndOfMatchModal, params).Detach();
}

void MatchFinish::Leave() { IsForfeit() ? Ask().Detach() : LeaveMatch().Detach(); }

Task<> MatchFinish::Ask() {
    // A second press while the question is open does nothing.
    if (asking) co_return;
    const Raised flag(asking);
    ConfirmationModalParams question;
    question.titleText = texts.LocalizeAsync("forfeit-match");
    question.confirmationMessage = texts.LocalizeAsync("you-want-to-forfeit-this-match");
    // Leaving runs as a task of its own, so it doesn't have to wait for the question to finish.
    question.onConfirm = [this] { LeaveMatch().Detach(); };
    co_await navigator.ShowModal(ModalViewID::ConfirmationModal, question);
    // The flag stays up for one more double click, so that the second click of a pair, landing
    // after the modal has closed, still counts as part of the question.
    co_await loop.Delay(std::chrono::milliseconds(QGuiApplication::styleHints()->mouseDoubleClickInterval()));
}

Task<> MatchFinish::LeaveMatch() {
    // The home button and the confirmed question both lead here; the flag lets one departure
    // through at a time.
    if (leaving) co_return;
    const Raised flag(leaving);
    const Departure departure(spinner);
    // Taken before the server is told, since the status may change during the goodbye and the
    // analytics want the one he left at.
    const QString status = MatchBoard::Name(match.CurrentMatchStatus);
    // Set before the scene change is published, so that an event's player comes back to its
    // leaderboard.
    if (IsEvent()) navigator.SetInitialScreen(ScreenViewID::EventLeaderboardScreen, match.EventLeaderboardID);
    // Nobody has to stay because the server doesn't answer.
    co_await spinner.ShowSpinner(Within(&loop, std::chrono::duration<double>(longestGoodbye), repository.LeaveMatch()));
    sceneChange.Publish({.newSceneName = settings.gameScene, .wipeNavigator = true});
    analytics.LogEvent("liveMatchLeave", "", EventParameters{{"matchStatus", status}});
}
