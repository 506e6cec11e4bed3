// Rounding, and numbers as the player reads them.
#pragma once

#include <QLocale>
#include <cmath>

// To the nearest whole number, a half to the even one: how the game counts.
double RoundHalfEven(double value);
// To so many decimals, a half away from zero: how the game shows a number.
double RoundHalfAway(double value, int decimals);

// How the selected language writes numbers. Bindings follow it.
QLocale Culture();
void SetCulture(const QLocale& locale);

// Always with so many decimals, with or without the culture's group signs: 1,234.50.
QString FixedText(double value, int decimals, const QLocale& locale = Culture());
QString GroupedText(double value, int decimals = 0, const QLocale& locale = Culture());
// At most so many decimals, and no zeros at the end: 1.5.
QString ShortText(double value, int mostDecimals, const QLocale& locale = Culture());
// The shortest text that means the same number: 79.4.
QString PlainText(float value, const QLocale& locale = Culture());
