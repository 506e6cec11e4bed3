// Records as files of the data folder.
#pragma once

#include "files.h"
#include "json.h"
#include "log.h"

#include <QFileInfo>

// Replaces the file. Its errors reach the caller.
template <class Data> void WriteToFile(const DataFolder& folder, const QString& fileName, const Data& record) {
    ReplaceFile(folder.File(fileName), ToJsonText(record));
}

// Never fails: a missing or broken file goes to the log and leaves the record as it is.
template <class Data> bool Load(const DataFolder& folder, const QString& fileName, Data& record) {
    const QString path = folder.File(fileName);
    EngineLog.Info("Load: fullPath=" + path);
    if (!QFileInfo::exists(path)) {
        EngineLog.Info("File does not exits!");
        return false;
    }
    try {
        record = FromJsonText<Data>(ReadFile(path));
        return true;
    } catch (const std::exception& error) {
        EngineLog.Error(QString("Failed to read from %1 with exception %2").arg(path, error.what()));
        return false;
    }
}
