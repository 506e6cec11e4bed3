/*
 * Turns a player's record into what his card shows. Name, position, rating and country are copied
 * once and wait for the next Show, while the bound values follow the record by themselves.
 */
#include "TacticsPlayer.h"

#include "clubs/ClubData.h"
#include "helpers/Helpers.h"
#include "helpers/PlayerPosition.h"

void TacticsPlayer::Show(std::shared_ptr<TacticsHandlerPlayer> player) {
    subject = std::move(player);
    const auto* his = subject.get();
    name = (his->Forename.isEmpty() ? "" : his->Forename.left(1) + ".") + his->Surname;
    place = Helpers::PositionToLocalizationString(Helpers::PlayerPosition(his->Position));
    rating = his->Rating;
    country = his->CountryID;
    fitness.setBinding([his] { return double(his->Fitness); });
    // Steps of 20, held at 4: 45 gives 2, and 100 would give 5.
    morale.setBinding([his] { return his->Morale < 0 ? -1 : std::min(int(his->Morale / 20), 4); });
    // Only one icon fits, so a suspension hides an injury, and an injury hides a missing contract.
    trouble.setBinding([his]() -> QString {
        if (his->IsSuspended) return "suspended";
        return his->IsInjured ? "injury" : his->OutOfContract ? "contract" : "";
    });
    cards.setBinding([his] { return his->IsSentOff ? 2 : his->IsBooked ? 1 : 0; });
    change.setBinding([his] { return his->SubbedOff ? -1 : his->SubbedOn ? 1 : 0; });
}

Helpers::TacticsUsage TacticsPlayer::TacticsArea() const {
    using enum Helpers::TacticsUsage;
    if (slot < 0) return SQUAD;
    return slot <= ClubData::STARTING_LINEUP_INDEX ? LINEUP : SUB;
}
