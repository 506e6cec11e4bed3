// What the squad's screens, its filters and a player's profile are opened with.
#pragma once

#include "parameters/ViewData.h"

#include <array>
#include <memory>

struct Player;
struct AuctionListing;

struct SquadScreenParams {
    using Opens = Views<UIConstants::ScreenViewID::SquadScreen>;
    UIConstants::TabViewID tabToSelect = UIConstants::TabViewID::None;
    int playerID = -1;  // to highlight
    FIELDS(tabToSelect, playerID)
};
struct SquadScreen_TabParams {
    using Opens = Views<UIConstants::TabViewID::SquadScreen_FullSquad, UIConstants::TabViewID::SquadScreen_Attributes,
                        UIConstants::TabViewID::SquadScreen_Squad, UIConstants::TabViewID::SquadScreen_Stats>;
    QString clubID;
    int playerID = -1;
};

// A new one lets everybody through.
struct MinMax {
    int min = -1, max = 999999;
    bool operator==(const MinMax&) const = default;
};
struct SquadFilterParams {
    using Opens = Views<UIConstants::ModalViewID::FiltersModal>;
    UIConstants::TabViewID tabID = UIConstants::TabViewID::None;
    MinMax rating, age, contract, condition, morale;
    std::array<bool, 4> positions{true, true, true, true};  // goalkeepers, defenders, midfielders, forwards
    bool technicalOutfield = false, technicalGK = false, setPieces = false, physical = false, mental = false;
    bool operator==(const SquadFilterParams&) const = default;
};

struct PlayerProfileParams {
    using Opens =
        Views<UIConstants::ModalViewID::PlayerProfileModal, UIConstants::TabViewID::PlayerProfile_Profile,
              UIConstants::TabViewID::PlayerProfile_Attributes, UIConstants::TabViewID::PlayerProfile_Stats,
              UIConstants::TabViewID::PlayerProfile_Contracts, UIConstants::TabViewID::PlayerProfile_Transfers,
              UIConstants::TabViewID::PlayerProfile_Development>;
    enum class TransfersMode { None, BuyNow, Auction, UserToUser, SellPlayer };

    PlayerProfileParams() = default;
    PlayerProfileParams(int playerID, UIConstants::TabViewID tabToSelect)
        : playerID(playerID), tabToSelect(tabToSelect) {}
    PlayerProfileParams(std::shared_ptr<Player> player, UIConstants::TabViewID tabToSelect);

    std::shared_ptr<Player> player;
    int playerID = 0;
    UIConstants::TabViewID tabToSelect = UIConstants::TabViewID::None;
    TransfersMode transfersMode = TransfersMode::None;
    QString buyNowListingID;
    std::shared_ptr<AuctionListing> auctionsListing;
    int playerDataId = 0, inceptionType = 0;  // of a player on offer, who has no id of his own yet
};
// The two ways into the transfer market. They make the same record, since whoever opens a modal hands over a std::any.
PlayerProfileParams PlayerProfileParams_BuyNow(const QString& listingID, int playerDataId, int inceptionType);
PlayerProfileParams PlayerProfileParams_Auction(UIConstants::TabViewID tabToSelect,
                                                std::shared_ptr<AuctionListing> listing);
