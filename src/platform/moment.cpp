#include "moment.h"

std::optional<Moment> ParseMoment(const QString& text) {
    QDateTime read = QDateTime::fromString(text.trimmed(), Qt::ISODateWithMs);
    if (!read.isValid()) return std::nullopt;
    if (read.timeSpec() == Qt::LocalTime) read = QDateTime(read.date(), read.time(), QTimeZone::utc());
    return Moment(std::chrono::milliseconds(read.toMSecsSinceEpoch()));
}

QString ToIsoText(Moment moment) {
    const auto date = QDateTime::fromMSecsSinceEpoch(moment.time_since_epoch().count()).toUTC();
    return date.toString(Qt::ISODateWithMs);
}

Moment Clock::Now() const { return std::chrono::floor<Span>(std::chrono::system_clock::now()); }
