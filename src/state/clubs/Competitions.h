// Where a club plays, and how it does there. An id of 0 means that it doesn't play there.
#pragma once

#include "core/GWDConstants.h"
#include "reactive_list.h"

using FormResults = ReactiveSerialisableCollection<GWDConstants::FormResult>;

struct DomesticLeague {
    Reactive<int> LeagueID, Division, Points, Position;
    FormResults Form;

    template <class V> void Fields(V& v) {
        v("LeagueID", LeagueID), v("Division", Division), v("Points", Points), v("Position", Position), v("Form", Form);
    }
};

struct DomesticCup {
    Reactive<int> CupID, HighestStageReached;
    FormResults Form;

    template <class V> void Fields(V& v) {
        v("CupID", CupID), v("HighestStageReached", HighestStageReached), v("Form", Form);
    }
};

struct ChampionsCup {
    Reactive<int> ChampionsCupID, CurrentStage, GroupID, KnockoutID;
    FormResults Form;

    template <class V> void Fields(V& v) {
        v("ChampionsCupID", ChampionsCupID), v("CurrentStage", CurrentStage), v("GroupID", GroupID),
            v("KnockoutID", KnockoutID), v("Form", Form);
    }
};

// The one that clubs outside the champions cup follow.
struct TopChampionsCup {
    Reactive<int> ChampionsCupID, CurrentStage;
    ReactiveSerialisableCollection<int> GroupIDs;
    Reactive<int> KnockoutID;

    template <class V> void Fields(V& v) {
        v("ChampionsCupID", ChampionsCupID), v("CurrentStage", CurrentStage), v("GroupIDs", GroupIDs),
            v("KnockoutID", KnockoutID);
    }
};

struct Competitions {
    FormResults OverallForm;
    ::DomesticLeague DomesticLeague;
    ::DomesticCup DomesticCup;
    ::ChampionsCup ChampionsCup;
    ::TopChampionsCup TopChampionsCup;

    bool IsInChampionsCup() const { return ChampionsCup.ChampionsCupID != 0; }
    QString ToString() const;

    template <class V> void Fields(V& v) {
        v("OverallForm", OverallForm), v("DomesticLeague", DomesticLeague), v("DomesticCup", DomesticCup),
            v("ChampionsCup", ChampionsCup), v("TopChampionsCup", TopChampionsCup);
    }
};
