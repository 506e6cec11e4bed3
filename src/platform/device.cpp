#include "device.h"

#include "random.h"

#include <QFile>

Device::Device(const DataFolder& folder) {
    const QString path = folder.File("device-id");
    if (QFile::exists(path)) uniqueId = QString::fromUtf8(ReadFile(path)).trimmed();
    if (!uniqueId.isEmpty()) return;
    uniqueId = NewId();
    ReplaceFile(path, uniqueId.toUtf8(), Readers::OwnerOnly);
}
