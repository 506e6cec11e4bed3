#include "preferences.h"

#include "log.h"

#include <boost/json.hpp>

Preferences::Preferences(const DataFolder& folder) : path(folder.File("preferences.json")) {
    if (!QFile::exists(path)) return;
    try {
        const QByteArray text = ReadFile(path);
        const auto read = boost::json::parse({text.data(), static_cast<std::size_t>(text.size())});
        for (const auto& [key, value] : read.as_object())
            values[QString::fromUtf8(key.data(), key.size())] = QString::fromUtf8(value.as_string().c_str());
    } catch (const std::exception& error) {
        Log.Error(QString("The preferences are unreadable and start anew: %1").arg(error.what()));
        values.clear();
    }
}

Preferences::~Preferences() { Save(); }

QString Preferences::GetText(const QString& key, const QString& otherwise) const {
    return values.value(key, otherwise);
}

int Preferences::GetInt(const QString& key, int otherwise) const {
    bool isNumber = false;
    const int number = values.value(key).toInt(&isNumber);
    return isNumber ? number : otherwise;
}

void Preferences::Set(const QString& key, const QString& value) {
    if (values.contains(key) && values[key] == value) return;
    values[key] = value;
    changed = true;
}

void Preferences::Delete(const QString& key) { changed |= values.remove(key) > 0; }

void Preferences::DeleteAll() {
    changed |= !values.isEmpty();
    values.clear();
}

void Preferences::Save() {
    if (!changed) return;
    boost::json::object written;
    QStringList keys = values.keys();
    keys.sort();
    for (const QString& key : keys) written[key.toStdString()] = values[key].toStdString();
    try {
        ReplaceFile(path, QByteArray::fromStdString(boost::json::serialize(written)));
        changed = false;
    } catch (const FileError& error) {
        Log.Error(QString("The preferences were not saved: %1").arg(error.what()));
    }
}
