#include "FakeGateway.h"
#include "auctions/AuctionService.h"

using namespace MetaGame;

// Notes what is asked of it. Of the player's three auctions the second one still runs.
class FakeAuctions : public IAuctionsSystem, public TaskOwner {
public:
    QStringList calls;
    QString refusal;

    // Follows from the notes: true as soon as Initialize has been called, even if that was
    // refused.
    bool IsInitialized() const override { return calls.contains("initialize"); }
    Task<> Initialize() override { return WithoutResult(Do<bool>("initialize")); }
    Task<> Refresh() override { return WithoutResult(Do<bool>("refresh")); }
    Task<Auctions> List(QString, std::vector<QString>, int, QString) override { return Do<Auctions>("list"); }
    Task<Auctions> ListCreated(int, QString) override {
        // Awaited first, so a refusal ends the call before any auction is made up.
        auto created = co_await Do<Auctions>("created");
        for (const char* id : {"a", "b", "c"}) created.List.emplace_back().Id = id;
        // The one in the middle can't be claimed and must be passed over.
        created.List[0].CanClaim = created.List[2].CanClaim = true;
        co_return created;
    }
    Task<Auctions> ListBids(int, QString) override { return Do<Auctions>("bids"); }
    Task<Auction> Create(QString, QString, std::vector<QString>, qint64) override { return Do<Auction>("create"); }
    Task<AuctionResult> Cancel(QString id) override { return Do<AuctionResult>("cancel " + id); }
    Task<AuctionResult> ClaimCreated(QString id) override { return Do<AuctionResult>("claim " + id); }
    Task<AuctionResult> ClaimBid(QString id) override { return Do<AuctionResult>("claim bid " + id); }
    Task<Auction> Bid(QString id, QString, OrderedMap<QString, qint64>) override { return Do<Auction>("bid " + id); }
    Task<Auctions> Follow(std::shared_ptr<IGameServerSocket>, std::vector<QString>) override {
        return Do<Auctions>("follow");
    }
    void Subscribe(std::shared_ptr<IGameServerSocket>) override {}

private:
    template <class T> Task<T> Do(QString call) {
        // Noted before the refusal, so that refused calls are on the list too.
        calls += call;
        // Thrown inside a coroutine, so the error reaches whoever awaits the task.
        if (!refusal.isEmpty()) throw ServerError(refusal, 400);
        co_return T();
    }
};

class AuctionsTest : public QObject {
    Q_OBJECT

    MainLoop loop;
    std::shared_ptr<FakeGateway> rpc = MakeOwner<FakeGateway>();
    std::shared_ptr<FakeAuctions> auctions = MakeOwner<FakeAuctions>();
    // Declared last because it is built from the two before it; it is also the first to let go of
    // them.
    std::shared_ptr<AuctionService> service = MakeOwner<AuctionService>(*rpc, *auctions);

private slots:
    void claimWhatIsOver() {
        Await(loop, service->ClaimAllAsync());
        // Compares the whole list, which is never cleared, and Qt Test runs the slots of one
        // object in their order. A test put before this one would add its calls here.
        QCOMPARE(auctions->calls, (QStringList{"initialize", "created", "claim a", "claim c"}));
    }

    void beTooLate() {
        const LogRecorder log;
        auctions->refusal = "auction version mismatch";
        // The two calls fail differently: creating gives an empty result, while bidding passes the
        // error on to the caller.
        QVERIFY(!Await(loop, service->CreateAsync("short", "", {}, 0)));
        QCOMPARE(FailureOf(loop, service->BidAsync("a", "1", {{"cash", 5}})), auctions->refusal);
        // Each of the two refusals is logged exactly once, with the server's own words.
        QCOMPARE(log.Texts(), QStringList(2, auctions->refusal));
    }
};
TEST_CLASS(AuctionsTest);
#include "AuctionsTest.moc"
