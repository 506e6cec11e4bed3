/*
 * Fills the season report in two steps. Describe first binds all that the club's own data can
 * tell, then OnShown waits for the performance summary and the league position. The bindings pick
 * up the later values by themselves.
 */
#include "EndOfSeasonReportModalViewModel.h"

#include "log.h"
#include "players/Player.h"

Task<> EndOfSeasonReportModalViewModel::OnShown() {
    const auto own = on.clubRepository.GetUsersClub();
    if (!own) co_return Log.Error("Users club is null");
    Describe(own);
    co_await on.clubRepository.GetPerformanceSummary(own->ClubID);
    position = co_await on.leagues.GetClubsLeaguePosition(own->competitions.DomesticLeague.LeagueID, own->ClubID);
}

void EndOfSeasonReportModalViewModel::Describe(std::shared_ptr<ClubData> own) {
    // A cup ID of 0 means that the club isn't in that cup, and the text says so instead of naming
    // a round.
    const auto reached = [this, own](int cupId) {
        return on.texts.LocalizeAsync(cupId ? on.cups.GetClubCurrentRoundLocalizationString(own->ClubID, cupId)
                                            : "competitions-not-applicable");
    };
    club.setBinding([this, own] { return on.looks.Club(own->ClubID); });
    wins.setBinding([own] { return own->ClubSummary.OverallWins(); });
    // Stays empty until OnShown has received a position above 0.
    league.setBinding(
        [this] { return position > 0 ? on.texts.LocalizeNumberAsync(position, NumberFormat::Ordinal) : QString(); });
    // Copies reached into the binding, since the local lambda is gone once Describe returns.
    domesticCup.setBinding([=] { return reached(own->competitions.DomesticCup.CupID); });
    championsCup.setBinding([=] { return reached(own->competitions.ChampionsCup.ChampionsCupID); });
    inChampionsCup.setBinding([own] { return own->competitions.IsInChampionsCup(); });
    const auto key = on.clubRepository.GetKeyPlayers(own->ClubID);
    // The first of the key players counts as the best. He is chosen once; only his name and
    // picture are bound.
    const auto player = key.empty() ? nullptr : on.looks.FindPlayer(key.front());
    if (!player) return;
    bestName.setBinding([player] { return player->Surname.Get(); });
    best.setBinding([this, player] { return on.looks.Picture(*player); });
}
