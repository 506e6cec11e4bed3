// The service that carries messages from the servers to the device, and links that open the game.
#pragma once

#include "events.h"
#include "ordered_map.h"

#include <QString>
#include <optional>

struct PushMessage {
    struct Note {
        QString Title, Body, Sound, Tag;
    };
    QString Error, ErrorDescription;
    QString MessageType, From;
    OrderedMap<QString, QString> Data;
    std::optional<Note> Notification;  // what the system shows of it

    QString ToString() const;
};

class IPushMessaging {
public:
    virtual ~IPushMessaging() = default;
    Events<const QString&> TokenReceived;
    Events<const PushMessage&> MessageReceived;
    Events<const QString&> DynamicLinkReceived;
    // Tokens and messages come from now on.
    virtual void Start() = 0;
};
