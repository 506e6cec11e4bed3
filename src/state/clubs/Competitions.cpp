/*
 * Chooses between the champions cup that a club plays in and the one it follows, by whether its
 * own cup id is 0.
 */
#include "clubs/Competitions.h"

Competitions::CupIds Competitions::GetShownChampionsCup() const {
    // Both ids come from one record, so a cup isn't paired with the knockout of another.
    if (IsInChampionsCup()) return {ChampionsCup.ChampionsCupID, ChampionsCup.KnockoutID};
    return {TopChampionsCup.ChampionsCupID, TopChampionsCup.KnockoutID};
}

QString Competitions::ToString() const {
    return "League: " + QString::number(DomesticLeague.LeagueID) +
           ", DomesticCup: " + QString::number(DomesticCup.CupID) + ", ChampionsCup: " +
           (IsInChampionsCup() ? QString::number(ChampionsCup.ChampionsCupID) : "No in competition.");
}
