// Texts of a view model that follow a value of the state. Each binding writes its text at once and after every change,
// until its subscription ends; the text has to live as long.
#pragma once

#include "helpers/MonetaryFormatter.h"
#include "moment.h"
#include "numbers.h"
#include "reactive.h"

namespace TextBindingExtensions {

using Text = Reactive<QString>;

template <class T, class Format> [[nodiscard]] Subscription Bind(Text& text, Reactive<T>& value, Format format) {
    return value.Subscribe([&text, format = std::move(format)](const T& now) { text = format(now); });
}

inline QString TextOf(const QString& value) { return value; }
inline QString TextOf(int value) { return QString::number(value); }
inline QString TextOf(float value) { return PlainText(value); }

template <class T> [[nodiscard]] Subscription BindTextTo(Text& text, Reactive<T>& value) {
    return Bind(text, value, [](const T& now) { return TextOf(now); });
}
// In local time, by a pattern such as "dd MMM".
[[nodiscard]] Subscription BindTextTo(Text& text, Reactive<Moment>& value, const Clock& clock, const QString& format);
[[nodiscard]] Subscription BindToRoundedFloat(Text& text, Reactive<float>& value);
[[nodiscard]] Subscription BindTextToAndTranslate(Text& text, Reactive<QString>& value, ILocalizer& localizer,
                                                  const QString& key, const QString& argument);

// The value's text between the two others; the default alone where it is empty.
template <class T>
[[nodiscard]] Subscription BindTextModify(Text& text, Reactive<T>& value, const QString& prefix, const QString& suffix,
                                          const QString& defaultText) {
    return Bind(text, value, [=](const T& now) {
        const QString shown = TextOf(now);
        return shown.isEmpty() ? defaultText : prefix + shown + suffix;
    });
}
template <class T>
[[nodiscard]] Subscription BindTextPrepend(Text& text, Reactive<T>& value, const QString& prefix,
                                           const QString& defaultText) {
    return BindTextModify(text, value, prefix, "", defaultText);
}
template <class T>
[[nodiscard]] Subscription BindTextAppend(Text& text, Reactive<T>& value, const QString& suffix,
                                          const QString& defaultText) {
    return BindTextModify(text, value, "", suffix, defaultText);
}

template <class Number>
[[nodiscard]] Subscription BindTextMonetary(Text& text, Reactive<Number>& value, const MonetaryFormatter& formatter,
                                            const MonetaryFormatter::Style& style, const QString& prefix = {}) {
    return Bind(text, value, [&formatter, style, prefix](Number now) {
        return prefix + formatter.GetValueText(static_cast<double>(now), style);
    });
}

}  // namespace TextBindingExtensions
