/*
 * Rounds numbers and writes them in the selected culture. The fixed and grouped forms share one
 * helper, which rounds before it formats; the short form trims the fixed one, and the plain form
 * takes its digits from the standard library instead. Reading the culture also registers the
 * reader for its changes.
 */
#include "numbers.h"

#include "reactive.h"

#include <algorithm>
#include <charconv>

double RoundHalfEven(double value) { return std::nearbyint(value); }  // the default mode of every platform we know

// -2.5 without decimals gives -3; -0.04 with one decimal becomes -0.4, then -0, and ends as 0.
double RoundHalfAway(double value, int decimals) {
    const double scale = std::pow(10.0, decimals);
    const double rounded = std::round(value * scale) / scale;
    return rounded == 0 ? 0 : rounded;  // never "-0"
}

// Qt keeps one culture for the whole program, but tells nobody when it changes.
static Watched& Cultures() {
    static Watched changes;
    return changes;
}

QLocale Culture() {
    Cultures().Watch();
    // A default QLocale is the one last given to setDefault.
    return {};
}

// The new locale is set first, so that whoever reads again on the signal finds it.
void SetCulture(const QLocale& locale) {
    QLocale::setDefault(locale);
    Cultures().Changed();
}

// The locale is a copy, so the options don't reach the caller's. Rounding comes first, as toString
// has its own way with halves.
static QString Text(double value, int decimals, QLocale locale, QLocale::NumberOptions options) {
    locale.setNumberOptions(options);
    return locale.toString(RoundHalfAway(value, decimals), 'f', decimals);
}

QString FixedText(double value, int decimals, const QLocale& locale) {
    return Text(value, decimals, locale, QLocale::OmitGroupSeparator);
}

QString GroupedText(double value, int decimals, const QLocale& locale) {
    return Text(value, decimals, locale, QLocale::DefaultNumberOptions);
}

QString ShortText(double value, int mostDecimals, const QLocale& locale) {
    QString text = FixedText(value, mostDecimals, locale);
    // Without this, 100 would lose its zeros and read 1.
    if (mostDecimals == 0) return text;
    while (text.endsWith(locale.zeroDigit())) text.chop(locale.zeroDigit().size());
    if (text.endsWith(locale.decimalPoint())) text.chop(locale.decimalPoint().size());
    return text;
}

// The value stays a float: as a double, 79.4 would be written 79.4000015258789.
QString PlainText(float value, const QLocale& locale) {
    char digits[64];
    const auto end = std::to_chars(digits, std::end(digits), value, std::chars_format::fixed).ptr;
    return QString::fromLatin1(digits, end - digits).replace('.', locale.decimalPoint());
}
