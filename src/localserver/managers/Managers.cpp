/*
 * Fills the world with managers whom no one plays. When the world opens, Populate goes through the
 * list of people once, makes each a normal account through NewUser, notes its id in the managers
 * table and then writes a club name, a founding date and cosmetics over the defaults. All choices
 * follow from the place in the list, without chance, so every new world gets the same clubs.
 * Managers() gives the ids back in that order.
 */
#include "managers/Managers.h"

#include "calls/News.h"
#include "managers/Accounts.h"

// The person's name, then the club's. The order counts, since dates, kits and the order of
// Managers() come from it, so a new pair in the middle changes all that follow in a new world. The
// person's name also becomes the username and so has to be unique, whatever its case.
static constexpr const char* people[][2] = {
    {"Mira Lindholt", "Brackwater Town"},   {"Osei Tarrant", "Port Sallow"},
    {"Juno Ferreby", "Hollin Ferry"},       {"Ilkka Kallvik", "Vesterby IK"},
    {"Noor Castellane", "Costa Brisa"},     {"Teodor Maddock", "Wickhaven Rovers"},
    {"Amaru Quilter", "Altoverde"},         {"Saskia Vandorp", "Dorpzicht '09"},
    {"Callum Prydie", "Thrale Harriers"},   {"Yuna Hoshikawa", "Aritake Harbour"},
    {"Dario Bellandi", "Montefosca"},       {"Leonie Grautner", "Achterberg 04"},
    {"Kofi Danquary", "Gold Lagoon"},       {"Petra Hruskova", "Zelena Hora"},
    {"Ravi Sundaresh", "Malhonda City"},    {"Freja Almlund", "Nordkvarn BK"},
    {"Mateus Cordovil", "Ribalta Clube"},   {"Aoife Killane", "Dunmarrow Celts"},
    {"Emre Tunalar", "Karadeniz Yildiz"},   {"Lucie Marchenoir", "Beauvallon FC"},
    {"Ivo Perlinovic", "Stankovar"},        {"Hana Tokuyama", "Morisaki United"},
    {"Zane Mbakara", "Okoroma Stars"},      {"Elin Hedmark", "Strandvik"},
    {"Bronwyn Pellowan", "Haskmere Vale"},  {"Piero Granelli", "Vallanera 1911"},
    {"Inga Fossheim", "Solberget IL"},      {"Tomas Bartosek", "Kriverny"},
    {"Amina Diabarou", "Soltare Stars"},    {"Gwil Tredavon", "Penmoryd Town"},
    {"Lotte Verhagel", "Zandkamp Boys"},    {"Hector Zubiran", "Olmosierra"},
    {"Nadia Kolarina", "Verestov"},         {"Kenji Aoyagida", "Morozuka Tide"},
    {"Sofia Lizaran", "Barrancal"},         {"Dougal Innery", "Strathorn Thistle"},
    {"Marit Haugsbo", "Fjellvang"},         {"Baptiste Corvier", "Montreval SC"},
    {"Zofia Makowiec", "Brzezanka"},        {"Adeola Fasanmi", "Kunmiri Lions"},
    {"Rosa Turrientes", "Aguaverde"},       {"Henrik Vejlgard", "Torslunde BK"},
    {"Imogen Sedgely", "Tarnbeck Town"},    {"Cem Bozkara", "Altinkora"},
    {"Greta Ostheimer", "Nebelau 07"},      {"Luca Perentin", "Fiordacqua"},
    {"Paloma Ibarrondo", "Trigueral"},      {"Ewan Lochrie", "Corrigarth"},
    {"Milos Tesanic", "Dravenik"},          {"Tuva Ellingsrud", "Granvika IF"},
    {"Joris Damstra", "Hazelkamp"},         {"Chidi Ekwemba", "Onwazuri Eagles"},
    {"Maeve Donlevy", "Killarowan"},        {"Rui Mesquitela", "Pedrasalva"},
    {"Selin Ardicli", "Yakamora"},          {"Otto Brammer", "Klingerode 1898"},
    {"Delphine Aubin", "Rocamer Marine"},   {"Aleks Petrichev", "Vojdanov"},
    {"Nils Kvammen", "Havnesund"},          {"Carmen Ortuzar", "Lunaseca"},
    {"Idris Penhale", "Callowell Bay"},     {"Minna Lehtokari", "Koivurinne"},
    {"Pascal Thevenard", "Brumelac"},       {"Tessa Garrick", "Winterlow Rangers"},
    {"Jakub Sierpien", "Zlotopol"},         {"Aziz Tazrout", "Benhamra"},
    {"Viola Bonfanelli", "Serrachiara"},    {"Magnus Hallgrims", "Isavatn"},
    {"Beatriz Moreirinha", "Campovento"},   {"Rory Tavish", "Glenfaddon"},
    {"Hilde Kranzler", "Moorwinkel 1920"},  {"Takumi Ogasawa", "Shirahoshi"},
    {"Esther Wainfleet", "Bramblecote"},    {"Dmitri Sokolin", "Orlevsk"},
    {"Nour Haddarin", "Jabalmar"},          {"Simone Cavalletti", "Portafalco"},
    {"Wout Brandsma", "Kerkveen"},          {"Camila Etchevarne", "Riosereno"},
    {"Arne Sondermark", "Bruunkilde"},      {"Fiona Muirhall", "Skerrywick"},
    {"Benedikt Haslinde", "Tannlohe 05"},   {"Ines Quintarel", "Fontemoura"},
    {"Kwame Boadiwa", "Asantori Gold"},     {"Elodie Garnaud", "Valmiroux"},
    {"Stefan Ionteanu", "Carpavita"},       {"Hannah Dallimore", "Quernford Town"},
    {"Matteo Brusadin", "Lagochiaro"},      {"Siri Nygardsmo", "Askeladal"},
    {"Duarte Valadim", "Serravila Clube"},  {"Mehmet Ozsarac", "Dagyolu"},
    {"Clara Wendler", "Eisenfurt 1903"},    {"Gareth Morgannel", "Llanveryn"},
    {"Yara Teixeiral", "Palmarosa"},        {"Bogdan Jelusic", "Miravic"},
    {"Nell Harcastle", "Oxterby Albion"},   {"Andres Villamarin", "Cerroluna"},
    {"Floor Hoekema", "Westerdiep"},        {"Rasmus Thorsager", "Birkelykke"},
    {"Aiko Fujinaga", "Minamizora"},        {"Thierry Peyrolle", "Grandlac"},
    {"Agnes Lindqvall", "Rosenhult"},       {"Bayo Ogundairo", "Adefokan Stars"},
    {"Sorcha Mulqueeny", "Inishmara"},      {"Gianni Morabelli", "Terracalda"},
    {"Mara Kertesi", "Szelvolgy"},          {"Lars Ekebom", "Nordholmen"},
    {"Pilar Arrizabal", "Monteclaro"},      {"Jonas Amstutzer", "Felsbruck"},
    {"Odette Fournival", "Marecage"},       {"Vikram Chandrode", "Suryapatti"},
    {"Ulla Rantasalo", "Kettuniemi"},       {"Colm Hennigan", "Ballyderrin"},
    {"Nina Reichholt", "Falkenhof"},        {"Samir Belkadour", "Qasrani"},
    {"Edith Fenwright", "Marlowick City"},  {"Paavo Niskaranta", "Suvikanta"},
    {"Lea Berthomieu", "Chantevigne"},      {"Rafael Olazarri", "Vallehondo"},
    {"Gesa Harmsen", "Wattenbrook"},        {"Ondrej Stranik", "Kamenivec"},
    {"Ifeoma Nwadiala", "Adukwei Harbour"}, {"Owen Tullis", "Craigmorran"},
    {"Signe Kjaerholt", "Lyngbakke"},       {"Fabrizio Caldarin", "Montelirio"},
    {"Teresa Pimentao", "Alvorena"},        {"Haruto Ishizawa", "Kazemori"},
    {"Marta Jasinowska", "Wilczagora"},     {"Jasper Cradock", "Hollowmere"}};

// Rows are added in the order of the list, so the rowid gives that order back.
std::vector<QString> Managers(World& world) {
    return world.db.Values<QString>("SELECT user FROM managers ORDER BY rowid");
}

static void Populate(World& world) {
    // One manager is enough to count the world as filled, so changes to the list don't reach a
    // world that already has them.
    if (!Managers(world).empty()) return;
    // Half of them wear what a new manager can't have yet. Neighbours in this list play in one division.
    int number = 0;
    for (const auto& [name, club] : people) {
        const int style = number++ % 11;
        // Styles 0 to 5 give shop items 1 to 6, and styles 6 to 10 give default items 1 to 5. The
        // %1 stays open for "kit" or "badge", so home kit and badge share a design: style 2 wears
        // kit_shop_3 and badge_shop_3.
        const QString worn =
            style < 6 ? "%1_shop_" + QString::number(style + 1) : "%1_default_" + QString::number(style - 5);
        // The game shows this as the day when the club was founded. Some are named after the year.
        const int named = QString(club).right(2).toInt();
        // "Achterberg 04" gives 1904 and "Klingerode 1898" gives 1898. Without a year in the name
        // it is one from 1880 to 1929. The number has already been counted up here, so the first
        // club gets 1880 + 7 = 1887.
        const int year = named ? (named < 50 ? 1900 : 1800) + named : 1880 + 7 * number % 50;
        // Days go from 1 to 28, so the date exists in every month. The first club gets 2 February
        // 1887.
        const Moment founded = std::chrono::sys_days(std::chrono::year(year) / (1 + number % 12) / (1 + number % 28));
        // If the name were taken, NewUser would choose a "player-" name without failing; the
        // display name set below would still be right.
        const QString id = NewUser(world, name);
        world.db.Run("INSERT INTO managers (user) VALUES (?)", id);
        // This writes to the row directly, without the check for ownership in SetUserCosmetics,
        // because the shop items worn here are never granted. The away kit never equals a default
        // home kit: style 6 has 1 at home and 2 away, style 10 has 5 and 1.
        world.db.Run(
            "UPDATE users SET display_name = ?, created = ?, club_name = ?, home_kit = ?, away_kit = ?, badge = ? "
            "WHERE id = ?",
            name, founded, club, worn.arg("kit"), QString("kit_default_%1").arg(style % 5 + 1), worn.arg("badge"), id);
        // Every eleventh manager, beginning with the first, is announced in the news.
        if (style == 0) TellNews(world, id, NewsCategory::NewManager, {{"userId", id.toStdString()}});
    }
}

void AddManagers(Calls& calls) {
    // The rowid has to stay, as it holds the order of the managers.
    calls.Table("CREATE TABLE IF NOT EXISTS managers (user TEXT NOT NULL REFERENCES users (id) ON DELETE CASCADE)");
    calls.Table("CREATE INDEX IF NOT EXISTS managers_by_user ON managers (user)");  // who plays is asked all the time
    // Populate writes to users and items as well, so those tables must exist before it runs.
    calls.AtOpening(Populate);
}
