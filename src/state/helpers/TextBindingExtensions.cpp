/*
 * Supplies the formatting for three kinds of bound text and leaves subscribing and writing to
 * Bind.
 */
#include "helpers/TextBindingExtensions.h"

namespace TextBindingExtensions {

Subscription BindTextTo(Text& text, Reactive<Moment>& value, const Clock& clock, const QString& format) {
    // The clock is held by reference and has to outlive the subscription; the format is copied.
    return Bind(text, value, [&clock, format](Moment now) { return QLocale().toString(clock.ToLocal(now), format); });
}

Subscription BindToRoundedFloat(Text& text, Reactive<float>& value) {
    return Bind(text, value, [](float now) { return QString::number(RoundHalfEven(now), 'f', 0); });
}

Subscription BindTextToAndTranslate(Text& text, Reactive<QString>& value, ILocalizer& localizer, const QString& key,
                                    const QString& argument) {
    return Bind(text, value, [&localizer, key, argument](const QString& now) {
        // Here too the localizer is only referenced, while key and argument are copies.
        return localizer.LocalizeAsync(key, argument, now);
    });
}

}  // namespace TextBindingExtensions
