// How clubs of the computer look and what they are called: made from their ids, so that a club is the same on every
// device without the server sending any of it.
#pragma once

#include <QString>
#include <optional>
#include <utility>

struct ClubData;

// The hash is the club's, if it is known already; else it is taken from the id, which has to be a GUID.
class BotIdentities {
public:
    using Hash = std::optional<int>;
    using Kits = std::pair<QString, QString>;  // home and away, never the same

    static QString GenerateBotBadge(const QString& clubId, Hash hash = {});
    static Kits GenerateBotKits(const QString& clubId, Hash hash = {});
    static Kits GenerateBotKits(const ClubData& club);
    static QString GenerateNationality(const QString& clubId, Hash hash = {});
    static int GenerateStadiumCapacity(const QString& clubId, Hash hash = {});
    static QString GenerateBotName(const QString& clubId, Hash hash = {});
    static QString GenerateBotName(const ClubData& club);
    static QString GenerateBotManagerName(const QString& clubId, Hash hash = {});
    static QString GenerateBotManagerName(const ClubData& club);
};
