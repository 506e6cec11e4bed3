/*
 * Fills the shelves of packs and turns to the one that is asked for. A fetch sets the shelves up
 * from the known state, refreshes the store and sets them up again; it starts when the tab is
 * shown, and on a tick that finds a taken pack's time over. A request for a shelf that isn't there
 * yet waits in wanted, and SetupPages tries it again. Shelves are known by the enum name of their
 * currency, which is parsed back where the type is needed.
 */
#include "ShopScreen_CurrenciesViewModel.h"

#include "icons/IconsResolver.h"
#include "numbers.h"

using GWDConstants::CurrencyType;

namespace {

// The order here is the order on show. A currency that isn't in the list has no shelf, and TurnTo
// refuses it.
constexpr CurrencyType shelves[] = {CurrencyType::credits, CurrencyType::cash, CurrencyType::boost_minor,
                                    CurrencyType::boost_major};

// Counts the first currency in the reward; an empty reward is 0.
qint64 AmountIn(const std::shared_ptr<Product>& pack) {
    const auto& currencies = pack->reward.Get().currencies;
    return currencies.empty() ? 0 : currencies.front().amount;
}

// The pack that gives most for its price. Where two give as much, there is none.
std::shared_ptr<Product> BestValue(const Products& packs) {
    // Amount per unit of price: 100 for 1, 500 for 4 and 1,200 for 10 give 100, 125 and 120, so
    // the second wins. Packs without a price or with a price of 0 stay out, which also keeps the
    // division from zero.
    std::vector<std::pair<double, std::shared_ptr<Product>>> values;
    for (const auto& pack : packs)
        if (const auto price = ShopTill::PriceOf(*pack); price && price->amount > 0)
            values.emplace_back(static_cast<double>(AmountIn(pack)) / price->amount, pack);
    std::ranges::stable_sort(values, std::greater(), &decltype(values)::value_type::first);
    // A single priced pack has nothing to be compared with, so it gives null as well.
    return values.size() > 1 && values[0].first > values[1].first ? values[0].second : nullptr;
}

}  // namespace

ShopScreen_CurrenciesViewModel::ShopScreen_CurrenciesViewModel(
    BaseTabView& view, ShopTill& till, IEconomyRepository& repository, const EconomyState& state, ILocalizer& texts,
    const MonetaryFormatter& money, const Clock& clock, const Broker<OpenPurchaseCurrencyEvent>& openPurchaseCurrency,
    const Broker<TickSecondEvent>& second)
    : BaseTabViewModel(view),
      till(till),
      repository(repository),
      state(state),
      texts(texts),
      money(money),
      clock(clock),
      openPurchaseCurrency(openPurchaseCurrency),
      second(second) {}

Task<> ShopScreen_CurrenciesViewModel::OnShown(ShopScreenParams params) {
    SetViewModelData({});  // who looks at another tab meanwhile finds the shelf that he has left
    tabView.CreateSubscription(openPurchaseCurrency,
                               [this](const OpenPurchaseCurrencyEvent& event) { TurnTo(event.CurrencyType); });
    // What was taken for a day comes again.
    tabView.CreateSubscription(second, [this](const TickSecondEvent&) {
        // A taken pack counts as back at the very moment of its EndDateTime; a missing free pack
        // is passed over.
        const auto isBack = [this](const auto& pack) {
            return pack && pack->Purchased && pack->EndDateTime.Get() <= clock.Now();
        };
        if (std::ranges::any_of(shelves, [&](CurrencyType currency) {
                return isBack(state.GetFreePack(currency)) ||
                       std::ranges::any_of(state.GetProductsByType(currency), isBack);
            }))
            fetching.again();
    });
    // Comes before the fetch, so that the wish is already kept when the shelves are set up.
    if (params.viewCurrencyType) TurnTo(*params.viewCurrencyType);
    fetching.again();
    co_return;
}

void ShopScreen_CurrenciesViewModel::TurnTo(CurrencyType currency) {
    if (std::ranges::find(shelves, currency) == std::end(shelves))
        return Log.Error("The shop has no shelf for " + EnumName(currency));
    // Kept until a shelf matches. The index counts the shelves on show and not those in the list:
    // with credits and boost_minor alone, boost_minor is page 1.
    wanted = currency;
    int index = 0;
    for (const auto& shelf : pages) {
        if (shelf->subject == EnumName(currency)) {
            page = index;
            wanted.reset();
        }
        ++index;
    }
}

Task<> ShopScreen_CurrenciesViewModel::Fetch() {
    SetupPages();
    co_await repository.RefreshStore();
    SetupPages();
}

void ShopScreen_CurrenciesViewModel::SetupPages() {
    std::vector<QString> currencies;
    // A free pack alone is enough for a shelf.
    for (const auto currency : shelves)
        if (state.GetFreePack(currency) || !state.GetProductsByType(currency).empty())
            currencies.push_back(EnumName(currency));
    pages.Show(currencies, [this](const QString& currency) { return CreatePage(currency); });
    for (const auto& shelf : pages) {
        // The subject was made by EnumName from the list of shelves, so parsing it gives a value
        // to dereference.
        auto packs = ShopTill::WithPrice(state.GetProductsByType(*ParseEnum<CurrencyType>(shelf->subject)));
        // The higher sortOrder stands first, and among equals the smaller amount: (2, 500), (1,
        // 100), (1, 300).
        std::ranges::stable_sort(packs, {},
                                 [](const auto& pack) { return std::pair(-pack->sortOrder, AmountIn(pack)); });
        shelf->boxes.Show(packs, [this](const auto& pack) {
            auto box = std::make_shared<ShopBox>(pack, texts, money);
            // What is taken for today says when it comes again.
            box->price.setBinding([this, &its = *pack] {
                return its.Purchased ? Culture().toString(clock.ToLocal(its.EndDateTime), "ddd HH:mm")
                                     : PrintPrice(its, texts).text;
            });
            return box;
        });
        // When this is null it matches no box, and the loop takes an old mark away.
        const auto best = BestValue(packs);
        for (const auto& box : shelf->boxes) box->isBestValue = box->subject == best;
    }
    // Comes last, since the shelf that is waited for may have just been made.
    if (wanted) TurnTo(*wanted);
}

std::shared_ptr<ShopPage> ShopScreen_CurrenciesViewModel::CreatePage(const QString& currency) const {
    const auto type = *ParseEnum<CurrencyType>(currency);
    auto shelf = std::make_shared<ShopPage>(currency);
    shelf->icon = IconsResolver::GetCurrencySprite(type);
    shelf->name.setBinding([this, type] { return texts.LocalizeAsync(MonetaryFormatter::GetCurrencyNameKey(type)); });
    shelf->freeAmount.setBinding([this, type] {
        const auto pack = state.GetFreePack(type);
        return pack && !pack->Purchased ? GroupedText(static_cast<double>(AmountIn(pack))) : QString();
    });
    return shelf;
}

void ShopScreen_CurrenciesViewModel::buy(ShopBox* pack) {
    for (const auto& shelf : pages)
        if (const auto box = shelf->boxes.Find(pack); box && !box->owned) till.Offer(box->subject, box->name);
}

void ShopScreen_CurrenciesViewModel::takeFreePack(ShopPage* shelf) {
    // The shelf is looked up among those on show and its pack is asked from the state anew, so one
    // taken meanwhile isn't offered.
    const auto found = pages.Find(shelf);
    const auto pack = found ? state.GetFreePack(*ParseEnum<CurrencyType>(found->subject)) : nullptr;
    if (pack && !pack->Purchased) till.Offer(pack, texts.LocalizeAsync(pack->transNameKey));
}
