// Training on the wire: what the club asks for, what came of it, and the drills there are.
#pragma once

#include "ServerPlayers.h"

namespace ServerTypes {

// How the team shares its training, in parts of 1.
struct TeamTrainingPayload {
    float Attack = 0, Midfield = 0, Defense = 0;
    bool AdBoost = false;  // after an advert
    // Only this method ties the members to the names on the wire. A member can be renamed freely,
    // but a change to one of the texts breaks the exchange with the server.
    template <class V> void Fields(V& v) {
        v("attack", Attack), v("midfield", Midfield), v("defense", Defense), v("adboost", AdBoost);
    }
};

// One drill for one player.
struct RunTrainingPayload {
    QString drillID;
    int playerID = 0;
    // No wire names stand beside the members here, unlike in the handwritten Fields, so take care
    // when renaming one.
    FIELDS(drillID, playerID)
};
struct IndividualTrainingPayload {
    std::vector<RunTrainingPayload> TrainingDrills;
    // Three states: unset is left out because of OmitNull, while false is still sent as false.
    std::optional<bool> AdBoost;
    template <class V> void Fields(V& v) { v("trainingDrills", TrainingDrills), v("adBoost", AdBoost, OmitNull); }
};

// The same, to see beforehand what would come of it.
struct RunIndividualTrainingItem {
    // SimulateTrainingDrill fills this record by position as {playerId, drillId}, so the player
    // must stay first. RunTrainingPayload has the two the other way round.
    int PlayerID = 0;
    QString DrillID;
    template <class V> void Fields(V& v) { v("playerID", PlayerID), v("drillID", DrillID); }
};
struct RunIndividualTrainingRpcPayload {
    std::vector<RunIndividualTrainingItem> TrainingDrills;
    // A plain bool, so it goes out with every request, unlike the optional one in
    // IndividualTrainingPayload. It must stay second, since SimulateTrainingDrill sets it by
    // position.
    bool AdBoost = false;
    template <class V> void Fields(V& v) { v("trainingDrills", TrainingDrills), v("adBoost", AdBoost); }
};

struct TrainingInjury {
    int InjuryType = 0, InjurySubtype = 0;
    Moment InjuryExpiry = noMoment;
    template <class V> void Fields(V& v) {
        v("injury_type", InjuryType), v("injury_subtype", InjurySubtype), v("expires_at", InjuryExpiry);
    }
};

struct TrainingResult {
    int Id = 0;  // the player's
    float FitnessReduction = 0;
    double AttributesPointsGained = 0;
    PlayerAttributes Delta;
    // The three are read and written separately and nothing here derives one from the others, so a
    // record built by hand needs all of them.
    double RatingIncrease = 0, NewRating = 0, OldRating = 0;
    int Position = 0, Potential = 0;
    // Empty when the player came through unhurt, so check it before reading the type or expiry.
    std::optional<TrainingInjury> Injury;
    template <class V> void Fields(V& v) {
        v("id", Id), v("fitness_reduction", FitnessReduction), v("attributes_points_gained", AttributesPointsGained),
            v("delta", Delta), v("rating_increase", RatingIncrease), v("new_rating", NewRating),
            v("old_rating", OldRating), v("position", Position), v("potential", Potential), v("injury", Injury);
    }
};

// What the club may still train until the next reset, in Unix seconds.
struct TrainingFacilityData {
    bool HasTrainedTeam = false, HasTrainedIndividual = false;
    int NextResetTimestamp = 0, TotalIndividualTrainingSlots = 0;
    template <class V> void Fields(V& v) {
        v("hasTrainedTeam", HasTrainedTeam), v("hasTrainedIndividual", HasTrainedIndividual),
            v("nextResetTimestamp", NextResetTimestamp),
            v("totalIndividualTrainingSlots", TotalIndividualTrainingSlots);
    }
};

// With a message the rest counts for nothing: it says what went wrong.
struct GetTrainingDataResponse : TrainingFacilityData {
    QString Message;
    // This Fields hides the inherited one, so the base must be called by name, or the message
    // would be the only field. The facility's fields end up beside "Message" in the same object,
    // not nested as in RunTrainingResponse.
    template <class V> void Fields(V& v) { TrainingFacilityData::Fields(v), v("Message", Message, OmitNull); }
};
struct RunTrainingResponse {
    std::vector<TrainingResult> TrainingResults;
    // The member has the name of its type, hence the qualified ServerTypes:: in front.
    ServerTypes::TrainingFacilityData TrainingFacilityData;
    // SimulateTrainingDrill looks at this together with the results: no results and no message
    // count as no answer at all.
    QString Message;
    template <class V> void Fields(V& v) {
        v("trainingResults", TrainingResults), v("trainingFacilityData", TrainingFacilityData),
            v("Message", Message, OmitNull);
    }
};

struct Intensity {
    double FitnessReduction = 0, InjuryChance = 0, DevelopmentRate = 0;
    float RestModifier = 0;
    template <class V> void Fields(V& v) {
        v("fitnessReduction", FitnessReduction), v("injuryChance", InjuryChance), v("developmentRate", DevelopmentRate),
            v("restModifier", RestModifier);
    }
};
struct Intensities {
    // Low stands before Medium, so a list that fills this by position has to run high, low,
    // medium.
    Intensity High, Low, Medium;
    template <class V> void Fields(V& v) { v("high", High), v("low", Low), v("medium", Medium); }
};
struct Drill {
    QString Name;
    // Within Drill this name hides the struct Intensity. The text corresponds to a wire name in
    // Intensities, so a drill with "high" goes with the figures in High.
    QString Intensity;  // high, medium or low
    std::vector<QString> AffectedAttributes;
    int Category = 0;
    bool Goalkeeper = false;
    template <class V> void Fields(V& v) {
        v("name", Name), v("intensity", Intensity), v("affectedAttributes", AffectedAttributes),
            v("category", Category), v("goalkeeper", Goalkeeper);
    }
};
struct TrainingGetDrillsResponse {
    std::optional<ServerTypes::Intensities> Intensities;
    // A Drill has a name but no id of its own, so keep the map's key with it when passing a drill
    // on.
    OrderedMap<QString, Drill> Drills;
    double BaseInjuryChance = 0, BaseFitnessReduction = 0;
    template <class V> void Fields(V& v) {
        v("intensities", Intensities), v("drills", Drills), v("baseInjuryChance", BaseInjuryChance),
            v("baseFitnessReduction", BaseFitnessReduction);
    }
};

}  // namespace ServerTypes
