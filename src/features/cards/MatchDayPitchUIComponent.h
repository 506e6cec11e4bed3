// Both teams of the live match on one pitch: how everybody plays, and who is tired.
#pragma once

#include "PitchUIComponent.h"

class MatchDayPitchUIComponent : public BaseComponentViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QVariantMap, homeClub)  // each with the kit that it wears tonight
    SHOWN(QVariantMap, awayClub)
    SHOWN_PART(PitchUIComponent, home)
    SHOWN_PART(PitchUIComponent, away)

public:
    explicit MatchDayPitchUIComponent(Looks& looks) : looks(looks) {}

    // They follow the match, whose state outlives them.
    void RenderTeams(const MatchTeamData& homeTeam, const MatchTeamData& awayTeam);

private:
    Looks& looks;
    PitchUIComponent home{looks}, away{looks};
};
