// Where a club plays, and how it does there. An id of 0 means that it doesn't play there.
#pragma once

#include "core/GWDConstants.h"
#include "fields.h"
#include "reactive_list.h"

using FormResults = ReactiveSerialisableCollection<GWDConstants::FormResult>;

struct DomesticLeague {
    Reactive<int> LeagueID, Division, Points, Position;
    FormResults Form;

    FIELDS(LeagueID, Division, Points, Position, Form)
};

struct DomesticCup {
    Reactive<int> CupID, HighestStageReached;
    FormResults Form;

    FIELDS(CupID, HighestStageReached, Form)
};

struct ChampionsCup {
    Reactive<int> ChampionsCupID, CurrentStage, GroupID, KnockoutID;
    FormResults Form;

    FIELDS(ChampionsCupID, CurrentStage, GroupID, KnockoutID, Form)
};

// The one that clubs outside the champions cup follow.
struct TopChampionsCup {
    Reactive<int> ChampionsCupID, CurrentStage;
    ReactiveSerialisableCollection<int> GroupIDs;
    Reactive<int> KnockoutID;

    FIELDS(ChampionsCupID, CurrentStage, GroupIDs, KnockoutID)
};

struct Competitions {
    FormResults OverallForm;
    ::DomesticLeague DomesticLeague;
    ::DomesticCup DomesticCup;
    ::ChampionsCup ChampionsCup;
    ::TopChampionsCup TopChampionsCup;

    bool IsInChampionsCup() const { return ChampionsCup.ChampionsCupID != 0; }
    // The champions cup that the club plays in, or else the one that it follows.
    struct CupIds {
        int cup, knockout;
    };
    CupIds GetShownChampionsCup() const;
    QString ToString() const;

    FIELDS(OverallForm, DomesticLeague, DomesticCup, ChampionsCup, TopChampionsCup)
};
