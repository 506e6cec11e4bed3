/*
 * Turns single JSON values into plain types for the templates of the header, finds keys in
 * objects, and converts whole texts. The readers are lenient: they take numbers and booleans from
 * strings too, and null as false, zero, a null text or noMoment. What fits none of the accepted
 * forms ends in Misfit, which throws a JsonError.
 */
#include "json.h"

#include <charconv>
#include <cmath>

namespace jsondetail {

void Misfit(const char* wanted, const json::value& from) {
    // The kind of the value only: its content may be a secret.
    throw JsonError(std::string("expected ") + wanted + ", got " + std::string(json::to_string(from.kind())));
}

bool ReadBool(const json::value& from) {
    if (from.is_bool()) return from.get_bool();
    if (from.is_null()) return false;
    if (from.is_string() && from.get_string() == "true") return true;
    if (from.is_string() && from.get_string() == "false") return false;
    if (from.is_int64()) return from.get_int64() != 0;
    Misfit("true or false", from);
}

double ReadReal(const json::value& from) {
    if (from.is_double()) return from.get_double();
    if (from.is_int64()) return static_cast<double>(from.get_int64());
    if (from.is_uint64()) return static_cast<double>(from.get_uint64());
    if (from.is_null()) return 0;
    if (from.is_string()) {
        bool isNumber = false;
        const double number = FromUtf8(from.get_string()).toDouble(&isNumber);
        if (isNumber && std::isfinite(number)) return number;
    }
    Misfit("a number", from);
}

qint64 ReadInteger(const json::value& from, qint64 low, qint64 high) {
    qint64 number = 0;
    if (from.is_int64()) {
        number = from.get_int64();
    } else if (from.is_string()) {
        bool isNumber = false;
        number = FromUtf8(from.get_string()).toLongLong(&isNumber);
        if (!isNumber) Misfit("a whole number", from);
    } else {
        // Some servers write whole numbers as 3.0.
        const double real = ReadReal(from);
        // Up to 2^53 a double holds every whole number exactly, and the cast below can't overflow.
        // 3.0 passes, 3.5 and NaN don't.
        if (real != std::floor(real) || std::abs(real) > 9007199254740992.0) Misfit("a whole number", from);
        number = static_cast<qint64>(real);
    }
    if (number < low || number > high) Misfit("a smaller number", from);
    return number;
}

QString ReadText(const json::value& from) {
    if (from.is_string()) {
        const QString text = FromUtf8(from.get_string());
        // A string that is present must not become a null text, which would be written back as
        // null.
        return text.isNull() ? QString("") : text;
    }
    if (from.is_null()) return {};
    if (from.is_object() || from.is_array()) Misfit("a text", from);
    // Numbers and booleans become their JSON text: 5 reads as "5".
    return FromUtf8(json::serialize(from));
}

Moment ReadMoment(const json::value& from) {
    if (from.is_null()) return noMoment;
    if (!from.is_string()) Misfit("a date", from);
    const auto moment = ParseMoment(FromUtf8(from.get_string()));
    if (!moment) Misfit("a date", from);
    return *moment;
}

// Writes the fewest digits that still name this float and reads them back as a double.
double ShortestReal(float value) {
    char text[32];
    const auto end = std::to_chars(text, text + sizeof text, value).ptr;
    double shortest = 0;
    std::from_chars(text, end, shortest);
    return shortest;
}

std::string Utf8(const QString& text) { return text.toStdString(); }
QString FromUtf8(std::string_view text) { return QString::fromUtf8(text.data(), static_cast<qsizetype>(text.size())); }

// The position in expected is the one after the last exact match. Keys asked for in the order of
// the text cost one comparison each; a lookup out of order moves the position on to there, and a
// match by other case leaves it alone.
const json::value* FindKey(const json::object& from, std::string_view key, std::size_t& expected) {
    if (expected < from.size()) {
        const auto& next = *(from.begin() + static_cast<std::ptrdiff_t>(expected));
        if (next.key() == key) {
            ++expected;
            return &next.value();
        }
    }
    if (const auto found = from.find(key); found != from.end()) {
        expected = static_cast<std::size_t>(found - from.begin()) + 1;
        return &found->value();
    }
    // Not by std::tolower, for which "I" and "i" are different letters on a Turkish device.
    for (const auto& entry : from)
        if (entry.key().size() == key.size() && QByteArrayView(entry.key()).compare(key, Qt::CaseInsensitive) == 0)
            return &entry.value();
    return nullptr;
}

}  // namespace jsondetail

QByteArray JsonText(const json::value& value) { return QByteArray::fromStdString(json::serialize(value)); }

// The value lives in the given memory, so it must not outlive a resource that was passed by plain
// pointer.
json::value ParseJson(const QByteArray& text, json::storage_ptr memory) {
    boost::system::error_code error;
    auto value = json::parse({text.data(), static_cast<std::size_t>(text.size())}, error, std::move(memory));
    if (error) throw JsonError("the text is no JSON: " + error.message());
    return value;
}
