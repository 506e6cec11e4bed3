/*
 * Binds the terms of a player's contract to his record and the clock, and prepares the sale if he
 * can still be sold.
 */
#include "PlayerProfile_ContractsTabViewModel.h"

#include "helpers/HelperNumbers.h"

Task<> PlayerProfile_ContractsTabViewModel::OnShown(PlayerProfileParams params) {
    const auto player = co_await Find(params);
    if (!player) co_return;
    salary.setBinding([this, player] { return player->Contract ? money.GetAmountText(player->Contract->Wage) : "-"; });
    value.setBinding([this, player] { return money.GetAmountText(player->Value); });
    // In the world's days, as the squad counts them.
    length.setBinding([this, player]() -> QString {
        const Moment now = clock.Now(), last = player->GetContractEnd();
        // An end that is now or already past gives a dash, so no negative time is ever counted.
        return last <= now ? "-" : RemainingText(texts, HelperFloats::OnUsualDays(now, last, clock), now);
    });
    end.setBinding([this, player]() -> QString {
        if (player->IsOutOfContract(clock.Now())) return texts.LocalizeAsync("expired");
        const Moment last = player->GetContractEnd();
        return last == noMoment ? "-" : Culture().toString(clock.ToLocal(last).date(), QLocale::ShortFormat);
    });
    // Unlike the bindings above, this is decided once, when the tab opens: he must be under
    // contract and not retired at that moment.
    if (!player->IsOutOfContract(clock.Now()) && !player->IsRetired(clock.Now())) sale.Initialize(player);
    ready = true;
}
