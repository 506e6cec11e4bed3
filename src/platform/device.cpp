#include "device.h"

#include "log.h"
#include "random.h"

#include <QFile>

Device::Device(const DataFolder& folder, const Preferences& preferences) {
    const QString path = folder.File("device-id");
    try {
        if (QFile::exists(path)) uniqueId = QString::fromUtf8(ReadFile(path)).trimmed();
    } catch (const FileError& error) {
        Log.Error(error.what());
    }
    if (!uniqueId.isEmpty()) return;
    uniqueId = preferences.GetText(PrefsId);
    if (uniqueId.isEmpty()) uniqueId = NewId();
    try {
        ReplaceFile(path, uniqueId.toUtf8());
    } catch (const FileError& error) {  // the start says what else can't be written
        Log.Error(error.what());
    }
}
