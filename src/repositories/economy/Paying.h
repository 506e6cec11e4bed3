// The one way to pay for something. Where the wallet doesn't suffice, the player is offered a pack that covers the
// price, and after the purchase the same request goes out again, so whoever asked goes on where they stood:
//
//   class TrainingRepository : public ITrainingRepository, public Payer {
//   ...
//       auto done = co_await Pay<Upgrade>({CurrencyType::cash, cost}, [this, id] { return service.Upgrade(id); });
#pragma once

#include "ServerError.h"
#include "core/GWDConstants.h"
#include "localizer.h"
#include "main_loop.h"

class IEconomySystem;
class UserState;
struct InsufficientCurrencyEvent;
struct PaymentRefusedEvent;

struct Price {
    GWDConstants::CurrencyType currency = GWDConstants::CurrencyType::cash;
    int amount = 0;
    bool isForPack = false;  // of cash, which is what he lacks
};

class PackOffers : public TaskOwner {
public:
    PackOffers(const UserState& user, IEconomySystem& economy,
               const Broker<InsufficientCurrencyEvent>& insufficientCurrency,
               const Broker<PaymentRefusedEvent>& paymentRefused, ILocalizer& texts, MainLoop& loop)
        : user(user),
          economy(economy),
          insufficientCurrency(insufficientCurrency),
          paymentRefused(paymentRefused),
          texts(texts),
          loop(loop) {}

    // True once the player has bought a pack for this price, false when they would rather not.
    Task<bool> Cover(Price price);
    // Nobody knows whether a payment arrived whose answers were lost: the wallet does.
    void LookUpLost(const std::exception& failure);
    void TellRefused(const QString& key);

private:
    const UserState& user;
    IEconomySystem& economy;
    const Broker<InsufficientCurrencyEvent>& insufficientCurrency;
    const Broker<PaymentRefusedEvent>& paymentRefused;
    ILocalizer& texts;
    MainLoop& loop;
};

// The server's words for an empty wallet. Whoever gets them has just turned down a pack: that is no failure.
bool IsShortOfMoney(const std::exception& failure);

class Payer : public TaskOwner {
protected:
    explicit Payer(PackOffers& offers) : offers(offers) {}

    // A refusal passes on unchanged: also the one for lack of money, which the player knows of by then.
    template <class T> Task<T> Pay(Price price, std::function<Task<T>()> send) {
        return Pay<T>([price] { return Known(price); }, std::move(send));
    }
    // Where it takes a look at the wallet to say what the player lacks.
    template <class T> Task<T> Pay(std::function<Task<Price>()> lacking, std::function<Task<T>()> send) {
        while (true) {
            std::exception_ptr refusal;
            try {
                co_return co_await send();
            } catch (const std::exception& error) {
                offers.LookUpLost(error);
                if (!IsShortOfMoney(error)) throw;
                refusal = std::current_exception();
            }
            if (!co_await offers.Cover(co_await lacking())) std::rethrow_exception(refusal);
        }
    }

    // Every other failure has to reach the player. For a repository whose caller learns only that nothing came of it.
    void TellRefused(const QString& key) { offers.TellRefused(key); }

private:
    static Task<Price> Known(Price price) { co_return price; }

    PackOffers& offers;
};
