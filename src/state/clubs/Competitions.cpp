#include "clubs/Competitions.h"

QString Competitions::ToString() const {
    return "League: " + QString::number(DomesticLeague.LeagueID) +
           ", DomesticCup: " + QString::number(DomesticCup.CupID) + ", ChampionsCup: " +
           (IsInChampionsCup() ? QString::number(ChampionsCup.ChampionsCupID) : "No in competition.");
}
