/*
 * Checks which data packs are accepted and how their names reach the players. A player takes the
 * names of the entry whose ID equals his DataPackPlayerId, and several players may share one
 * entry. A rejected document leaves the pack before it in force. The second test follows the
 * user's choice of a pack through download, stored file, broken file, refused request and the
 * return to the default.
 */
#include "Career.h"
#include "ServerDataPacks.h"
#include "datapacks/IDataPackRepository.h"
#include "settings/GlobalSettings.h"

class DataPackRepositoryTest : public QObject {
    Q_OBJECT

    static std::shared_ptr<Player> Add(Career& ada, int instance, int dataId) {
        const auto player = std::make_shared<Player>();
        player->PlayerInstanceId = instance;
        player->DataPackPlayerId = dataId;
        // Set before AddPlayer, which already applies known names. Whoever is still called
        // "Nobody" afterwards was not found in any pack.
        player->Surname = QString("Nobody");
        ada.Get<PlayerState>().AddPlayer(player);
        return player;
    }

private slots:
    // The surname is what both players should carry afterwards. An empty one marks a document to
    // be refused, except in the row without a surname: that pack counts and gives an empty name,
    // and the test recognises it by its "Al".
    void onlyAWholePackCounts_data() {
        QTest::addColumn<QByteArray>("document");
        QTest::addColumn<QString>("surname");
        QTest::newRow("names in any case") << QByteArray(R"({"playerdata":[{"id":1,"SURNAME":"Chalk"}]})") << "Chalk";
        QTest::newRow("with a mark of its encoding")
            << QByteArray("\xEF\xBB\xBF") + R"({"PlayerData":[{"ID":1,"Surname":"Chalk"}]})" << "Chalk";
        QTest::newRow("without a surname") << QByteArray(R"({"PlayerData":[{"ID":1,"Forename":"Al"}]})") << "";
        // Valid though empty: it is accepted, and the players keep the "Slippers" of the pack
        // before.
        QTest::newRow("nobody in it") << QByteArray(R"({"PlayerData":[]})") << "Slippers";
        QTest::newRow("clubs alone") << QByteArray(R"({"ClubData":[{"ID":1,"Name":"Larks"}]})") << "";
        QTest::newRow("one ID twice") << QByteArray(R"({"PlayerData":[{"ID":1,"Surname":"A"},{"ID":1}]})") << "";
        // 4294967297 is 2^32 + 1. Cut down to 32 bits it would become 1, the ID of both players
        // here, so it must be refused and not wrapped.
        QTest::newRow("an ID too large") << QByteArray(R"({"PlayerData":[{"ID":4294967297}]})") << "";
        QTest::newRow("no JSON") << QByteArray("<html>") << "";
    }
    void onlyAWholePackCounts() {
        QFETCH(QByteArray, document);
        QFETCH(QString, surname);
        Career ada;
        const auto one = Add(ada, 10, 1), twin = Add(ada, 11, 1);
        auto& packs = ada.Get<IDataPackRepository>();
        auto& players = ada.Get<PlayerState>();
        QVERIFY(packs.LoadDataPack(R"({"PlayerData":[{"ID":1,"Surname":"Slippers"},{"ID":2}]})"));
        const bool isPack = surname == "Chalk" || surname == "Slippers" || document.contains("Al");
        QCOMPARE(packs.LoadDataPack(document), isPack);
        if (isPack) {
            QCOMPARE(one->Surname.Get(), surname);
            QCOMPARE(twin->Surname.Get(), surname);
        } else {
            // A refused document leaves no trace: the names and the two entries of the first pack,
            // IDs 1 and 2, are still there.
            QCOMPARE(one->Surname.Get(), "Slippers");
            QCOMPARE(players.currentDataPackPlayerCount, 2);
            QCOMPARE(players.PlayerDataPackData.size(), 2u);
        }
    }

    void theChosenPackOutlivesARestart() {
        Career ada;
        auto& packs = ada.Get<IDataPackRepository>();
        auto& settings = ada.Get<GlobalSettingsScriptable>();
        const auto player = Add(ada, 10, 1);
        packs.LoadDefaultDataPack();
        const QString usual = player->Surname;
        QVERIFY(usual != "Nobody");
        QVERIFY(!ada.Wait(packs.CheckDataPack()));  // nothing is chosen yet

        // The test relies on the order of this page: first the pack that matches the shipped one,
        // then the nicknames, then one that can't be loaded.
        const auto page = ada.Wait(packs.GetDataPack(0)).value().datapacks;
        const auto& nicknames = page.at(1);
        const auto& broken = page.at(2);
        const QTemporaryDir elsewhere;
        ReplaceFile(elsewhere.filePath("letter"), "Dear Ada");
        // DataPacks becomes a link to a folder that also holds a foreign file, so the download
        // must write through the link without clearing the folder.
        QVERIFY(QFile::link(elsewhere.path(), ada.game.folder.File("DataPacks")));
        QVERIFY(ada.Wait(packs.DownloadDataPackAsync(nicknames.PackID, nicknames.DataPackURL, {})));
        QVERIFY(QFile::exists(elsewhere.filePath("letter")));  // what isn't ours stays
        const QString nickname = player->Surname;
        QVERIFY(nickname != usual);
        QVERIFY(packs.LoadDataPack(R"({"PlayerData":[{"ID":2,"Surname":"Slippers"}]})"));
        QVERIFY(Add(ada, 11, 4000)->Surname.Get() != "Nobody");  // whom this pack doesn't know
        int failures = 0;
        // A failed download calls back exactly once. It must not displace the earlier choice
        // either, since the loop below still expects the nicknames.
        QVERIFY(!ada.Wait(packs.DownloadDataPackAsync(broken.PackID, broken.DataPackURL, [&] { ++failures; })));
        QCOMPARE(failures, 1);

        // From its file, and from the service again when the file is broken.
        const QString file = ada.game.folder.File(QString("DataPacks/%1.json").arg(nicknames.PackID));
        for (const bool isBroken : {false, true}) {
            if (isBroken) ReplaceFile(file, "{}");
            // Puts the usual name back first, so the nickname can return only through
            // CheckDataPack. In the second round the file holds nothing but "{}".
            packs.LoadDefaultDataPack();
            QCOMPARE(player->Surname.Get(), usual);
            QVERIFY(ada.Wait(packs.CheckDataPack()));
            QCOMPARE(player->Surname.Get(), nickname);
        }
        // Far longer than "{}", so the broken file has been replaced by a full one.
        QVERIFY(ReadFile(file).size() > 100);
        QFile::remove(file);
        // With the file gone and the service refusing once, the check fails and raises
        // showDatapackModalOnLaunch. The next check is answered and lowers it again.
        ada.server.RefuseNext(500, "out", "/datapacks");
        QVERIFY(!ada.Wait(packs.CheckDataPack()));
        QVERIFY(settings.showDatapackModalOnLaunch);
        QVERIFY(ada.Wait(packs.CheckDataPack()));
        QVERIFY(!settings.showDatapackModalOnLaunch);

        // Choosing the default counts as a choice: the check now gives true, while it gave false
        // when nothing had been chosen.
        packs.ChooseDefaultDataPack();
        QVERIFY(ada.Wait(packs.CheckDataPack()));
        QCOMPARE(player->Surname.Get(), usual);

        // The server names its players as the pack does that comes with the game.
        const auto names = [&ada] {
            // Keyed by ID, so two packs compare equal whatever the order of their entries.
            std::map<int, QString> all;
            for (const auto& [id, he] : ada.Get<PlayerState>().PlayerDataPackData) all[id] = he.Forename + he.Surname;
            return all;
        };
        const auto shipped = names();
        QVERIFY(ada.Wait(packs.DownloadDataPackAsync(page.at(0).PackID, page.at(0).DataPackURL, {})));
        QVERIFY(names() == shipped);
    }
};
TEST_CLASS(DataPackRepositoryTest);
#include "DataPackRepositoryTest.moc"
