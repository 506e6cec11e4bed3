/*
 * Passes each push token and subscriber id that is published on to the live operations as a
 * property, for as long as the object lives.
 */
#include "PushAddress.h"

#include "log.h"

PushAddress::PushAddress(ILiveOpsClient& liveOps, const Broker<PushTokenReceivedEvent>& tokenReceived,
                         const Broker<PushSubscriberUpdated>& subscriberUpdated)
    : liveOps(liveOps),
      tokens(
          tokenReceived.Subscribe([this](const auto& event) { Tell({{"pushTokenAndroid", event.Token}}).Detach(); })),
      subscribers(
          subscriberUpdated.Subscribe([this](const auto& event) { Tell({{"pushSubscriberId", event.ID}}).Detach(); })) {
}

Task<> PushAddress::Tell(OrderedMap<QString, QString> properties) {
    try {
        co_await liveOps.UpdateProperties(std::move(properties), {}, false);
    } catch (const std::exception& error) {
        // The task was detached, so nobody else would hear of the failure.
        Log.Error(QString("The live operations don't know where to push to: %1").arg(error.what()));
    }
}
