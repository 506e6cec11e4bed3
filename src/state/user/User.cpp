/*
 * Keeps the sign-in and the currency balances of one user. Balances are stored under the number of
 * the currency type, so the overload that takes a name parses it first and passes on to the other.
 */
#include "user/User.h"

#include "helpers/HelperNumbers.h"
#include "log.h"

using GWDConstants::CurrencyType;

void User::SetAuthCredentials(const QString& authId, const QString& token) {
    userId = authId;
    authID = authId;
    authToken = token;
}

int User::GetCurrencyAmount(CurrencyType currencyType) const {
    const auto* balance = currencyBalances.Find(static_cast<int>(currencyType));
    if (balance) return HelperInt::Narrow(*balance);
    // A value without a name in the enum is logged by its number.
    const QString name = EnumName(currencyType);
    EngineLog.Error(QString("Currency type %1 not found in users state currency balances.")
                        .arg(name.isEmpty() ? QString::number(static_cast<int>(currencyType)) : name));
    return 0;
}

void User::AddCurrency(const QString& currencyType, qint64 amount) {
    if (const auto known = ParseEnum<CurrencyType>(currencyType))
        AddCurrency(*known, amount);
    else
        EngineLog.Warn("The wallet holds a currency that the game doesn't know: " + currencyType);
}

// Nothing is summed up: 50 and then 20 leave 20. A currency without an entry gets one.
void User::AddCurrency(CurrencyType currencyType, qint64 amount) {
    const int key = static_cast<int>(currencyType);
    if (auto* balance = currencyBalances.Find(key))
        *balance = amount;
    else
        currencyBalances.Add(key, amount);
}
