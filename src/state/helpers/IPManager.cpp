/*
 * Goes through all addresses of the network interfaces and overwrites the result at each match, so
 * the last one stays.
 */
#include "helpers/IPManager.h"

#include <QNetworkInterface>

QString IPManager::GetIP(ADDRESSFAM family) const {
    const auto wanted = family == ADDRESSFAM::IPv4 ? QAbstractSocket::IPv4Protocol : QAbstractSocket::IPv6Protocol;
    QString last;
    for (const QHostAddress& address : QNetworkInterface::allAddresses())
        if (address.protocol() == wanted) last = address.toString();
    return last;
}
