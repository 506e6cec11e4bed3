// A manager with a club in a running league.
#pragma once

#include "ServerFixture.h"
#include "ServerMatches.h"

inline QByteArray Ids(const OrderedMap<QString, QString>& ids) { return ToJsonText(ids); }

class WorldFixture : public ServerFixture {
public:
    // What the REST API's envelope holds.
    template <class Record> Record Rest(const char* method, const QString& path, const QByteArray& body = {}) {
        const auto reply = Send(method, path, body);
        if (reply.status != 200) throw std::runtime_error(json::serialize(reply.body));
        return FromJson<Record>(reply.body.at("data"));
    }
    template <class Record> Record Read(const QString& path) { return Rest<Record>("GET", path); }

    static QByteArray Founding() {
        return R"({"name":"Hollin Ferry","badge":{"symbol":"badge_default_1","type":"SIMPLE"},)"
               R"("homeKit":{"id":"kit_default_1"},"awayKit":{"id":"kit_default_2"},)"
               R"("stadium":{"name":"The Landing","seatColour":"#0f5943"}})";
    }
    // Sessions don't last as long as seasons.
    void TravelTo(Moment then) {
        server->SetClock(then);
        SignIn();
    }
    // Gives the club's id.
    QString FoundClub() {
        SignIn();
        Rest<json::value>("POST", "/api/users/" + user + "/clubs", Founding());
        Rest<json::value>("POST", "/api/v2/squads", Ids({{"userId", user}}));
        return user;
    }
    // The club's.
    ServerTypes::Fixture NextMatch() {
        return Read<ServerTypes::SummaryFixtures>("/api/clubs/" + user + "/fixtures/summary").Next.value();
    }
};
