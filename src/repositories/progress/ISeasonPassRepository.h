// The season pass, and the experience that climbs it.
#pragma once

namespace MetaGame {
struct Achievement;
}

class ISeasonPassRepository {
public:
    virtual ~ISeasonPassRepository() = default;
    virtual void PopulateSeasonPass(const MetaGame::Achievement& achievement) = 0;
    // What the player has now; the level follows from it.
    virtual void SetUserXp(int newUserXp) = 0;
    virtual void Debug_AddXpToUser(int xp) = 0;
};
