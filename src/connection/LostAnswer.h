// For calls that the server knows again when they come twice: one whose answer was lost goes out once more, and does no
// more than it did.
#pragma once

#include "ServerLink.h"
#include "http/HttpRequest.h"

template <class T> Task<T> EvenIfLost(std::function<Task<T>()> send) {
    try {
        co_return co_await send();
    } catch (const ServerError& refusal) {
        if (!refusal.Inner) throw;  // the server has answered
    } catch (const WebRequestFailedException& failure) {
        if (failure.ResponseCode) throw;
    } catch (const ConnectionError&) {
    } catch (const TimedOut&) {
    }
    co_return co_await send();
}
