// Texts in the player's language, looked up by key.
#pragma once

#include "ordered_map.h"

#include <QString>
#include <QVariant>

using TextArguments = OrderedMap<QString, QVariant>;

// A text's named arguments stand in braces: "{number} days left".
QString FillIn(const QString& text, const TextArguments& arguments);

class ILocalizer {
public:
    virtual ~ILocalizer() = default;
    // The text at once, whatever the name says; "##key##" for a missing one.
    virtual QString LocalizeAsync(const QString& key, const TextArguments& arguments = {}) = 0;
    QString LocalizeAsync(const QString& key, const QString& name, const QVariant& value) {
        return LocalizeAsync(key, TextArguments{{name, value}});
    }
};
