#include "files.h"

#include <QDir>
#include <QFileInfo>
#include <QSaveFile>

QString DataFolder::File(const QString& name) const {
    const QString clean = QDir::cleanPath(name);
    if (clean.isEmpty() || clean == "." || clean == ".." || clean.startsWith("../") || QDir::isAbsolutePath(clean) ||
        clean.contains(QChar(0)))
        throw FileError("no name of a file in the data folder: " + name.toStdString());
    return path + "/" + clean;
}

void ReplaceFile(const QString& path, const QByteArray& content) {
    QDir().mkpath(QFileInfo(path).absolutePath());
    QSaveFile file(path);
    const bool isOpen = file.open(QIODevice::WriteOnly);
    if (isOpen) file.setPermissions(ownerOnly);  // a USB stick or a shared folder may refuse it
    // Qt 6.4 commits an empty file where the disk is full and the content was still to be written.
    if (!isOpen || file.write(content) != content.size() || !file.flush() || !file.commit())
        throw FileError((path + " can't be written: " + file.errorString()).toStdString());
}

QByteArray ReadFile(const QString& path) {
    QFile file(path);
    if (!file.open(QIODevice::ReadOnly))
        throw FileError((path + " can't be read: " + file.errorString()).toStdString());
    return file.readAll();
}
