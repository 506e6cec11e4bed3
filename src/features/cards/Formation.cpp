/*
 * Binds a pitch of players to a club's squad and fetches what is missing. Create sets the club,
 * binds texts, kits and each man to the state, and then starts Load; the bindings show what is
 * known at once and the rest as it comes. Load ends with Enter, which asks for the club's average
 * rating.
 */
#include "Formation.h"

#include "numbers.h"

Formation::Formation(Looks& looks, ClubState& clubs, IClubRepository& clubRepository, IPlayerRepository& players)
    : looks(looks), clubs(clubs), clubRepository(clubRepository), players(players) {}

void Formation::Create(const QString& newClubId) {
    clubId = newClubId;
    club.setBinding([this, newClubId] { return looks.Club(newClubId); });
    keeperKit.setBinding([this, newClubId] { return looks.Club(newClubId, false); });
    const auto record = [this, newClubId] { return clubs.GetClubByID(newClubId); };
    formationName.setBinding([record] {
        const auto shown = record();
        return shown && shown->Squad ? shown->Squad->Formation.Get() : QString();
    });
    clubRating.setBinding([record] {
        const auto shown = record();
        return shown ? FixedText(RoundHalfEven(shown->Statistics.TeamAverageRating), 0) : QString();
    });
    pitch.RenderTeam([this] { return formationName.value(); },
                     [this, newClubId](int slot) { return PlayerAt(newClubId, slot); });
    for (int slot = 0; const auto& man : pitch.men) Introduce(*man, slot++);
    fetching.Run().Detach();
}

// The state's own function would log each look at a squad that is still on its way.
int Formation::PlayerAt(const QString& id, int slot) const {
    const auto squad = clubs.GetSquads(id);
    return squad ? squad->GetPlayerAt(slot) : -1;
}

void Formation::Introduce(PitchPlayerUI& man, int slot) {
    // Takes the club's id by value, so these bindings stay with the club they were made for when
    // clubId changes. An empty slot gives -1, for which FindPlayer returns null.
    const auto he = [this, id = clubId, slot] { return looks.FindPlayer(PlayerAt(id, slot)); };
    man.name.setBinding([he] {
        const auto player = he();
        return player ? player->GetShortenedFullNameWithLimit(longestName) : QString();
    });
    man.captain.setBinding([this, he, id = clubId] {
        const auto player = he();
        const auto squad = clubs.GetSquads(id);
        return player && squad && squad->IsCaptain(player->PlayerInstanceId);
    });
    man.grade.setBinding([this, he] {
        const auto player = he();
        return player ? looks.Picture(*player)["grade"].toInt() : -1;
    });
}

// Another club may be asked for meanwhile: then that one counts.
Task<> Formation::Load() {
    // If B is asked for while A loads, loaded is A and clubId B, so the loop goes round once more
    // for B.
    for (QString loaded; loaded != clubId;) {
        loaded = clubId;
        try {
            if (!clubs.HasClub(loaded)) co_await clubRepository.Get(loaded);
            co_await clubRepository.GetSquad(loaded, false);
            co_await players.GetClubsPlayers(loaded);
        } catch (...) {
            // A failure for a club that is no longer wanted is dropped, and the loop moves on to
            // the new one.
            if (loaded == clubId) throw;
        }
    }
    Enter();
}
