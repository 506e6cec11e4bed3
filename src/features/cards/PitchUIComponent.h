// A team on a pitch: its eleven where the formation puts them, and its bench.
#pragma once

#include "BaseComponentViewModel.h"
#include "Looks.h"
#include "Rows.h"
#include "match/MatchState.h"

// One man, with the properties of a PitchMan.
class PitchPlayerUI : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to a pitch")
    SHOWN(QString, name)
    SHOWN(int, number)
    SHOWN(QString, place)
    SHOWN(double, rating)
    SHOWN(double, mark)       // for the match, up to 10; -1 without one
    SHOWN(double, condition)  // in percent; -1 where nobody asks
    SHOWN(QString, trouble)   // the icon of what keeps him from playing
    SHOWN(QString, stats)     // for developers
    SHOWN(bool, captain)
    SHOWN(int, grade)  // of his card, as for PlayerPicture; -1 where his rating alone counts
    SHOWN(bool, highlighted)
    SHOWN(int, column)  // from his left flank, 0 to 6
    SHOWN(int, row)     // from his own goal, 0 to 8
};

class PitchUIComponent : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to a view model")
    SHOWN(QString, formation)
    SHOWN(bool, additionalStats)  // rating, fitness and morale of each man
    SHOWN_ROWS(PitchPlayerUI, men)
    SHOWN_ROWS(PitchPlayerUI, bench)

public:
    explicit PitchUIComponent(Looks& looks) : looks(looks) {}

    // The eleven and so many substitutes of a club's squad, a match or a list. Each place follows what these say of it;
    // nobody has the id -1, and an unknown formation counts as 4-4-2.
    void RenderTeam(std::function<QString()> formationName, std::function<int(int slot)> playerId, int substitutes = 0);
    // As before, with how each has played: from 0 to 10, 0 for who hasn't.
    void RenderTeamWithMarks(const QString& formationName, std::vector<int> playerIds, std::vector<float> marks);
    // A team of the live match, with marks and conditions.
    void RenderLive(const MatchSquad& squad);
    // The man of that slot; nobody for another number.
    void HighlightPlayer(int slot);

private:
    void Follow(PitchPlayerUI& man, int slot, const std::function<int(int slot)>& playerId);

    Looks& looks;
};

// Where a player can play, for a PlacesPitch; his main position stands out.
QVariantList EligiblePositions(const Looks& looks, const Player& player);
