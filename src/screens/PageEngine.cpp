#include "PageEngine.h"

Language::Language(ILocalizer& localizer)
    : localizer(localizer), listening(localizer.OnSelectedLocale([this](const QString&) { emit changed(); })) {}

Language* Language::create(QQmlEngine* engine, QJSEngine*) {
    return new Language(static_cast<PageEngine*>(engine)->localizer);
}

Sounds* Sounds::create(QQmlEngine* engine, QJSEngine*) { return new Sounds(*static_cast<PageEngine*>(engine)); }

QString Language::text(const QString& key, const QVariantMap& named) const {
    TextArguments arguments;
    for (auto value = named.begin(); value != named.end(); ++value) arguments.Set(value.key(), *value);
    return localizer.LocalizeAsync(key, arguments);
}
