// Players on the wire: the player himself, offers, condition, contracts and development.
#pragma once

#include "fields.h"
#include "json.h"

namespace ServerTypes {

// The same 35 names make up Delta, so an attribute added here needs its counterpart there for its
// development to be carried. The two structs list them in different orders; match them by name,
// not by position.
struct PlayerAttributes {
    float GkSavingPenalties = 0, Leadership = 0, Positioning = 0, Dribbling = 0, Determination = 0, AerialAbility = 0,
          GkShotStopping = 0, Tackling = 0, Passing = 0, Control = 0, Penalties = 0, Pace = 0, WorkRate = 0,
          Volleying = 0, Freekicks = 0, Movement = 0, Aggression = 0, GkCommandOfArea = 0, Flair = 0, LongThrows = 0,
          Crossing = 0, Marking = 0, Concentration = 0, Creativity = 0, Stamina = 0, GkDistribution = 0, Longshots = 0,
          LongPassing = 0, Composure = 0, GkOneOnOnes = 0, GkPositioning = 0, Corners = 0, GkHandling = 0,
          Finishing = 0, Strength = 0;
    // This list is separate from the declarations above, and an attribute declared but not listed
    // here would be skipped without any error.
    FIELDS(GkSavingPenalties, Leadership, Positioning, Dribbling, Determination, AerialAbility, GkShotStopping,
           Tackling, Passing, Control, Penalties, Pace, WorkRate, Volleying, Freekicks, Movement, Aggression,
           GkCommandOfArea, Flair, LongThrows, Crossing, Marking, Concentration, Creativity, Stamina, GkDistribution,
           Longshots, LongPassing, Composure, GkOneOnOnes, GkPositioning, Corners, GkHandling, Finishing, Strength)
};

// Player holds one of these by value, so an owner record is present even for a player without a
// club; its ClubUuid is then a null string.
struct Owner {
    QString ClubUuid;
    bool IsBot = false;
    template <class V> void Fields(V& v) { v("clubUuid", ClubUuid), v("isBot", IsBot); }
};

// A Player built without data is not blank: it is active, 18 years old, at full fitness and
// morale, 175 tall and 70 in weight. A field that no one fills keeps that plausible default, so do
// not take such a value as proof that it was received. HydratedQueryPlayer starts from zeros
// instead.
struct Player {
    int PlayerInstanceId = 0, PlayerDataId = 0;
    // Members are initialised in the order they are declared, so UpdatedAt copies a CreatedAt that
    // is already set and both hold the same instant. Swapping them would read CreatedAt before it
    // has a value. The floor is explicit because chrono does not convert to a coarser whole-number
    // time by itself.
    Moment CreatedAt = std::chrono::floor<Span>(std::chrono::system_clock::now()), UpdatedAt = CreatedAt;
    int InceptionType = 0;
    QString Status = "Active";
    int AdvPosition = 0, Age = 18, MultiPosition = 0;
    float PlayerPotential = 0;
    int DevelopmentRate = 0, Position = 0;
    float Rating = 0;
    int Value = 0, Wage = 0;
    PlayerAttributes Attributes;
    // Owner and OwnerId are visited under separate keys, owner and owner_id, and setting one does
    // not change the other. The namespace is needed because the member shares its type's name.
    ServerTypes::Owner Owner;
    QString OwnerId = "", Forename = "", Surname = "";
    float Fitness = 100, Morale = 100;
    QString PhotoFileName = "";
    // Both recovery times start as noMoment, so test for that before doing arithmetic with them.
    Moment FitnessRecoveryStartedAt = noMoment, FitnessFullRecoveryAt = noMoment;
    int PlayerTemplateId = 0;
    Moment RetiresAt = noMoment, ContractExpiresAt = noMoment;
    bool WagesPaid = false;
    // The empty literal belongs to DateOfBirth alone. CountryId starts as a null QString, unlike
    // OwnerId and the names, which start empty but not null; code that asks isNull sees the
    // difference.
    QString CountryId, DateOfBirth = "";
    int Weight = 70, Height = 175, FacialHair = 0, Foot = 0, HairColour = 0, HairStyle = 0, SkinColour = 0;
    bool IsInjured = false, IsBanned = false, ListedAuction = false;
    template <class V> void Fields(V& v) {
        // The keys do not follow one style: createdAt, updatedAt and developmentRate are in camel
        // case, while the other names of several words use underscores. Some differ from their
        // members too, such as wages for Wage and potential for PlayerPotential. Copy the key as
        // it stands rather than deriving it from the member.
        v("id", PlayerInstanceId), v("player_data_id", PlayerDataId), v("createdAt", CreatedAt),
            v("updatedAt", UpdatedAt), v("inception_type", InceptionType), v("status", Status),
            v("adv_position", AdvPosition), v("age", Age), v("multi_position", MultiPosition),
            v("potential", PlayerPotential), v("developmentRate", DevelopmentRate), v("position", Position),
            v("rating", Rating), v("value", Value), v("wages", Wage), v("attributes", Attributes), v("owner", Owner),
            v("owner_id", OwnerId), v("forename", Forename), v("surname", Surname), v("fitness", Fitness),
            v("morale", Morale), v("photo_file_name", PhotoFileName),
            v("fitness_recovery_started_at", FitnessRecoveryStartedAt),
            v("fitness_full_recovery_at", FitnessFullRecoveryAt), v("player_template_id", PlayerTemplateId),
            v("retires_at", RetiresAt), v("contract_expires_at", ContractExpiresAt), v("wages_paid", WagesPaid),
            v("country_id", CountryId), v("date_of_birth", DateOfBirth), v("weight", Weight), v("height", Height),
            v("facial_hair", FacialHair), v("foot", Foot), v("hair_colour", HairColour), v("hair_style", HairStyle),
            v("skin_colour", SkinColour), v("is_injured", IsInjured), v("is_banned", IsBanned),
            v("listed_auction", ListedAuction);
    }
};

// The wrapper's key is playerInstance, not player. An empty optional keeps a missing player apart
// from a Player full of defaults, which would look real.
struct HydratedPlayer {
    std::optional<ServerTypes::Player> Player;
    template <class V> void Fields(V& v) { v("playerInstance", Player); }
};

// Unlike the single wrapper above, this one has no optional: without players the vector is just
// empty.
struct HydratedPlayers {
    std::vector<Player> Players;
    FIELDS(Players)
};

// Close to Player but not interchangeable with it: there is no owner, fitness, morale or contract,
// and Attributes may be empty. Creation and update times go under created_at and updated_at, where
// Player uses createdAt and updatedAt.
struct HydratedQueryPlayer {
    int Id = 0, InceptionType = 0, PlayerDataId = 0, Age = 0;
    bool Disabled = false;
    QString Forename, Surname;
    float Rating = 0;
    int Value = 0;
    // Test this before reading an attribute; in Player the attributes are a plain member and need
    // no such test.
    std::optional<PlayerAttributes> Attributes;
    float Potential = 0;
    int Position = 0, MultiPosition = 0, AdvPosition = 0;
    QString CountryId;
    // A Moment here but a string in Player, so the date has to be converted when a Player is made
    // from this record.
    Moment DateOfBirth = noMoment;
    int Weight = 0, Height = 0, FacialHair = 0, Foot = 0, HairColour = 0, HairStyle = 0, SkinColour = 0;
    QString PhotoFileName;
    Moment CreatedAt = noMoment, UpdatedAt = noMoment;
    template <class V> void Fields(V& v) {
        v("id", Id), v("inception_type", InceptionType), v("player_data_id", PlayerDataId), v("age", Age),
            v("disabled", Disabled), v("forename", Forename), v("surname", Surname), v("rating", Rating),
            v("value", Value), v("attributes", Attributes), v("potential", Potential), v("position", Position),
            v("multi_position", MultiPosition), v("adv_position", AdvPosition), v("country_id", CountryId),
            v("date_of_birth", DateOfBirth), v("weight", Weight), v("height", Height), v("facial_hair", FacialHair),
            v("foot", Foot), v("hair_colour", HairColour), v("hair_style", HairStyle), v("skin_colour", SkinColour),
            v("photo_file_name", PhotoFileName), v("created_at", CreatedAt), v("updated_at", UpdatedAt);
    }
};

// Asks for players as they are before any club has them.
struct PlayerQueryParam {
    // The query gives the data id and the inception type together, a pair that market items and
    // scouting results carry as well. Take both from the same record.
    int PlayerDataId = 0, InceptionType = 0;
    template <class V> void Fields(V& v) { v("playerDataId", PlayerDataId), v("inceptionType", InceptionType); }
};
// Several players can be asked for at once, with one entry for each.
struct PlayerQuery {
    std::vector<PlayerQueryParam> Query;
    template <class V> void Fields(V& v) { v("query", Query); }
};

// Id and PlayerDataId are different numbers. The data id and inception type form the pair used in
// PlayerQueryParam, while Id goes under the plain key id.
struct PurchasedPlayer {
    int Id = 0, Value = 0, PlayerDataId = 0, InceptionType = 0;
    template <class V> void Fields(V& v) {
        v("id", Id), v("value", Value), v("player_data_id", PlayerDataId), v("inception_type", InceptionType);
    }
};

// Wins, draws, losses and the other counts are stored separately, and no total is derived here.
// Setting one does not update another, so code that changes them must keep them in step.
struct PlayerInstanceClubSeasonStatsDTO {
    int PlayerInstanceId = 0;
    QString ClubId;
    int GoalsScored = 0, GoalsConceded = 0, GamesWon = 0, GamesDrawn = 0, GamesLost = 0, Appearances = 0,
        SubAppearances = 0, Assists = 0, Saves = 0, Mom = 0, YellowCards = 0, RedCards = 0;
    // An average cannot be extended by adding a match's figure to it. To combine two records,
    // weight each by its number of matches: 7 over 3 matches and 5 over 1 give 6.5, not 6.
    double AveragePerformance = 0;
    int CleanSheet = 0;
    template <class V> void Fields(V& v) {
        v("player_instance_id", PlayerInstanceId), v("club_id", ClubId), v("goals_scored", GoalsScored),
            v("goals_conceded", GoalsConceded), v("games_won", GamesWon), v("games_drawn", GamesDrawn),
            v("games_lost", GamesLost), v("appearances", Appearances), v("sub_appearances", SubAppearances),
            v("assists", Assists), v("saves", Saves), v("mom", Mom), v("yellow_cards", YellowCards),
            v("red_cards", RedCards), v("average_performance", AveragePerformance), v("clean_sheet", CleanSheet);
    }
};

// Keys are in camel case here, while injury and ban records use underscores. Id belongs to the
// status record, so match a player by PlayerInstanceId.
struct PlayerStatusUpdateState {
    int Id = 0, GameWorldId = 0, PlayerInstanceId = 0;
    // UpdatedAt and InjuryExpiry remain text in this record and are visited with OmitNull. They
    // need parsing before they can be compared with the Moment values of other records.
    QString UpdatedAt;
    float Fitness = 0, Morale = 0;
    bool IsBanned = false, IsInjured = false;
    // Counts matches, whereas BanMetaData gives a ban its end as a time. The two cannot be
    // converted into each other without the fixture list.
    int NumberOfGamesBanned = 0;
    QString InjuryExpiry;
    int InjuryType = 0, InjurySubCategory = 0;
    QString Form;
    template <class V> void Fields(V& v) {
        v("id", Id), v("gameworldId", GameWorldId), v("playerInstanceId", PlayerInstanceId),
            v("updatedAt", UpdatedAt, OmitNull), v("fitness", Fitness), v("morale", Morale), v("isBanned", IsBanned),
            v("isInjured", IsInjured), v("numberOfGamesBanned", NumberOfGamesBanned),
            v("injuryExpiry", InjuryExpiry, OmitNull), v("injuryType", InjuryType),
            v("injurySubCategory", InjurySubCategory), v("form", Form, OmitNull);
    }
};

// Test State before use: an update without one holds nothing, whereas a default state would read
// as fitness 0 and morale 0.
struct PlayerStatusUpdate {
    std::optional<PlayerStatusUpdateState> State;
    template <class V> void Fields(V& v) { v("state", State); }
};

// Id is the injury's own and PlayerInstanceId the player's. The subtype goes under injury_subtype
// here but under injurySubCategory in the status update.
struct InjuriesMetaData {
    int Id = 0, PlayerInstanceId = 0;
    Moment CreatedAt = noMoment, ExpiresAt = noMoment;
    int InjuryType = 0, InjurySubtype = 0;
    template <class V> void Fields(V& v) {
        v("id", Id), v("player_instance_id", PlayerInstanceId), v("created_at", CreatedAt), v("expires_at", ExpiresAt),
            v("injury_type", InjuryType), v("injury_subtype", InjurySubtype);
    }
};

// Holds the same ids and times as an injury but no type. ExpiresAt starts as noMoment, so check
// for that before deciding whether a ban has run out.
struct BanMetaData {
    int Id = 0, PlayerInstanceId = 0;
    Moment CreatedAt = noMoment, ExpiresAt = noMoment;
    template <class V> void Fields(V& v) {
        v("id", Id), v("player_instance_id", PlayerInstanceId), v("created_at", CreatedAt), v("expires_at", ExpiresAt);
    }
};

// Wages, WagesPaid and ContractExpiresAt use the same keys as in Player, so all three have to be
// copied to bring a player up to date. The start of the contract has no place in Player.
struct ContractData {
    int Id = 0, Wages = 0;
    bool WagesPaid = false;
    Moment ContractExpiresAt = noMoment, ContractStartedAt = noMoment;
    template <class V> void Fields(V& v) {
        v("id", Id), v("wages", Wages), v("wages_paid", WagesPaid), v("contract_expires_at", ContractExpiresAt),
            v("contract_started_at", ContractStartedAt);
    }
};

// Rating and Potential are double here but float in Player, so copying them over narrows them.
// Compare after the conversion, not before, or an equal rating may seem to have changed.
struct AgeRosterResponseData {
    int Id = 0, Age = 0;
    double Rating = 0, Potential = 0;
    int Value = 0;
    template <class V> void Fields(V& v) {
        v("id", Id), v("age", Age), v("rating", Rating), v("potential", Potential), v("value", Value);
    }
};

// An empty changeset is a valid value and simply holds no players to update.
struct AgeRosterResponse {
    std::vector<AgeRosterResponseData> Changeset;
    template <class V> void Fields(V& v) { v("changeset", Changeset); }
};

// Changes to attributes, not their new values. They are double while PlayerAttributes is float,
// and the outfield ones have no unset state, so 0 stands both for no change and for a missing
// value.
struct Delta {
    double AerialAbility = 0, Aggression = 0, Composure = 0, Concentration = 0, Control = 0, Corners = 0,
           Creativity = 0, Crossing = 0, Determination = 0, Dribbling = 0, Finishing = 0, Flair = 0, Freekicks = 0,
           Leadership = 0, LongPassing = 0, LongThrows = 0, Longshots = 0, Marking = 0, Movement = 0, Pace = 0,
           Passing = 0, Penalties = 0, Positioning = 0, Stamina = 0, Strength = 0, Tackling = 0, Volleying = 0,
           WorkRate = 0;
    // Goalkeeper changes are optional, so one that is missing differs from a change of 0. Test
    // each before adding it, or use value_or(0) to treat both alike.
    std::optional<double> GkCommandOfArea, GkDistribution, GkHandling, GkOneOnOnes, GkPositioning, GkSavingPenalties,
        GkShotStopping;
    template <class V> void Fields(V& v) {
        v("AerialAbility", AerialAbility), v("Aggression", Aggression), v("Composure", Composure),
            v("Concentration", Concentration), v("Control", Control), v("Corners", Corners),
            v("Creativity", Creativity), v("Crossing", Crossing), v("Determination", Determination),
            v("Dribbling", Dribbling), v("Finishing", Finishing), v("Flair", Flair), v("Freekicks", Freekicks),
            v("Leadership", Leadership), v("LongPassing", LongPassing), v("LongThrows", LongThrows),
            v("Longshots", Longshots), v("Marking", Marking), v("Movement", Movement), v("Pace", Pace),
            v("Passing", Passing), v("Penalties", Penalties), v("Positioning", Positioning), v("Stamina", Stamina),
            v("Strength", Strength), v("Tackling", Tackling), v("Volleying", Volleying), v("WorkRate", WorkRate),
            v("GkCommandOfArea", GkCommandOfArea, OmitNull), v("GkDistribution", GkDistribution, OmitNull),
            v("GkHandling", GkHandling, OmitNull), v("GkOneOnOnes", GkOneOnOnes, OmitNull),
            v("GkPositioning", GkPositioning, OmitNull), v("GkSavingPenalties", GkSavingPenalties, OmitNull),
            v("GkShotStopping", GkShotStopping, OmitNull);
    }
};

// One player's share of a development event. Delta holds the change for each attribute, whereas
// NewRating is a result and RatingIncrease a step: set the first or add the second, but do not do
// both.
struct PlayerInstanceDevelopmentEventsDeltasLineitemDTO {
    int PlayerInstanceId = 0;
    ServerTypes::Delta Delta;
    float NewRating = 0, RatingIncrease = 0;
    int AttributesPointsGained = 0;
    template <class V> void Fields(V& v) {
        v("player_instance_id", PlayerInstanceId), v("delta", Delta), v("new_rating", NewRating),
            v("rating_increase", RatingIncrease), v("attributes_points_gained", AttributesPointsGained);
    }
};

// MatchId is a plain int that starts at 0, so a missing match cannot be told from an id of 0. The
// event carries a list of line items, and each names its own player.
struct PlayerInstanceDevelopmentEventDTO {
    Moment CreatedAt = noMoment;
    int EventType = 0;
    QString ClubId;
    int MatchId = 0;
    // May be empty. Nothing in the type stops two items from naming the same player, so a lookup
    // by id should not assume that there is just one.
    std::vector<PlayerInstanceDevelopmentEventsDeltasLineitemDTO> Deltas;
    template <class V> void Fields(V& v) {
        v("created_at", CreatedAt), v("event_type", EventType), v("club_id", ClubId), v("match_id", MatchId),
            v("deltas", Deltas);
    }
};

}  // namespace ServerTypes
