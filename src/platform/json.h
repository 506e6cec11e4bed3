// JSON: records list their fields once, and everything else follows from that list.
//
//   struct Badge {
//       QString Id;
//       std::optional<int> Tier;
//       template <class V> void Fields(V& v) { v("id", Id); v("tier", Tier, OmitNull); }
//   };
//
// Absent keys leave a field as its constructor made it, unknown keys are passed over. An optional field, a shared
// record and a text tell null from empty. Key order is kept both ways.
#pragma once

#include "enum_names.h"
#include "moment.h"
#include "ordered_map.h"
#include "reactive_list.h"
#include "reactive_map.h"

#include <QByteArray>
#include <boost/json.hpp>
#include <limits>

namespace json = boost::json;

// Thrown for text that is no JSON and for values that don't fit. JsonReader catches just this type
// when it reports a misfit and goes on.
struct JsonError : std::runtime_error {
    using std::runtime_error::runtime_error;
};

// A field that is left out of the text while it is null (a list or map: while it is empty), and an enumeration that
// travels by its name. A field can have both.
inline constexpr struct OmitNullTag {
} OmitNull;
// Matters for writing only: a NamedEnum is read from its name or its number with or without this
// tag.
inline constexpr struct ByNameTag {
} ByName;

// Accepts whatever a field list passes, so that the Record concept can test for a Fields template,
// which needs some concrete visitor.
struct AnyVisitor {
    template <class... A> void operator()(A&&...) {}
};
template <class T>
concept Record = std::is_class_v<T> && requires(T& record, AnyVisitor& visitor) { record.Fields(visitor); };

namespace jsondetail {

// Holds where T is made from the template Of. A template with a parameter that is no type, such as
// the Insertion of a reactive list, can't be matched this way, hence isList.
template <class T, template <class...> class Of> inline constexpr bool is = false;
template <template <class...> class Of, class... A> inline constexpr bool is<Of<A...>, Of> = true;
template <class T> inline constexpr bool isList = false;
template <class T, Insertion i> inline constexpr bool isList<BasicReactiveList<T, i>> = true;
// Depends on its parameter, so that a static_assert on it fails only where the branch is really
// instantiated.
template <class> inline constexpr bool never = false;

bool ReadBool(const json::value& from);
qint64 ReadInteger(const json::value& from, qint64 low, qint64 high);
double ReadReal(const json::value& from);
QString ReadText(const json::value& from);
Moment ReadMoment(const json::value& from);
[[noreturn]] void Misfit(const char* wanted, const json::value& from);
std::string Utf8(const QString& text);
double ShortestReal(float value);  // 0.1, not 0.10000000149011612
QString FromUtf8(std::string_view text);
// Exactly by its name first, then whatever the case of its letters.
const json::value* FindKey(const json::object& from, std::string_view key, std::size_t& expected);

// Object keys are text in JSON: named enumerations go by name, other enumerations and integers as
// decimal numbers.
template <class Key> std::string WriteKey(const Key& key) {
    if constexpr (std::is_same_v<Key, QString>)
        return Utf8(key);
    else if constexpr (NamedEnum<Key>)
        return Utf8(EnumName(key));
    else
        return std::to_string(static_cast<qint64>(key));
}
// A named enumeration is tried by name first, then as a number: with Green = 5, both "Green" and
// "5" give the same key. Text that is neither throws.
template <class Key> Key ReadKey(std::string_view key) {
    if constexpr (std::is_same_v<Key, QString>) {
        return FromUtf8(key);
    } else {
        if constexpr (NamedEnum<Key>)
            if (const auto value = ParseEnum<Key>(FromUtf8(key))) return *value;
        bool isNumber = false;
        const qint64 number = FromUtf8(key).toLongLong(&isNumber);
        if (!isNumber) throw JsonError("no key of this map: " + std::string(key));
        return static_cast<Key>(number);
    }
}

}  // namespace jsondetail

// Strict reading fails at the first value that doesn't fit. Tolerant reading reports it, leaves that field as it was
// made and goes on.
class JsonReader {
public:
    using Report = std::function<void(const QString& misfit)>;
    // Without a report the reading is strict.
    explicit JsonReader(Report report = nullptr) : report(std::move(report)) {}

    // Chooses the form by the type of the target. A value that doesn't fit throws from here even
    // in tolerant reading; only Try, which wraps fields, elements and entries, turns that into a
    // report. A caller with a report therefore still has to expect a JsonError for the outermost
    // value.
    template <class T> void Read(const json::value& from, T& to) const {
        using namespace jsondetail;
        if constexpr (std::is_same_v<T, json::value>) {
            // The assignment copies into the target's own memory, so the copy may outlive the
            // resource that the text was parsed into.
            to = from;
        } else if constexpr (std::is_same_v<T, bool>) {
            to = ReadBool(from);
        } else if constexpr (std::is_enum_v<T>) {
            if constexpr (NamedEnum<T>) {
                // A string has to be one of the names here; "5" is refused, though an enumeration
                // without names would take it as a number.
                if (from.is_string()) {
                    const auto value = ParseEnum<T>(ReadText(from));
                    if (!value) Misfit("a known name", from);
                    to = *value;
                    return;
                }
            }
            // Only the range of the underlying type is checked, so a number without a name passes.
            to = static_cast<T>(ReadInteger(from, std::numeric_limits<std::underlying_type_t<T>>::min(),
                                            std::numeric_limits<std::underlying_type_t<T>>::max()));
        } else if constexpr (std::is_integral_v<T>) {
            // The largest quint64 would turn into -1 as the upper bound of ReadInteger, and no
            // number would fit.
            static_assert(!std::is_same_v<T, quint64>, "JSON numbers here are signed");
            to = static_cast<T>(ReadInteger(from, std::numeric_limits<T>::min(), std::numeric_limits<T>::max()));
        } else if constexpr (std::is_floating_point_v<T>) {
            to = static_cast<T>(ReadReal(from));
        } else if constexpr (std::is_same_v<T, QString>) {
            to = ReadText(from);
        } else if constexpr (std::is_same_v<T, Moment>) {
            to = ReadMoment(from);
        } else if constexpr (is<T, std::optional>) {
            if (from.is_null()) return to.reset();
            // What doesn't fit leaves the field without a value, not with an empty one.
            typename T::value_type read{};
            Read(from, read);
            to = std::move(read);
        } else if constexpr (is<T, ReactiveOptional>) {
            if (from.is_null())
                to.reset();
            else
                Read(from, to.emplace());
        } else if constexpr (is<T, std::shared_ptr>) {
            if (from.is_null()) {
                to.reset();
            } else {
                // Others may share the record that the field points to now. Reading into a new one
                // leaves theirs unchanged, and a misfit that throws leaves the field with its old
                // record.
                auto made = std::make_shared<typename T::element_type>();
                Read(from, *made);
                to = std::move(made);
            }
        } else if constexpr (is<T, std::vector>) {
            to.clear();
            // Null reads as an empty list, not as a misfit.
            if (from.is_null()) return;
            if (!from.is_array()) Misfit("a list", from);
            to.reserve(from.get_array().size());
            for (const auto& element : from.get_array()) {
                typename T::value_type read{};
                // In tolerant reading an element that doesn't fit still takes its place in the
                // list, so that the positions of the others hold.
                Try("an element", read, element);
                to.push_back(std::move(read));
            }
        } else if constexpr (is<T, OrderedMap>) {
            to.clear();
            if (from.is_null()) return;
            if (!from.is_object()) Misfit("an object", from);
            for (const auto& [key, value] : from.get_object()) {
                typename T::mapped_type read{};
                // As in a list, an entry whose value doesn't fit stays in the map under its key
                // when reading is tolerant.
                Try("an entry", read, value);
                to.Set(ReadKey<typename T::key_type>(key), std::move(read));
            }
        } else if constexpr (is<T, Reactive>) {
            // Starts from the present value, so that a record inside keeps the fields whose keys
            // are absent, and assigns the result as a whole.
            auto value = to.Get();
            Read(Member(from, "value"), value);
            to = std::move(value);
        } else if constexpr (isList<T>) {
            // Gathered apart first: if reading throws, the present elements are still untouched.
            std::vector<typename T::value_type> elements;
            Read(Member(from, "inner"), elements);
            to.Edit([&](auto& list) { list = std::move(elements); });
        } else if constexpr (is<T, ReactiveSerialisableDictionary>) {
            std::vector<typename T::key_type> keys;
            std::vector<typename T::mapped_type> values;
            Read(Member(from, "keys"), keys);
            Read(Member(from, "values"), values);
            to.Edit([&](auto& map) {
                map.clear();
                // Keys and values are paired by position and the longer list is cut: of three keys
                // and two values, the third key is dropped.
                for (std::size_t i = 0; i < std::min(keys.size(), values.size()); ++i) map.Set(keys[i], values[i]);
            });
        } else if constexpr (Record<T>) {
            // Null leaves the record as it stands, whereas an optional or a shared record would be
            // reset.
            if (from.is_null()) return;
            if (!from.is_object()) Misfit("an object", from);
            FieldReader fields{*this, from.get_object()};
            to.Fields(fields);
        } else {
            static_assert(never<T>, "this type has no form in JSON: give it a field list");
        }
    }

private:
    // Handed to the field list of one record, which calls it for each field. The position belongs
    // to one object, so every object needs a reader of its own.
    struct FieldReader {
        const JsonReader& reader;
        const json::object& from;
        std::size_t expected = 0;  // texts mostly name the fields in our own order

        template <class T, class... Tags> void operator()(const char* key, T& field, Tags...) {
            // A key that isn't found leaves the field alone. The tags are ignored, as they only
            // steer writing.
            if (const auto* value = jsondetail::FindKey(from, key, expected)) reader.Try(key, field, *value);
        }
    };
    // The reactive wrappers need their key spelled exactly and present; unlike a record's field,
    // one that is missing is a misfit, and so is null in place of the wrapper.
    static const json::value& Member(const json::value& from, const char* key) {
        if (const auto* object = from.if_object())
            if (const auto* member = object->if_contains(key)) return *member;
        jsondetail::Misfit(key, from);
    }
    // In strict reading each level puts its name before the message, so that it leads to the
    // place: "badge: tier: expected a whole number, got string". In tolerant reading the innermost
    // level reports, and the outer ones go on as if all had fitted.
    template <class T> void Try(const char* what, T& to, const json::value& from) const {
        try {
            Read(from, to);
        } catch (const JsonError& error) {
            const std::string misfit = std::string(what) + ": " + error.what();
            if (!report) throw JsonError(misfit);
            report(QString::fromStdString(misfit));
        }
    }
    Report report;
};

namespace jsondetail {

// Declared ahead because FieldWriter and Write call each other.
template <class T> json::value Write(const T& from);

struct FieldWriter {
    json::object& to;

    template <class T, class... Tags> void operator()(const char* key, T& field, Tags...) {
        constexpr bool omitsNull = (std::is_same_v<Tags, OmitNullTag> || ...);
        // An empty vector or map would be written as [] or {}, which the test for null below can't
        // catch.
        if constexpr (omitsNull && (is<T, std::vector> || is<T, OrderedMap>))
            if (field.empty()) return;
        auto value = Named<Tags...>(field);
        if (!omitsNull || !value.is_null()) to.emplace(key, std::move(value));
    }

private:
    // Looks through an optional to the enumeration inside. The value has to be one that has a
    // name, since the name is all that is written.
    template <class... Tags, class T> static json::value Named(const T& field) {
        if constexpr (!(std::is_same_v<Tags, ByNameTag> || ...))
            return Write(field);
        else if constexpr (is<T, std::optional>)
            return field ? Named<Tags...>(*field) : json::value();
        else
            return json::value(Utf8(EnumName(field)));
    }
};

template <class T> json::value Write(const T& from) {
    if constexpr (std::is_same_v<T, json::value>) {
        return from;
    } else if constexpr (std::is_same_v<T, bool>) {
        return from;
    } else if constexpr (std::is_enum_v<T> || std::is_integral_v<T>) {
        // Enumerations travel as numbers unless their field carries ByName.
        return static_cast<std::int64_t>(from);
    } else if constexpr (std::is_same_v<T, float>) {
        return ShortestReal(from);
    } else if constexpr (std::is_floating_point_v<T>) {
        return from;
    } else if constexpr (std::is_same_v<T, QString>) {
        // A null text is written as null and an empty one as "", which ReadText tells apart again.
        return from.isNull() ? json::value() : json::value(Utf8(from));
    } else if constexpr (std::is_same_v<T, Moment>) {
        return json::value(Utf8(ToIsoText(from)));
    } else if constexpr (is<T, std::optional> || is<T, ReactiveOptional> || is<T, std::shared_ptr>) {
        // A shared record is written out in full at each place that points to it, so records must
        // not point back to themselves in a circle.
        return from ? Write(*from) : json::value();
    } else if constexpr (is<T, std::vector>) {
        json::array list;
        list.reserve(from.size());
        for (const auto& element : from) list.push_back(Write<typename T::value_type>(element));
        return list;
    } else if constexpr (is<T, OrderedMap>) {
        json::object object;
        for (const auto& [key, value] : from) object.emplace(WriteKey(key), Write(value));
        return object;
    } else if constexpr (is<T, Reactive>) {
        // The reactive types are wrapped in an object, whose key Read asks for through Member.
        return json::object{{"value", Write(from.Get())}};
    } else if constexpr (isList<T>) {
        return json::object{{"inner", Write(from.list())}};
    } else if constexpr (is<T, ReactiveSerialisableDictionary>) {
        // Read pairs the two lists by position, so both have to come in the same order.
        return json::object{{"keys", Write(from.Keys())}, {"values", Write(from.Values())}};
    } else if constexpr (Record<T>) {
        json::object object;
        FieldWriter fields{object};
        // Fields serves reading too and therefore isn't const; FieldWriter doesn't change what it
        // visits.
        const_cast<T&>(from).Fields(fields);
        return object;
    } else {
        static_assert(never<T>, "this type has no form in JSON: give it a field list");
    }
}

}  // namespace jsondetail

template <class T> json::value ToJson(const T& from) { return jsondetail::Write(from); }
// A text by itself is never null: one that was emptied may look like one that was never set.
inline json::value ToJson(const QString& text) { return json::value(jsondetail::Utf8(text)); }
// Strict: the first misfit throws. The type needs a default constructor, whose values remain where
// keys are absent.
template <class T> T FromJson(const json::value& from) {
    T read{};
    JsonReader().Read(from, read);
    return read;
}

// Compact, in UTF-8.
QByteArray JsonText(const json::value& value);
template <class T> QByteArray ToJsonText(const T& from) { return JsonText(ToJson(from)); }
// Fails with a JsonError where the text is no JSON.
json::value ParseJson(const QByteArray& text, json::storage_ptr memory = {});
// A record that is null fails as well, or it would read as one full of zeros.
template <class T> T FromJsonText(const QByteArray& text) {
    // Has to be declared before the value, which is then destroyed first, while its memory still
    // exists.
    json::monotonic_resource memory;  // what was parsed goes at once, not value by value
    const auto value = ParseJson(text, &memory);
    if constexpr (Record<T>)
        if (value.is_null()) jsondetail::Misfit("a record", value);
    return FromJson<T>(value);
}

// A copy that shares nothing with its source: the records that it points to are copied as well, and two pointers to one
// record point to one copy. Observers stay with the source.
class Separator {
public:
    template <class T, class... Tags> void operator()(const char*, T& field, Tags...) { Separate(field); }
    // Works in place on something already copied, and replaces the pointers in it that still lead
    // to the source. Types that no branch names, such as numbers and texts, stay as the copy made
    // them.
    template <class T> void Separate(T& copy) {
        using namespace jsondetail;
        if constexpr (is<T, std::shared_ptr>) {
            if (!copy) return;
            auto& known = copies[copy.get()];
            if (!known) {
                auto own = std::make_shared<std::remove_const_t<typename T::element_type>>(*copy);
                // Entered before the record's own fields are visited, so that a record that leads
                // back to itself finds its copy instead of recursing without end.
                known = own;
                Separate(*own);
            }
            copy = std::static_pointer_cast<typename T::element_type>(copies[copy.get()]);
        } else if constexpr (is<T, std::optional> || is<T, ReactiveOptional>) {
            if (copy) Separate(*copy);
        } else if constexpr (is<T, std::vector>) {
            // Numbers point to nothing. This also keeps out std::vector<bool>, whose elements
            // can't be bound to auto&.
            if constexpr (!std::is_arithmetic_v<typename T::value_type>)
                for (auto& element : copy) Separate(element);
        } else if constexpr (is<T, OrderedMap>) {
            if constexpr (is<typename T::key_type, std::shared_ptr>) {
                // Keys can't be exchanged in place, so the map is emptied and filled again with
                // the copied keys. The values are separated in the loop below.
                for (const auto& [key, value] : std::exchange(copy, {})) {
                    auto own = key;
                    Separate(own);
                    copy.Set(own, value);
                }
            }
            for (auto& [key, value] : copy) Separate(value);
        } else if constexpr (is<T, Reactive>) {
            auto value = copy.Get();
            Separate(value);
            copy = std::move(value);
        } else if constexpr (isList<T> || is<T, ReactiveSerialisableDictionary>) {
            copy.Edit([&](auto& elements) { this->Separate(elements); });
        } else if constexpr (Record<T>) {
            copy.Fields(*this);
        }
    }

private:
    // From the address of a source record to its copy. An address identifies a record only while
    // that record lives, so the source has to stay alive throughout.
    std::unordered_map<const void*, std::shared_ptr<void>> copies;
};

template <class T> T DeepClone(const T& from) {
    // This copy still shares the records that the source points to. A single Separator then walks
    // all of it, or two pointers to one record would get two copies.
    T copy(from);
    Separator().Separate(copy);
    return copy;
}
