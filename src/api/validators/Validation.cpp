/*
 * Builds the basic text checks, each a test with a message and a code; RuleFor later fills in the
 * placeholders.
 */
#include "Validation.h"

Check<QString> NotNull() {
    // Qt tells a null text from an empty one: "" passes here.
    return {[](const QString& text) { return !text.isNull(); }, "{PropertyName} is missing.", "NotNull"};
}
Check<QString> NotEmpty() {
    return {[](const QString& text) { return !text.trimmed().isEmpty(); }, "{PropertyName} is empty.", "NotEmpty"};
}
Check<QString> MinimumLength(int length) {
    // Lengths count UTF-16 units, so an emoji may count as two or more. With a minimum of 3, ""
    // fails but null passes.
    return {[length](const QString& text) { return text.isNull() || text.size() >= length; },
            "{PropertyName} needs at least {MinLength} characters.",
            "MinimumLength",
            {{"MinLength", QString::number(length)}}};
}
Check<QString> MaximumLength(int length) {
    return {[length](const QString& text) { return text.size() <= length; },
            "{PropertyName} takes at most {MaxLength} characters.",
            "MaximumLength",
            {{"MaxLength", QString::number(length)}}};
}
Check<QString> EmailAddress() {
    return {[](const QString& text) {
                // Only the place of the one @ matters: "a@b" passes, "@b" and "a@b@c" don't.
                return text.isNull() || (text.count('@') == 1 && !text.startsWith('@') && !text.endsWith('@'));
            },
            "{PropertyName} is no e-mail address.", "EmailAddress"};
}
