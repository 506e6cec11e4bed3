/*
 * Lets a reply be read in spite of faults: each one is logged and raised through OnError instead
 * of thrown. Text that can't be parsed leaves a null value, for which Deserialise gives nothing,
 * while a single misfit costs only its own part.
 */
#include "Serialisers.h"

#include "log.h"

void WebRequestJsonSerialiser::Report(const QString& error) const {
    EngineLog.Error("A part of a reply is left out: " + error);
    OnError.Raise(error);
}

void WebRequestJsonSerialiser::ReadOrReport(const std::function<void()>& read) const {
    try {
        read();
    } catch (const JsonError& error) {
        Report(error.what());
    }
}

json::value WebRequestJsonSerialiser::Parse(const QByteArray& text) const {
    json::value value;
    if (!text.isEmpty()) ReadOrReport([&] { value = ParseJson(text); });
    return value;
}

JsonReader WebRequestJsonSerialiser::Reader() const {
    return JsonReader([this](const QString& misfit) { Report(misfit); });
}
