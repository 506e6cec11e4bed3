/*
 * Binds a card's texts and numbers to one player, so that they change with him until Initialise is
 * given another.
 */
#include "PlayerCardViewModel.h"

#include "helpers/HelperNumbers.h"
#include "log.h"

void PlayerCardViewModel::Initialise(std::shared_ptr<Player> player, bool animated) {
    // Without a player the card keeps what it showed before.
    if (!player) return Log.Error("PlayerData is null");
    fillAnimation = animated;
    // Each binding holds its own share of the player, which keeps him alive while the card shows
    // him.
    name.setBinding([player] { return player->GetShortName(); });
    picture.setBinding([this, player] { return looks.Picture(*player); });
    potential.setBinding([player] { return double(player->PlayerPotential); });
    condition.setBinding([player] { return RoundHalfEven(player->GetFitness()); });
    groups.setBinding([this, player] { return Groups(*player); });
    age.setBinding([this, player] { return texts.LocalizeAsync("age-amount", "AgeNumber", player->Age.Get()); });
    value.setBinding([this, player] { return money.GetAmountText(player->Value); });
}

QVariantList PlayerCardViewModel::Groups(const Player& player) const {
    using enum GWDConstants::AttributeGroupType;
    QVariantList shown;
    const auto add = [&](const char* key, GWDConstants::AttributeGroupType group) {
        // The inner QVariant keeps name and rating together as one entry; a bare list would be
        // spliced into shown.
        shown << QVariant(QVariantList{texts.LocalizeAsync(key), player.GetAttributeGroupingRating(group, true)});
    };
    const bool keeper = player.IsGK();
    add("technical", keeper ? TechnicalGk : TechnicalOutfield);
    add("physical", keeper ? PhysicalGk : PhysicalOutfield);
    add("mental", keeper ? MentalGk : MentalOutfield);
    if (!keeper) add("set-pieces", SetPieces);
    return shown;
}
