// Balances by the kind of their currency, each with its own rule for spending.
#pragma once

#include <functional>
#include <map>

struct Currency {
    int type = 0;
    float balance = 0;
    std::function<float()> balanceHandler = [] { return 0.f; };
    std::function<bool()> validatorHandler = [] { return true; };  // whether it may be spent just now
};

class CurrencyManager {
public:
    // What is told when a balance has changed.
    std::function<void(int type, float balance)> OnSpendDel, OnAddDel;

    // Fails with std::invalid_argument for a type that is there already, the others with std::out_of_range for one that
    // is not.
    void RegisterCurrency(Currency currency);
    Currency& GetCurrency(int type) { return currencies.at(type); }
    void CreditCurrency(int type, float value);
    // Does nothing when there is too little, or the currency may not be spent.
    void DebitCurrency(int type, float value);
    void ClearCurrencies() { currencies.clear(); }

private:
    std::map<int, Currency> currencies;
};
