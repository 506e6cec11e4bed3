/*
 * Drives three modals about the divisions. The pyramid shows where the club stands and opens the
 * other two with the number of the tapped division. Those keep the number in `currentDivision`,
 * and their bindings work out the rules or prizes from it, so their constructors can run before
 * the division is known.
 */
#include "DivisionModals.h"

#include "core/lists.h"
#include "log.h"
#include "numbers.h"

using UIConstants::ModalViewID;

LeagueTablePyramidModalViewModel::LeagueTablePyramidModalViewModel(BaseModalView& view, Navigator& navigator,
                                                                   OwnLeague& league, Looks& looks,
                                                                   const UserState& user)
    : BaseModalViewModel(view), navigator(navigator) {
    // Read once, unlike the bound values below, so a later change of the pyramid doesn't reach it.
    divisions = league.Pyramid().Divisions.Count();
    division.setBinding([&league] { return league.Division(); });
    club.setBinding([&looks, &user] { return looks.Club(user.GetUserId()); });
    played.setBinding([&league] { return league.PlayedText(); });
    Log.Debug(QString("Setting up league levels controller with clubDivision: %1, divisionCount: %2, numberOfGames: %3")
                  .arg(league.Division())
                  .arg(league.Pyramid().Divisions.Count())
                  .arg(league.Matches()));
}

void LeagueTablePyramidModalViewModel::openRules(int opened) {
    Log.Debug(QString("Info clicked for division %1").arg(opened));
    // The number travels as the modal's data and arrives in its OnShown.
    navigator.ShowModal(ModalViewID::LeagueInfoModal, opened).Detach();
}

void LeagueTablePyramidModalViewModel::openPrizes(int opened) {
    Log.Debug(QString("Prizes clicked for division %1").arg(opened));
    navigator.ShowModal(ModalViewID::LeaguePrizesModal, opened).Detach();
}

LeagueInfoModalViewModel::LeagueInfoModalViewModel(BaseModalView& view, Navigator& navigator, OwnLeague& league,
                                                   Looks& looks)
    : BaseModalViewModel(view), navigator(navigator) {
    title.setBinding([this, &league] { return league.DivisionText(currentDivision); });
    // The bindings below keep this reference after the constructor has returned, so the pyramid's
    // data must stay in place as long as the modal lives.
    const auto& rules = league.Pyramid().Rewards;
    pointsForWin.setBinding([&rules] { return rules.PointsForWins.Get(); });
    pointsForDraw.setBinding([&rules] { return rules.PointsForDraw.Get(); });
    clubs.setBinding([&rules] { return rules.NumberOfTeams.Get(); });
    matches.setBinding([&league] { return league.Matches(); });
    // Above the first division there is none, nor below the last.
    promoted.setBinding([this, &rules] { return currentDivision > 1 ? rules.TeamsPromoted.Get() : 0; });
    // With 5 divisions, division 5 relegates 0 clubs and division 1 promotes 0, while division 3
    // gets both numbers from the rules.
    relegated.setBinding([this, &rules, &divisions = league.Pyramid().Divisions] {
        return currentDivision < divisions.Count() ? rules.TeamsRelegated.Get() : 0;
    });
    favourites.setBinding([&league, &looks] {
        QVariantList best;
        const auto table = league.Table();
        // Shows the first three of the table or none: with only two clubs in it, the list stays
        // empty.
        for (std::size_t i = 0; i < 3 && table.size() >= 3; ++i) best << looks.Club(table[i]->ClubID);
        return best;
    });
}

Task<> LeagueInfoModalViewModel::OnShown(int division) {
    // Setting this is enough to refresh the title and the promotion and relegation numbers. The
    // favourites don't depend on it; they come from the club's own league table.
    currentDivision = division;
    co_return;
}

LeaguePrizesModalViewModel::LeaguePrizesModalViewModel(BaseModalView& view, Navigator& navigator, OwnLeague& league,
                                                       Looks& looks, const UserState& user)
    : BaseModalViewModel(view), navigator(navigator) {
    title.setBinding([this, &league] { return league.DivisionText(currentDivision); });
    badge.setBinding([&looks, &user] { return looks.Club(user.GetUserId())["badge"].toMap(); });
    // One entry for each prize, in the order of the division's list, and each entry a list of
    // three texts. A division number that isn't found gives an empty list.
    prizes.setBinding([this, &divisions = league.Pyramid().Divisions] {
        QList<QStringList> places;
        if (const auto division = lists::FirstWith(divisions, &Division::Number, currentDivision.value()))
            for (const auto& prize : division->Prizes) {
                QStringList amounts;
                // The order is free currency, premium currency, boosts. The texts carry no names,
                // so the view has to rely on their positions.
                for (const auto* amount :
                     {&prize->FreeCurrencyAmount, &prize->PremiumCurrencyAmount, &prize->BoostAmount})
                    amounts << FixedText(*amount, 0, QLocale::c());
                places << amounts;
            }
        return places;
    });
}

Task<> LeaguePrizesModalViewModel::OnShown(int division) {
    // Until this is set, the bindings work with the initial value of `currentDivision`; afterwards
    // title and prizes follow the given one.
    currentDivision = division;
    co_return;
}
