/*
 * Turns a news message into texts for the page, with an age that is told anew whenever the shared
 * moment moves on.
 */
#include "NewsFeedMessageRow.h"

#include "helpers/HelperTexts.h"

namespace {

QString TimeAgo(ILocalizer& texts, Span elapsed) {
    using namespace std::chrono;
    const auto say = [&](const char* unit, qint64 number) {
        return texts.LocalizeAsync(QString("news-feed-%1-%2").arg(unit, number == 1 ? "singular" : "plural"), "number",
                                   number);
    };
    // The largest unit that fits is used and the rest is dropped: 47 hours are one day, told with
    // "news-feed-day-singular". Less than a minute, or a moment still to come, falls through to
    // "just now".
    if (elapsed >= days(1)) return say("day", elapsed / days(1));
    if (elapsed >= hours(1)) return say("hour", elapsed / hours(1));
    if (elapsed >= minutes(1)) return say("minute", elapsed / minutes(1));
    return texts.LocalizeAsync("news-feed-just-now");
}

const char* StampOf(NewsFeedMessageType type) {
    using enum NewsFeedMessageType;
    return type == Transfers ? "transfer" : type == Competitions ? "trophy" : type == Facilities ? "stadium" : "squad";
}

}  // namespace

NewsFeedMessageRow::NewsFeedMessageRow(std::shared_ptr<NewsFeedMessage> about, const Reactive<Moment>& now,
                                       ILocalizer& texts)
    : subject(std::move(about)) {
    // Taken from subject, not from the moved-from argument. The bindings refer to this message,
    // which the row keeps alive.
    const auto& message = *subject;
    title.setBinding([&] { return HelperStrings::PlainText(message.Title); });
    text.setBinding([&] { return HelperStrings::PlainText(message.Description); });
    age.setBinding([&] { return TimeAgo(texts, now.value() - message.CreatedAt.Get()); });
    icon = QString(StampOf(message.Type));
}
