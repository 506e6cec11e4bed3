// How requests turn values into texts, and replies into values.
#pragma once

#include "json.h"

class ISerialiser {
public:
    virtual ~ISerialiser() = default;

    template <class T> QByteArray Serialise(const T& value) const { return ToJsonText(value); }
    // No text and the text null give nothing.
    template <class T> std::optional<T> Deserialise(const QByteArray& text) const {
        const auto value = Parse(text);
        if (value.is_null()) return std::nullopt;
        std::optional<T> read(std::in_place);
        ReadOrReport([&] { Reader().Read(value, *read); });
        return read;
    }

    Events<const QString&> OnError;

private:
    virtual json::value Parse(const QByteArray& text) const = 0;
    virtual JsonReader Reader() const = 0;
    virtual void ReadOrReport(const std::function<void()>& read) const = 0;
};

// Takes what it can from a reply. What doesn't fit goes to the log and to OnError, and the caller gets the rest.
class WebRequestJsonSerialiser : public ISerialiser {
private:
    json::value Parse(const QByteArray& text) const override;
    JsonReader Reader() const override;
    void ReadOrReport(const std::function<void()>& read) const override;
    void Report(const QString& error) const;
};

// Fails with a JsonError at the first thing that doesn't fit.
class BuiltInJsonSerialiser : public ISerialiser {
private:
    json::value Parse(const QByteArray& text) const override { return ParseJson(text); }
    JsonReader Reader() const override { return JsonReader(); }
    void ReadOrReport(const std::function<void()>& read) const override { read(); }
};
