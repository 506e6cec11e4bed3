/*
 * Holds the player's settings as texts by key, read from a JSON file at the start. Changes stay in
 * memory and raise a mark; Save writes the whole file if the mark is up, and the destructor saves
 * a last time.
 */
#include "preferences.h"

#include "json.h"
#include "log.h"

Preferences::Preferences(const DataFolder& folder) : path(folder.File("preferences.json")) {
    if (!QFile::exists(path)) return;
    try {
        values = FromJsonText<decltype(values)>(ReadFile(path));
    } catch (const std::exception& error) {
        Log.Error(QString("The preferences are unreadable and start anew: %1").arg(error.what()));
    }
}

Preferences::~Preferences() { Save(); }

QString Preferences::GetText(const QString& key, const QString& otherwise) const {
    const QString* value = values.Find(key);
    return value ? *value : otherwise;
}

// A stored text that is no whole number, such as "1.5", or is too large for an int counts as
// missing.
int Preferences::GetInt(const QString& key, int otherwise) const {
    bool isNumber = false;
    const int number = GetText(key).toInt(&isNumber);
    return isNumber ? number : otherwise;
}

void Preferences::Set(const QString& key, const QString& value) {
    // An equal value leaves the mark alone and spares a write. Has comes first because operator[]
    // would add the key.
    if (Has(key) && values[key] == value) return;
    values[key] = value;
    changed = true;
}

// An earlier change stays marked even if this key wasn't there.
void Preferences::Delete(const QString& key) { changed |= values.erase(key); }

void Preferences::DeleteAll() {
    changed |= !values.empty();
    values.clear();
}

void Preferences::Save() {
    if (!changed) return;
    try {
        ReplaceFile(path, ToJsonText(values));
        // Reached only when the file was replaced, so after a failure the next Save tries again.
        changed = false;
    } catch (const FileError& error) {
        Log.Error(QString("The preferences were not saved: %1").arg(error.what()));
    }
}
