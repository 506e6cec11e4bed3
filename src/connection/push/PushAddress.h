// Tells the live operations where to push to. The player allows it in the middle of the game, long after the start.
#pragma once

#include "ILiveOpsClient.h"
#include "messages/ServerMessages.h"

class PushAddress : public TaskOwner {
public:
    PushAddress(ILiveOpsClient& liveOps, const Broker<PushTokenReceivedEvent>& tokenReceived,
                const Broker<PushSubscriberUpdated>& subscriberUpdated);

private:
    Task<> Tell(OrderedMap<QString, QString> properties);

    ILiveOpsClient& liveOps;
    Subscription tokens, subscribers;
};
