#include "moment.h"

std::optional<Moment> ParseMoment(const QString& text) {
    QDateTime read = QDateTime::fromString(text.trimmed(), Qt::ISODateWithMs);
    if (!read.isValid()) return std::nullopt;
    if (read.timeSpec() == Qt::LocalTime) read = QDateTime(read.date(), read.time(), QTimeZone::utc());
    return Moment(std::chrono::milliseconds(read.toMSecsSinceEpoch()));
}

QString ToIsoText(Moment moment) {
    // A date made from milliseconds is a local one at first, and looks up the time zone each time.
    static const QDateTime epoch = QDateTime::fromMSecsSinceEpoch(0).toUTC();
    return epoch.addMSecs(moment.time_since_epoch().count()).toString(Qt::ISODateWithMs);
}

Moment Clock::Now() const { return std::chrono::floor<Span>(std::chrono::system_clock::now()); }
