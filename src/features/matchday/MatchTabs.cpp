/*
 * Supplies what the match tabs share. A tab first calls Open, which finds the fixture and binds
 * both clubs to it, and then HasReport if it needs the report. KeyPlayer and ShowFormation then
 * draw a man and a line-up from data that the tab hands them.
 */
#include "MatchTabs.h"

#include "log.h"

void KeyPlayer::Show(std::function<std::shared_ptr<Player>()> shown) {
    // Stored first, because both bindings below call it whenever they are evaluated.
    who = std::move(shown);
    name.setBinding([this] {
        const auto player = who();
        return player ? player->GetFullName() : QString();
    });
    picture.setBinding([this] {
        const auto player = who();
        return player ? on.looks.Picture(*player) : QVariantMap();
    });
}

void KeyPlayer::open() {
    // The function is empty until Show has been called, and it may also return no player.
    const auto player = who ? who() : nullptr;
    if (player)
        on.navigator.ShowModal(UIConstants::ModalViewID::PlayerProfileModal, player->PlayerInstanceId.Get()).Detach();
}

std::vector<int> LineupOf(const MatchTeam& team) {
    std::vector<int> ids;
    if (team.Squad)
        for (const auto& entry : team.Squad->GetSlots()) ids.push_back(entry->PlayerInstanceId);
    // Without a squad, or with an empty one, the team's players stand in, in the order of their
    // container.
    if (ids.empty())
        for (const auto& [id, player] : team.Players) ids.push_back(id);
    return ids;
}

void ShowFormation(PitchUIComponent& pitch, const MatchTeam& team, int markedPlayer) {
    const auto lineup = LineupOf(team);
    pitch.RenderTeam([squad = team.Squad] { return squad ? squad->Formation.Get() : QString(); },
                     [](int) { return -1; });
    const auto marked = std::ranges::find(lineup, markedPlayer);
    // The pitch wants a place, not an id: in a line-up of 7, 12, 30 the player 12 is marked at 1.
    // An id that isn't found gives -1.
    pitch.HighlightPlayer(marked == lineup.end() ? -1 : int(marked - lineup.begin()));
}

bool MatchTabViewModel::Open(int fixtureId) {
    fixture = on.fixtures.GetFixtureByID(fixtureId);
    if (!fixture) {
        Log.Error(QString("Fixture with ID %1 does not exist in state.").arg(fixtureId));
        return false;
    }
    // Bound only after the null check, since both bindings dereference fixture.
    home.setBinding([this] { return on.looks.Club(fixture->HomeID); });
    away.setBinding([this] { return on.looks.Guest(fixture->AwayID, fixture->HomeID); });
    return true;
}

bool MatchTabViewModel::HasReport() const {
    if (fixture->HasMatchReports()) return true;
    Log.Error(QString("Fixture with ID %1 is missing match report data.").arg(fixture->ID.Get()));
    return false;
}
