/*
 * Runs the game's own modals inside a gallery page, on a scope that belongs to this item. Once the
 * item is complete, the scope is filled and a canvas for the modals is laid over it; only then can
 * the invokable methods work. They open a modal through the navigator, or publish an event in the
 * case of lack.
 */
#include "SampleModals.h"

#include "Scopes.h"
#include "parameters/ModalParams.h"
#include "user/UserState.h"

using GWDConstants::CurrencyType;
using UIConstants::ModalViewID;

SampleShop::SampleShop(EconomyState& state, MainLoop& loop) : loop(loop) {
    const auto offer = [&](const char* category, const char* currency, int amount, int price) {
        const auto pack = std::make_shared<Product>();
        // The id joins currency and amount, as in cash_250000.
        pack->id = QString("%1_%2").arg(currency).arg(amount);
        pack->category = QString(category);
        pack->cost = Cost{{{"credits", price}}, {}};
        pack->reward = Rewards{{{currency, amount}}, {}};
        state.AddProduct(pack);
    };
    offer("currency_cash", "cash", 250'000, 25);
    offer("currency_cash", "cash", 5'000'000, 200);
    offer("currency_boosts_major", "boost_major", 10, 135);
}

// The second's delay leaves time to see a purchase under way, and every purchase succeeds.
Task<QString> SampleShop::BuyProduct(QString, QString) {
    co_await loop.Delay(std::chrono::seconds(1));
    co_return "success";
}

void SampleModals::componentComplete() {
    QQuickItem::componentComplete();
    // The pages wear what the gallery wears.
    root->Instance(static_cast<PageEngine&>(*qmlEngine(this)));
    root->Instance(data);
    root->Instance(nowhere);
    root->Instance(loop);
    RegisterGame(*root);
    // Comes after the game's own registrations and before the first Get, so that the sample shop
    // serves as the repository.
    root->Single<SampleShop, IEconomyRepository>();
    root->Get<UserState>().GetCurrentUser()->AddCurrency(CurrencyType::credits, 250);
    canvas = std::make_unique<Canvas>(*root);
    FillParent(canvas->modals, *this);
    root->Get<UIRegistry>().SetCurrentLifetimeScope(root);
    root->Get<Navigator>().SetCurrentLifetimeScope(root);
}

SampleModals::~SampleModals() {
    // The canvas was built from the scope, so it has to go first.
    canvas.reset();
    root.reset();
}

void SampleModals::ask() {
    root->Get<Navigator>()
        .ShowModal(ModalViewID::CustomModal,
                   CustomModalParams{
                       "Retire player", "Are you sure you want to retire Søren Lindqvarn?", "Retire", "Cancel", {}})
        .Detach();
}

void SampleModals::fail() {
    root->Get<Navigator>()
        .ShowModal(ModalViewID::ErrorModal, QString("The match was over before you arrived."))
        .Detach();
}

void SampleModals::lack(int currency, int cost) {
    root->Get<Broker<InsufficientCurrencyEvent>>().Publish({{CurrencyType(currency), cost, cost, {}}});
}

void SampleModals::toast() {
    root->Get<Navigator>().ShowModal(ModalViewID::ToastModal, QString("Your report is on its way")).Detach();
}
