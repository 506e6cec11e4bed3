/*
 * Holds the users' balances in wallet and a log of cash movements in cash_book. OpenWallet creates
 * the rows that Pay and Earn later change, so it has to come first: neither of them inserts a
 * missing currency. Both then pass through Book, which dates the entry with world.now.
 */
#include "managers/Wallet.h"

#include "calls/LiveOps.h"

static const OrderedMap<QString, qint64> startingBalances{
    {"cash", 5'000'000},      {"credits", 250}, {"boost_fitness", 0}, {"boost_morales", 0}, {"boost_injuries", 0},
    {"boost_suspensions", 0}, {"gold", 0},      {"boost_minor", 20},  {"boost_major", 5}};

// Meant for a user without a wallet, since the table admits each currency once per user. The zero
// balances matter too: Earn can only add to a row that exists.
void OpenWallet(World& world, const QString& user) {
    for (const auto& [currency, amount] : startingBalances)
        world.db.Run("INSERT INTO wallet (user, currency, amount) VALUES (?, ?, ?)", user, currency, amount);
}

// Amounts are written as given, so it is the line that tells income from spending. A negative
// payment writes a negative entry.
static void Book(World& world, const QString& user, const QString& currency, qint64 amount, const char* line) {
    if (currency == "cash" && amount != 0)
        world.db.Run("INSERT INTO cash_book (user, time, line, amount) VALUES (?, ?, ?, ?)", user, world.now, line,
                     amount);
}

void Pay(World& world, const QString& user, const QString& currency, qint64 amount, const char* line) {
    // Check and deduction are one statement. With 250 credits a payment of 300 matches no row,
    // changes nothing and is refused before anything is booked. A negative amount passes the check
    // and adds to the balance.
    const int paid =
        world.db.Run("UPDATE wallet SET amount = amount - ? WHERE user = ? AND currency = ? AND amount >= ?", amount,
                     user, currency, amount);
    if (!paid) throw Refusal(400, "insufficient currency");
    Book(world, user, currency, amount, line);
}

void Earn(World& world, const QString& user, const QString& currency, qint64 amount, const char* line) {
    world.db.Run("UPDATE wallet SET amount = amount + ? WHERE user = ? AND currency = ?", amount, user, currency);
    Book(world, user, currency, amount, line);
}

static MetaGame::Wallet GetWallet(Call& call) {
    MetaGame::Wallet wallet;
    // In the order in which OpenWallet inserted them.
    for (const auto& [currency, amount] : call.world.db.Rows<QString, qint64>(
             "SELECT currency, amount FROM wallet WHERE user = ? ORDER BY rowid", call.user))
        wallet.Currencies.Set(currency, amount);
    return wallet;
}

void AddWallet(Calls& calls) {
    calls.Table(
        "CREATE TABLE IF NOT EXISTS wallet (user TEXT NOT NULL REFERENCES users (id) ON DELETE CASCADE, "
        "currency TEXT NOT NULL, amount INTEGER NOT NULL CHECK (amount >= 0), UNIQUE (user, currency))");
    calls.Table(
        "CREATE TABLE IF NOT EXISTS cash_book (user TEXT NOT NULL REFERENCES users (id) ON DELETE CASCADE, "
        "time INTEGER NOT NULL, line TEXT NOT NULL, amount INTEGER NOT NULL)");
    calls.Table("CREATE INDEX IF NOT EXISTS cash_book_of ON cash_book (user, time)");
    calls.Add("POST /meta/economy/wallet", GetWallet);

    struct Grant {
        const char *call, *currency;
        qint64 amount;
    };
    // The handler copies its grant, for this list is gone when the call comes.
    for (const auto& grant : {Grant{"POST /rpc/debug_rpc_grant_cash", "cash", 1'000'000},
                              {"POST /rpc/debug_rpc_grant_credits", "credits", 1000},
                              {"POST /rpc/debug_rpc_grant_fitness_boosts", "boost_minor", 10},
                              {"POST /rpc/debug_rpc_grant_morale_boosts", "boost_minor", 10},
                              {"POST /rpc/debug_rpc_grant_injury_boosts", "boost_major", 10},
                              {"POST /rpc/debug_rpc_grant_disciplinary_boosts", "boost_major", 10}})
        calls.Add(grant.call, Door::Session, [grant](Call& call) {
            ForTesters(call);
            Earn(call.world, call.user, grant.currency, grant.amount);
            return QByteArray();
        });
}
