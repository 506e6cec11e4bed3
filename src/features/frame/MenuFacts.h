// Tells in the left menu how things stand: who is away, what can be fetched, what is unread.
#pragma once

#include "LeftMenuViewModel.h"
#include "clubs/ClubState.h"
#include "inbox/AssistantManagerState.h"
#include "inbox/NewsFeedState.h"
#include "market/AuctionState.h"
#include "objectives/ObjectivesState.h"
#include "players/PlayerState.h"
#include "user/UserState.h"

class MenuFacts {
public:
    MenuFacts(const LeftMenuViewModel& menu, const UserState& user, const ClubState& clubs, const PlayerState& players,
              const AuctionState& auctions, const ObjectivesState& objectives, const AssistantManagerState& inbox,
              const NewsFeedState& news, ILocalizer& texts);
};
