// The messages that the navigator sends, and those that let it open a modal by itself.
#pragma once

#include "NavigationMessages.h"
#include "messages/ClubMessages.h"
#include "messages/MoneyMessages.h"
#include "messages/ServerMessages.h"

// Bundles the brokers that the navigator needs into one constructor argument. It publishes to
// those for screens, modals and tabs, and subscribes to the rest, from apiResponseException on.
// The struct holds references and owns nothing, so each broker has to be given when it is made and
// has to outlive it.
struct NavigationBrokers {
    const Broker<BeforeScreenPushEvent>& beforeScreenPush;
    const Broker<AfterScreenPushEvent>& afterScreenPush;
    const Broker<BeforeScreenPopEvent>& beforeScreenPop;
    const Broker<AfterScreenPopEvent>& afterScreenPop;
    const Broker<BeforeModalPushEvent>& beforeModalPush;
    const Broker<AfterModalPushEvent>& afterModalPush;
    const Broker<BeforeModalPopEvent>& beforeModalPop;
    const Broker<AfterModalPopEvent>& afterModalPop;
    const Broker<TabShownTutorialEvent>& tabShown;
    const Broker<SelectTabEvent>& selectTab;
    const Broker<ApiResponseExceptionEvent>& apiResponseException;
    const Broker<InsufficientCurrencyEvent>& insufficientCurrency;
    const Broker<PaymentRefusedEvent>& paymentRefused;
    const Broker<OpenPurchaseCurrencyEvent>& openPurchaseCurrency;
    const Broker<SeasonEndedEvent>& seasonEnded;
};
