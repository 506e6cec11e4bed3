// For calls that the server knows again when they come twice: one whose answer was lost goes out once more, and does no
// more than it did.
#pragma once

#include "ServerLink.h"
#include "http/HttpRequest.h"
#include "random.h"

#include <map>

// No answer came: nobody knows whether the call has arrived.
inline bool IsLost(const std::exception& failure) {
    if (const auto* refusal = dynamic_cast<const ServerError*>(&failure)) return refusal->Inner != nullptr;
    if (const auto* request = dynamic_cast<const WebRequestFailedException*>(&failure)) return !request->ResponseCode;
    return dynamic_cast<const ConnectionError*>(&failure) || dynamic_cast<const TimedOut*>(&failure);
}

template <class T> Task<T> EvenIfLost(std::function<Task<T>()> send) {
    try {
        co_return co_await send();
    } catch (const std::exception& failure) {
        if (!IsLost(failure)) throw;
    }
    co_return co_await send();
}

// Base of who sends calls that the server knows by an id of the game's own. Until it has answered one, the player who
// tries again means the same call.
class SendsOnce : public TaskOwner {
protected:
    template <class T> Task<T> Once(QString call, std::function<Task<T>(QString id)> send) {
        const QString id = unanswered.emplace(call, NewId()).first->second;
        auto answer = co_await EvenIfLost<T>([send, id] { return send(id); });
        unanswered.erase(call);
        co_return answer;
    }

private:
    std::map<QString, QString> unanswered;  // calls, with their ids
};
