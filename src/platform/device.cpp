/*
 * Takes the device's id from its file, else from the preferences, else makes a new one; nothing is
 * written to the file until Keep is called.
 */
#include "device.h"

#include "log.h"
#include "random.h"

#include <QFile>

Device::Device(const DataFolder& folder, const Preferences& preferences) : path(folder.File("device-id")) {
    try {
        if (QFile::exists(path)) uniqueId = QString::fromUtf8(ReadFile(path)).trimmed();
    } catch (const FileError& error) {
        Log.Error(error.what());
    }
    // An id from the preferences doesn't count as kept, so Keep still writes it.
    isKept = !uniqueId.isEmpty();
    if (!isKept) uniqueId = preferences.GetText(PrefsId);
    if (uniqueId.isEmpty()) uniqueId = NewId();
}

void Device::Keep() {
    if (!isKept) ReplaceFile(path, uniqueId.toUtf8());
    isKept = true;
}
