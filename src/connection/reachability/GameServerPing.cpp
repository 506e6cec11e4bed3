#include "GameServerPing.h"

#include <netinet/tcp.h>
#include <QHostAddress>
#include <QNetworkInformation>
#include <QTcpSocket>

// As the system has measured it: the game hears of the echo once it has built the page that it is at.
static int Milliseconds(const QTcpSocket& connected) {
    tcp_info measured{};
    socklen_t size = sizeof measured;
    getsockopt(static_cast<int>(connected.socketDescriptor()), SOL_TCP, TCP_INFO, &measured, &size);
    return static_cast<int>(measured.tcpi_rtt / 1000);
}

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
    QObject::connect(socket.get(), &QTcpSocket::connected, socket.get(),
                     [socket = socket.get(), echo] { echo.Give(Milliseconds(*socket)); });
    QObject::connect(socket.get(), &QTcpSocket::errorOccurred, socket.get(), [echo] { echo.Give(std::nullopt); });
    const int usualPort = server.address.scheme() == "https" ? 443 : 80;
    socket->connectToHost(server.address.host(), static_cast<quint16>(server.address.port(usualPort)));
    co_return co_await echo;
}
