/*
 * Appends each line of the log to a file, which is opened at the first line and moved aside once
 * it has grown past the limit.
 */
#include "log_file.h"

#include "files.h"

#include <QDir>
#include <QFileInfo>

static constexpr qint64 most = 2'000'000;

LogFile::LogFile(const QString& path) : file(path) {
    QDir().mkpath(QFileInfo(path).path());
    output = Logger::AddOutput([this](const auto& line, const QString& formatted) { Write(line, formatted); });
}

// A file that can't be written, on a full disk, stops nobody from playing.
void LogFile::Write(const Logger::Line& line, const QString& formatted) {
    if (line.level >= LogLevel::Warn) std::fprintf(stderr, "%s\n", qUtf8Printable(formatted));
    // Nothing below may log: that line would come back here and wait for this same lock.
    const std::lock_guard lock(guard);
    if (file.size() > most) {
        const QString older = file.fileName() + ".older";
        file.close();
        // QFile::rename doesn't overwrite, so the older file has to go first.
        QFile::remove(older);
        QFile::rename(file.fileName(), older);
    }
    if (!file.isOpen()) {
        if (!file.open(QIODevice::Append)) return;
        file.setPermissions(ownerOnly);
    }
    file.write(formatted.toUtf8() + '\n');
    file.flush();
}
