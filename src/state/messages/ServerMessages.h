// Messages that come from the server and from the connection to it.
#pragma once

#include "ViewIds.h"

// One notification of the server, field for field.
struct NotificationMessage {
    int Code = 0;
    QString Content, CreateTime, Id;
    bool Persistent = false;
    QString SenderId, Subject;
};

// One message of a stream.
struct StreamEvent {
    int Mode = 0;
    QString State, Id;

    bool IsNewsFeedEvent() const { return Mode == 40; }
    // Auction updates and the season pass's experience share a stream.
    bool IsAuctionEvent() const { return Mode == 50; }
    bool IsAsyncStream() const { return Mode == 50; }
};

// The server refused a remote procedure.
struct ApiResponseExceptionEvent {
    QString errorMessage;
};

struct InternetConnectionLost {};
struct InternetConnectionFound {};
struct WifiConnectionStatusChanged {
    UIConstants::ConnectionType connectionLevel = UIConstants::ConnectionType::NoConnection;
};

enum class TokenPlatform { Android, IOS };
struct PushTokenReceivedEvent {
    TokenPlatform Platform = TokenPlatform::Android;
    QString Token;
};
// The device has an id at the push service.
struct PushSubscriberUpdated {
    QString ID;
};
