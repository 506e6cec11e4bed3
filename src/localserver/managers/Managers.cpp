#include "managers/Managers.h"

#include "calls/News.h"
#include "managers/Accounts.h"

static constexpr const char* people[][2] = {
    {"Mira Lindholt", "Brackwater Town"},    {"Osei Tarrant", "Port Sallow"},
    {"Juno Ferreby", "Hollin Ferry"},        {"Ilkka Vesterby", "Vesterby IK"},
    {"Noor Castellane", "Costa Brisa"},      {"Teodor Wick", "Wickhaven Rovers"},
    {"Amaru Quilter", "Altoverde"},          {"Saskia Vandorp", "Dorpzicht '09"},
    {"Callum Thrale", "Thrale Harriers"},    {"Yuna Aritake", "Aritake Harbour"},
    {"Dario Montefosca", "Montefosca"},      {"Leonie Achterberg", "Achterberg 04"},
    {"Kofi Danquary", "Gold Lagoon"},        {"Petra Hruskova", "Zelena Hora"},
    {"Ravi Malhonda", "Malhonda City"},      {"Freja Nordqvarn", "Nordkvarn BK"},
    {"Mateus Ribalta", "Ribalta Clube"},     {"Aoife Dunmarrow", "Dunmarrow Celts"},
    {"Emre Karadeniz", "Karadeniz Yildiz"},  {"Lucie Beauvallon", "Beauvallon FC"},
    {"Ivo Stankovar", "Stankovar"},          {"Hana Morisaki", "Morisaki United"},
    {"Zane Okoroma", "Okoroma Stars"},       {"Elin Strandvik", "Strandvik"},
    {"Bronwyn Haskmere", "Haskmere Vale"},   {"Piero Vallanera", "Vallanera 1911"},
    {"Inga Solberget", "Solberget IL"},      {"Tomas Kriverny", "Kriverny"},
    {"Amina Soltare", "Soltare Stars"},      {"Gwil Penmoryd", "Penmoryd Town"},
    {"Lotte Zandkamp", "Zandkamp Boys"},     {"Hector Olmosierra", "Olmosierra"},
    {"Nadia Verestova", "Verestov"},         {"Kenji Morozuka", "Morozuka Tide"},
    {"Sofia Barrancal", "Barrancal"},        {"Dougal Strathorn", "Strathorn Thistle"},
    {"Marit Fjellvang", "Fjellvang"},        {"Baptiste Montreval", "Montreval SC"},
    {"Zofia Brzezanka", "Brzezanka"},        {"Adeola Kunmiri", "Kunmiri Lions"},
    {"Rosa Aguaverde", "Aguaverde"},         {"Henrik Torslunde", "Torslunde BK"},
    {"Imogen Tarnbeck", "Tarnbeck Town"},    {"Cem Altinkora", "Altinkora"},
    {"Greta Nebelau", "Nebelau 07"},         {"Luca Fiordacqua", "Fiordacqua"},
    {"Paloma Trigueral", "Trigueral"},       {"Ewan Corrigarth", "Corrigarth"},
    {"Milos Dravenik", "Dravenik"},          {"Tuva Granvika", "Granvika IF"},
    {"Joris Hazelkamp", "Hazelkamp"},        {"Chidi Onwazuri", "Onwazuri Eagles"},
    {"Maeve Killarowan", "Killarowan"},      {"Rui Pedrasalva", "Pedrasalva"},
    {"Selin Yakamora", "Yakamora"},          {"Otto Klingerode", "Klingerode 1898"},
    {"Delphine Rocamer", "Rocamer Marine"},  {"Aleks Vojdanov", "Vojdanov"},
    {"Nils Havnesund", "Havnesund"},         {"Carmen Lunaseca", "Lunaseca"},
    {"Idris Callowell", "Callowell Bay"},    {"Minna Koivurinne", "Koivurinne"},
    {"Pascal Brumelac", "Brumelac"},         {"Tessa Winterlow", "Winterlow Rangers"},
    {"Jakub Zlotopol", "Zlotopol"},          {"Aziz Benhamra", "Benhamra"},
    {"Viola Serrachiara", "Serrachiara"},    {"Magnus Isavatn", "Isavatn"},
    {"Beatriz Campovento", "Campovento"},    {"Rory Glenfaddon", "Glenfaddon"},
    {"Hilde Moorwinkel", "Moorwinkel 1920"}, {"Takumi Shirahoshi", "Shirahoshi"},
    {"Esther Bramblecote", "Bramblecote"},   {"Dmitri Orlevsky", "Orlevsk"},
    {"Nour Jabalmar", "Jabalmar"},           {"Simone Portafalco", "Portafalco"},
    {"Wout Kerkveen", "Kerkveen"},           {"Camila Riosereno", "Riosereno"},
    {"Arne Bruunkilde", "Bruunkilde"},       {"Fiona Skerrywick", "Skerrywick"},
    {"Benedikt Tannlohe", "Tannlohe 05"},    {"Ines Fontemoura", "Fontemoura"},
    {"Kwame Asantori", "Asantori Gold"},     {"Elodie Valmiroux", "Valmiroux"},
    {"Stefan Carpavita", "Carpavita"},       {"Hannah Quernford", "Quernford Town"},
    {"Matteo Lagochiaro", "Lagochiaro"},     {"Siri Askeladal", "Askeladal"},
    {"Duarte Serravila", "Serravila Clube"}, {"Mehmet Dagyolu", "Dagyolu"},
    {"Clara Eisenfurt", "Eisenfurt 1903"},   {"Gareth Llanveryn", "Llanveryn"},
    {"Yara Palmarosa", "Palmarosa"},         {"Bogdan Miravic", "Miravic"},
    {"Nell Oxterby", "Oxterby Albion"},      {"Andres Cerroluna", "Cerroluna"},
    {"Floor Westerdiep", "Westerdiep"},      {"Rasmus Birkelykke", "Birkelykke"},
    {"Aiko Minamizora", "Minamizora"},       {"Thierry Grandlac", "Grandlac"},
    {"Agnes Rosenhult", "Rosenhult"},        {"Bayo Adefokan", "Adefokan Stars"},
    {"Sorcha Inishmara", "Inishmara"},       {"Gianni Terracalda", "Terracalda"},
    {"Mara Szelvolgy", "Szelvolgy"},         {"Lars Nordholmen", "Nordholmen"},
    {"Pilar Monteclaro", "Monteclaro"},      {"Jonas Felsbruck", "Felsbruck"},
    {"Odette Marecage", "Marecage"},         {"Vikram Suryapatti", "Suryapatti"},
    {"Ulla Kettuniemi", "Kettuniemi"},       {"Colm Ballyderrin", "Ballyderrin"},
    {"Nina Falkenhof", "Falkenhof"},         {"Samir Qasrani", "Qasrani"},
    {"Edith Marlowick", "Marlowick City"},   {"Paavo Suvikanta", "Suvikanta"},
    {"Lea Chantevigne", "Chantevigne"},      {"Rafael Vallehondo", "Vallehondo"},
    {"Gesa Wattenbrook", "Wattenbrook"},     {"Ondrej Kamenivec", "Kamenivec"},
    {"Ifeoma Adukwei", "Adukwei Harbour"},   {"Owen Craigmorran", "Craigmorran"},
    {"Signe Lyngbakke", "Lyngbakke"},        {"Fabrizio Montelirio", "Montelirio"},
    {"Teresa Alvorena", "Alvorena"},         {"Haruto Kazemori", "Kazemori"},
    {"Marta Wilczagora", "Wilczagora"},      {"Jasper Hollowmere", "Hollowmere"}};

std::vector<QString> Managers(World& world) {
    std::vector<QString> ids;
    for (const auto& [id] : world.db.Rows<QString>("SELECT user FROM managers ORDER BY rowid")) ids.push_back(id);
    return ids;
}

static void Populate(World& world) {
    if (!Managers(world).empty()) return;
    // Half of them wear what a new manager can't have yet. Neighbours in this list play in one division.
    int number = 0;
    for (const auto& [name, club] : people) {
        const int style = number++ % 11;
        const QString worn =
            style < 6 ? "%1_shop_" + QString::number(style + 1) : "%1_default_" + QString::number(style - 5);
        const QString id = NewUser(world, name);
        world.db.Run("INSERT INTO managers (user) VALUES (?)", id);
        world.db.Run(
            "UPDATE users SET display_name = ?, club_name = ?, home_kit = ?, away_kit = ?, badge = ? WHERE id = ?",
            QString(name), QString(club), worn.arg("kit"), QString("kit_default_%1").arg(style % 5 + 1),
            worn.arg("badge"), id);
        if (style == 0) TellNews(world, id, NewsCategory::NewManager, {{"userId", id.toStdString()}});
    }
}

void AddManagers(Calls& calls) {
    calls.Table("CREATE TABLE IF NOT EXISTS managers (user TEXT NOT NULL REFERENCES users (id) ON DELETE CASCADE)");
    calls.AtOpening(Populate);
}
