/*
 * Checks how facilities and their sub facilities are added, found, rated, upgraded and copied.
 * FacilitiesState holds facilities by type, each facility holds its sub facilities in order, and
 * the lookups go through both levels. A failed lookup answers with null or 0, and some calls also
 * log what was missing. The objects are shared pointers, so a test can change a part after adding
 * it and the state sees the change at once.
 */
#include "facilities/FacilitiesState.h"

#include "testing.h"

using GWDConstants::FacilityType;
using GWDConstants::SubFacilityType;

namespace {

// A level of 10 equals MaxLevel, but IsMaxLevel is not set from that here; a test that needs the
// flag sets it by hand.
std::shared_ptr<SubFacility> Make(SubFacilityType type, int level) {
    const auto made = std::make_shared<SubFacility>();
    made->SubFacilityType = type;
    made->CurrentLevel = level;
    made->MaxLevel = 10;
    return made;
}

}  // namespace

class FacilitiesStateTest : public QObject {
    Q_OBJECT

private slots:
    void findsTheRunningUpgradeButNotAtTheHighestLevel() {
        FacilitiesState state;
        const auto stadium = state.AddNewFacility(FacilityType::Stadium);
        const std::vector parts{Make(SubFacilityType::Roof, 10), Make(SubFacilityType::Floodlights, 1),
                                Make(SubFacilityType::Hospitality, 1)};
        for (const auto& part : parts) stadium->AddOrUpdateSubFacility(part);
        QVERIFY(!state.CheckForUpgradeInProgress(FacilityType::Stadium));
        // The roof is both building and at its highest level, so the search has to pass over it
        // and go on to the third part. The index 2 counts the skipped parts too, which keeps it
        // usable as a position in the whole list.
        parts[0]->IsMaxLevel = true;
        parts[0]->BuildingInProgress = true;
        parts[2]->BuildingInProgress = true;
        const auto upgrade = state.CheckForUpgradeInProgress(FacilityType::Stadium);
        QVERIFY(upgrade && upgrade->subFacility == parts[2]);
        QCOMPARE(upgrade->index, 2);
    }
    void replacesTheFacilityOfTheSameType() {
        FacilitiesState state;
        state.AddNewFacility(FacilityType::Stadium);
        state.AddNewFacility(FacilityType::Scouting);
        const auto next = std::make_shared<Facility>();
        next->FacilityType = FacilityType::Stadium;
        next->Level = 4;
        // The new stadium takes the slot of the old one, so the count stays 2 and the scouting
        // facility keeps index 1.
        state.AddFacility(next);
        QCOMPARE(state.GetData().Facilities.Count(), 2);
        QCOMPARE(state.GetData().Facilities[0], next);
        QCOMPARE(state.GetFacilityLevel(FacilityType::Stadium), 4);
        // The new stadium came without sub facilities, so even the first index has nothing.
        // Indices outside the lists give null as well.
        QCOMPARE(state.GetSubFacilityByIndex(0, 0), nullptr);
        QCOMPARE(state.GetSubFacilityByIndex(-1, 7), nullptr);
    }
    void namesWhatItDoesNotFind() {
        const LogRecorder log;
        FacilitiesState state;
        QCOMPARE(state.GetFacilityByType(FacilityType::NotSet), nullptr);
        QCOMPARE(state.FindSubFacility(FacilityType::Stadium, SubFacilityType::Stadium_Capacity), nullptr);
        // The two lookups above stay silent when they find nothing. GetFacilityLevel, asked for a
        // missing facility, answers 0 but names the type in the log.
        QCOMPARE(log.Count(LogLevel::Warn), 0);
        QCOMPARE(state.GetFacilityLevel(FacilityType::MedicalFacility), 0);
        QVERIFY(log.Has("Can't find facility of type: MedicalFacility"));
        QCOMPARE(Facility().GetSubFacilityByType(SubFacilityType::NotSet), nullptr);
        QVERIFY(log.Has("Can't find sub facility of type: NotSet"));
    }
    void readsTheSeatsWhateverTheGroupSign() {
        FacilitiesState state;
        // Without a stadium the capacity is 0, the same as for a text without digits below.
        QCOMPARE(state.GetStadiumCapacityAsInteger(), 0);
        const auto seats = Make(SubFacilityType::Stadium_Capacity, 1);
        state.AddNewFacility(FacilityType::Stadium)->AddOrUpdateSubFacility(seats);
        // The capacity arrives as text with the group sign of some locale: comma, point, narrow
        // no-break space, apostrophe or none. A plain number parser would take "12.500" for twelve
        // and a half.
        for (const char* text : {"12,500", "12.500", "12\u202f500", "12'500", "12500"}) {
            seats->ModifierCurrentValue = QString(text);
            QCOMPARE(state.GetStadiumCapacityAsInteger(), 12500);
        }
        seats->ModifierCurrentValue = QString("none");
        QCOMPARE(state.GetStadiumCapacityAsInteger(), 0);
    }
    void ratesAndPricesByLevels() {
        Facility facility;
        // No sub facilities means an average of 0 and no division by zero. With levels 3 and 5 it
        // becomes 8 / 2 = 4.
        QCOMPARE(facility.CalculateAverage(), 0.0f);
        facility.AddOrUpdateSubFacility(Make(SubFacilityType::Roof, 3));
        facility.AddOrUpdateSubFacility(Make(SubFacilityType::Floodlights, 5));
        QCOMPARE(facility.CalculateAverage(), 4.0f);
        // One price for each level from 0 to 10, so the list must keep eleven entries to match the
        // loop. The highest level still has a price.
        const std::vector prices{5, 28, 78, 160, 280, 441, 648, 905, 1215, 1581, 2007};
        for (int level = 0; level < 11; ++level)
            QCOMPARE(Make(SubFacilityType::Roof, level)->GetCostToForceUpgrade(), prices[level]);
    }
    void aCloneStandsApart() {
        FacilitiesState state;
        state.PopulateFakeData();
        const auto copy = state.GetDataAsClone();
        QCOMPARE(copy.Facilities.Count(), 5);
        const auto sponsorship = state.GetSubFacilityByType(FacilityType::FinancialZone, SubFacilityType::Sponsorship);
        // The start time is passed in, which makes the end exact: 1000 plus 20 seconds for this
        // part gives 1020.
        sponsorship->Upgrade(FromUnixSeconds(1000));
        QCOMPARE(sponsorship->BuildingEndTime.Get(), FromUnixSeconds(1020));
        // The copy was taken before the upgrade. If the clone had copied only the pointers, it
        // would show the building work begun on the live state.
        QVERIFY(!copy.Facilities[3]->SubFacilities[0]->BuildingInProgress);
        state.ResetData();
        QVERIFY(state.GetData().Facilities.IsEmpty());
    }
};
TEST_CLASS(FacilitiesStateTest);
#include "FacilitiesStateTest.moc"
