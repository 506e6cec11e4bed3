/*
 * Checks the users a state holds: their balances, the signed-in user, others found by id, and
 * users made up by the game. The current user is one lasting object, so pointers and subscriptions
 * taken before a reset are used again after it. Other users are kept in a list by id. The last
 * slot also follows messages through a broker by what its subscribers log.
 */
#include "testing.h"
#include "user/MessageBrokerDemo.h"
#include "user/UserDataGenerator.h"

using GWDConstants::CurrencyType;

class UserStateTest : public QObject {
    Q_OBJECT

private slots:
    void balancesAreExactAndUnknownCurrenciesSkipped() {
        const LogRecorder log;
        User user;
        // A second amount replaces the first, as cash shows. A float can't hold 16,777,217, so the
        // amount must stay a whole number throughout. The credits exceed an int and are read back
        // as its maximum.
        for (const auto& [name, amount] : std::initializer_list<std::pair<const char*, qint64>>{
                 {"cash", 100}, {"shells", 5}, {"cash", 16'777'217}, {"credits", 5'000'000'000}})
            user.AddCurrency(name, amount);
        QCOMPARE(user.GetCurrencyAmount(CurrencyType::cash), 16'777'217);
        QCOMPARE(user.GetCurrencyAmount(CurrencyType::credits), std::numeric_limits<int>::max());
        // The one warning is for shells, a name that no currency has; it is counted before the
        // lookups that fail below.
        QCOMPARE(log.Count(LogLevel::Warn), 1);
        QCOMPARE(user.GetCurrencyAmount(CurrencyType::gold), 0);
        QVERIFY(log.Has("Currency type gold not found in users state currency balances."));
        // A value without a name is logged by its number.
        QCOMPARE(user.GetCurrencyAmount(static_cast<CurrencyType>(9)), 0);
        QVERIFY(log.Has("Currency type 9 not found in users state currency balances."));
    }
    void aResetKeepsTheSignInAndItsObservers() {
        UserState state;
        const auto user = state.GetCurrentUser();
        user->SetAuthCredentials("me", "secret");
        user->name = QString("Ada");
        user->AddCurrency(CurrencyType::boost_major, 3);
        state.AddEmptyUser("you");
        qint64 boosts = -1;
        // The balance has to remain the same object through the reset, or this subscription would
        // miss the zero.
        const auto watching = user->currencyBalances.Find(8)->Subscribe([&](qint64 value) { boosts = value; });
        state.ResetData();
        QCOMPARE(boosts, 0);
        QCOMPARE(user->currencyBalances.Count(), 9);
        QVERIFY(user->name.Get().isEmpty() && state.GetData().UserList.empty());
        QCOMPARE(user->authToken.Get(), "secret");
        // Unlike the reset, this clears the token as well, while the user's id stays.
        state.GetData().ClearAll();
        QCOMPARE(state.GetUserId(), "me");
        QVERIFY(user->authToken.Get().isEmpty() && state.GetAuthId().isEmpty());
    }
    void findsUsersById() {
        UserState state;
        QVERIFY(!state.HasUserId() && !state.GetUserById("you", false));
        state.GetCurrentUser()->SetAuthCredentials("me", "");
        // With true, a missing user is created as not yet loaded; with false the answer is null.
        const auto you = state.GetUserById("you", true);
        QVERIFY(you->NotLoaded());
        QCOMPARE(state.GetUserById("you", true), you);
        QVERIFY_THROWS_EXCEPTION(std::invalid_argument, state.AddEmptyUser("you"));
        // One's own id may be added, but looking it up still gives the current user.
        state.AddEmptyUser("me");
        QCOMPARE(state.GetUserById("me", false), state.GetCurrentUser());
        // An id already known returns its user instead of a new bot.
        QCOMPARE(state.GenerateBotUser("you", noMoment), you);
        QVERIFY(state.GenerateBotUser("bot", noMoment)->isBot);
    }
    void aDeletedUserWearsOurColours() {
        UserState state;
        state.GetCurrentUser()->homeKitId = QString("kit_1");
        state.GetCurrentUser()->awayKitId = QString("kit_2");
        const auto deleted = state.PopulateDudUser();
        QCOMPARE(deleted->name.Get(), "Deleted User");
        QCOMPARE(deleted->awayKitId.Get(), "kit_2");
    }
    void madeUpUsersAndMessages() {
        QVERIFY(!UserDataGenerator::RandomName().isEmpty() && !UserDataGenerator::RandomCity().isEmpty());
        QCOMPARE(UserDataGenerator::CreateRandomUserData().User->authID.Get(), "3421");
        const LogRecorder log;
        Broker<int> broker;
        MessageBrokerDemo(broker).Start();
        // The demo was a temporary and is gone by now, so 40 reaches nobody and the log ends at
        // 30.
        broker.Publish(40);
        QCOMPARE(log.Texts(), (QStringList{"HEY!", "S1:10", "S2:10", "S1:20", "S2:20", "S1:30", "S2:30"}));
    }
};
TEST_CLASS(UserStateTest);
#include "UserStateTest.moc"
