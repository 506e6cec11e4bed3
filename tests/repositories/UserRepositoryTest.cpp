/*
 * Checks how the user repository carries the server's answers into the user and club states, and
 * how it saves requests. One test goes through the server of a Career, saving, fetching and
 * finally wiping the current user. The other puts a counting service in its place but keeps the
 * Career's states, so that the number of requests can be compared with the number of calls. There
 * the order of starting and waiting matters, as calls are joined while they are still open.
 */
#include "user/UserRepository.h"

#include "Career.h"
#include "random.h"

namespace {

// Knows the users whose ids begin with "u", and counts what it is asked.
struct Accounts : IUserService, TaskOwner {
    // One entry for each request with the ids it carried, so a test sees both how many requests
    // were made and what was joined in them.
    std::vector<std::vector<QString>> lookups;
    int cosmeticsAsked = 0;
    // Holds back the cosmetics until a test calls Give, which keeps a request open for as long as
    // the test needs.
    Answer<> cosmeticsArrive;

    // Goes through the lookup for many, so a single lookup is recorded in the same list.
    Task<std::optional<Wire::Users>> GetUserFromGameServer(QString id) override { return GetUsersFromGameServer({id}); }
    Task<std::optional<Wire::Users>> GetUsersFromGameServer(std::vector<QString> ids) override {
        lookups.push_back(ids);
        Wire::Users users;
        // Unknown ids are left out of the answer without an error. The club name in the JSON text
        // is the one that the test later expects in ClubState.
        for (const auto& id : ids)
            if (id.startsWith('u'))
                users.List.push_back({id, "name of " + id, "", "en", "", R"({"clubName":"Larks","badgeId":"b"})", {}});
        co_return users;
    }
    Task<std::optional<ServerTypes::HydratedUserMetadata>> GetUserCosmetics(QString) override {
        // Counted before the wait, so a request that is still open counts as well.
        ++cosmeticsAsked;
        co_await cosmeticsArrive;
        co_return ServerTypes::HydratedUserMetadata{ServerTypes::UserMetaData{"away", "badge", "home", "", false}};
    }
    Task<std::optional<QString>> SaveUsername(QString, QString, QString, QString, QString, QString, QString) override {
        co_return "ok";
    }
    Task<> Delete() override { co_return; }
    Task<QString> SetUserCosmetics(QString, QString, QString) override { co_return "success"; }
    Task<> SaveTermsAndConditions(bool, QString, bool) override { co_return; }
    Task<> Debug_AddCash() override { co_return; }
    Task<> Debug_AddCredits() override { co_return; }
    Task<> Debug_AddFitnessBoost() override { co_return; }
    Task<> Debug_AddMoraleBoost() override { co_return; }
    Task<> Debug_AddInjuryBoost() override { co_return; }
    Task<> Debug_AddSuspensionBoost() override { co_return; }
};

}  // namespace

class UserRepositoryTest : public QObject {
    Q_OBJECT

private slots:
    void aManagerIsKeptInStepWithTheServer() {
        Career ada;
        auto& repository = ada.Get<IUserRepository>();
        const auto me = ada.users.GetCurrentUser();
        const auto club = ada.Found("Hollin Ferry");
        // Set on this side alone. The fetch further down must overwrite it with the server's empty
        // address, which shows that the user was really filled anew.
        me->email = "ada@example.com";
        QCOMPARE(ada.Wait(repository.SaveUsername(ada.User(), "ada", "Ada", "", "de", "", "")).value(), "ok");
        QCOMPARE(me->name.Get(), "ada");
        // The flag must be down again once the save has ended.
        QVERIFY(!ada.users.GetData().Saving);

        ada.Wait(repository.SetUserCosmetics(ada.User(), "kit_default_2", "", "badge_default_1"));
        QCOMPARE(club->HomeKitId.Get(), "kit_default_2");
        ada.Wait(repository.SaveTermsAndConditions(true, "", false));
        // Compares pointers: the fetch fills the user that exists already, so whoever holds me
        // sees the new values.
        QCOMPARE(ada.Wait(repository.GetUserFromGameServer(ada.User())), me);
        QCOMPARE(me->displayName.Get(), "Ada");
        QVERIFY(me->email.Get().isEmpty() && me->acceptedTerms);
        QCOMPARE(club->ManagerName.Get(), "ada");
        // An id that the server doesn't know gives null, not a failure.
        QVERIFY(!ada.Wait(repository.GetUserFromGameServer(NewId())));

        const int cash = ada.users.GetCurrencyAmount(GWDConstants::CurrencyType::cash);
        ada.server.SetFeature("DebugTabsEnabled", true);
        ada.Wait(repository.Debug_AddCash());
        QVERIFY(ada.users.GetCurrencyAmount(GWDConstants::CurrencyType::cash) > cash);
        // Comes last, since it removes the club from the state and clears the auth id that the
        // steps above rely on.
        ada.Wait(repository.WipeCurrentUser());
        QVERIFY(!ada.Get<ClubState>().HasClub(ada.User()) && ada.users.GetAuthId().isEmpty());
    }

    void managersOfOneFrameTravelInOneRequest() {
        Career ada;
        Accounts accounts;
        auto& clubs = ada.Get<ClubState>();
        // The repository works on the Career's own states, so its results can be read through
        // ada.users and clubs although the answers come from accounts.
        const auto repository = MakeOwner<UserRepository>(accounts, ada.users, clubs, ada.Get<InventoryState>(),
                                                          ada.Get<IEconomySystem>(), ada.game.clock, ada.loop);
        clubs.GetClubByID("u1", true);
        ada.users.GetUserById("bot", true);
        // All three calls start before any is waited for, so they share a frame. They must become
        // one request in which u1, asked for twice, stands once.
        auto one = repository->GetUserFromGameServer("u1"), two = repository->GetUserFromGameServer("bot"),
             again = repository->GetUserFromGameServer("u1");
        QCOMPARE(ada.Wait(one)->name.Get(), "name of u1");
        QCOMPARE(ada.Wait(again), ada.users.GetUserById("u1", false));
        // The bot exists here but is missing from the answer: the caller gets null, and the local
        // user is marked as a bot.
        QVERIFY(!ada.Wait(two) && ada.users.GetUserById("bot", false)->isBot);
        QCOMPARE(accounts.lookups, (std::vector<std::vector<QString>>{{"u1", "bot"}}));
        QCOMPARE(clubs.GetClubByID("u1")->Name.Get(), "Larks");

        // Stays open until Give. The second call must therefore end by itself without asking the
        // service; if it waited for the answer, the test would hang here.
        auto looks = repository->GetUserCosmetics("u1");
        ada.Wait(repository->GetUserCosmetics("u1"));  // is on its way already
        QCOMPARE(accounts.cosmeticsAsked, 1);
        accounts.cosmeticsArrive.Give();
        ada.Wait(looks);
        QCOMPARE(ada.users.GetUserById("u1", false)->badgeId.Get(), "badge");
        // The members of Accounts are destroyed before its TaskOwner base, so tasks that use them
        // are ended while both still exist.
        accounts.EndTasks();
    }
};
TEST_CLASS(UserRepositoryTest);
#include "UserRepositoryTest.moc"
