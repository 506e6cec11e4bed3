// The ladder of a knockout cup for 64 clubs.
#pragma once

#include "DebugSpawnBar.h"
#include "Looks.h"
#include "TournamentBuilder.h"

// Holds the tournament builder that the view draws from; the constructor does the work, and the
// clubs it reads aren't kept as a member.
class TestScreen2ViewModel : public TestBenchViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(TournamentBuilder, tournamentBuilder)

public:
    TestScreen2ViewModel(BaseScreenView& view, DebugSpawnBar& bar, ILocalizer& texts, const Clock& clock,
                         ClubState& clubs, Looks& looks);

private:
    TournamentBuilder tournamentBuilder;
};
