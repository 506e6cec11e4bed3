/*
 * Fills a new world with the computer's managers, each a user with a name, a club and a look of
 * their own. Populate is registered to run when the world opens and does nothing once there are
 * managers. The table keeps no more than their user ids; everything else about them stands in
 * users.
 */
#include "Managers.h"

#include "Accounts.h"
#include "Inventory.h"
#include "News.h"

static constexpr const char* people[][2] = {
    {"Mira Lindholt", "Brackwater Town"},   {"Osei Tarrant", "Port Sallow"},
    {"Juno Ferreby", "Hollin Ferry"},       {"Ilkka Vesterby", "Vesterby IK"},
    {"Noor Castellane", "Costa Brisa"},     {"Teodor Wick", "Wickhaven Rovers"},
    {"Amaru Quilter", "Altoverde"},         {"Saskia Vandorp", "Dorpzicht '09"},
    {"Callum Thrale", "Thrale Harriers"},   {"Yuna Aritake", "Aritake Harbour"},
    {"Dario Montefosca", "Montefosca"},     {"Leonie Achterberg", "Achterberg 04"},
    {"Kofi Danquary", "Gold Lagoon"},       {"Petra Hruskova", "Zelena Hora"},
    {"Ravi Malhonda", "Malhonda City"},     {"Freja Nordqvarn", "Nordkvarn BK"},
    {"Mateus Ribalta", "Ribalta Clube"},    {"Aoife Dunmarrow", "Dunmarrow Celts"},
    {"Emre Karadeniz", "Karadeniz Yildiz"}, {"Lucie Beauvallon", "Beauvallon FC"},
    {"Ivo Stankovar", "Stankovar"},         {"Hana Morisaki", "Morisaki United"},
    {"Zane Okoroma", "Okoroma Stars"},      {"Elin Strandvik", "Strandvik"}};

// Rows are inserted in the order of the list, and rowid keeps that order.
std::vector<QString> Managers(World& world) {
    std::vector<QString> ids;
    for (const auto& [id] : world.db.Rows<QString>("SELECT user FROM managers ORDER BY rowid")) ids.push_back(id);
    return ids;
}

static void Populate(World& world) {
    if (!Managers(world).empty()) return;
    // They wear what a new manager can't have yet. Neighbours in this list play in one division.
    int number = 0;
    for (const auto& [name, club] : people) {
        // The numbers go round from 1 to 6, so the seventh manager wears 1 again. The %1 is left
        // open for "kit" and "badge" below: the first gets kit_shop_1 and badge_shop_1.
        const QString bought = "%1_shop_" + QString::number(number++ % 6 + 1);
        const QString away = QString("kit_default_%1").arg(world.random.Int(1, 6));
        const QString id = NewUser(world, name);
        // The user has to exist already, as the row refers to it.
        world.db.Run("INSERT INTO managers (user) VALUES (?)", id);
        world.db.Run(
            "UPDATE users SET display_name = ?, club_name = ?, home_kit = ?, away_kit = ?, badge = ? WHERE id = ?",
            QString(name), QString(club), bought.arg("kit"), away, bought.arg("badge"), id);
        TellNews(world, id, NewsCategory::NewManager, {{"userId", id.toStdString()}});
    }
}

void AddManagers(Calls& calls) {
    // Deleting a user takes the manager's row along, where foreign keys are on.
    calls.Table("CREATE TABLE IF NOT EXISTS managers (user TEXT NOT NULL REFERENCES users (id) ON DELETE CASCADE)");
    calls.AtOpening(Populate);
}
