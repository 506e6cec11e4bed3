// What the game has logged since it started, for the console to list and to save.
#pragma once

#include "log.h"

#include <QAbstractListModel>
#include <QDateTime>
#include <QQmlEngine>
#include <deque>

class ConsoleLog : public QAbstractListModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to the console")

public:
    ConsoleLog();

    // Takes over what has been written since, from any thread. Gives how much of it were errors.
    int Refresh();
    QString GetLogs();

    int rowCount(const QModelIndex& parent = {}) const override;
    QVariant data(const QModelIndex& index, int role) const override;
    QHash<int, QByteArray> roleNames() const override;

private:
    struct Line {
        QDateTime time;
        LogLevel level;
        QString text, formatted;
    };
    // An output may still be running on another thread when this object is gone.
    struct Inbox {
        std::mutex guard;
        std::deque<Line> lines;
    };

    std::shared_ptr<Inbox> inbox = std::make_shared<Inbox>();
    std::deque<Line> lines;
    Subscription output;
};
