// The game's English texts, for tests of what a player reads.
#pragma once

#include "files.h"
#include "json.h"
#include "localizer.h"

class TextTable : public ILocalizer {
public:
    using ILocalizer::LocalizeAsync;
    QString LocalizeAsync(const QString& key, const TextArguments& arguments) override {
        const QString* text = texts.Find(key);
        // A key without a text comes back between hash signs, so it stands out in whatever a test
        // compares.
        return text ? FillIn(*text, arguments) : "##" + key + "##";
    }
    bool Has(const QString& key) const { return texts.contains(key); }

private:
    // The file is read anew for each table made.
    OrderedMap<QString, QString> texts = FromJsonText<OrderedMap<QString, QString>>(ReadFile(":/texts/en.json"));
};
