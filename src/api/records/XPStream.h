// Season-pass experience, as the server pushes it.
#pragma once

#include "fields.h"
#include "json.h"

struct XPStreamPayload {
    int quantity = 0;
    FIELDS(quantity)
};

struct XPStream {
    int opCode = 0;
    std::optional<XPStreamPayload> payload;
    template <class V> void Fields(V& v) { v("opCode", opCode), v("payload", payload, OmitNull); }
};
