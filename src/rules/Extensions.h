// Small helpers for dates, numbers, texts and lists.
#pragma once

#include "moment.h"
#include "numbers.h"

#include <set>
#include <stdexcept>
#include <vector>

class QObject;

namespace Extensions {

// Week 1 holds 1 January; weeks start on Sunday.
int GetWeekOfYear(QDate date);
int GetWeekOfMonth(QDate date);
int GetEpochSeconds(Moment moment);
qint64 GetEpochSecondsLong(Moment moment);
inline Moment FromEpochSeconds(qint64 seconds) { return FromUnixSeconds(seconds); }

// To whole spans since the first day of year 1.
Moment Round(Moment moment, Span span);
Moment Floor(Moment moment, Span span);
Moment Ceil(Moment moment, Span span);

inline double Round(double value, int nearest) { return int(RoundHalfEven(value / nearest)) * double(nearest); }
inline bool WithinRange(int value, int minimum, int maximum) { return value >= minimum && value <= maximum; }

QString FirstLetterToUpperCaseOrConvertNullToEmptyString(const QString& text);
QChar CheckForEmoji(QChar character);  // a zero character in place of "?" and of an emoji

// For what can be flicked.
void ScrollToTop(QObject& view);
void ScrollToBottom(QObject& view);

// The first element with each key.
template <class List, class Key> auto DistinctBy(const List& list, Key key) {
    std::vector<typename List::value_type> distinct;
    std::set<std::decay_t<decltype(key(*list.begin()))>> seen;
    for (const auto& element : list)
        if (seen.insert(key(element)).second) distinct.push_back(element);
    return distinct;
}
template <class T> T Pop(std::vector<T>& list) {
    if (list.empty()) throw std::runtime_error("Trying to pop from an empty list");
    T first = std::move(list.front());
    list.erase(list.begin());
    return first;
}
// Both give the first one; what is drawn by chance comes from a RandomSource.
template <class List> const auto& RandomElement(const List& list) { return list.at(0); }
template <class List> const auto& SelectRandomElement(const List& list) { return list.at(0); }
// Turns the list by one place: the first element goes to the end.
template <class T> void Shuffle(std::vector<T>& list) {
    if (!list.empty()) std::rotate(list.begin(), list.begin() + 1, list.end());
}
template <class T> std::vector<T> Slice(const std::vector<T>& list, std::size_t start, std::size_t count) {
    start = std::min(start, list.size());
    return {list.begin() + start, list.begin() + start + std::min(count, list.size() - start)};
}
template <class Table> auto SliceRow(const Table& table, std::size_t row) {
    std::vector<std::decay_t<decltype(table[0][row])>> elements;
    for (const auto& column : table) elements.push_back(column[row]);
    return elements;
}
// Takes elements out of the list.
template <class T> std::vector<T> Splice(std::vector<T>& list, std::size_t index, std::size_t count) {
    if (index > list.size() || count > list.size() - index) throw std::out_of_range("outside the list");
    const auto first = list.begin() + index, last = first + count;
    std::vector<T> taken(std::make_move_iterator(first), std::make_move_iterator(last));
    list.erase(first, last);
    return taken;
}

}  // namespace Extensions
