/*
 * Buys from the shop of a local server over its HTTP calls and compares balances and inventory
 * before and after. Buy posts an item's id to the purchase call and hands back the raw reply, so a
 * test can read either the acknowledgement or the refusal. The last test copies the files of a
 * server that is still running into a second fixture's folder and looks at what that one makes of
 * them.
 */
#include "ServerFixture.h"

using namespace MetaGame;

class EconomyTest : public QObject {
    Q_OBJECT
private slots:
    void buy() {
        ServerFixture game;
        game.SignIn();
        const auto store = game.Post("/meta/economy/store").As<Store>();
        for (const char* category : {"bundle", "currency_cash", "currency_boosts_minor", "currency_boosts_major",
                                     "cosmetics_kits", "cosmetics_badges"})
            QVERIFY2(std::ranges::count(store.Items, category, &StoreItem::Category) > 1, category);

        const qint64 credits = game.Balance("credits"), cash = game.Balance("cash");
        const auto reward = Buy(game, "pack_cash_250000").As<PurchaseAck>().Reward.value();
        // What arrives is measured against the reward in the acknowledgement, what is paid against
        // the price in the store's list, so both answers have to agree with the wallet.
        QCOMPARE(game.Balance("cash"), cash + reward.Currencies.at("cash").toLongLong());
        const auto& pack = *std::ranges::find(store.Items, "pack_cash_250000", &StoreItem::Id);
        QCOMPARE(game.Balance("credits"), credits - pack.Cost.Currencies.at("credits").toLongLong());

        QCOMPARE(Buy(game, "pack_cash_20000000").Message(), QString("insufficient currency"));
        QCOMPARE(Buy(game, "pack_of_wolves").status, 404);
        QCOMPARE(Buy(game, "pack_credits_100").status, 200);
        QCOMPARE(Buy(game, "pack_credits_100").status, 400);  // one a day
        QCOMPARE(Buy(game, "free_cash").status, 200);
        QCOMPARE(Buy(game, "free_cash").status, 400);  // until tomorrow
    }

    void spendMoneyOnce() {
        ServerFixture game;
        game.SignIn();
        QCOMPARE(Buy(game, "pack_credits_100").status, 200);
        // 350 credits pay for one of two kits that are bought at the same moment.
        std::vector<std::unique_ptr<QNetworkReply>> replies;
        // Both requests are started before the loop runs again, so neither purchase has been
        // answered when the other is sent.
        for (const char* kit : {"kit_shop_1", "kit_shop_2"})
            replies.push_back(game.Start("POST", "/meta/economy/purchase", ToJsonText(ById{kit})));
        WAIT_UNTIL(game.loop, std::ranges::all_of(replies, [](auto& reply) { return reply->isFinished(); }));
        QCOMPARE(std::ranges::count_if(replies, [](auto& reply) { return reply->error() == QNetworkReply::NoError; }),
                 1);

        const auto items = game.Post("/meta/inventory/items").As<InventoryItems>().Items;
        QCOMPARE(items.size(), std::size_t(11));  // ten from the start and the kit
        QCOMPARE(items.back().Category, QString("cosmetics_kits"));
        // A kit is owned once: buying it again is a conflict, not a second charge.
        QCOMPARE(Buy(game, items.back().Id.toUtf8()).status, 409);
        // Nor may a client grant itself an item without paying.
        QCOMPARE(game.Post("/meta/inventory/grant", R"({"amounts":{"kit_shop_3":1}})").status, 403);
    }

    // Whether the player goes on from there or puts back an older copy of the world.
    void surviveAKill() {
        ServerFixture game, heir;
        game.SignIn();
        game.Restart();
        const QByteArray older = ReadFile(game.folder.filePath("world.sqlite"));
        const qint64 before = game.Balance("cash");
        QCOMPARE(Buy(game, "pack_cash_250000").status, 200);
        const qint64 cash = game.Balance("cash");
        for (const bool putsBack : {false, true}) {
            // The heir's server has to let go of its files before they are replaced.
            heir.server.reset();
            // What lies in the folder now is what a killed process would leave.
            for (const auto& file : QDir(game.folder.path()).entryList(QDir::Files))
                ReplaceFile(heir.folder.filePath(file), ReadFile(game.folder.filePath(file)));
            // The older database now lies among newer neighbours. The balance must be the one from
            // before the purchase, so nothing that lies beside the file may be applied to it.
            if (putsBack) ReplaceFile(heir.folder.filePath("world.sqlite"), older);
            heir.Restart();
            // The account comes from the copied world, hence the same user as in the first
            // fixture.
            QCOMPARE(heir.SignIn(), game.user);
            QCOMPARE(heir.Balance("cash"), putsBack ? before : cash);
        }
    }

private:
    static ServerFixture::Reply Buy(ServerFixture& game, const char* id) {
        return game.Post("/meta/economy/purchase", ToJsonText(ById{id}));
    }
};
TEST_CLASS(EconomyTest);
#include "EconomyTest.moc"
