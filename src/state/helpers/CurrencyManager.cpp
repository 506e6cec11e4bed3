/*
 * Keeps each currency under its type and tells the matching delegate the new balance after a
 * change.
 */
#include "helpers/CurrencyManager.h"

#include <stdexcept>

void CurrencyManager::RegisterCurrency(Currency currency) {
    const int type = currency.type;
    // emplace leaves an entry that exists untouched, so a second registration throws without
    // resetting the balance.
    if (!currencies.emplace(type, std::move(currency)).second)
        throw std::invalid_argument("the currency is there already: " + std::to_string(type));
}

void CurrencyManager::CreditCurrency(int type, float value) {
    const float balance = GetCurrency(type).balance += value;
    if (OnAddDel) OnAddDel(type, balance);
}

void CurrencyManager::DebitCurrency(int type, float value) {
    Currency& currency = GetCurrency(type);
    // The whole balance may go: of 10, a debit of 10 passes and one of 11 does nothing.
    if (!currency.validatorHandler() || value > currency.balance) return;
    const float balance = currency.balance -= value;
    if (OnSpendDel) OnSpendDel(type, balance);
}
