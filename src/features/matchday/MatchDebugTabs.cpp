/*
 * Lets a developer join a match by its ID and spoil the first player of the line-up, to see how
 * the preparation checks react. OnShown puts the fixture's ID into a text property; the join
 * buttons pass in their own text, which is checked before Join asks the server and changes the
 * scene. The player changes go through FirstPlayer and are written straight into the local player
 * state, while ChangeTime goes to the server.
 */
#include "MatchDebugTabs.h"

#include "log.h"

using namespace std::chrono_literals;

MatchDebugTabViewModel::MatchDebugTabViewModel(BaseTabView& view, const MatchDebugServices& services)
    : MatchTabViewModel(view, services.fixtures), debug(services) {
    showPlayerStats.setBinding(
        [&services] { return services.switches.GetData().ShowPlayerStatsOnMatchReportPitch.Get(); });
}

void MatchDebugTabViewModel::togglePlayerStats() {
    // Writes to the shared setting, not to showPlayerStats, whose binding then picks up the new
    // value. Assigning the property itself would cut that binding.
    debug.switches.GetData().ShowPlayerStatsOnMatchReportPitch = !showPlayerStats;
}

void MatchDebugTabViewModel::joinMatch(const QString& id) {
    bool isNumber = false;
    const int match = id.toInt(&isNumber);
    // toInt gives 0 for text such as 12a, so the flag is needed to tell a failure from a real 0.
    if (!isNumber) return Log.Error("Enter a fixture ID to join");
    Join(match, false, 0, false).Detach();
}

void MatchDebugTabViewModel::joinAnyMatch(const QString& id, const QString& startTime, bool forcePenalties) {
    bool isNumber = false, isTime = false;
    const int match = id.toInt(&isNumber), start = startTime.toInt(&isTime);
    // Both texts must be numbers. An empty start time is refused too, not read as 0.
    if (!isNumber || !isTime) return Log.Error("Enter a fixture ID to join");
    Join(match, true, start, forcePenalties).Detach();
}

// The spinner stays with the request, and the match scene is asked for only if the join succeeded.
// Otherwise the developer remains on this tab.
Task<> MatchDebugTabViewModel::Join(int id, bool anyMatch, int startTime, bool forcePenalties) {
    if (co_await debug.spinner.ShowSpinner(debug.matches.GetAndJoinMatch(IMatchRepository::MatchMode::PlayMatch, id,
                                                                         anyMatch, startTime, forcePenalties)))
        debug.sceneChange.Publish({debug.settings.matchScene, EnqueueType::ChildOfCurrent, true});
}

Task<> MatchReport_DebugViewModel::OnShown(MatchReportTabParams params) {
    fixtureId = QString::number(params.FixtureID);
    co_return;
}

Task<> MatchPreview_DebugTabViewModel::OnShown(MatchPreviewTabParams params) {
    fixtureId = QString::number(params.FixtureID);
    co_return;
}

// Gives null when the line-up is empty or its first player isn't in the state, so callers must
// check. The log line is written only for a player who was found, before the caller changes him.
std::shared_ptr<Player> MatchPreview_DebugTabViewModel::FirstPlayer(const char* change) const {
    const auto lineup = on.clubs.GetLineupPlayerIDs(on.user.GetUserId());
    const auto player = lineup.empty() ? nullptr : players.GetPlayerByID(lineup.front());
    if (player)
        Log.Info(QString("%1 %2 with id %3 (first player in squad)")
                     .arg(change, player->GetFullName())
                     .arg(player->PlayerInstanceId.Get()));
    return player;
}

void MatchPreview_DebugTabViewModel::addInjury() {
    if (const auto player = FirstPlayer("Add injury to")) player->AddInjury();
}

void MatchPreview_DebugTabViewModel::addSuspension() {
    const auto player = FirstPlayer("Add suspension to");
    if (!player) return;
    // The expiry is set before the flag, so whoever reacts to the flag already finds the new end.
    player->Statuses.Status.Suspension.SuspensionExpiryDateTime = on.clock.In(3);
    player->Statuses.Status.Suspension.IsSuspended = true;
}

void MatchPreview_DebugTabViewModel::reduceFitness() {
    // 0 is below the full value the fitness check asks for, so that check fails at once;
    // reduceMorale does the same for morale.
    if (const auto player = FirstPlayer("Reduce fitness of")) player->Statuses.Status.Fitness = 0;
}

void MatchPreview_DebugTabViewModel::reduceMorale() {
    if (const auto player = FirstPlayer("Reduce morale of")) player->Statuses.Status.Morale = 0;
}

Task<> MatchPreview_DebugTabViewModel::ChangeTime() {
    const Moment kickOff = on.clock.Now() + 2min;
    // Written as if it had worked. A failure replaces the text with the error, so one toast at the
    // end serves both outcomes.
    QString told = "Fixture time changed to " + on.clock.ToLocal(kickOff).toString();
    try {
        // The ID is read when the button is pressed, and a text that is no number would be sent as
        // 0.
        co_await on.fixtureRepository.ChangeTime(fixtureId.value().toInt(), kickOff);
    } catch (const std::exception& error) {
        told = error.what();
        Log.Error(told);
    }
    on.navigator.Toast(told);
}
