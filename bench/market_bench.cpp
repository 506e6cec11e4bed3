/*
 * Times how bids reach the auctions' state, and how the page of auctions opens, scrolls and
 * follows a bid. Market holds just the states and a mapper, to compare a long list with a short
 * one. AuctionsPage composes the whole game, fills it with players and auctions, and advances it
 * by hand: nothing moves on the page unless Frame is called. Scrolling and bidding call Settle
 * before they measure, while opening closes the last page with the timer paused.
 */
#include "AuctionsTable.h"
#include "GameServerSettings.h"
#include "PageEngine.h"
#include "Scopes.h"
#include "log.h"
#include "market/AuctionsDataMapper.h"
#include "random.h"
#include "ratio.h"
#include "registration.h"
#include "scope.h"

#include <QGuiApplication>
#include <QQmlComponent>
#include <QQuickRenderControl>
#include <QTemporaryDir>

namespace {

struct Market {
    AuctionState state;
    UserState user;
    // Built from the two states above, which therefore have to be declared first.
    AuctionsDataMapper mapper{state, user};
    std::vector<QString> ids;

    explicit Market(int count) {
        for (int i = 0; i < count; ++i) {
            MetaGame::Auction auction;
            auction.Id = NewId();
            auction.Reward.Items.emplace_back().NumericProperties = {{"playerInstanceId", i + 1}};
            mapper.Populate(auction, AuctionState::ACTIVE);
            ids.push_back(auction.Id);
        }
    }
    // A bid on each of a hundred auctions, spread over the whole list.
    void Bid(int amount) {
        // With 1,000 auctions these are the places 0, 10, 20 and so on to 990, with 100 each one
        // once. The list must not be empty.
        for (std::size_t i = 0; i < 100; ++i) {
            const QString text = QString::number(amount);
            const OrderedMap<QString, QString> cash{{"cash", text}};
            mapper.Apply({ids[i * ids.size() / 100], text, StreamType::AuctionBid{"rival", {{cash}}, "1"},
                          StreamType::AuctionBidAmount{cash}, "1", "1", "1", "1"});
        }
    }
};

// About 1: a bid from the stream finds its auction among 1,000 as quickly as among 100.
void BidsAmongManyToFew(benchmark::State& state) {
    Market few(100), many(1000);
    int one = 0, other = 0;
    // The amounts go 1 to 9, then 0, and start again, so a bid differs from the one before it on
    // the same auction. Both sides do equal work: a hundred bids a call.
    CompareTimes(state, [&] { many.Bid(++one % 10); }, [&] { few.Bid(++other % 10); });
}
BENCHMARK(BidsAmongManyToFew);

// The page of auctions with three hundred players, in a game that has no server to ask and a window that nobody sees.
class AuctionsPage {
public:
    AuctionsPage() {
        const qint64 now = ToUnixSeconds(root->Get<Clock>().Now());
        for (int i = 1; i <= 300; ++i) {
            auto player = std::make_shared<Player>();
            player->PlayerInstanceId = i;
            player->Forename = QString("Jannis");
            player->Surname = "Penhallow " + QString::number(i);
            player->CountryID = QString("ENG");
            // The remainder is taken before the shift, so this sets one of 16 bits: player 17 gets
            // 1 << 1, which is 2.
            player->Position = 1 << i % 16;
            player->Age = 17 + i % 20;
            // From 40 to 99: player 2 gets 40 + 74 % 60 = 54. As 37 and 60 share no factor, 60
            // players in a row have 60 different ratings.
            player->Rating = float(40 + i * 37 % 60);
            player->PlayerPotential = player->Rating + 5;
            root->Get<PlayerState>().GetData().Players.Set(i, player);
            MetaGame::Auction auction;
            auction.Id = QString::number(i);
            auction.UserId = "seller";
            auction.HasStarted = true;
            auction.Reward.Items.emplace_back().NumericProperties = {{"playerInstanceId", i}};
            auction.BidNext.Currencies = {{"cash", "5150000"}};
            // Auction 1 ends first, in a little over ten minutes, and each further one a second
            // later.
            auction.EndTimeSec = now + 600 + i;
            mapper.Populate(auction, AuctionState::ACTIVE);
        }
        window.resize(1280, 720);
        window.contentItem()->setSize({1280, 720});
        // The game has read its pages before they are opened.
        component.setData("import Goalward.Market\nAuctionsView {}", QUrl("qrc:/bench.qml"));
        if (!component.isReady()) qFatal("%s", qPrintable(component.errorString()));
        Open();
    }
    // The page goes before the table, since it was given a bare pointer to it. The events that
    // this leaves behind are handled here, outside the measured opening.
    void Close() {
        page.reset();
        auctions.reset();
        QCoreApplication::processEvents();
    }
    void Open() {
        auctions = root->Make<AuctionsTable>();
        // Isn't awaited: what the table doesn't finish at once goes on in later frames, of which
        // Open itself runs just one.
        auctions->CreateAsync({.ShowBids = true}).Detach();
        page.reset(qobject_cast<QQuickItem*>(
            component.createWithInitialProperties({{"auctions", QVariant::fromValue(auctions.get())}})));
        page->setParentItem(window.contentItem());
        page->setSize({1280, 592});
        Frame();
    }
    // Events come first, then the game's loop, then the polishing, in which Qt Quick's views lay
    // out what has changed. Nothing is rendered, so drawing isn't part of any time here.
    void Frame() {
        QCoreApplication::processEvents();
        loop.Step();
        control.polishItems();
    }
    // Until all rows have appeared.
    void Settle() {
        // Nothing tells when the rows are complete, so this spends a full second on frames.
        const QDeadlineTimer enough(1000);
        while (!enough.hasExpired()) Frame();
    }
    // Somebody bids on the first one.
    void Bid() {
        // Counts up, so that each bid brings a new amount.
        const QString text = QString::number(++bids);
        const OrderedMap<QString, QString> cash{{"cash", text}};
        const QString end = QString::number(ToUnixSeconds(root->Get<Clock>().Now()) + 600);
        mapper.Apply({"1", text, StreamType::AuctionBid{"rival", {{cash}}, text}, StreamType::AuctionBidAmount{cash},
                      "1", "1", end, "1"});
        // Published after the mapper has changed the state, so that a listener who looks there
        // finds the new bid.
        root->Get<Broker<BidReceivedEvent>>().Publish({"1"});
    }
    // Called while the members are being initialized: folder, loop and nowhere have to stay
    // declared above root, or it would register objects that don't exist yet.
    std::shared_ptr<Scope> Compose() {
        auto scope = Scope::Root();
        scope->Instance(folder);
        scope->Instance(loop);
        scope->Instance(nowhere);
        RegisterGame(*scope);
        return scope;
    }
    // Found by object name and property name in the QML page. If either changes there, this gives
    // no list.
    QQuickItem* List() { return page->findChild<QQuickItem*>("auctions")->property("list").value<QQuickItem*>(); }

    QTemporaryDir directory;
    DataFolder folder{directory.path()};
    MainLoop loop;
    GameServerSettings nowhere{QUrl("http://127.0.0.1:9"), QUrl("ws://127.0.0.1:9"), ""};
    std::shared_ptr<Scope> root = Compose();
    Canvas canvas{*root};
    AuctionsDataMapper mapper{root->Get<AuctionState>(), root->Get<UserState>()};
    QQuickRenderControl control;
    QQuickWindow window{&control};
    QQmlComponent component{&root->Get<PageEngine>()};
    // Declared before the page, so that it is destroyed after it, in the same order as in Close.
    std::shared_ptr<AuctionsTable> auctions;
    std::unique_ptr<QQuickItem> page;
    int bids = 0;
};

// At most 33 ms: two frames from the tap to the auctions.
void OpeningTheAuctions(benchmark::State& state) {
    AuctionsPage market;
    for (auto _ : state) {
        state.PauseTiming();
        market.Close();
        state.ResumeTiming();
        market.Open();
    }
}
BENCHMARK(OpeningTheAuctions)->Unit(benchmark::kMillisecond);

// At most 4 ms: a quarter of a frame.
void ScrollingTheAuctions(benchmark::State& state) {
    AuctionsPage market;
    market.Settle();
    auto* list = market.List();
    double y = 0;
    for (auto _ : state) {
        // Goes down by 23 a frame to 14,007, the first step beyond 14,000, and then jumps back to
        // the top.
        y = y > 14000 ? 0 : y + 23;
        list->setProperty("contentY", y);
        market.Frame();
    }
}
BENCHMARK(ScrollingTheAuctions)->Unit(benchmark::kMillisecond);

// At most 4 ms, and one row that is filled again.
void ABidOnThePage(benchmark::State& state) {
    AuctionsPage market;
    market.Settle();
    int filled = 0, bids = 0;
    // Subscribed after Settle, so that the first filling of the rows isn't counted. Divided by the
    // bids, the counter gives the rows filled again for each.
    const auto counting = market.auctions->tablePart()->OnRowFilled.Subscribe([&](auto&) { ++filled; });
    for (auto _ : state) {
        market.Bid();
        market.Frame();
        ++bids;
    }
    state.counters["rows"] = double(filled) / bids;
}
BENCHMARK(ABidOnThePage)->Unit(benchmark::kMillisecond);

}  // namespace

int main(int argc, char** argv) {
    QGuiApplication app(argc, argv);
    const auto silence = Logger::AddOutput([](const auto&, const auto&) {});  // thousands of lines would be timed, too
    benchmark::Initialize(&argc, argv);
    benchmark::RunSpecifiedBenchmarks();
}
