// How the analytics hear of what the game pays, and what it is paid.
#pragma once

#include <QString>

class IAnalyticsHandler;
class Navigator;

// The last words say what it was paid for.
void LogInGameReward(IAnalyticsHandler& analytics, const Navigator& navigator, const QString& currency,
                     const QVariant& amount, const char* paidFor);
// Something that is no boost was bought, at the place named last.
void LogInGamePurchase(IAnalyticsHandler& analytics, const char* purchase, qint64 cash, qint64 credits,
                       const char* place, const char* parameter = "");
