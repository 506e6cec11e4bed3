// A table of invented players, as many as wanted, for the gallery.
#pragma once

#include "Table.h"

class SampleSquad : public QObject {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Table* table READ GetTable CONSTANT)
    Q_PROPERTY(int count MEMBER count WRITE SetCount)
    Q_PROPERTY(QString news READ News NOTIFY newsChanged)

public:
    SampleSquad();
    Table* GetTable() { return &table; }
    void SetCount(int count);
    // Shows what may happen to a row.
    Q_INVOKABLE void mark();
    const QString& News() const { return news; }

signals:
    void newsChanged();

private:
    void Tell(const QString& text);

    Table table;
    Subscriptions subscriptions;
    int count = -1;
    QString news;
};
