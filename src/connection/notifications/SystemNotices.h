// The desktop's notification service, as the freedesktop standard describes it.
#pragma once

#include <QDBusConnection>
#include <QHash>
#include <functional>

// Where a desktop has no such service, nothing appears.
class SystemNotices : public QObject {
    Q_OBJECT

public:
    explicit SystemNotices(const QDBusConnection& bus = QDBusConnection::sessionBus());

    struct Notice {
        QString key;  // a shown one with the same key is replaced
        QString title, text, picture;
        std::function<void()> tapped;  // the game has come to the front then
    };
    void Show(const Notice& notice);
    void Close(const QString& key);

private slots:
    void ActionInvoked(uint id, const QString& action);
    void NotificationClosed(uint id, uint reason);

private:
    QDBusMessage Call(const char* method, const QVariantList& arguments) const;

    QDBusConnection bus;
    struct Shown {
        uint id;
        std::function<void()> tapped;
    };
    QHash<QString, Shown> shown;
};
