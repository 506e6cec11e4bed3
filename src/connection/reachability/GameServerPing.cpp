#include "GameServerPing.h"

#include <QElapsedTimer>
#include <QHostAddress>
#include <QNetworkInformation>
#include <QTcpSocket>

Reachability GameServerPing::InternetReachability() {
    if (QHostAddress(server.address.host()).isLoopback()) return Reachability::LocalNetwork;
    // Whether there is a network at all, the echo tells: some systems never say that it is back.
    using Information = QNetworkInformation;
    if (!Information::loadBackendByFeatures(Information::Feature::TransportMedium)) return Reachability::LocalNetwork;
    return Information::instance()->transportMedium() == Information::TransportMedium::Cellular
               ? Reachability::CarrierData
               : Reachability::LocalNetwork;
}

Task<std::optional<int>> GameServerPing::Ping() {
    // It goes later, since it may be inside one of its signals now.
    const std::unique_ptr<QTcpSocket, QScopedPointerDeleteLater> socket(new QTcpSocket);
    const Answer<std::optional<int>> echo;
    QElapsedTimer time;
    time.start();
    QObject::connect(socket.get(), &QTcpSocket::connected, socket.get(),
                     [time, echo] { echo.Give(static_cast<int>(time.elapsed())); });
    QObject::connect(socket.get(), &QTcpSocket::errorOccurred, socket.get(), [echo] { echo.Give(std::nullopt); });
    const int usualPort = server.address.scheme() == "https" ? 443 : 80;
    socket->connectToHost(server.address.host(), static_cast<quint16>(server.address.port(usualPort)));
    co_return co_await echo;
}
