// Somebody who has just changed clubs, for a TransferRow. Whom the game doesn't know yet comes later.
#pragma once

#include "Looks.h"
#include "Navigator.h"
#include "inbox/NewsFeedState.h"

class RecentTransferRow : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, name)
    SHOWN(QVariantMap, face)
    SHOWN(QVariantMap, from)  // empty on the side of a free agent
    SHOWN(QVariantMap, to)

public:
    RecentTransferRow(std::shared_ptr<NewsFeedMessage> message, Looks& looks, Navigator& navigator);
    Q_INVOKABLE void open();

    const std::shared_ptr<NewsFeedMessage> subject;

private:
    Navigator& navigator;
};
