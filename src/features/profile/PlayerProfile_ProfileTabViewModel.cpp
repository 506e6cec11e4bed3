#include "PlayerProfile_ProfileTabViewModel.h"

#include "PitchUIComponent.h"
#include "Replies.h"
#include "clubs/ClubData.h"

Task<> PlayerProfile_ProfileTabViewModel::OnShown(PlayerProfileParams params) {
    const auto player = co_await Find(params);
    if (!player) co_return;
    const int id = player->PlayerInstanceId;
    // He may be sold or signed while somebody looks.
    owned.setBinding([this, id] {
        const auto club = clubs.GetUsersClub();
        return club && club->HasPlayer(id);
    });
    tabView.CreateSubscription(owned, [this, player](bool isOwned) { boosts.Setup(player, isOwned); });
    places.setBinding([this, player] { return EligiblePositions(looks, *player); });
    ready = true;

    co_await FetchSeasons(player);
    // Into the state, which the strips of his injury and his ban follow. One who isn't signed yet has none.
    if (params.playerDataId) co_return;
    co_await LogFailure(players.GetPlayerInjuries(id));
    if (player->IsSuspended()) co_await LogFailure(players.GetPlayerBans(id));
}

void PlayerProfile_ProfileTabViewModel::ShowSeasons(const Player&, const Seasons& seasons) {
    figures.setBinding([this, season = Latest(seasons)] { return Figures(*season); });
}
