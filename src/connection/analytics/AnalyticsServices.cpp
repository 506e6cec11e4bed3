/*
 * Writes events as lines of JSON to one file, in place of both outside services. The calls meet in
 * Write, which drops attribution events until tracking is allowed and marks those it lets through.
 */
#include "analytics/AnalyticsServices.h"

#include "json.h"
#include "log.h"

#include <QDir>
#include <QFileInfo>

// 4 << 20 is 4,194,304 bytes, or 4 MiB.
static constexpr qint64 large = 4 << 20;

// Amounts stay numbers, so that whoever reads the file can add them up.
static json::value ValueOf(const QVariant& value) {
    switch (value.typeId()) {
        case QMetaType::Int:
        case QMetaType::LongLong:
            return value.toLongLong();
        case QMetaType::Double:
            return value.toDouble();
        default:
            return ToJson(value.toString());
    }
}

AnalyticsFile::AnalyticsFile(const DataFolder& folder) : file(folder.File("analytics.jsonl")) {
    QDir().mkpath(QFileInfo(file).absolutePath());
    // The size is looked at only here, so a file may grow past the limit during a run and is
    // emptied at the next start.
    const auto start = file.size() > large ? QFile::Truncate : QFile::Append;
    if (!file.open(QFile::WriteOnly | start)) Log.Warn("Analytics can't be written: " + file.errorString());
}

void AnalyticsFile::SendEvent(const QString& eventName, const QStringList& arguments) {
    Write(eventName, {{"arguments", arguments.join(", ")}}, true);
}

void AnalyticsFile::SendEvent(const QString& eventName, const EventParameters& parameters) {
    Write(eventName, parameters, true);
}

void AnalyticsFile::Write(const QString& eventName, const EventParameters& parameters, bool attribution) {
    // If the file couldn't be opened, events are dropped silently after that one warning.
    if (!file.isOpen() || (attribution && !tracking)) return;
    json::object line{{"time", ToJson(Clock().Now())}, {"event", ToJson(eventName)}};
    if (attribution) line["attribution"] = true;
    for (const auto& [name, value] : parameters) line[name.toStdString()] = ValueOf(value);
    file.write(JsonText(line) + '\n');
    file.flush();
}
