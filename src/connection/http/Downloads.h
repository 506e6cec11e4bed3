// Files from anywhere on the web. They are asked for without the player's token.
#pragma once

#include "task.h"

#include <QNetworkAccessManager>

class Downloads : public TaskOwner {
public:
    // Fails when the file can't be had or is larger than so many bytes. Ending the task ends the transfer.
    Task<QByteArray> Get(QString address, qint64 largest);
    static constexpr qint64 largestPicture = 8 << 20;

private:
    QNetworkAccessManager network;
};
