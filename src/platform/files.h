// Files of the data folder. They are replaced whole or not at all. Only their owner can read them: what they tell is
// enough to sign in as the player.
#pragma once

#include <QFile>
#include <stdexcept>

struct FileError : std::runtime_error {
    using std::runtime_error::runtime_error;
};

// The folder in which this installation keeps what it has to remember.
struct DataFolder {
    QString path;
    // The path of a file below it. A name that would lead outside fails.
    QString File(const QString& name) const;
};

inline constexpr QFile::Permissions ownerOnly = QFile::ReadOwner | QFile::WriteOwner;
// Makes the folders above the file as well.
void ReplaceFile(const QString& path, const QByteArray& content);
QByteArray ReadFile(const QString& path);
