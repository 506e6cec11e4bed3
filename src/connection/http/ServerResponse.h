// The envelope of every reply of the game's REST API, and the payloads of its refusals.
#pragma once

#include "json.h"

template <class TResponse> struct ServerResponse {
    std::optional<TResponse> Data;
    int Code = 0;  // of HTTP
    QString Type;  // the server's name for an error
    QString Message;
    template <class V> void Fields(V& v) {
        v("data", Data), v("code", Code), v("type", Type, OmitNull), v("message", Message, OmitNull);
    }
};

inline constexpr char ERR_BAD_REQUEST[] = "ERR_BAD_REQUEST";
inline constexpr char ERR_GET_USER_NOT_FOUND[] = "ERR_GET_USER_NOT_FOUND";

struct ValidationError {
    QString InstancePath;  // leads to the value, such as "/body/name"
    QString SchemaPath, Keyword, Message;
    OrderedMap<QString, json::value> Params;
    template <class V> void Fields(V& v) {
        v("instancePath", InstancePath, OmitNull), v("schemaPath", SchemaPath, OmitNull),
            v("keyword", Keyword, OmitNull), v("message", Message, OmitNull), v("params", Params, OmitNull);
    }
};

struct NotFoundError {
    QString Error;
    template <class V> void Fields(V& v) { v("error", Error, OmitNull); }
};
