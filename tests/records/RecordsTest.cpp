/*
 * Checks how typed records are read from JSON, written back and, for a match, added up. Stays
 * turns a sample text into a record and back again, and Lost looks for what went missing on the
 * way. That search runs from the sample to the result only, so keys that a record adds pass
 * unnoticed there. The slots after the first cover the rest with exact values: defaults for absent
 * keys, members filled from keys of another name, and the keys that are written or left out. The
 * slots share no state and can run in whatever order.
 */
#include "MatchMessages.h"
#include "ServerClubs.h"
#include "ServerCompetitions.h"
#include "ServerDataPacks.h"
#include "ServerFacilities.h"
#include "ServerFinances.h"
#include "ServerMarket.h"
#include "ServerNews.h"
#include "ServerTraining.h"
#include "ServerUsers.h"
#include "XPStream.h"
#include "testing.h"

using namespace ServerTypes;

namespace {

// The path to the first value that a text lost on its way through a record, or nothing.
std::string Lost(const json::value& text, const json::value& again) {
    // Two objects are compared by key, so their order does not matter. Keys that only the result
    // has are passed over: a record may write its defaults beside what the sample names.
    if (text.is_object() && again.is_object()) {
        for (const auto& [key, value] : text.get_object()) {
            const auto* kept = again.get_object().if_contains(key);
            // if_contains also gives a pointer for a key whose value is null, so only a key that
            // is really absent ends the path here. A sample with null therefore demands that the
            // key is written.
            if (!kept) return std::string(key);
            // The path grows from the inside out. For {"a":{"b":1}} the answer is "a.b" if b is
            // gone, and "a.b.(value)" if b came back as 2. If a itself came back as null, it is
            // "a.(value)", because null is no object and falls through to the last line.
            if (const auto inside = Lost(value, *kept); !inside.empty()) return std::string(key) + "." + inside;
        }
        // An empty object in a sample ends here at once. It asks only that its key comes back with
        // an object, not with null, and says nothing about what is inside.
        return {};
    }
    // Arrays of different length skip this branch and end as unequal values below, so an element
    // that was dropped or added is a loss. The check also keeps the index within both arrays.
    if (text.is_array() && again.is_array() && text.get_array().size() == again.get_array().size()) {
        for (std::size_t i = 0; i < text.get_array().size(); ++i)
            if (const auto inside = Lost(text.get_array()[i], again.get_array()[i]); !inside.empty()) return inside;
        // The index does not go into the path. A loss in the third element reads the same as one
        // in the first.
        return {};
    }
    // Plain values must match in kind, too: for Boost.JSON the integer 1 and the double 1.0 are
    // unequal. So a sample writes 1 for a whole number and 0.5 for a fraction, and a member that
    // changes between the two shows up as "(value)".
    return text == again ? "" : "(value)";
}
// The text is read twice, once as plain JSON and once through the record T, and the two are
// compared. A QCOMPARE that fails returns from this helper only, so the slot goes on to the next
// record and one run can report several. The message shows the path but not T, so the record has
// to be found by its keys.
template <class T> void Stays(const char* text) {
    QCOMPARE(QString::fromStdString(Lost(ParseJson(text), ToJson(FromJsonText<T>(text)))), "");
}

}  // namespace

// Qt Test calls each private slot as a test of its own. A new record needs a sample in the first
// slot, and an exact check in a later one if it has defaults, renamed keys or keys it leaves out.
class RecordsTest : public QObject {
    Q_OBJECT

private slots:
    // A nested record is written out where it comes first.
    void eachRecordKeepsItsKeys() {
        // The samples choose values that tell a kept member from a forgotten one. 0.5 is exact in
        // binary, so it survives a float as well as a double, where 0.1 would not. The empty
        // status matters as well: a Player starts as "Active", so the empty text must replace that
        // default and not be taken for an absent key.
        Stays<Player>(R"({"id":1,"player_data_id":1,"createdAt":"2026-12-22T19:20:00.000Z",
            "updatedAt":"2026-12-22T19:20:00.000Z","inception_type":1,"status":"","adv_position":1,"age":1,
            "multi_position":1,"potential":0.5,"developmentRate":1,"position":1,"rating":0.5,"value":1,"wages":1,
            "attributes":{"GkSavingPenalties":0.5,"Leadership":0.5,"Positioning":0.5,"Dribbling":0.5,
            "Determination":0.5,"AerialAbility":0.5,"GkShotStopping":0.5,"Tackling":0.5,"Passing":0.5,"Control":0.5,
            "Penalties":0.5,"Pace":0.5,"WorkRate":0.5,"Volleying":0.5,"Freekicks":0.5,"Movement":0.5,
            "Aggression":0.5,"GkCommandOfArea":0.5,"Flair":0.5,"LongThrows":0.5,"Crossing":0.5,"Marking":0.5,
            "Concentration":0.5,"Creativity":0.5,"Stamina":0.5,"GkDistribution":0.5,"Longshots":0.5,
            "LongPassing":0.5,"Composure":0.5,"GkOneOnOnes":0.5,"GkPositioning":0.5,"Corners":0.5,"GkHandling":0.5,
            "Finishing":0.5,"Strength":0.5},"owner":{"clubUuid":"","isBot":true},"owner_id":"","forename":"",
            "surname":"","fitness":0.5,"morale":0.5,"photo_file_name":"",
            "fitness_recovery_started_at":"2026-12-22T19:20:00.000Z",
            "fitness_full_recovery_at":"2026-12-22T19:20:00.000Z","player_template_id":1,
            "retires_at":"2026-12-22T19:20:00.000Z","contract_expires_at":"2026-12-22T19:20:00.000Z",
            "wages_paid":true,"country_id":"","date_of_birth":"","weight":1,"height":1,"facial_hair":1,"foot":1,
            "hair_colour":1,"hair_style":1,"skin_colour":1,"is_injured":true,"is_banned":true,"listed_auction":true})");
        // This player is not the Player above in other clothes: the keys are created_at and
        // updated_at instead of createdAt and updatedAt, and date_of_birth holds a moment where
        // the other sample has an empty text.
        Stays<HydratedQueryPlayer>(R"({"id":1,"inception_type":1,"player_data_id":1,"age":1,"disabled":true,
            "forename":"","surname":"","rating":0.5,"value":1,"attributes":{},"potential":0.5,"position":1,
            "multi_position":1,"adv_position":1,"country_id":"","date_of_birth":"2026-12-22T19:20:00.000Z",
            "weight":1,"height":1,"facial_hair":1,"foot":1,"hair_colour":1,"hair_style":1,"skin_colour":1,
            "photo_file_name":"","created_at":"2026-12-22T19:20:00.000Z","updated_at":"2026-12-22T19:20:00.000Z"})");
        Stays<PurchasedPlayer>(R"({"id":1,"value":1,"player_data_id":1,"inception_type":1})");
        Stays<PlayerInstanceClubSeasonStatsDTO>(R"({"player_instance_id":1,"club_id":"","goals_scored":1,
            "goals_conceded":1,"games_won":1,"games_drawn":1,"games_lost":1,"appearances":1,"sub_appearances":1,
            "assists":1,"saves":1,"mom":1,"yellow_cards":1,"red_cards":1,"average_performance":0.5,"clean_sheet":1})");
        // updatedAt and injuryExpiry are empty here, so these members must take a text that is no
        // time and give it back unchanged.
        Stays<PlayerStatusUpdate>(R"({"state":{"id":1,"gameworldId":1,"playerInstanceId":1,"updatedAt":"",
            "fitness":0.5,"morale":0.5,"isBanned":true,"isInjured":true,"numberOfGamesBanned":1,"injuryExpiry":"",
            "injuryType":1,"injurySubCategory":1,"form":""}})");
        Stays<InjuriesMetaData>(R"({"id":1,"player_instance_id":1,"created_at":"2026-12-22T19:20:00.000Z",
            "expires_at":"2026-12-22T19:20:00.000Z","injury_type":1,"injury_subtype":1})");
        Stays<BanMetaData>(R"({"id":1,"player_instance_id":1,"created_at":"2026-12-22T19:20:00.000Z",
            "expires_at":"2026-12-22T19:20:00.000Z"})");
        Stays<ContractData>(R"({"id":1,"wages":1,"wages_paid":true,"contract_expires_at":"2026-12-22T19:20:00.000Z",
            "contract_started_at":"2026-12-22T19:20:00.000Z"})");
        Stays<AgeRosterResponse>(R"({"changeset":[{"id":1,"age":1,"rating":0.5,"potential":0.5,"value":1}]})");
        // The delta names the same attributes as the Player sample, in another order. An attribute
        // that is added or renamed has to change in both texts. attributes_points_gained is a
        // whole number here, but a fraction in RunTrainingResponse.
        Stays<PlayerInstanceDevelopmentEventDTO>(R"({"created_at":"2026-12-22T19:20:00.000Z","event_type":1,
            "club_id":"","match_id":1,"deltas":[{"player_instance_id":1,"delta":{"AerialAbility":0.5,
            "Aggression":0.5,"Composure":0.5,"Concentration":0.5,"Control":0.5,"Corners":0.5,"Creativity":0.5,
            "Crossing":0.5,"Determination":0.5,"Dribbling":0.5,"Finishing":0.5,"Flair":0.5,"Freekicks":0.5,
            "Leadership":0.5,"LongPassing":0.5,"LongThrows":0.5,"Longshots":0.5,"Marking":0.5,"Movement":0.5,
            "Pace":0.5,"Passing":0.5,"Penalties":0.5,"Positioning":0.5,"Stamina":0.5,"Strength":0.5,"Tackling":0.5,
            "Volleying":0.5,"WorkRate":0.5,"GkCommandOfArea":0.5,"GkDistribution":0.5,"GkHandling":0.5,
            "GkOneOnOnes":0.5,"GkPositioning":0.5,"GkSavingPenalties":0.5,"GkShotStopping":0.5},"new_rating":0.5,
            "rating_increase":0.5,"attributes_points_gained":1}]})");
        Stays<HydratedPlayer>(R"({"playerInstance":{}})");
        // The tactics lie flat in this record, with underscores in their keys, and roles is an
        // object. The squad within HydratedClub has a tactics object with keys such as
        // passingStyle, and its roles are an array. The two shapes cannot stand in for each other.
        Stays<SquadV2>(R"({"formation":"","lineup":[{"player_instance_id":1}],"roles":{"captain":1,"corners_left":1,
            "corners_right":1,"free_kicks_left":1,"free_kicks_right":1,"penalty_taker":1},"attacking":"",
            "backline":"","counter_attack":"","focus_passing":"","marking":"","mentality":"","passing_style":"",
            "play_offside_trap":"","pressing":"","tackling":"","tempo":"","club_id":"","def_rating":0.5,
            "mid_rating":0.5,"att_rating":0.5,"overall_rating":0.5,"players":[{}]})");
        Stays<RolePatch>(R"({"role":"","playerInstanceId":1})");
        // A club holds a squad, and the squad holds a club again. The inner one is empty, so the
        // record must bear a club without a squad, or reading and writing would find no end.
        // Category, tier and type are words that must come back letter by letter.
        Stays<HydratedClub>(R"({"club":{"id":"","clubUuid":"","clubId":"","userId":"","name":"","isBot":true,
            "badge":{"id":"","active":true,"assetId":"","category":"kit_style","description":"","name":"",
            "tier":"starter","updatedAt":"","baseColour":"","pattern":"","shape":"","symbol":"","symbolColour":"",
            "type":"ADVANCED"},"homeKit":{"id":"","active":true,"assetId":"","category":"kit_style","description":"",
            "name":"","tier":"starter","updatedAt":"","kitStyle":"","primaryColour":"","secondaryColour":"",
            "shortsColour":"","socksColour":""},"awayKit":{},"stadium":{"name":"","seatColour":""},
            "squad":{"squadId":"","clubId":"","worldId":"","formation":"","club":{},"lineup":[],
            "tactics":{"mentality":"","tempo":"","passingStyle":"","focusPassing":"","counterAttack":"",
            "attacking":"","pressing":"","playOffsideTrap":"","backline":"","tackling":"","marking":""},"roles":[],
            "avgRating":{"def":0.5,"mid":0.5,"att":0.5,"overall":0.5}},"createdAt":"2026-12-22T19:20:00.000Z",
            "updatedAt":"2026-12-22T19:20:00.000Z"}})");
        Stays<ClubSeasonSummary>(R"({"clubHistoryStats":{"mostGoals":{"playerId":1,"count":1},"mostAssists":{},
            "bestPerformer":{"playerId":1,"averageRating":0.5},"worstPerformer":{}}})");
        // clubId is a number in this record, while the club_id of the season statistics above is a
        // text.
        Stays<ClubSummary>(R"({"domesticLeague":{"gamesPlayed":1,"gamesDrawn":1,"gamesLost":1,"gamesWon":1,
            "goalsConceded":1,"goalsScored":1,"goalsDifference":1,"points":1,"form":"","position":1,"leagueId":1,
            "clubId":1,"division":1,"seasonId":1,"gameworldId":1,"inCup":true,"highestStageReached":1,"cupId":1,
            "totalAssists":1,"totalInjuries":1,"cleanSheet":1,"totalYellowCards":1,"totalRedCards":1,
            "averageRating":0.5},"domesticCup":{},"championsCup":{}})");
        Stays<GameServices::HydratedCosmetics>(R"({"cosmetics":{"badges":[{}],"colours":[{"hexcode":""}],
            "kitStyles":[{"id":""}],"kits":[{}],"patterns":[{"id":""}],"shapes":[{"id":""}],"symbols":[{"id":""}]}})");
        Stays<HydratedFixture>(R"({"fixture":{"id":1,"status":1,"blocked":true,"penalties":true,"homeTeamScore":1,
            "awayTeamScore":1,"penaltiesHome":1,"penaltiesAway":1,"homeTeam":{"id":1,"clubUuid":""},"awayTeam":{},
            "competitionType":1,"datetime":"2026-12-22T19:20:00.000Z"}})");
        Stays<SummaryFixtures>(R"({"next":{},"prev":{}})");
        // Most figures of a player in PlyStats are fractions, but ismom, card and goals are whole
        // numbers. Morale is whole here as well, though a fraction in the Player sample. The
        // substitutions are an array of arrays, and both levels must keep their length.
        Stays<HydratedMatch>(R"({"match":{"matchId":1,"matchOverview":{"matchReport":{"matchevent":[{"tm":1,"time":1,
            "code":[1],"cat":"CAT_EVENT_PENALTY_SAVED"}],"numevents":1},"mom":1,"seed":1,"subs":[[{"cgamescore":1,
            "plyon":1,"issub":1,"plyoff":1,"time":1}]],"TeamStats":[{"PlyStats":[{"savesattempt":0.5,"owngoals":0.5,
            "dudplayer":0.5,"tacklesuccess":0.5,"timefinnish":0.5,"passsuccess":0.5,"performance":0.5,"saves":0.5,
            "shotattempt":0.5,"shotontarget":0.5,"assists":0.5,"tackleattempt":0.5,"totalperformance":0.5,
            "twoyellows":0.5,"injury":0.5,"passattempt":0.5,"ismom":1,"timestart":0.5,"card":1,"goals":1,
            "fitness":0.5}],"passes_live":0.5,"tm_posgoals":0.5,"corners_live":0.5,"corners":0.5,"passes":0.5,
            "pos":0.5,"pos_live":0.5,"posscore_live":0.5,"shots_live":0.5,"ontarget_live":0.5,"shots":0.5,
            "goals_live":0.5,"ontarget":0.5,"goals":0.5,"PassAttempted":0.5,"PassSuccess":0.5,"SaveAttempted":0.5,
            "SaveSuccess":0.5,"TackleAttempted":0.5,"TackleSuccess":0.5,"RedCards":0.5,"YellowCards":0.5}]},
            "homeTeam":{"club_id":"","players":[{"adv_position":1,"retires_at":"2026-12-22T19:20:00.000Z",
            "contract_expires_at":"2026-12-22T19:20:00.000Z","owner_id":"","rating":0.5,"player_data_id":1,
            "is_injured":true,"fitness":0.5,"inception_type":1,"id":1,"morale":1,"position":1,
            "fitness_recovery_started_at":"2026-12-22T19:20:00.000Z","potential":0.5,"is_banned":true}],"lineup":[],
            "formation":"","roles":{},"overall_rating":0.5,"att_rating":0.5,"mid_rating":0.5,"def_rating":0.5,
            "attacking":"","backline":"","counter_attack":"","focus_passing":"","marking":"","mentality":"",
            "passing_style":"","play_offside_trap":"","pressing":"","tackling":"","tempo":""},"status":1,
            "penaltyShootout":true,"scoreAway":1,"scoreHome":1,"awayTeam":{}}})");
        Stays<GameWorld>(R"({"leagueClubId":1,"leagueId":1,"gameworldId":1,"seasonId":1,"season":{"seasonNumber":1,
            "status":1,"gameworldId":1}})");
        // The status of a season is a word here and a number in the GameWorld sample just above,
        // so the two seasons need different members for it.
        Stays<HydratedSeason>(R"({"season":{"id":1,"status":"InProgress","seasonNumber":1,"gameworldId":1}})");
        // An empty overallForm must stay an empty text. A Competitions that was never filled
        // writes null for this key, and Lost tells the two apart.
        Stays<Competitions>(R"({"overallForm":"","domesticLeague":{"leagueId":1,"division":1,"points":1,"position":1,
            "form":""},"domesticCup":{"cupId":1,"highestStageReached":1,"form":""},
            "championsCup":{"championsCupId":1,"currentStage":1,"groupId":1,"form":"","knockoutId":1}})");
        Stays<HydratedTopChampionsCup>(R"({"championsCup":{"championsCupId":1,"currentStage":1,"groupIds":[1],
            "knockoutId":1}})");
        Stays<HydratedChampionsCupGroupStages>(R"({"groups":[{"groupId":1,"standings":[{"id":1,"gamesPlayed":1,
            "gamesDrawn":1,"gamesLost":1,"gamesWon":1,"goalsConceded":1,"goalsScored":1,"points":1,"form":"",
            "leagueId":1,"clubId":1,"division":1,"seasonId":1,"gameworldId":1,"club":{"id":1,"clubUuid":"",
            "isBot":true,"gameworldId":1},"isBot":true,"position":1}]}]})");
        Stays<HydratedTournament>(R"({"ladder":[{"id":1,"round":1,"parentAId":1,"parentBId":1,"fixture":{}}],
            "numLegs":1,"numTeams":1})");
        // This record and the next differ in one key: the league's rows carry leagueId, the cup's
        // rows cupId. Sharing one row type would lose one of them.
        Stays<CompetitionLeagueStats>(R"({"goals":[{"playerInstanceId":1,"appearances":1,"goalsScored":1,"assists":1,
            "averagePerformance":0.5,"leagueId":1}],"assists":[],"ratings":[]})");
        Stays<CompetitionCupStats>(R"({"goals":[{"playerInstanceId":1,"appearances":1,"goalsScored":1,"assists":1,
            "averagePerformance":0.5,"cupId":1}],"assists":[],"ratings":[]})");
        Stays<HydratedUser>(R"({"user":{"userId":"","displayName":"","authId":"","name":"","email":"",
            "nationality":"","language":"","locale":"","trophies":[""],"acceptedTerms":true,"createTime":"",
            "badgeId":"","homeKitId":"","awayKitId":"","premiumBattlePassOwner":true}})");
        Stays<HydratedUserMetadata>(R"({"metadata":{"awayKitId":"","badgeId":"","homeKitId":"","clubName":"",
            "premiumBattlePass":true}})");
        // 9000000000 lies beyond 32 bits, whose unsigned limit is 4294967295. Cut down to 32 bits
        // it would come back as 410065408 and be reported as a changed value. The samples below
        // use the same number for other members that need the room.
        Stays<AuctionListing>(R"({"player":{"playerID":1,"rating":1,"forname":"","surname":"","position":9000000000,
            "nationality":""},"startTimeStamp":1,"expiryTimestamp":1,"startingBid":1,"minBidIncrement":1,
            "bids":[{"userID":"","bidValue":1,"timestamp":1}],"currentBid":1,"currentWinner":"","seller":""})");
        Stays<AuctionNotification>(R"({"listingId":"","bid":{}})");
        Stays<PlaceBidPayLoad>(R"({"listingId":"","bidValue":9000000000})");
        // The keys under listings are data, not names of members, so the record has to keep them
        // as a map. "a" stands for whatever key the text brings, and a loss inside reads like
        // "listings.a.age".
        Stays<BuyNowCollection>(R"({"listings":{"a":{"playerDataId":9000000000,"inceptionType":1,"purchased":true,
            "purchasePriceCredits":1,"purchasePriceCash":1,"nationality":"","position":1,"rating":1,"potential":1,
            "age":1,"value":1}},"nextResetTimestamp":1})");
        Stays<SpotlightCollection>(R"({"listings":{"a":{"playerDataId":1,"purchased":true,
            "purchasePriceCredits":9000000000,"forename":"","surname":"","nationality":"","position":1,"rating":1,
            "value":1,"potential":0.5,"age":1,"photoFileName":"","inceptionType":1}},"nextResetTimestamp":1})");
        Stays<SendScoutsPayload>(R"({"nationality":[""],"position":[1],"minAge":9000000000,"maxAge":1,"minRating":1,
            "maxRating":1})");
        Stays<ScoutingReport>(R"({"results":{"a":{"playerDataId":1,"inceptionType":1,"purchased":true,
            "purchasePriceCash":1,"purchasePriceCredits":1,"nationality":"","position":1,"rating":1,"potential":1,
            "age":1,"value":1}},"resultsExpiryTimestamp":9000000000,"cooldownExpiry":1})");
        Stays<TransferNotification>(R"({"playerID":1,"surname":"","value":9000000000})");
        // Both timestamps are fractions here, unlike the whole ones of the market records. The
        // stats are a map with free keys again.
        Stays<Facility>(R"({"name":"","level":1,"isUpgrading":true,"upgradeStartedTimestamp":0.5,
            "upgradeCompleteTimestamp":0.5,"metadata":{"type":1,"description":""},
            "upgradedProperties":{"upgradeCostCash":0.5,"upgradeTimeMins":1,"stats":{"a":0.5}},
            "currentProperties":{},"instantUpgradeCost":1,"message":""})");
        Stays<FacilityLevelData>(R"({"facilities_level_properties":{"a":[{}]},"facilities_metadata":{"a":{}},
            "completeFacilityUnitTime":1,"completeFacilityUnitCreditCost":1,"skipFacilityConstructionUnitTime":1})");
        Stays<DataPackMetaResponse>(R"({"datapacks":[{"PackID":1,"DataPackURL":"","DataPackName":"","Rating":1}],
            "total":1})");
        Stays<DataPackRootobject>(R"({"PlayerData":[{"ID":1,"Forename":"","Surname":"","ImageURL":""}]})");
        Stays<ListPlayerPayload>(R"({"templateId":"","playerId":1,"startingValue":1})");
        Stays<TermsPayload>(R"({"appVersion":"","marketingAccepted":true,"deviceOS":"","deviceType":"",
            "acceptedTerms":true,"advertisingId":""})");
        Stays<TeamTrainingPayload>(R"({"attack":0.5,"midfield":0.5,"defense":0.5,"adboost":true})");
        Stays<IndividualTrainingPayload>(R"({"trainingDrills":[{"drillID":"","playerID":1}],"adBoost":true})");
        // Message begins with a capital letter here and in ClubFinances, but not in Facility. Keys
        // are matched letter by letter, so the three must not be made alike.
        Stays<RunTrainingResponse>(R"({"trainingResults":[{"id":1,"fitness_reduction":0.5,
            "attributes_points_gained":0.5,"delta":{},"rating_increase":0.5,"new_rating":0.5,"old_rating":0.5,
            "position":1,"potential":1,"injury":{"injury_type":1,"injury_subtype":1,
            "expires_at":"2026-12-22T19:20:00.000Z"}}],"trainingFacilityData":{"hasTrainedTeam":true,
            "hasTrainedIndividual":true,"nextResetTimestamp":1,"totalIndividualTrainingSlots":1},"Message":""})");
        Stays<TrainingGetDrillsResponse>(R"({"intensities":{"high":{"fitnessReduction":0.5,"injuryChance":0.5,
            "developmentRate":0.5,"restModifier":0.5},"medium":{},"low":{}},"drills":{"a":{"name":"","intensity":"",
            "affectedAttributes":[""],"category":1,"goalkeeper":true}},"baseInjuryChance":0.5,
            "baseFitnessReduction":0.5})");
        Stays<ManagerStats>(R"({"wins":1,"draws":1,"losses":1,"numLeagueTitles":1,"numDomesticCups":1,
            "numChampionsCups":1,"goalsScored":1,"goalsConceded":1,"longestWinningStreak":1,"currentWinningStreak":1,
            "longestLosingStreak":1,"currentLosingStreak":1,"biggestWin":1,"biggestLoss":1,"highestAttendance":1,
            "winPercentage":0.5,"xp":1})");
        Stays<ClubFinances>(R"({"daily":{"income":{"transfersOut":1,"ticketSales":1,"sponsorship":1,"merchandise":1,
            "tvRevenue":1,"prizeMoney":1,"cashInjection":1,"hospitality":1,"total":1},"outcome":{"wages":1,
            "facilities":1,"transfersIn":1,"total":1}},"season":{},"dailyResetTimestamp":9000000000,"Message":""})");
        Stays<MatchReportFinances>(R"({"ticketSales":1,"merchandise":1,"hospitality":1,"tvRevenue":1,"total":1})");
        Stays<NewsItem>(R"({"userID":"","ts":9000000000,"cat":1,"content":{"message":"","metadata":{"clubId":"",
            "playerId":1,"transferValue":9000000000,"userId":""}}})");
        Stays<XPStream>(R"({"opCode":1,"payload":{"quantity":1}})");
        Stays<CountdownMessage>(R"({"countdownTicks":1,"finished":true})");
        Stays<StartMessage>(R"({"matchMinutesPerSecond":0.5,"matchTimeInMins":0.5,"matchDuration":0.5,"tickRate":0.5,
            "matchData":{"home":{},"away":{}},"homeTeamUID":"","awayTeamUID":"","homeSubsRemaining":1,
            "awaySubsRemaining":1,"homeTacticsPausesRemaining":1,"awayTacticsPausesRemaining":1,"seed":9000000000})");
        // The first event has a highlight and the second has an explicit null. The null must be
        // written again, neither dropped nor turned into an empty highlight.
        Stays<UpdateMessage>(R"({"matchEvents":[{"matchEvent":{},"highlight":{"hightlightType":9,"highlightId":1,
            "highlightTime":1}},{"highlight":null}],"currentMatchTime":0.5,"matchMinutesPerSecond":0.5})");
        // LeaderboardId is null and must be written as null. Leaving the key out would give the
        // path "LeaderboardId".
        Stays<DoneMessage>(R"({"saveResult":true,"reportSaveStatus":1,"saveMessage":"","LeaderboardId":null,
            "LeaderboardHomePoints":1,"LeaderboardAwayPoints":1})");
        Stays<HalfTimeMessage>(R"({"halfTimeTicks":1,"finished":true})");
        // One team's list has a single entry and the other's none. The empty list has to stay in
        // its place, or the outer array would shrink from two to one.
        Stays<StatsMessage>(R"({"stats":[[{}],[]]})");
        Stays<HighlightMessage>(R"({"highlight":{},"playing":true})");
        Stays<TacticsPauseMessage>(R"({"ticks":1,"clubId":"","finished":true})");
        Stays<TacticsPauseResponseMessage>(R"({"success":true,"message":"","pausesRemaining":1})");
        // The key is spelled with a single c, and message and subsRemaining are null. All three
        // must come back just so.
        Stays<TacticsResponseMessage>(R"({"sucess":true,"message":null,"subsRemaining":null})");
        Stays<SubMessage>(R"({"playerOff":1,"playerOn":1})");
        Stays<FormationMessage>(R"({"formation":""})");
        Stays<RoleMessage>(R"({"player":1,"role":""})");
        Stays<InstructionMessage>(R"({"instruction":"","value":""})");
        Stays<TacticsPauseRequestMessage>(R"({"clubId":""})");
    }
    void absentKeysKeepWhatTheRecordStartsWith() {
        // Only the id has a real value. The explicit null for owner must be read without an error,
        // and the other members keep what the record starts with.
        const auto player = FromJsonText<Player>(R"({"id":7,"owner":null})");
        QCOMPARE(player.Status, "Active");
        QCOMPARE(player.Age, 18);
        QCOMPARE(player.Fitness, 100);
        QCOMPARE(player.Morale, 100);
        // A moment that the text does not name equals noMoment, so code can ask whether a player
        // has a date to retire at all.
        QVERIFY(player.RetiresAt == noMoment);
        // Nested records stay empty when their key is absent. Whoever reads a Club or a Fixture
        // has to test Squad and HomeTeam before using them.
        QVERIFY(!FromJsonText<Club>("{}").Squad && !FromJsonText<Fixture>("{}").HomeTeam);
        QVERIFY(!FromJsonText<Delta>(R"({"Pace":1})").GkHandling);
    }
    void keysThatMislead() {
        // The member clubId takes its value from the key clubUuid. The text's own clubId, "b",
        // must not get in its way.
        QCOMPARE(FromJsonText<FixtureTeam>(R"({"id":1,"clubUuid":"a","clubId":"b"})").clubId, "a");
        const auto fixture = FromJsonText<Fixture>(R"({"penaltiesHome":5,"penaltiesAway":4})");
        QCOMPARE(fixture.HomeTeamPenalties, 5);
        // RoundCont is read from numLegs and TeamCount from numTeams. The key RoundCont with its 9
        // is there as bait: if it were read, the result would be 9 and not 2.
        const auto cup = FromJsonText<HydratedTournament>(R"({"numLegs":2,"numTeams":16,"RoundCont":9})");
        QCOMPARE(cup.RoundCont, 2);
        QCOMPARE(cup.TeamCount, 16);
        // The key for this member is "forname", as in the AuctionListing sample. The usual
        // spelling is not recognised, so the member stays null.
        QVERIFY(FromJsonText<AuctionPlayer>(R"({"forename":"Ada"})").Forename.isNull());
    }
    void whatIsLeftOutOfTheText() {
        // Lost cannot see keys that a record writes beyond its sample, so this slot compares whole
        // texts. A simple badge writes its symbol and type and leaves out the members that were
        // not set.
        QCOMPARE(ToJsonText(GameServices::Badge::CreateSimple("star")), R"({"symbol":"star","type":"SIMPLE"})");
        // Empty lists for nationality and position are left out, while the four limits are written
        // even when they are 0.
        QCOMPARE(ToJsonText(SendScoutsPayload()), R"({"minAge":0,"maxAge":0,"minRating":0,"maxRating":0})");
        // Absence has two forms in one record: domesticLeague and domesticCup are written as null,
        // but championsCup is left out altogether.
        QCOMPARE(ToJsonText(Competitions()), R"({"overallForm":null,"domesticLeague":null,"domesticCup":null})");
        // Tactics leaves nothing out: all eleven instructions are written even when none was
        // chosen. They are the eleven keys of the tactics object in the HydratedClub sample.
        QCOMPARE(ToJson(Tactics()).get_object().size(), 11u);
    }
    void aMatchAddsUpItsStatistics() {
        // Player 3 is in both teams on purpose, and the home team's has a rating of 1. The first
        // TeamStats entry has no players, the second has two, so the expected sums come from the
        // away side alone.
        auto match = FromJsonText<Match>(R"({
            "homeTeam":{"players":[{"id":3,"rating":1}]}, "awayTeam":{"players":[{"id":3},{"id":4}]},
            "matchOverview":{"mom":3,"TeamStats":[{},{"PlyStats":[
                {"passattempt":10,"passsuccess":8,"tackleattempt":3,"tacklesuccess":1,"card":1},
                {"passattempt":5,"passsuccess":4,"tackleattempt":2,"tacklesuccess":1,"savesattempt":4,"saves":3,
                 "twoyellows":1,"card":2,"ismom":1,"performance":8.5}]}]}})");
        auto& overview = *match.MatchOverview;
        overview.CalculateExtraStats();
        // The second call must change nothing. If the sums were added to those of the first, the
        // passes would come out as 30 instead of 15.
        overview.CalculateExtraStats();
        const auto& away = overview.TeamStats[1];
        const std::vector<float> sums{away.PassAttempted,   away.PassSuccess,   away.SaveAttempted, away.SaveSuccess,
                                      away.TackleAttempted, away.TackleSuccess, away.RedCards,      away.YellowCards};
        // The passes are 10 + 5 = 15 tried and 8 + 4 = 12 completed, the tackles 3 + 2 = 5 and 1 +
        // 1 = 2. Only the second player made saves, 3 of 4. Card 1 for the one, and card 2 with
        // twoyellows 1 for the other, make one red and three yellow cards.
        QCOMPARE(sums, (std::vector<float>{15, 12, 4, 3, 5, 2, 1, 3}));
        QCOMPARE(overview.TeamStats[0].PassAttempted, 0);
        // The rating is the performance of the player marked ismom, 8.5, not the rating of 1 that
        // the squad lists for player 3.
        QCOMPARE(overview.GetMOMRating(), 8.5f);
        // The pair gives the team first and then the place in its PlyStats, both counted from 0:
        // the away team's second player.
        QVERIFY(overview.GetMOMTeamAndLineupIndex() == std::pair(1, 1));
        // This lookup goes by the id in mom and not by the ismom mark. Both teams have a player 3,
        // and the home team's is found first. The result points into the match itself and is no
        // copy.
        QCOMPARE(match.GetMomPlayer(), &match.HomeTeam->players[0]);
        overview.ManOfTheMatchId = 0;
        // Clearing the list ends the life of the entry that away refers to, so away must not be
        // read from here on. Without an id and without statistics the lookups give nothing, and
        // the rating falls back to 0.
        overview.TeamStats.clear();
        QVERIFY(!match.GetMomPlayer() && !overview.GetMOMTeamAndLineupIndex());
        QCOMPARE(overview.GetMOMRating(), 0);
    }
};
TEST_CLASS(RecordsTest);
#include "RecordsTest.moc"
