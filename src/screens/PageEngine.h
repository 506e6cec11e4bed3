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
    std::function<bool()> pressSound;  // false when the player wants none
};

// Whether the player's last touch was a key. Then whatever has the keyboard wears a frame, and comes into view.
class Keyboard : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    Q_PROPERTY(bool used READ IsUsed NOTIFY usedChanged)

public:
    Keyboard();
    bool IsUsed() const { return used; }

signals:
    void usedChanged();

private:
    bool eventFilter(QObject* receiver, QEvent* event) override;
    void Reveal(QObject* focus) const;

    bool used = false;
};

// What pages can make heard.
class Sounds : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON

public:
    explicit Sounds(const PageEngine& engine) : engine(engine) {}
    static Sounds* create(QQmlEngine* engine, QJSEngine*);
    // False when nothing is heard.
    Q_INVOKABLE bool press() const { return engine.pressSound && engine.pressSound(); }

private:
    const PageEngine& engine;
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
