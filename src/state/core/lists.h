// Records in the states' lists, looked up and filed by one of their fields.
#pragma once

#include "reactive_list.h"

#include <memory>

namespace lists {

template <class T>
const T& ValueOf(const T& field) {
    return field;
}
template <class T>
T ValueOf(const Reactive<T>& field) {
    return field.Get();
}

// The first one whose field has this value, or nothing.
template <class List, class Record, class Field, class Value>
typename List::value_type FirstWith(const List& list, Field Record::* field, const Value& value) {
    for (const auto& record : list)
        if (ValueOf((*record).*field) == value) return record;
    return nullptr;
}

// In the place of the first one with the same value in this field, or at the end. The list's streams don't tell of it.
template <class Record, class Field>
void ReplaceOrAppend(ReactiveSerialisableCollection<std::shared_ptr<Record>>& list, Field Record::* field,
                     const std::shared_ptr<Record>& record) {
    list.Edit([&](auto& records) {
        for (auto& known : records) {
            if (ValueOf((*known).*field) != ValueOf((*record).*field)) continue;
            known = record;
            return;
        }
        records.push_back(record);
    });
}

}  // namespace lists
