/*
 * Drives the facilities repository with small doubles for its server, economy and objectives. A
 * test sets the records, levels or refusal that the server shall answer with, awaits a call on the
 * main loop and reads the result from FacilitiesState. Qt runs all tests on one object, so its
 * members are shared between them. init empties the state and the counters, but the server's
 * answers, the user's money and the clock carry over, so a test has to set what it needs of these.
 */
#include "facilities/FacilitiesRepository.h"

#include "ServerError.h"
#include "messages/MoneyMessages.h"
#include "testing.h"
#include "user/UserState.h"

using namespace GWDConstants;
using FacilityRecord = ServerTypes::Facility;

namespace {

// The next level costs 2499.9 and takes 150 minutes. The tests expect 2499 and 2 hours from it, so
// the mapping drops fractions: 150 / 60 is 2.5 and becomes 2.
FacilityRecord FromServer(const QString& name, FacilityType type, int level, bool hasNext = true) {
    FacilityRecord record;
    record.name = name;
    record.level = level;
    record.metadata = ServerTypes::Metadata{static_cast<int>(type), ""};
    record.currentProperties = ServerTypes::Properties{0, 0, {{{"Growth", 0.05f}}}};
    if (hasNext) record.upgradedProperties = ServerTypes::Properties{2499.9f, 150, {{{"Growth", 0.1f}}}};
    return record;
}

// Answers as it is told, at once.
struct Server : IFacilitiesService {
    Task<FacilityRecord> GetFacility(QString, QString) override { co_return records.front(); }
    Task<std::vector<FacilityRecord>> GetFacilities() override { co_return records; }
    Task<std::optional<ServerTypes::FacilityLevelData>> GetFacilitiesLevels() override {
        // Takes the pointer and clears it before waiting, so one call is held up and the next,
        // made meanwhile, is answered at once. That is how a newer load can overtake an older one.
        if (const auto* answer = std::exchange(late, nullptr)) co_await *answer;
        co_return levels;
    }
    // The other two orders go through here as well, so one refusal text governs all three. It is
    // thrown within the coroutine and reaches whoever awaits the task.
    Task<FacilityRecord> UpgradeFacility(QString) override {
        if (!refusal.isEmpty()) throw ServerError(refusal, 400);
        co_return records.front();
    }
    Task<FacilityRecord> ReduceUpgradeTime(QString id) override { return UpgradeFacility(id); }
    Task<FacilityRecord> CompleteUpgrade(QString id) override { return UpgradeFacility(id); }

    std::vector<FacilityRecord> records;
    std::optional<ServerTypes::FacilityLevelData> levels;
    QString refusal;
    const Answer<>* late = nullptr;  // for which the next question waits
};
struct Economy : IEconomySystem {
    bool IsInitialized() const override { return true; }
    Task<> Initialize() override { co_return; }
    Task<> Refresh() override { co_return; }
    Task<> RefreshStore() override { co_return; }
    Task<> RefreshWallet() override {
        // Counted before the throw, so an attempt that fails is seen too.
        ++refreshes;
        if (isAway) throw ServerError("no answer", -1);
        co_return;
    }
    Task<MetaGame::PurchaseAck> PurchaseStoreItem(QString) override { co_return MetaGame::PurchaseAck(); }
    const std::vector<MetaGame::StoreItem>& GetStoreItems() const override { return store.Items; }
    const std::vector<MetaGame::Placement>& GetPlacements() const override { return store.Placements; }
    const OrderedMap<QString, qint64>& GetWallet() const override { return wallet.Currencies; }
    MetaGame::Store store;
    MetaGame::Wallet wallet;
    int refreshes = 0;
    bool isAway = false;
};
// Notes in the order of the calls what was advanced: the ID of an objective, or for a
// sub-objective its own ID without that of its parent.
struct Objectives : IObjectivesRepository {
    Task<> UpdateObjective(QString id) override {
        advanced << id;
        co_return;
    }
    Task<> UpdateSubObjective(QString, QString subId) override {
        advanced << subId;
        co_return;
    }
    Task<> ClaimObjective(QString) override { co_return; }
    Task<> ClaimSubObjective(QString, QString) override { co_return; }
    void UpdateAchievementWithStat(const QString&, int) override {}
    Task<> Refresh() override { co_return; }
    QStringList advanced;
};

// Returns the key as the text, which lets a test compare messages without any language.
struct Keys : ILocalizer {
    QString LocalizeAsync(const QString& key, const TextArguments&) override { return key; }
};

}  // namespace

// The order of the members matters, as they are built from top to bottom: offers takes the user,
// the economy, two brokers, the texts and the loop, and repository takes offers. Moving one of
// these below its user would hand over an object that isn't built yet.
class FacilitiesRepositoryTest : public QObject {
    Q_OBJECT

    MainLoop loop;
    // 21 seconds past a full minute, so a starting time rounded to minutes or hours would be
    // noticed.
    SetClock clock{FromUnixSeconds(1'790'000'001)};
    Server server;
    FacilitiesState state;
    Economy economy;
    UserState user;
    Objectives objectives;
    Broker<InsufficientCurrencyEvent> lacks;
    Broker<PaymentRefusedEvent> refusals;
    Broker<TickMinuteEvent> minutes;
    Keys texts;
    std::shared_ptr<PackOffers> offers = MakeOwner<PackOffers>(user, economy, lacks, refusals, texts, loop);
    std::shared_ptr<FacilitiesRepository> repository =
        MakeOwner<FacilitiesRepository>(server, state, economy, objectives, *offers, clock, minutes);

private slots:
    void init() {
        state.ResetData();
        objectives.advanced.clear();
        economy.refreshes = 0;
        economy.isAway = false;
    }
    void aStatReadsAsThePlayerExpects_data() {
        QTest::addColumn<QString>("json");
        QTest::addColumn<QString>("text");
        QTest::newRow("a share") << R"({"stats":{"Growth":0.05}})" << "+5.0%";
        // The space at the end belongs to the key, which has to be recognised with it. A smaller
        // chance of injury is the gain, hence the minus.
        QTest::newRow("less is better") << R"({"stats":{"InjuryChanceMultiplier ":0.05}})" << "-5.0%";
        QTest::newRow("a number") << R"({"stats":{"StadiumCapacity":12500}})" << "12,500";
        // 90 minutes are 1.5 hours. This stat wins although Growth comes after it, whereas in the
        // next row the last stat sets the text.
        QTest::newRow("hours, wherever they stand")
            << R"({"stats":{"ScoutingCooldownMinutes":90,"Growth":1}})" << "1.5";
        QTest::newRow("the last one decides") << R"({"stats":{"Growth":1,"TrainingSlots":3}})" << "3";
        QTest::newRow("empty") << R"({"stats":{}})" << "";
        // No stats at all read as "x", unlike a list of stats that is there but empty.
        QTest::newRow("none") << R"({})" << "x";
    }
    void aStatReadsAsThePlayerExpects() {
        QFETCH(QString, json);
        QTEST(FacilitiesDataMapper::GetModifierValue(FromJsonText<ServerTypes::Properties>(json.toUtf8())), "text");
    }
    void facilitiesAreFiledWithTheirLevels() {
        server.records = {FromServer("Stadium_Capacity", FacilityType::Stadium, 3),
                          FromServer("Roof", FacilityType::Stadium, 1),
                          FromServer("Conditioning", FacilityType::MedicalFacility, 10),
                          FromServer("Sponsorship", FacilityType::FinancialZone, 1)};
        server.levels.emplace();
        // Nine entries give a highest level of 8, one less than their number. "Moat" is a name
        // without any record and must do no harm.
        server.levels->Levels.Set("Stadium_Capacity", std::vector<ServerTypes::Properties>(9));
        server.levels->Levels.Set("Moat", {});
        QCOMPARE(Await(loop, repository->GetFacilities()).size(), std::size_t(2));  // the others aren't shown
        const auto seats = state.GetSubFacilityByType(FacilityType::Stadium, SubFacilityType::Stadium_Capacity);
        QCOMPARE(seats->MaxLevel.Get(), 8);
        QCOMPARE(seats->NextLevel.Get()->UpgradeTimeHours.Get(), 2);
        QCOMPARE(seats->NextLevel.Get()->UpgradeCost.Get(), 2499);
        // No levels are listed for Conditioning. At level 10 it counts as finished, although its
        // record offers a next level.
        QVERIFY(state.GetSubFacilityByType(FacilityType::MedicalFacility, SubFacilityType::Conditioning)->IsMaxLevel);
        // Without levels the load fails, but what was filed before must stay: two other tests call
        // this one as their preparation and go on from its state.
        server.levels.reset();
        QVERIFY_THROWS_EXCEPTION(std::runtime_error, Await(loop, repository->GetFacilities()));
    }
    void anUpgradeKeepsTheHighestLevelAndItsExactStart() {
        facilitiesAreFiledWithTheirLevels();
        // The levels are gone since the preparation, so the highest level of 8 can't be learnt
        // anew and has to be carried over from the state.
        server.records = {FromServer("Stadium_Capacity", FacilityType::Stadium, 3)};
        server.records[0].isUpgrading = true;
        economy.isAway = true;  // what is being built is, whether or not the wallet can be seen
        QCOMPARE(Await(loop, repository->UpgradeFacility(SubFacilityType::Stadium_Capacity, 2499)), "success");
        const auto seats = state.GetSubFacilityByType(FacilityType::Stadium, SubFacilityType::Stadium_Capacity);
        QCOMPARE(seats->MaxLevel.Get(), 8);
        QCOMPARE(seats->UpgradeStartedTime.Get(), clock.now);  // to the second
        QCOMPARE(economy.refreshes, 1);
        QCOMPARE(objectives.advanced, (QStringList{"start_facility_upgrade", "fortress"}));
    }
    // Also where no page counts down to it.
    void whatIsBuiltMeanwhileIsKnownWithinAMinute() {
        server.levels.emplace();
        server.records = {FromServer("Stadium_Capacity", FacilityType::Stadium, 3)};
        server.records[0].isUpgrading = true;
        // Due exactly 60 seconds from now. At the first tick the time isn't up; once the clock has
        // moved by a minute it is just reached, and that must count already.
        server.records[0].upgradeCompleteTimestamp = static_cast<double>(ToUnixSeconds(clock.now)) + 60;
        Await(loop, repository->GetFacilities());
        // The server says 4 from here on, so a 3 after the first tick shows that nothing was
        // loaded too early.
        server.records = {FromServer("Stadium_Capacity", FacilityType::Stadium, 4)};
        const auto level = [this] {
            return state.GetSubFacilityByType(FacilityType::Stadium, SubFacilityType::Stadium_Capacity)
                ->CurrentLevel.Get();
        };
        minutes.Publish({});
        QCOMPARE(level(), 3);
        clock.now += std::chrono::minutes(1);
        // Needs no Await: the server double answers at once, so the new level is filed by the time
        // Publish returns.
        minutes.Publish({});
        QCOMPARE(level(), 4);
    }
    // Neither after a newer one nor after an order to the builders.
    void anOlderAnswerChangesNothing() {
        server.levels.emplace();
        for (const bool ordered : {false, true}) {
            // Holds the older load back until the newer answer is in. It must outlive that load,
            // which waits on it through a pointer; the Await on older ends the load before this
            // scope closes.
            const Answer<> late;
            server.late = &late;
            server.records = {FromServer("Stadium_Capacity", FacilityType::Stadium, 1)};
            const auto older = repository->GetFacilities();
            server.records = {FromServer("Stadium_Capacity", FacilityType::Stadium, 2)};
            // The order's own answer carries level 2, just as the second load does, so both rounds
            // end with the same check.
            if (ordered)
                Await(loop, repository->ReduceUpgradeTime(SubFacilityType::Stadium_Capacity));
            else
                Await(loop, repository->GetFacilities());
            late.Give();
            Await(loop, older);
            QCOMPARE(state.GetSubFacilityByType(FacilityType::Stadium, SubFacilityType::Stadium_Capacity)
                         ->CurrentLevel.Get(),
                     2);
        }
    }
    void whatWasTooDearIsBuiltAfterAPack() {
        facilitiesAreFiledWithTheirLevels();
        server.refusal = "insufficient currency";
        user.GetCurrentUser()->AddCurrency(CurrencyType::cash, 320'000);
        QList<int> missing;
        const auto buying = lacks.Subscribe([&](const auto& event) {
            missing << event.ModalParams.InsufficientCurrencyAmount;
            QVERIFY(!event.ModalParams.OriginAction);
            if (missing.size() == 2) server.refusal.clear();
            user.GetCurrentUser()->AddCurrency(CurrencyType::cash, 900'000);
            // Comes last, because the waiting order goes on from this answer and must find the
            // money and the server's changed mind in place.
            event.ModalParams.Awaited->covered.Give(true);
        });
        QCOMPARE(Await(loop, repository->UpgradeFacility(SubFacilityType::Stadium_Capacity, 500'000)), "success");
        // The first time 500,000 - 320,000 = 180,000 are missing. After the pack the user has
        // 1,220,000, yet the server refuses once more, so nothing is missing and 0 is reported.
        // The handler then clears the refusal, and the third attempt succeeds.
        QCOMPARE(missing, (QList<int>{180'000, 0}));
    }
    void aRefusalChangesNothingAndIsTold() {
        LogRecorder log;
        QStringList told;
        const auto listening = refusals.Subscribe([&](const auto& event) { told << event.message; });
        server.refusal = "insufficient currency";  // and nobody wants a pack
        QVERIFY(Await(loop, repository->UpgradeFacility(SubFacilityType::Roof, 500'000)).isEmpty());
        // Lack of money is no error: the order ends with an empty text, without a log entry or a
        // message.
        QVERIFY(!log.Has("Error") && told.isEmpty());
        server.refusal = "the builders are busy";
        QVERIFY(Await(loop, repository->CompleteUpgrade(SubFacilityType::Roof, 5)).isEmpty());
        QVERIFY(log.Has("Error: the builders are busy"));
        // Other refusals are logged in the server's words, while the user is told the game's own
        // text, here its key.
        QCOMPARE(told, QStringList("facilities-not-upgraded"));
        // Unlike the other two orders, this one passes the error on to its caller.
        QVERIFY_THROWS_EXCEPTION(ServerError, Await(loop, repository->ReduceUpgradeTime(SubFacilityType::Roof)));
        QVERIFY(state.GetData().Facilities.IsEmpty() && objectives.advanced.isEmpty());
    }
};
TEST_CLASS(FacilitiesRepositoryTest);
#include "FacilitiesRepositoryTest.moc"
