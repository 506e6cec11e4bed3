#include "ServerClubs.h"
#include "ServerCompetitions.h"
#include "ServerDataPacks.h"
#include "ServerFacilities.h"
#include "ServerMarket.h"
#include "ServerUsers.h"
#include "XPStream.h"
#include "testing.h"

using namespace ServerTypes;

class RecordsTest : public QObject {
    Q_OBJECT

private slots:
    void aTemporaryCheckThatAllCompile() {
        auto all = [](auto... records) { return (ToJsonText(FromJsonText<decltype(records)>("{}")) + ...); };
        QVERIFY(!all(HydratedClubs(), BulkClubs(), HydratedSquad(), GameServices::HydratedCosmetics(), ClubSummary(), ClubSeasonSummary(), HydratedPlayers(), HydratedQueryPlayer(), PlayerInstanceDevelopmentEventDTO(), HydratedFixtures(), SummaryFixtures(), HydratedMatch(), LiveMatchTeams(), HydratedTournament(), Competitions(), FacilityLevelData(), Facility(), ScoutingReport(), SendScoutsPayload(), BuyNowCollection(), SpotlightCollection(), XPStream(), HydratedUsers(), DataPackMetaResponse(), RolePatch(), Roles(), HydratedSeason()).isEmpty());
    }
};
TEST_CLASS(RecordsTest);
#include "RecordsTest.moc"
