/*
 * Turns the rewards of an event into pairs of icon and text. The two tables of kinds decide which
 * rewards are shown and in what order; what they don't name is left out. PrizeAmounts gives just
 * what one place gets, while PrizeColumns and PrizeColumnCount look through all tiers of the
 * event, so that the rows of a table line up.
 */
#include "EventPrizes.h"

namespace {

// id is the key in the rewards, or for items only its beginning. name is the key of a text, not
// the text itself.
struct Kind {
    const char *id, *icon, *name;
};
constexpr Kind currencies[] = {{"credits", "credits", "currency-gold"},
                               {"gold", "credits", "currency-gold"},
                               {"cash", "cash", "cash"},
                               {"boost_fitness", "training", "condition"},
                               {"boost_injuries", "injury", "facility-name-injury-treatment"},
                               {"boost_morales", "star", "morale"},
                               {"boost_suspensions", "suspended", "suspension"},
                               {"boost_minor", "energy", "energy-drinks"},
                               {"boost_major", "aid", "first-aid-kits"}};
constexpr Kind items[] = {{"kit_default_", "shirt", "a-shirt"}, {"badge_default_", "charge-crown", "a-badge"}};

// The event's own, or those of its first place.
AvailableRewards Offered(const EventLeaderboard& board) {
    const AvailableRewards own = board.availableRewards;
    if (own != AvailableRewards() || board.rewardTiers.IsEmpty()) return own;
    // Takes the first tier of the first group as the first place. Nothing here sorts them, so the
    // data has to come in that order.
    const auto& tiers = (*board.rewardTiers.begin()).second.RewardTiers;
    return tiers.empty() ? own : tiers.front().availableRewards;
}

bool IsPaidAnywhere(const EventLeaderboard& board, const char* currency) {
    for (const auto& [id, group] : board.rewardTiers)
        for (const auto& tier : group.RewardTiers)
            if (tier.availableRewards.Guaranteed.Currencies.Find(currency)) return true;
    return false;
}

// To three figures: 333K.
double Rounded(qint64 amount) {
    // 333987 has a logarithm of 5 and a fraction; 5 - 2 gives a unit of 1000, and rounding down
    // gives 333000. Below 1000 the power is held at 0, so the amount stays whole. The inner max
    // keeps zero and negative amounts away from the logarithm.
    const double unit = std::pow(10, std::max(0.0, std::floor(std::log10(std::max<qint64>(1, amount))) - 2));
    return std::floor(double(amount) / unit) * unit;
}

// board is null where gaps aren't wanted. If an event pays gold and cash but this place only cash,
// a board gives an empty pair and then the cash, while null gives the cash alone.
QVariantList Amounts(const AvailableRewards& rewards, const MonetaryFormatter& money, const EventLeaderboard* board) {
    QVariantList all;
    for (const auto& kind : currencies) {
        if (const qint64* amount = rewards.Guaranteed.Currencies.Find(kind.id))
            all << QVariant(QStringList{kind.icon, money.GetAmountText(Rounded(*amount))});
        else if (board && IsPaidAnywhere(*board, kind.id))
            all << QVariant(QStringList{"", ""});
    }
    return all;
}

}  // namespace

QVariantList PrizeKinds(const EventLeaderboard& board, ILocalizer& texts) {
    const auto rewards = Offered(board).Guaranteed;
    QVariantList all;
    const auto add = [&](const Kind& kind) { all << QVariant(QStringList{kind.icon, texts.LocalizeAsync(kind.name)}); };
    for (const auto& kind : currencies)
        if (rewards.Currencies.Find(kind.id)) add(kind);
    // Items are matched by how their ids begin, so several shirts make a single stamp.
    for (const auto& kind : items)
        if (std::ranges::any_of(rewards.Items, [&](const auto& item) { return item.first.startsWith(kind.id); }))
            add(kind);
    return all;
}

QVariantList PrizeAmounts(const AvailableRewards& rewards, const MonetaryFormatter& money) {
    return Amounts(rewards, money, nullptr);
}

int PrizeColumnCount(const EventLeaderboard& board) {
    // Uses the same test as the empty pairs in Amounts. The two must stay alike, or a row of
    // PrizeColumns no longer has as many entries as the table has columns.
    return static_cast<int>(
        std::ranges::count_if(currencies, [&](const Kind& kind) { return IsPaidAnywhere(board, kind.id); }));
}

QVariantList PrizeColumns(const AvailableRewards& rewards, const EventLeaderboard& board,
                          const MonetaryFormatter& money) {
    return Amounts(rewards, money, &board);
}
