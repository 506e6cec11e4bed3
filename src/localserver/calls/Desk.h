// Answers the calls: finds who asks and what for, and turns what goes wrong into the error that the game expects.
#pragma once

#include "calls/Calls.h"

struct Question {
    QString method, path;
    QUrlQuery query;
    QByteArray body;
    QByteArray token = {}, serverKey = {};
    Visitor* visitor = nullptr;
};

struct Reply {
    int status = 200;
    QByteArray text;  // for a status of 400 and above a Wire::Error, or the REST API's envelope
    Span delay{};
};

// What a test does to the next call whose path contains the text, or to any call but the opening of a web socket.
struct Trick {
    QString path;
    int status = 0;  // 0 lets the call go its way
    QString message;
    Span delay{};
};

class Desk {
public:
    Desk(World& world, const Calls& calls, QByteArray serverKey);
    Reply Ask(const Question& question);

    std::vector<Trick> tricks;

private:
    Reply Answered(const Question& question);
    QString Caller(const Question& question, Door door);

    World& world;
    const Calls& calls;
    const QByteArray serverKey;
};
