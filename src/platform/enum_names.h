// Enumerations whose names are data: they name pages, assets and things on the wire.
#pragma once

#include <QString>
#include <concepts>
#include <optional>
#include <utility>
#include <vector>

// The names and values of one enumeration, in the order of their declaration.
class EnumNames {
public:
    // Reads the declaration itself: names parted by commas, some with a decimal value.
    explicit EnumNames(const char* declaration);
    QString Name(qint64 value) const;  // empty for a value without a name
    std::optional<qint64> Value(const QString& name) const;

    std::vector<std::pair<QString, qint64>> all;
};

// NAMED_ENUM(Colour, int, Red, Green = 5, Blue) declares the enumeration and its names from one list.
#define NAMED_ENUM(Type, Underlying, ...)           \
    enum class Type : Underlying { __VA_ARGS__ };   \
    inline const EnumNames& NamesOf(Type) {         \
        static const EnumNames names(#__VA_ARGS__); \
        return names;                               \
    }                                               \
    static_assert(true, "takes the semicolon")

template <class E>
concept NamedEnum = std::is_enum_v<E> && requires(E e) {
    { NamesOf(e) } -> std::same_as<const EnumNames&>;
};

template <NamedEnum E> QString EnumName(E value) { return NamesOf(value).Name(static_cast<qint64>(value)); }
template <NamedEnum E> std::optional<E> ParseEnum(const QString& name) {
    const auto value = NamesOf(E()).Value(name);
    return value ? std::optional(static_cast<E>(*value)) : std::nullopt;
}
template <NamedEnum E> std::vector<E> EnumValues() {
    std::vector<E> values;
    for (const auto& [name, value] : NamesOf(E()).all) values.push_back(static_cast<E>(value));
    return values;
}
