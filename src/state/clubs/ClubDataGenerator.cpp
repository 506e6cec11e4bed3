/*
 * Fills clubs, squads, fixtures, tactics and players with sample values. CreateRandomClub is the
 * centre: CreateRandomClubs calls it once per key, and it calls the makers of player ids, squad,
 * ratings, performance and competitions in turn. Numbers and list picks are drawn from the random
 * source and times from the clock, both held by reference, so they have to outlive the generator.
 * Ids come from NewId(), which isn't given that source. Other values are constants, such as the
 * formation or the capacity.
 */
#include "clubs/ClubDataGenerator.h"

#include "fixtures/Fixture.h"
#include "log.h"

// The size has to match the entries: a larger one would leave null pointers at the end for
// random.Pick to draw, and a smaller one doesn't compile. The same goes for stadiumNames.
static const char* const soccerClubNames[31] = {"Alderpoint FC",
                                                "Bramblewick United",
                                                "Cobblegate Rovers",
                                                "Dappled Hill Town",
                                                "Eastermoor Athletic",
                                                "Fiddlers Ferry FC",
                                                "Galehaven Wanderers",
                                                "Hazelmouth Utd",
                                                "Inkberry Town",
                                                "Juniper Vale Rovers",
                                                "Kettlebridge FC",
                                                "Lowmarsh United",
                                                "Merrowdale Athletic",
                                                "Nightingale Park",
                                                "Oakenshore Town",
                                                "Pebblecross FC",
                                                "Quarryside Rovers",
                                                "Redcliff Sands United",
                                                "Silver Mere Wanderers",
                                                "Thistledown Athletic",
                                                "Underwood Lock FC",
                                                "Vinegar Yard Rovers",
                                                "Wickerford Town",
                                                "Yewbank United",
                                                "Zephyr Bay FC",
                                                "Copperlane Utd",
                                                "Driftwood Quay",
                                                "Foxglove Heath Town",
                                                "Harbour Bell Athletic",
                                                "Moonrake Wanderers",
                                                "Sorrelby FC"};
static const char* const stadiumNames[19] = {
    "Alder Lane",    "The Ropeworks",   "Beacon Field",       "Kiln Road",       "Lantern Park",
    "The Saltings",  "Millrace Ground", "Orchard End",        "Quayside Bowl",   "Sundial Street",
    "The Tannery",   "Weavers' Green",  "Copperlane Arena",   "Foundry Terrace", "Heron Water",
    "The Old Wharf", "Rookery Road",    "Signal Hill Ground", "Two Bridges Park"};

// The key is also handed on as the club's ClubID, so that the two agree as they do in ClubState. A
// count of 3 gives "0", "1" and "2"; 0 or less gives an empty dictionary.
ReactiveSerialisableDictionary<QString, std::shared_ptr<ClubData>> ClubDataGenerator::CreateRandomClubs(int count) {
    ReactiveSerialisableDictionary<QString, std::shared_ptr<ClubData>> clubs;
    for (int i = 0; i < count; ++i) clubs.Add(QString::number(i), CreateRandomClub(QString::number(i)));
    return clubs;
}

std::shared_ptr<ClubData> ClubDataGenerator::CreateRandomClub(const QString& clubId) {
    auto club = std::make_shared<ClubData>();
    club->UserID = CreateRandomID();
    // Only a null string, which is what the default argument makes, gets a new id. An empty string
    // that isn't null is kept as it stands.
    club->ClubID = clubId.isNull() ? CreateRandomID() : clubId;
    club->Name = random.Pick(soccerClubNames);
    club->StadiumName = GetRandomStadiumName();
    club->AllPlayers.AddRange(CreateRandomPlayerArray(30));
    club->Squad = CreateRandomSquad();
    club->Statistics = CreateRandomStatistics();
    club->Performance = CreateRandomPerformance();
    club->competitions = CreateRandomCompetitions();
    club->CreatedAt = club->UpdatedAt = clock.Now();
    club->SeasonId = 1;
    club->Nationality = "ENG";
    club->StadiumCapacity = 3000;
    return club;
}

QString ClubDataGenerator::GetRandomStadiumName() { return random.Pick(stadiumNames); }

ClubDataGenerator::PlayerIds ClubDataGenerator::CreateRandomPlayerArray(int count) {
    // Parentheses make count zeros, which the next step overwrites; braces would make a list of
    // that one number. Nothing looks for duplicates among the new ids.
    PlayerIds ids(count);
    std::ranges::generate(ids, [&] { return CreateRandomIntID(); });
    return ids;
}

std::shared_ptr<Squad> ClubDataGenerator::CreateRandomSquad(const PlayerIds& playerIds) {
    auto squad = std::make_shared<Squad>();
    squad->ClubId = CreateRandomID();
    squad->Formation = "4-4-2";
    squad->Lineup = CreateRandomLineup(playerIds);
    auto& roles = squad->Roles;
    // Pointers let the loop write into the squad itself, and each role draws its own id.
    for (auto* role : {&roles.Captain, &roles.PenaltyTaker, &roles.FreeKicksLeft, &roles.FreeKicksRight,
                       &roles.CornersLeft, &roles.CornersRight})
        *role = CreateRandomIntID();
    return squad;
}

ReactiveSerialisableCollection<std::shared_ptr<LineupPlayer>> ClubDataGenerator::CreateRandomLineup(
    const PlayerIds& playerIds) {
    const int count = ClubData::SUBS_LINEUP_INDEX + 1, given = static_cast<int>(playerIds.size());
    // An empty list means that no players were asked for, so only a short one is worth a note. The
    // line-up is filled up either way.
    if (given > 0 && given < count)
        EngineLog.Info("playerIds passed in, but not enough players to lineup generation, need 16.");
    ReactiveSerialisableCollection<std::shared_ptr<LineupPlayer>> lineup;
    // The last index is 15, so there are 16 places. With 3 ids given, places 0 to 2 take them and
    // 3 to 15 get made-up ones; with 20 given, the last four are left out.
    for (int i = 0; i < count; ++i)
        lineup.Add(std::make_shared<LineupPlayer>(LineupPlayer{i < given ? playerIds[i] : CreateRandomIntID(), i}));
    return lineup;
}

Performance ClubDataGenerator::CreateRandomPerformance() {
    Performance performance;
    performance.HighestTier = random.Int(1, 5);
    performance.HighestPosition = random.Int(1, 101);
    // Form has the values 0 to 2, so the cast names a real form only as long as random.Int leaves
    // out its upper bound.
    for (int i = 0; i < 10; ++i) performance.Forms.push_back(static_cast<Performance::Form>(random.Int(0, 3)));
    performance.TotalWins = random.Int(0, 101);
    performance.TotalLosses = random.Int(0, 101);
    performance.TotalDraws = random.Int(0, 101);
    return performance;
}

Competitions ClubDataGenerator::CreateRandomCompetitions() {
    Competitions competitions;
    auto& league = competitions.DomesticLeague;
    // A LeagueID above 0 is what ClubData::HasCompetitions() asks for, so a sample club counts as
    // having competitions.
    league.LeagueID = league.Position = league.Division = league.Points = 1;
    auto& champions = competitions.ChampionsCup;
    champions.ChampionsCupID = champions.CurrentStage = champions.GroupID = champions.KnockoutID = 1;
    competitions.DomesticCup.CupID = competitions.DomesticCup.HighestStageReached = 1;
    return competitions;
}

std::vector<std::shared_ptr<Fixture>> ClubDataGenerator::CreateRandomFixtures(int count) {
    std::vector<std::shared_ptr<Fixture>> fixtures(count);
    // Runs the maker once per entry, so each pointer gets a fixture of its own; filling with one
    // made value would have all entries share it.
    std::ranges::generate(fixtures, [&] { return CreateRandomFixture(); });
    return fixtures;
}

std::shared_ptr<Fixture> ClubDataGenerator::CreateRandomFixture() {
    using namespace std::chrono;
    auto fixture = std::make_shared<Fixture>();
    // Drawn from a small range, so two fixtures can have the same ID, and ClubData::AddFixture
    // would take only the first of them.
    fixture->ID = random.Int(1, 100);
    // At least a day ahead, as the days start at 1: draws of 10, 5 and 30 give a kick-off 10 days,
    // 5 hours and 30 minutes from now.
    fixture->DateTime = clock.Now() + days(random.Int(1, 365)) + hours(random.Int(0, 24)) + minutes(random.Int(0, 60));
    fixture->Matchday = random.Int(1, 38);
    fixture->FixtureCompetitionType = static_cast<GWDConstants::CompetitionType>(random.Int(0, 4));
    fixture->HomeID = CreateRandomID();
    fixture->AwayID = CreateRandomID();
    fixture->HomeScore = random.Int(0, 5);
    fixture->AwayScore = random.Int(0, 5);
    fixture->FixtureStatus = static_cast<GWDConstants::FixtureStatus>(random.Int(0, 3));
    fixture->Attendance = random.Int(10000, 90000);
    fixture->Weather = Weather{static_cast<float>(random.Int(0, 40)), WeatherType::Sun};
    return fixture;
}

ClubDataGenerator::Tactics ClubDataGenerator::CreateRandomTactics() {
    // The values go by the order of the fields, so NewId() lands in CaptainID. Lineup starts as 30
    // empty strings, and the next step puts an id in each.
    Tactics tactics{random.Int(1, 11), std::vector<QString>(30), "Instructions", "PlayerRoles",
                    NewId(),           "FormationGrid"};
    std::ranges::generate(tactics.Lineup, NewId);
    return tactics;
}

Moment ClubDataGenerator::CreateRandomFutureDateTime() {
    // In spite of the name the date can lie more than three years back: a draw of -400 gives the
    // time 400 days ago.
    return clock.Now() + std::chrono::days(random.Int(-1200, 1200));
}

std::shared_ptr<Player> ClubDataGenerator::CreateRandomPlayer() {
    auto player = std::make_shared<Player>();
    for (auto* id : {&player->PlayerInstanceId, &player->PlayerDataId, &player->Id, &player->GameWorldId,
                     &player->DataPackPlayerId})
        *id = CreateRandomIntID();
    player->Forename = names.GetRandomFirstName();
    player->Surname = names.GetRandomLastName();
    player->Rating = static_cast<float>(random.Int(1, 100));
    player->Age = random.Int(17, 50);
    player->Status = CreateRandomPlayerAvailability();
    player->RetirementDate = clock.Now();
    player->OwnerId = QString("DefaultOwner");
    // Gives the player a contract with default values rather than none.
    player->Contract.emplace();
    player->AdvPosition = random.Int(1, 10);
    player->MultiPosition = random.Int(1, 5);
    player->PlayerPotential = static_cast<float>(random.Int(1, 100));
    player->DevelopmentRate = random.Int(1, 10);
    player->Position = random.Int(1, 5);
    player->Value = random.Int(100000, 1000000);
    player->CountryID = "DefaultCountry";
    player->DOB = "DefaultDOB";
    for (auto* look : {&player->FacialHair, &player->HairColour, &player->HairStyle, &player->SkinColour})
        *look = random.Int(1, 5);
    player->Foot = random.Int(1, 3);
    player->Height = random.Int(160, 200);
    player->PhotoFileName = "DefaultPhotoFileName";
    player->Weight = random.Int(50, 100);
    return player;
}
