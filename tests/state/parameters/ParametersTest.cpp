/*
 * Checks the parameter objects handed to modals and profile screens: rewards, player profiles and
 * errors. Each is built by a factory or constructor and then read field by field, above all for
 * the player id, which may come from a player, an auction or an offer.
 */
#include "MetaGame.h"
#include "market/AuctionListing.h"
#include "parameters/ModalParams.h"
#include "parameters/ShopParams.h"
#include "parameters/SquadParams.h"
#include "players/Player.h"
#include "progress/EventLeaderboardsState.h"
#include "testing.h"

#include <any>

using UIConstants::TabViewID;

class ParametersTest : public QObject {
    Q_OBJECT

private slots:
    void rewardsSayWhatTheyAre() {
        const auto gold = RewardsModalParams::ForCurrency(250, GWDConstants::CurrencyType::credits);
        QCOMPARE(gold.reward->Currencies, (OrderedMap<QString, QString>{{"credits", "250"}}));
        // A playerId of -1 stands for no player.
        QVERIFY(gold.reward->Items.empty() && gold.playerId == -1);
        MetaGame::Reward granted;
        granted.Items.Set("kit_default_2", "1");
        QCOMPARE(RewardsModalParams::ForReward(granted).reward->Items, granted.Items);
        // A player or an inventory item carries no reward object, so a reader has to check the
        // pointer and go by rewardType.
        const auto player = RewardsModalParams::ForPlayer(7);
        QVERIFY(!player.reward && player.playerId == 7 && player.rewardType == RewardClaimedType::Player);
        const auto kit = RewardsModalParams::ForInventoryItem("kit");
        QVERIFY(!kit.reward && kit.playerId == -1 && kit.rewardType == RewardClaimedType::ShopPurchase);
    }
    void aProfileKnowsItsPlayerHoweverItIsOpened() {
        const auto player = std::make_shared<Player>();
        player->PlayerInstanceId = 12;
        QCOMPARE(PlayerProfileParams(player, TabViewID::PlayerProfile_Profile).playerID, 12);
        const auto listing = std::make_shared<AuctionListing>();
        // The fraction is cut off and not rounded: 42.9 gives 42.
        listing->RewardPlayerInstanceId = 42.9;
        const std::any handedOver = PlayerProfileParams_Auction(TabViewID::PlayerProfile_Transfers, listing);
        // std::any_cast needs the exact stored type. If PlayerProfileParams_Auction made a derived
        // type, this cast would throw std::bad_any_cast.
        const auto& auction = std::any_cast<const PlayerProfileParams&>(handedOver);
        QCOMPARE(auction.playerID, 42);
        QCOMPARE(auction.transfersMode, PlayerProfileParams::TransfersMode::Auction);
        const auto offer = PlayerProfileParams_BuyNow("listing", 9, 2);
        QCOMPARE(offer.tabToSelect, TabViewID::PlayerProfile_Transfers);
        QCOMPARE(offer.playerDataId, 9);
    }
    void anErrorKeepsItsWords() {
        // The message is the text of the exception, and stackTrace holds the name of its type.
        const ErrorModalParam error(std::make_exception_ptr(std::out_of_range("no such league")), {});
        QCOMPARE(error.message, "no such league");
        QCOMPARE(error.stackTrace, "std::out_of_range");
    }
};
TEST_CLASS(ParametersTest);
#include "ParametersTest.moc"
