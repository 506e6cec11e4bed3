// Keeps the log in a file, and what went before in one older file beside it, each of a few megabytes at most. A
// terminal shows warnings and errors alone.
#pragma once

#include "log.h"

#include <QFile>

class LogFile {
public:
    explicit LogFile(const QString& path);

private:
    void Write(const Logger::Line& line, const QString& formatted);

    std::mutex guard;  // any thread may log
    QFile file;
    Subscription output;
};
