// Shows how messages travel: one channel, two listeners in one bag, and nothing more once the bag is emptied.
#pragma once

#include "log.h"

class MessageBrokerDemo {
public:
    explicit MessageBrokerDemo(Broker<int>& broker) : broker(broker) {}

    void Start() {
        EngineLog.Info("HEY!");
        Subscriptions bag;
        for (const char* name : {"S1:", "S2:"})
            bag += broker.Subscribe([name](int value) { EngineLog.Info(name + QString::number(value)); });
        for (const int value : {10, 20, 30}) broker.Publish(value);
    }

private:
    Broker<int>& broker;
};
