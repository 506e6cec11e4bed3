// The signed-in player, and the other players whom the game meets.
#pragma once

#include "core/GWDConstants.h"
#include "fields.h"
#include "moment.h"
#include "reactive_map.h"

#include <optional>

struct User {
    Reactive<bool> isBot;
    Reactive<QString> userId;
    Reactive<QString> displayName;
    Reactive<QString> authID, authToken;  // the token of the signed-in player only; never to be logged
    Reactive<QString> name, email, nationality, language, locale;
    Reactive<QString> homeKitId, awayKitId, badgeId;  // inventory items
    Reactive<bool> acceptedTerms, premiumBattlePassOwner;
    ReactiveSerialisableDictionary<int, Reactive<qint64>> currencyBalances;  // by the number of a CurrencyType
    Reactive<QString> createTime;                                            // as the server sends it
    Reactive<int> currentDailyLoginRewardsDay;
    std::optional<Moment> lastLoaded;  // from the server's record

    bool Loaded() const { return lastLoaded.has_value(); }
    bool NotLoaded() const { return !Loaded(); }
    void SetAuthCredentials(const QString& authId, const QString& authToken);

    // The balance as far as an int reaches. An unknown currency is logged and gives 0.
    int GetCurrencyAmount(GWDConstants::CurrencyType currencyType) const;
    // Sets the balance to the amount. A name that the game doesn't know is logged and left out.
    void AddCurrency(const QString& currencyType, qint64 amount);
    void AddCurrency(GWDConstants::CurrencyType currencyType, qint64 amount);

    FIELDS(isBot, userId, displayName, authID, authToken, name, email, nationality, language, locale, homeKitId,
           awayKitId, badgeId, acceptedTerms, premiumBattlePassOwner, currencyBalances, createTime,
           currentDailyLoginRewardsDay, lastLoaded)
};
