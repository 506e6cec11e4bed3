// How the analytics hear of what the game pays.
#pragma once

#include <QString>

class IAnalyticsHandler;
class Navigator;

// The last words say what it was paid for.
void LogInGameReward(IAnalyticsHandler& analytics, const Navigator& navigator, const QString& currency,
                     const QVariant& amount, const char* paidFor);
