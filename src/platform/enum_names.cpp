/*
 * Splits an enumeration's declaration into names and values, and searches them in order, so that
 * the first match wins.
 */
#include "enum_names.h"

#include <QStringList>

EnumNames::EnumNames(const char* declaration) {
    qint64 next = 0;
    for (const QString& entry : QString::fromUtf8(declaration).split(',', Qt::SkipEmptyParts)) {
        const auto parts = entry.split('=');
        // A given value restarts the count: "Red, Green = 5, Blue" gives 0, 5 and 6.
        if (parts.size() > 1) next = parts[1].trimmed().toLongLong();
        if (const QString name = parts[0].trimmed(); !name.isEmpty()) all.emplace_back(name, next++);
    }
}

QString EnumNames::Name(qint64 value) const {
    for (const auto& [name, held] : all)
        if (held == value) return name;
    return {};
}

std::optional<qint64> EnumNames::Value(const QString& name) const {
    for (const auto& [held, value] : all)
        if (held == name) return value;
    return std::nullopt;
}
