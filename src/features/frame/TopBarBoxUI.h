// One balance of the top bar. It follows the player's wallet; money that was bought or claimed is counted up.
#pragma once

#include "Navigator.h"
#include "analytics.h"
#include "helpers/MonetaryFormatter.h"
#include "main_loop.h"
#include "messages/MoneyMessages.h"
#include "shown.h"

#include <QQmlEngine>
#include "user/UserState.h"

struct TopBarBoxServices {
    Navigator& navigator;
    UserState& user;
    IAnalyticsHandler& analytics;
    ILocalizer& texts;
    const MonetaryFormatter& monetaryFormatter;
    MainLoop& loop;
    const Broker<PurchaseCurrencyEvent>& purchased;
    const Broker<RewardedCurrencyEvent>& rewarded;
};

class TopBarBoxUI : public QObject, public TaskOwner {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by the navigation bar")
    SHOWN(QString, name)
    SHOWN(QString, icon)
    SHOWN(QString, amount)
    SHOWN(QString, whole)   // what it counts up to
    SHOWN(QString, gained)  // what came in, for a moment

public:
    TopBarBoxUI(const TopBarBoxServices& services, GWDConstants::CurrencyType currency, const char* nameKey);
    ~TopBarBoxUI() override { EndTasks(); }

    Q_INVOKABLE void goToShop();

private:
    void OnBalance();
    void UpdateCurrency();
    Task<> CountUp();

    const TopBarBoxServices& on;
    const GWDConstants::CurrencyType currencyType;
    Reactive<qint64> balance;
    Reactive<double> share{1};  // of the balance that the count-up has reached
    Reactive<qint64> before;    // what the player had until money came in
    Reactive<bool> highlighted;
    qint64 previous = 0;  // at the last purchase or reward
    qint64 lastKnown = 0;
    bool isPaidFor = false;  // the money is on its way
    TaskBag counting;
    Subscriptions subscriptions;
};
