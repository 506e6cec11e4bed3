// The engine of all pages, and what it offers them.
#pragma once

#include "localizer.h"

#include <QQmlEngine>

// It knows where the game's own modules lie, and the texts that pages ask for.
class PageEngine : public QQmlEngine {
    Q_OBJECT

public:
    explicit PageEngine(ILocalizer& localizer) : localizer(localizer) { addImportPath("qrc:/"); }

    ILocalizer& localizer;
};

// Pages use it through Texts.
class Language : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    Q_PROPERTY(QString code READ Code NOTIFY changed)

public:
    explicit Language(ILocalizer& localizer);
    static Language* create(QQmlEngine* engine, QJSEngine*);
    QString Code() const { return localizer.SelectedLocale(); }
    Q_INVOKABLE QString text(const QString& key, const QVariantMap& named) const;

signals:
    void changed();

private:
    ILocalizer& localizer;
    Subscription listening;
};
