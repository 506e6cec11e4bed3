/*
 * Runs the screen of a live match or its replay: the clock, the breaks, the whistles and which
 * tabs may be opened. OnShown prepares the board and the tabs and starts Setup whenever the match
 * data is initialised. From then on OnStatus and OnPauseState react to changes in the match data,
 * while Tick moves the clock in each frame. A tactical pause makes a round trip through that data:
 * the tactics tab leads to AskForPause, which sets the state to Requested, and the later change to
 * Paused opens the tactics. The whistle flags and isSecondHalf make sure that a status told again
 * does not sound again.
 */
#include "MatchDayScreenViewModel.h"

#include "UIRegistry.h"
#include "helpers/HelperTexts.h"
#include "log.h"
#include "match/MatchService.h"

using UIConstants::ModalViewID;
using UIConstants::TabViewID;
using Connection = MatchStateData::Connection;
using Mode = MatchStateData::MatchMode;

// A half-time countdown below this value tells Setup that the break has already begun.
static constexpr int halfTimeLength = 30;  // seconds
// In seconds, counted from the moment the request for a pause has been sent.
static constexpr double longestAnswer = 10;
// The timeline is not among them and stays open in a break. The tactics tab is switched apart from
// these, as it depends on the kind of break.
static const std::array lockedInBreaks{TabViewID::MatchDayScreen_Overview, TabViewID::MatchDayScreen_Ratings,
                                       TabViewID::MatchDayScreen_MatchStats, TabViewID::GenericFixturesTab};

MatchDayScreenViewModel::MatchDayScreenViewModel(BaseScreenView& view, MatchState& match, MatchBoard& board,
                                                 MatchVoice& voice, MatchFinish& finish, HighlightsReplay& replay,
                                                 MatchDayAudioController& audio, Navigator& navigator,
                                                 LoadingSpinnerViewModel& spinner, ILocalizer& texts, MainLoop& loop,
                                                 Neighbours& neighbours)
    : BaseScreenViewModel(view),
      match(match.GetData()),
      board(board),
      voice(voice),
      finish(finish),
      replay(replay),
      audio(audio),
      navigator(navigator),
      spinner(spinner),
      texts(texts),
      loop(loop),
      neighbours(neighbours),
      tabs(view, {{TabViewID::MatchDayScreen_Overview, "match-overview", true},
                  {TabViewID::MatchDayScreen_MatchStats, "match-figures", true},
                  {TabViewID::MatchDayScreen_Ratings, "match-ratings", true},
                  {TabViewID::MatchDayScreen_Tactics, "tactics", true},
                  {TabViewID::MatchDayScreen_Timeline, "match-timeline", true},
                  {TabViewID::GenericFixturesTab, "fixtures", true}}) {
    pauses.setBinding([this] { return this->match.UsersRemainingPauses.Get(); });
    // A replay needs no connection, a finished match has nothing more to wait for, and on the way
    // out the loss no longer matters.
    lost.setBinding([this] {
        return this->match.ConnectionStatus != Connection::Connected && !IsReplay() && !this->match.IsOver() &&
               !this->spinner.departing;
    });
    // Below zero means that no countdown is running, since 0 is a value a countdown can reach.
    breakSeconds = -1;
    breakSide = -1;
}

Task<> MatchDayScreenViewModel::OnShown(MatchDayScreenParams params) {
    // The key is copied into the binding, which outlives the parameters. A key of one character or
    // none gives an empty name.
    competition.setBinding(
        [this, key = params.CompetitionNameKey] { return key.size() > 1 ? texts.LocalizeAsync(key) : QString(); });
    view.CreateSubscription(neighbours.settings.GetData().SfxEnabled,
                            [this](bool enabled) { audio.ApplyAudioSettings(enabled); });
    view.CreateSubscription(neighbours.back, [this](const auto&) { leave(); });
    board.ShowTeams();
    InitialiseTabController();
    board.Follow();
    // This can happen more than once for a shown screen, so Setup must be able to run again.
    view.CreateSubscription(match.Initialized, [this](bool initialized) {
        if (initialized) Setup();
    });
    view.CreateSubscription(match.AwaitingTacticalChange, [this](bool awaiting) {
        if (awaiting) spinner.ShowSpinner(AwaitChange()).Detach(view.showingTasks);
    });
    if (match.Mode == Mode::PlayMatch) CountJoined();
    AnnounceOwnMatch().Detach(view.showingTasks);
    // The board already follows the events here, so what the replay adds later is counted like the
    // events of a live match.
    if (IsReplay()) replay.SetupHighlights().Detach(view.showingTasks);
    voice.Follow();
    co_return;
}

// Looked at in each frame: a new start of the match resets the flag, and tells nobody.
Task<> MatchDayScreenViewModel::AwaitChange() {
    co_await loop.Until([this] { return !match.AwaitingTacticalChange; });
}

// Who is at another match hears it here: what tells it everywhere else rests meanwhile.
Task<> MatchDayScreenViewModel::AnnounceOwnMatch() {
    const auto next = neighbours.fixtures.GetNextFixturesFromState(1, neighbours.user.GetUserId());
    // Nothing is announced when there is no next fixture, when it is the one on this screen, or
    // when its time has already come.
    if (next.empty() || next[0]->ID == match.Fixture->ID || next[0]->HasElapsed(neighbours.clock.Now())) co_return;
    // The fixture is held by the lambda itself, and the clock is asked again each time. The task
    // belongs to the shown view.
    co_await loop.Until([this, own = next[0]] { return own->HasElapsed(neighbours.clock.Now()); });
    navigator.Toast(HelperStrings::CompetitionText(texts, next[0]->FixtureCompetitionType) + ": " +
                    texts.LocalizeAsync("fixture-starting-soon"));
}

// Once for each match, however often its screen is shown.
void MatchDayScreenViewModel::CountJoined() {
    static const QString key = "LastMatchJoined";
    const int fixtureId = match.Fixture->ID;
    // The id of the last match joined is kept in the preferences, so opening the same match again
    // changes no statistic.
    if (neighbours.preferences.GetInt(key) == fixtureId) return;
    neighbours.preferences.Set(key, fixtureId);
    neighbours.objectives.UpdateAchievementWithStat("liveMatchesJoined", 1);
}

void MatchDayScreenViewModel::OnClose() {
    // The status, the clock and the sounds must not go on working for a closed screen.
    setup.Clear();
    countdown.reset();
    replay.Stop();
    // A replay has not joined anything on the server, and without a connection there is nobody to
    // tell. The task is not tied to the view, which is closing.
    if (!IsReplay() && match.ConnectionStatus == Connection::Connected) neighbours.repository.LeaveMatch().Detach();
}

void MatchDayScreenViewModel::openSettings() { navigator.ShowModal(ModalViewID::SettingsModal).Detach(); }

// It asks what the home button asks. Who closes it once more means it, unless that was a double click.
bool MatchDayScreenViewModel::mayClose() {
    // Without a forfeit the answer is true at once. Otherwise the first call opens the question
    // through leave and answers false. A later call finds the confirmation on top and gets true,
    // but only when finish.IsAsking() is false.
    const bool isAsked = navigator.GetTopModalID() == ModalViewID::ConfirmationModal && !finish.IsAsking();
    if (!finish.IsForfeit() || isAsked) return true;
    leave();
    return false;
}

void MatchDayScreenViewModel::Setup() {
    // Setup runs again after each new initialisation, and the old subscriptions would double every
    // reaction.
    setup.Clear();
    PreloadPhotos();
    // Who comes late has missed the whistles. How late he is, a server may tell some time after it has named the teams.
    setup += match.StateUpToDate.Subscribe([this](bool) {
        // While the match is being told anew its minute and countdown may be half filled.
        if (!match.Initialized) return;
        const float minute = match.CurrentMatchTimeInMins;
        // At minute 0 no flag is set and all whistles are still to come. At minute 46 with 12
        // seconds of break left, the first two count as sounded and the third does not. At minute
        // 60 with a countdown of 0 all three do. The flags are only ever added to here, so a
        // whistle already heard is not forgotten.
        isSecondHalf = minute >= 45;
        matchStartWhistlePlayed |= minute > 0;
        startHalftimeWhistlePlayed |= minute >= 45 && match.HalfTimeCountdown < halfTimeLength;
        endHalfTimeWhistlePlayed |= minute >= 45 && match.HalfTimeCountdown == 0;
    });
    board.ShowTeams();
    // Before the status, which has the last word on the tabs.
    setup += match.TacticsPauseState.Subscribe([this](PauseState state) { OnPauseState(state); });
    setup += match.CurrentMatchStatus.Subscribe([this](Status now) { OnStatus(now); });
    setup += loop.Update.Subscribe([this] { Tick(); });
    setup += match.MatchEvents.ObserveAdd().Subscribe([this](int, const ServerTypes::Matchevent& event) {
        // An old miss that is told again to a latecomer makes no sound.
        if (event.cat == ServerTypes::MatchEventCategory::CAT_EVENT_MISSED1 && board.IsNews())
            audio.PlaySound(MatchAudioType::MissOrSaveReaction);
    });
}

void MatchDayScreenViewModel::PreloadPhotos() {
    // Nobody waits for these pictures; loading them here only gives them a head start over the
    // pages that show them.
    for (const auto* team : {&match.HomeTeam, &match.AwayTeam})
        for (const auto& entry : team->squad.Lineup)
            if (entry->Player)
                neighbours.pictures.LoadImage(entry->PlayerInstanceId, ImageType::Player, entry->Player->PhotoFileName)
                    .Detach();
}

// Between two words of the server the clock goes on by itself.
void MatchDayScreenViewModel::Tick() {
    // The replay keeps its clock through the shoot-out, where a live match stops it.
    const Status now = match.CurrentMatchStatus;
    // In any break the board shows a countdown, also when a highlight is still on.
    if (now != Status::InProgress && !(IsReplay() && now == Status::PenaltyShootout)) return;
    const float frame = float(loop.FrameTime());
    if (!IsReplay() && match.IsPaused) {
        // During a pause of the play the clock runs in real time: 60 seconds of frames add one
        // minute.
        match.CurrentMatchTimeInMins += frame / 60;
    } else if (!IsReplay()) {
        // Without the server the clock stands still instead of running ahead of the match.
        if (match.ConnectionStatus != Connection::Connected) return;
        // Both values go into divisors below.
        if (match.MatchDuration <= 0 || frame <= 0) return;
        const float localFrames = IMatchService::ConvertTickServerToLocal(match.TickRate, frame);
        // The first quotient is match minutes for each real minute: 90 minutes in a duration of
        // 540 give 90 / 9 = 10. With localFrames at 60 the step is 10 / 3600 of a minute, a sixth
        // of a second on the match clock.
        match.CurrentMatchTimeInMins += match.MatchTimeInMins / (match.MatchDuration / 60) / (localFrames * 60);
    }
    // For a replay this method moves nothing and only shows the time found in the match data.
    ShowClock();
}

void MatchDayScreenViewModel::ShowClock() {
    // Cut down to whole seconds: 45.5 minutes are 2730 seconds, shown as 45:30 with the board at
    // minute 45.
    const int seconds = int(match.CurrentMatchTimeInMins * 60);
    timer = QString("%1:%2").arg(seconds / 60, 2, 10, QChar('0')).arg(seconds % 60, 2, 10, QChar('0'));
    // The same 47:10 is added time in the first half and ordinary time in the second, so the half
    // comes from the flag and not from the clock.
    late = seconds >= (isSecondHalf ? 90 : 45) * 60;
    board.minute = seconds / 60;
}

void MatchDayScreenViewModel::Say(const char* key) {
    // The binding keeps the bare pointer, so the key has to be a string literal or live as long as
    // the screen.
    status.setBinding([this, key] { return texts.LocalizeAsync(key); });
}

void MatchDayScreenViewModel::OnStatus(Status now) {
    if (!match.Initialized) return;  // told anew, step by step: where it stands counts when all has come
    late = false;
    // Each status starts without the countdown of the last one; the breaks set up their own below.
    EndCountdown();
    if (now == Status::TacticsPause) return OnTacticsPause();
    // Any other status ends a pause, and a request still waiting for its answer as well. It stands
    // before the switch because OnPauseState may change tab and unlocks the tactics, which the
    // cases below may lock again.
    match.TacticsPauseState = PauseState::NotPaused;
    switch (now) {
        case Status::CountdownToKickOff:
            Say("pre-match");
            FollowCountdown(match.CountdownSeconds, "match-in-the-tunnel", "whistle");
            return OnCountdown(false);
        case Status::InProgress:
            return OnInProgress();
        case Status::HalfTime:
            return OnHalfTime();
        case Status::FullTime:
        case Status::FinishedPenalties:
            return OnMatchFinish();
        case Status::PenaltyShootout:
            Say("penalty-shootout");
            // Done compares with this very text to learn whether the end has been shown, so all
            // places that write or read it must agree.
            timer = "--:--";
            board.ShowKicks();
            return DisableRunningMatchComponents();
        case Status::Done:
            if (timer != "--:--") {  // he has missed the whistle, while the teams were told anew
                Say("full-time");
                timer = "--:--";
            }
            DisableRunningMatchComponents();
            return finish.OnMatchDone().Detach(view.showingTasks);
        default:
            status = MatchBoard::Name(now);
    }
}

void MatchDayScreenViewModel::OnInProgress() {
    Say(isSecondHalf ? "second-half" : "first-half");
    ShowClock();
    OnCountdownOver();
    // The flag of the current half is set and its old value decides. After a tactical pause the
    // status comes back to InProgress, finds the flag set and ends here without a whistle.
    if (std::exchange(isSecondHalf ? endHalfTimeWhistlePlayed : matchStartWhistlePlayed, true)) return;
    // Who is still at the tactics when the second half begins is brought back to the match.
    if (isSecondHalf && !IsReplay() && tabs.CurrentSelectedTab() == TabViewID::MatchDayScreen_Tactics)
        tabs.SelectTab(TabViewID::MatchDayScreen_Overview);
    Whistle();
}

void MatchDayScreenViewModel::OnHalfTime() {
    Say("half-time");
    FollowCountdown(match.HalfTimeCountdown, HasTactics() ? "match-own-break" : "match-break", "whistle");
    // Unlike the countdown to kick-off and the tactical pause, half-time leaves all tabs open.
    OnCountdownOver();
    isSecondHalf = true;               // from now on; the clock alone passes 45 in added time, too
    endHalfTimeWhistlePlayed = false;  // who came just before the break was taken for a latecomer
    // For a latecomer, or when the status is told again, there is no whistle and no jump to
    // another tab.
    if (std::exchange(startHalftimeWhistlePlayed, true)) return;
    Whistle();
    if (HasTactics()) tabs.SelectTab(TabViewID::MatchDayScreen_Tactics);
}

void MatchDayScreenViewModel::OnMatchFinish() {
    // A replay has no result to wait for.
    if (!IsReplay()) finish.AwaitResult().Detach(view.showingTasks);
    DisableRunningMatchComponents();
    audio.PlaySound(MatchAudioType::FullTimeWhistle);
    Say("full-time");
    timer = "--:--";
    board.minute = int(match.CurrentMatchTimeInMins);  // after a sleep the last half comes all at once
}

void MatchDayScreenViewModel::OnTacticsPause() {
    Say("tactics-pause");
    const bool isOwn = match.TacticsPauseClubID.Get() == neighbours.user.GetUserId();
    const int side = match.TacticsPauseClubID.Get() == match.HomeTeam.clubUid ? 0 : 1;
    // Three readers: the club that asked for the pause, its opponent, and somebody who only
    // watches.
    const char* text = isOwn ? "match-own-pause" : HasTactics() ? "match-their-pause" : "match-watched-pause";
    FollowCountdown(match.TacticsPauseCountdown, text, "pause", side);
    // Last, since this change opens the tactics and locks the other tabs through OnPauseState. It
    // also ends the wait in AskForPause without a message.
    match.TacticsPauseState = PauseState::Paused;
}

void MatchDayScreenViewModel::FollowCountdown(Reactive<int>& seconds, const char* text, const char* icon, int side) {
    // As in Say, the text must outlive the call. Only side 1 takes the name of the guests; any
    // other value takes that of the hosts.
    breakText.setBinding([this, text, side] {
        return texts.LocalizeAsync(text, "club", (side == 1 ? board.away : board.home).value()["name"].toString());
    });
    breakIcon = icon;
    breakSide = side;
    breakSpan = 1;
    countdown = seconds.Subscribe([this](int left) {
        // The span is the largest value seen, so a countdown of 30, 29, 28 keeps it at 30 and
        // shows how much is gone. Starting from 1, it can be divided by even when the first value
        // is 0.
        breakSpan = std::max(breakSpan.value(), left);
        breakSeconds = left;
        timer = QString::number(left);
    });
}

void MatchDayScreenViewModel::EndCountdown() {
    countdown.reset();
    breakSeconds = -1;
}

bool MatchDayScreenViewModel::HasTactics() const {
    // An event match always has tactics, a match between clubs only for the two that play it, and
    // every other mode, the replay included, has none.
    if (match.Mode != Mode::PlayMatch) return match.Mode == Mode::EventMatch;
    const auto fixture = neighbours.fixtures.GetFixtureByID(match.Fixture->ID);
    return fixture && fixture->HasClub(neighbours.user.GetUserId());
}

void MatchDayScreenViewModel::InitialiseTabController() {
    // A replay is left with the overview and the timeline.
    tabs.SetTabActive(TabViewID::MatchDayScreen_Ratings, !IsReplay());
    tabs.SetTabActive(TabViewID::MatchDayScreen_MatchStats, !IsReplay());
    tabs.SetTabActive(TabViewID::MatchDayScreen_Tactics, HasTactics());
    tabs.SetTabActive(TabViewID::GenericFixturesTab, match.Mode == Mode::PlayMatch);
    tabs.Initialize([this](TabViewID id, const TabbedScreenController::Action& appearance,
                           const std::any&) { OnTabSelected(id, appearance); },
                    navigator);
}

void MatchDayScreenViewModel::OnTabSelected(TabViewID id, const TabbedScreenController::Action& appearance) {
    // MayOpenTactics has already chosen another tab or asked for a pause when it says no, and
    // shownTab must keep its old value for that.
    if (id == TabViewID::MatchDayScreen_Tactics && !MayOpenTactics()) return;
    std::any data;
    if (id == TabViewID::GenericFixturesTab) {
        const auto fixture = neighbours.fixtures.GetFixtureByID(match.Fixture->ID);
        // An unknown fixture falls back to the league, so the fixtures page is always given a
        // competition.
        data = fixture ? fixture->FixtureCompetitionType.Get() : GWDConstants::CompetitionType::League;
    }
    shownTab = id;
    navigator.ShowTab(tabs.container, id, std::move(data), appearance);
    canShowPlayerCard = id == TabViewID::MatchDayScreen_Overview;
}

// During play the tactics open with the pause that is asked for here.
bool MatchDayScreenViewModel::MayOpenTactics() {
    if (match.TacticsPauseState == PauseState::Paused) return true;  // it may be the last one, or the other side's
    if (match.UsersRemainingPauses < 1) {
        navigator.Toast(texts.LocalizeAsync("match-no-more-pauses"));
        tabs.SelectTab(TabViewID::MatchDayScreen_Overview);
        return false;
    }
    // Half-time needs no pause of its own, and a request that is already on its way must not be
    // sent twice.
    if (match.CurrentMatchStatus == Status::HalfTime || match.TacticsPauseState != PauseState::NotPaused) return true;
    // The click has moved the tab bar to the tactics, but the page of shownTab is still there, so
    // only the bar has to go back.
    tabs.SelectTab(shownTab, false);
    voice.HidePlayer();
    AskForPause().Detach();
    return false;
}

Task<> MatchDayScreenViewModel::AskForPause() {
    // Before the request goes out, because OnPauseState locks the tactics tab on this change and
    // so prevents a second one.
    match.TacticsPauseState = PauseState::Requested;
    const auto isOpen = [this] { return match.TacticsPauseState == PauseState::Requested; };
    try {
        co_await neighbours.repository.RequestTacticsPause(neighbours.user.GetUserId());
        const double end = loop.Time() + longestAnswer;
        // The answer is any change away from Requested, made elsewhere in the match data. The wait
        // ends with it or after ten seconds.
        co_await loop.Until([isOpen, this, end] { return !isOpen() || loop.Time() >= end; });
    } catch (const std::exception& error) {
        Log.Error(QString("The tactical pause can't be asked for: ") + error.what());
    }
    // A failed request also arrives here. If the state has moved on meanwhile it is left alone,
    // and otherwise it goes back to NotPaused, which frees the tab again.
    if (!isOpen()) co_return;
    match.TacticsPauseState = PauseState::NotPaused;
    navigator.Toast(texts.LocalizeAsync("failure-no-answer"));
}

void MatchDayScreenViewModel::OnPauseState(PauseState state) {
    // In the order of PauseState, whose value is the index.
    static const char* names[] = {"NotPaused", "Requested", "Scheduled", "Paused"};
    Log.Info(QString("TACTICS PAUSE STATE %1").arg(names[int(state)]));
    const auto tactics = TabViewID::MatchDayScreen_Tactics;
    if (state == PauseState::NotPaused) {
        // Comparing with shownTab spares the overview from being opened a second time.
        if (shownTab != TabViewID::MatchDayScreen_Overview) tabs.SelectTab(TabViewID::MatchDayScreen_Overview);
        tabs.SetTabInteractable(tactics, true);
    } else if (state != PauseState::Paused) {
        // Requested and Scheduled: the pause is coming, so there is nothing more to ask for.
        tabs.SetTabInteractable(tactics, false);
    } else if (HasTactics()) {
        // The page is opened directly and not by way of OnTabSelected, so shownTab and
        // canShowPlayerCard have to be set here as well.
        tabs.SelectTab(tactics, false);
        shownTab = tactics;
        canShowPlayerCard = false;
        navigator.ShowTab(tabs.container, tactics);
        // After the tactics page is open, the tabs listed in lockedInBreaks are shut and the
        // tactics stay usable.
        OnCountdown(true);
    }
}

void MatchDayScreenViewModel::OnCountdown(bool tacticsPause) {
    for (const auto id : lockedInBreaks) tabs.SetTabInteractable(id, false);
    tabs.SetTabInteractable(TabViewID::MatchDayScreen_Tactics, tacticsPause);
}

void MatchDayScreenViewModel::OnCountdownOver() {
    for (const auto id : lockedInBreaks) tabs.SetTabInteractable(id, true);
    tabs.SetTabInteractable(TabViewID::MatchDayScreen_Tactics, true);
}

void MatchDayScreenViewModel::DisableRunningMatchComponents() {
    OnCountdownOver();  // who lost the line in a break comes back after it
    // The player is taken off the tactics before that tab is locked, so he does not stay on a page
    // he can no longer use.
    if (tabs.CurrentSelectedTab() == TabViewID::MatchDayScreen_Tactics)
        tabs.SelectTab(TabViewID::MatchDayScreen_Overview);
    // It must come after OnCountdownOver, which unlocks this tab along with the others.
    tabs.SetTabInteractable(TabViewID::MatchDayScreen_Tactics, false);
}
