// The device's own addresses, for the developer console.
#pragma once

#include <QString>

class IPManager {
public:
    enum class ADDRESSFAM { IPv4, IPv6 };

    // The last one of that family that the device lists; empty without one.
    QString GetIP(ADDRESSFAM family) const;
};
