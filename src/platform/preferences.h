// Preferences: small values that this device remembers from one start to the next.
#pragma once

#include "files.h"
#include "ordered_map.h"

// Each change is written when Save is called, and at the end.
class Preferences {
public:
    explicit Preferences(const DataFolder& folder);
    Preferences(const Preferences&) = delete;
    ~Preferences();

    QString GetText(const QString& key, const QString& otherwise = {}) const;
    int GetInt(const QString& key, int otherwise = 0) const;
    void Set(const QString& key, const QString& value);
    void Set(const QString& key, int value) { Set(key, QString::number(value)); }
    bool Has(const QString& key) const { return values.contains(key); }
    void Delete(const QString& key);
    void DeleteAll();
    void Save();  // never fails: on a full disk they hold until the end

private:
    QString path;
    OrderedMap<QString, QString> values;
    bool changed = false;
};
