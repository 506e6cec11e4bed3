// What the pages about a finished season read.
#pragma once

#include "LoadingSpinner.h"
#include "Looks.h"
#include "MatchRoad.h"
#include "Navigator.h"
#include "OwnLeague.h"
#include "finances/IFinancesRepository.h"
#include "fixtures/FixtureState.h"
#include "gameworld/IGameWorldRepository.h"
#include "helpers/MonetaryFormatter.h"
#include "leagues/ILeagueRepository.h"
#include "leagues/ITournamentRepository.h"

// Gathers the state, repositories and interface services that the season's pages read, so that
// they can be handed on as one object. It holds references and owns nothing, so whatever it points
// to must outlive it. Both helpers are const because they change only what the references lead to.
struct SeasonEndServices {
    ClubState& clubs;
    IClubRepository& clubRepository;
    IGameWorldRepository& world;
    const FixtureState& fixtures;
    MatchRoad& road;
    ILeagueRepository& leagues;
    OwnLeague& league;
    ITournamentRepository& cups;
    IFinancesRepository& finances;
    Looks& looks;
    ILocalizer& texts;
    const MonetaryFormatter& money;
    LoadingSpinnerViewModel& spinner;
    Navigator& navigator;

    void Toast(const char* key) const { navigator.Toast(texts.LocalizeAsync(key)); }
    // Whoever shows the season's figures follows them.
    void FetchSummary(const QString& clubId) const {
        // Returns before the summary has arrived: the caller gets neither a result nor a failure
        // from here.
        spinner.ShowSpinner(clubRepository.GetPerformanceSummary(clubId)).Detach();
    }
};
