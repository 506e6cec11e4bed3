/*
 * Fills the two yearbook tabs that look at the whole season. The summary tab binds totals over all
 * competitions and works out the prizes for the final place in the league. The players tab shows
 * the best player at once, then waits for the season summary and binds the list of awards. Both
 * start from the club ID passed to OnShown, and what can't be found is left out of the lists.
 */
#include "EndOfSeasonTabs.h"

#include "log.h"
#include "numbers.h"
#include "players/Player.h"

using UIConstants::ModalViewID;

Task<> EndOfSeason_SummaryViewModel::OnShown(QString clubId) {
    on.finances.GetFinances().Detach();  // its last matches have changed them
    const auto club = on.clubs.GetClubByID(clubId);
    if (!club) co_return on.Toast("could-not-load-club");
    // Kept for fetchAgain, which has no club ID of its own.
    shown = clubId;
    on.league.Pyramid();  // with its prizes
    // The reference points into the club, so the club is captured along with it.
    missing.setBinding([&summary = club->ClubSummary, club] {
        // Missing means that all three summaries are absent; a single one is enough to show
        // figures.
        return !summary.DomesticLeague.Get() && !summary.DomesticCup.Get() && !summary.ChampionsCup.Get();
    });
    if (missing) Log.Error("Could not load club summary");
    wins.setBinding([club] { return club->ClubSummary.OverallWins(); });
    losses.setBinding([club] { return club->ClubSummary.OverallLosses(); });
    draws.setBinding([club] { return club->ClubSummary.OverallDraws(); });
    goals.setBinding([club] { return club->ClubSummary.OverallGoals(); });
    assists.setBinding([club] { return club->ClubSummary.OverallAssists(); });
    prizes.setBinding([this, club] { return Prizes(club->ClubSummary); });
}

// They are paid when the next season begins.
QVariantList EndOfSeason_SummaryViewModel::Prizes(const ClubSummary& summary) const {
    const auto league = summary.DomesticLeague.Get();
    const auto& divisions = on.league.Pyramid().Divisions.list();
    const auto at = [](const auto& list, int number) {
        // Divisions and places count from 1, lists from 0. Division 2 and place 3 read entries 1
        // and 2, while 0 or a number beyond the list gives null.
        return number > 0 && number <= int(list.size()) ? list[number - 1] : nullptr;
    };
    const auto division = league ? at(divisions, league->Division) : nullptr;
    const auto prize = division ? at(division->Prizes.list(), league->Position) : nullptr;
    QVariantList all;
    // No league summary, an unknown division and a place without a prize all end here, with an
    // empty list.
    if (!prize) return all;
    // The order here is the order shown, and amounts of 0 are skipped: 5000 cash, no credits and
    // 10 energy make two entries.
    for (const auto& [icon, amount] : {std::pair{"cash", &prize->FreeCurrencyAmount},
                                       {"credits", &prize->PremiumCurrencyAmount},
                                       {"energy", &prize->BoostAmount}})
        if (const float paid = *amount; paid > 0)
            all << QVariant(QStringList{icon, FixedText(paid, 0, QLocale::c())});  // as the league announces them
    return all;
}

// The ID is taken by value because it is used again after the wait, when a caller's string might
// be gone.
Task<> EndOfSeason_PlayersViewModel::OnShown(QString clubId) {
    if (const auto player = on.clubRepository.GetClubsBestPlayer(clubId)) {
        best.Initialise(player);
        // Stays 0 if no player is found, and openPlayer ignores 0.
        bestId = player->PlayerInstanceId.Get();
    }
    co_await on.clubRepository.GetClubsSeasonSummary(clubId);
    // The club is looked up after the wait, so the awards are first worked out when the season
    // summary has been asked for.
    if (const auto club = on.clubs.GetClubByID(clubId)) awards.setBinding([this, club] { return Awards(*club); });
}

// An award that nobody has earned is left out.
QVariantList EndOfSeason_PlayersViewModel::Awards(const ClubData& club) const {
    QVariantList all;
    const auto add = [&](const char* what, const std::shared_ptr<Player>& player, const QString& amount) {
        // Callers may pass null for an award without a holder, so they needn't check first.
        if (player)
            all << QVariantMap{{"what", on.texts.LocalizeAsync(what)},
                               {"id", player->PlayerInstanceId.Get()},
                               {"name", player->GetShortName()},
                               {"face", on.looks.Face(*player)},
                               {"amount", amount}};
    };
    const auto whoHas = [&](const auto& stat) {
        // Both the ID and the figure must be above 0: a top scorer with 0 goals is no award.
        return stat.playerId > 0 && stat.statValue > 0 ? on.looks.FindPlayer(stat.playerId) : nullptr;
    };
    // The next season may have begun since the yearbook was opened.
    const auto league = club.ClubSummary.DomesticLeague.Get();
    // Compares season IDs, but the summaries are looked up by season number. If the league summary
    // has ID 11 and the club is at ID 12 with number 5, isLast counts as 1 and season 4 is read;
    // with equal IDs it is season 5.
    const bool isLast = league && league->seasonID < club.SeasonId;
    if (const auto* known = club.ClubSeasonSummary.Find(club.SeasonNumber - isLast)) {
        const ClubSeasonSummary& season = **known;
        add("goals", whoHas(season.mostGoals), QString::number(season.mostGoals.statValue));
        add("assists", whoHas(season.mostAssists), QString::number(season.mostAssists.statValue));
        add("player-profile-average-rating", whoHas(season.bestPerformer),
            FixedText(season.bestPerformer.statValue, 1));
    }
    const auto addHighest = [&](const char* what, const auto& figure) {
        std::shared_ptr<Player> highest;
        for (const int id : club.AllPlayers) {
            const auto player = on.looks.FindPlayer(id);
            // The comparison starts at 0 and is strict. Among wages of 300, 500 and 500 the first
            // 500 wins, and if all are 0 there is no award.
            if (player && figure(*player) > (highest ? figure(*highest) : 0)) highest = player;
        }
        if (highest) add(what, highest, on.money.GetAmountText(figure(*highest)));
    };
    addHighest("season-highest-wage",
               [](const Player& player) { return player.Contract ? player.Contract->Wage.Get() : 0; });
    addHighest("season-highest-value", [](const Player& player) { return player.Value.Get(); });
    return all;
}

void EndOfSeason_PlayersViewModel::openPlayer(int id) {
    if (id > 0) on.navigator.ShowModal(ModalViewID::PlayerProfileModal, id).Detach();
}
