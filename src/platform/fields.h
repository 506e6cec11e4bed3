// A record's list of fields, where each key is the field's own name.
#pragma once

#include <string>
#include <vector>

class FieldNames {
public:
    explicit FieldNames(const char* declaration);
    template <class Visitor, class... Field>
    void Visit(Visitor& visitor, Field&... fields) const {
        auto name = all.begin();
        (visitor((name++)->c_str(), fields), ...);
    }

private:
    std::vector<std::string> all;
};

// struct Prize {
//     Reactive<int> Cash, Boosts;
//     FIELDS(Cash, Boosts)
// };
#define FIELDS(...)                                  \
    template <class V>                               \
    void Fields(V& v) {                              \
        static const FieldNames names(#__VA_ARGS__); \
        names.Visit(v, __VA_ARGS__);                 \
    }
