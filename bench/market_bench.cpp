#include "market/AuctionsDataMapper.h"
#include "random.h"
#include "ratio.h"

namespace {

struct Market {
    AuctionState state;
    UserState user;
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
    CompareTimes(state, [&] { many.Bid(++one % 10); }, [&] { few.Bid(++other % 10); });
}
BENCHMARK(BidsAmongManyToFew);

}  // namespace
