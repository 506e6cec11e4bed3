/*
 * Makes up players with random names, attributes and values. The list calls the maker of a single
 * player once for each entry, and that one gets its names from the two getters. Draws come from
 * one source, random, so adding or moving a draw changes what the later ones receive from the same
 * sequence.
 */
#include "players/PlayerDataGenerator.h"

#include "helpers/PlayerPosition.h"

using Helpers::PlayerPosition;

// Leon is listed twice, so an even pick brings him up twice as often as any other name.
static const char* const firstNames[47] = {
    "Aron",   "Bastian", "Caleb",  "Dario",  "Edwin",   "Fabio",  "Gareth", "Hugo",   "Ivo",    "Jonas",
    "Kevin",  "Lucas",   "Marco",  "Nils",   "Oscar",   "Pablo",  "Quint",  "Rafael", "Simon",  "Tomas",
    "Ulrich", "Victor",  "Walter", "Xavier", "Yannick", "Zoltan", "Adrian", "Bruno",  "Cedric", "Dominic",
    "Emil",   "Felix",   "Gustav", "Henrik", "Ismael",  "Joel",   "Kofi",   "Leon",   "Milan",  "Nathan",
    "Otis",   "Pedro",   "Ruben",  "Stefan", "Timo",    "Vasco",  "Leon"};
// The size is written out: more names need it raised, and with fewer the last places would be null
// pointers.
static const char* const lastNames[50] = {
    "Stone",     "Ashdown",    "Barlowe",   "Castellor", "Drummel",  "Eastmere",   "Fennick",   "Garrowby",  "Halvern",
    "Ingleton",  "Jorvell",    "Kestrow",   "Lindqvar",  "Marwood",  "Nettleby",   "Orsini",    "Pellario",  "Quarrell",
    "Rosenby",   "Sandoval",   "Thackery",  "Umberton",  "Valdemar", "Westerling", "Yarrow",    "Zimmerle",  "Almeyda",
    "Brandvik",  "Corvino",    "Delacourt", "Eriksby",   "Fontanel", "Greaves",    "Hollander", "Ivarsen",   "Jankovar",
    "Kilbride",  "Lorenzi",    "Mortlake",  "Novarro",   "Okonjo",   "Petrovan",   "Ravensby",  "Silvestro", "Tamarin",
    "Ulverston", "Vandermoor", "Whitlock",  "Ximenar",   "Zandberg"};

QString PlayerDataGenerator::GetRandomFirstName() { return random.Pick(firstNames); }
QString PlayerDataGenerator::GetRandomLastName() { return random.Pick(lastNames); }

std::shared_ptr<Player> PlayerDataGenerator::CreateRandomPlayer(int gameWorldID, const QString& ownerID) {
    static constexpr PlayerPosition positions[] = {
        PlayerPosition::GK,  PlayerPosition::DM,  PlayerPosition::DL,  PlayerPosition::DC,  PlayerPosition::DR,
        PlayerPosition::DML, PlayerPosition::DMC, PlayerPosition::DMR, PlayerPosition::ML,  PlayerPosition::MC,
        PlayerPosition::MR,  PlayerPosition::AM,  PlayerPosition::AML, PlayerPosition::AMC, PlayerPosition::AMR,
        PlayerPosition::FL,  PlayerPosition::FC,  PlayerPosition::FR};
    static const char* const countries[] = {"SCO", "ENG", "GER", "AUS", "ARG", "HAI", "ITA", "JPN"};
    // Read once, so that the dates of creation, update, contract and retirement agree exactly.
    const Moment now = clock.Now(), tenDaysOn = now + std::chrono::days(10);

    auto player = std::make_shared<Player>();
    player->GameWorldId = gameWorldID;
    player->PlayerInstanceId = GuidHash(NewId());
    player->CreatedAt = player->UpdatedAt = now;
    player->OwnerId = ownerID;
    // The contract has to exist before the next lines write into it.
    player->Contract.emplace();
    player->Contract->Wage = 1000;
    player->Contract->ContractExpiresAt = tenDaysOn;
    // The same moment as the contract's end. At that instant he already counts as retired, but not
    // yet as out of contract.
    player->RetirementDate = tenDaysOn;
    player->AdvPosition = random.Int(1, 11);
    player->Age = random.Int(18, 40);
    player->MultiPosition = int(PlayerPosition::DL | PlayerPosition::DR);
    const int potential = random.Int(50, 90);
    // The division is between integers, so a tenth is added without its fraction: 50 becomes 55,
    // and 87 becomes 95.
    player->PlayerPotential = static_cast<float>(potential + potential / 10);
    // Drawn apart from the potential and may exceed it; HasReachedPotential() is then true from
    // the start.
    player->Rating = static_cast<float>(random.Int(1, 100));
    player->Position = static_cast<int>(random.Pick(positions));
    player->Value = random.Int(1000, 1000000);
    // Goes through all 35 attributes, including the four that no type leads to.
    for (auto* attribute : player->Attributes.All()) *attribute = static_cast<float>(random.Int(75, 99));
    player->DataPackPlayerId = random.Int(0, 10000);
    player->PlayerDataId = random.Int(1, 1000);
    player->CountryID = random.Pick(countries);
    // Needs Age to be set already. He was born on today's date that many years ago, written in the
    // default locale's short format, so the text differs between locales.
    player->DOB = QLocale().toString(clock.LocalNow().addYears(-player->Age), QLocale::ShortFormat);
    player->FacialHair = player->HairColour = player->HairStyle = player->SkinColour = 1;
    player->Forename = GetRandomFirstName();
    player->Surname = GetRandomLastName();
    player->Height = random.Int(150, 200);
    player->Weight = random.Int(50, 150);
    player->PhotoFileName = "";
    auto& status = player->Statuses.Status;
    status.Fitness = status.Morale = 100;
    // Only the dates are set here; the flags for injury and suspension are left as they were made.
    status.Injury.Expiry = status.Suspension.SuspensionExpiryDateTime = now;
    return player;
}

ReactiveSerialisableDictionary<QString, std::shared_ptr<Player>> PlayerDataGenerator::CreateRandomPlayerList(
    int count) {
    ReactiveSerialisableDictionary<QString, std::shared_ptr<Player>> players;
    // The key is the day's eight digits and the index padded to four, so entry 12 ends in 0012.
    // From 10000 on the index simply gets longer. Lists made on the same day share their keys, so
    // they can't be merged by key. A count of zero or less gives an empty list.
    for (int i = 0; i < count; ++i)
        players.Add(clock.Today().toString("yyyyMMdd") + QString::number(i).rightJustified(4, '0'),
                    CreateRandomPlayer(1, ""));
    return players;
}
