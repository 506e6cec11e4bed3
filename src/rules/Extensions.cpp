/*
 * Computes calendar weeks, rounds moments to spans and scrolls Qt Quick views through their
 * properties. The three rounding functions share Whole and differ only in what they add before its
 * division.
 */
#include "Extensions.h"

#include <QObject>
#include <QRegularExpression>
#include <QVariant>

namespace Extensions {

int GetWeekOfYear(QDate date) {
    const int firstWeekday = QDate(date.year(), 1, 1).dayOfWeek() % 7;  // Sunday is 0
    // When 1 January is a Saturday, firstWeekday is 6, so 2 January gives (1 + 6) / 7 + 1 = 2.
    return (date.dayOfYear() - 1 + firstWeekday) / 7 + 1;
}
int GetWeekOfMonth(QDate date) { return GetWeekOfYear(date) - GetWeekOfYear(QDate(date.year(), date.month(), 1)) + 1; }
// Seconds above 2,147,483,647 don't fit in an int; GetEpochSecondsLong holds them.
int GetEpochSeconds(Moment moment) { return int(GetEpochSecondsLong(moment)); }
qint64 GetEpochSecondsLong(Moment moment) {
    return std::chrono::duration_cast<std::chrono::seconds>(moment.time_since_epoch()).count();
}

static Moment Whole(Moment moment, Span span, Span added) {
    // The division drops the remainder, so span can't be zero. For 17 with a span of 10, Floor
    // gives 10, Round 22 / 10 * 10 = 20 and Ceil 26 / 10 * 10 = 20.
    return noMoment + (moment - noMoment + added) / span * span;
}
Moment Round(Moment moment, Span span) { return Whole(moment, span, span / 2); }
Moment Floor(Moment moment, Span span) { return Whole(moment, span, Span(0)); }
Moment Ceil(Moment moment, Span span) { return Whole(moment, span, span - Span(1)); }

QString FirstLetterToUpperCaseOrConvertNullToEmptyString(const QString& text) {
    return text.isEmpty() ? "" : Culture().toUpper(text.left(1)) + text.mid(1);
}

QChar CheckForEmoji(QChar character) {
    static const QRegularExpression emoji(R"(\p{Extended_Pictographic})",
                                          QRegularExpression::UseUnicodePropertiesOption);
    return character == '?' || emoji.match(character).hasMatch() ? QChar() : character;
}

void ScrollToTop(QObject& view) {
    // The origin of a Flickable's content needn't be 0, so it is read from the view.
    view.setProperty("contentX", view.property("originX"));
    view.setProperty("contentY", view.property("originY"));
}
void ScrollToBottom(QObject& view) {
    ScrollToTop(view);
    const double hidden = view.property("contentHeight").toReal() - view.property("height").toReal();
    // Content shorter than the view makes hidden negative; the 0 then keeps the view at its top.
    view.setProperty("contentY", view.property("originY").toReal() + std::max(hidden, 0.0));
}

}  // namespace Extensions
