/*
 * Pins down the small helpers that turn enum values, server texts and numbers into what the
 * screens show, along with the seeded random generator and the daily login tracker. Most checks
 * sit at the edges: unknown enum values, malformed colours, empty lists, ties in rounding and the
 * turn of a day. Some helpers fall back to a default and log it while others throw, and the tests
 * fix which does what. Callers depend on that difference.
 */
#include "helpers/Helpers.h"

#include "TextTable.h"
#include "helpers/DailyLoginTracker.h"
#include "helpers/HelperNumbers.h"
#include "helpers/HelperTexts.h"
#include "helpers/Nationality.h"
#include "helpers/PlayerPosition.h"
#include "helpers/cRand.h"
#include "settings/GlobalSettings.h"
#include "testing.h"

using namespace Helpers;
using GWDConstants::Nationality;
using GWDConstants::PlayerAttributeType;

class HelpersTest : public QObject {
    Q_OBJECT

private slots:
    void labelsShowPlainWords() {
        // Known tags vanish and the line break tag becomes a real one, but the "<3" in the club
        // name is no tag and has to stay.
        QCOMPARE(HelperStrings::PlainText("for <sprite=5>316K<br>by <3 FC, <color=red>now</color>"),
                 "for 316K\nby <3 FC, now");
    }
    void positionsHaveCodesAndNames() {
        // Positions are bit flags, and one code can cover several: 112 is 16 + 32 + 64.
        QCOMPARE(int(StringToPosition("DM")), 112);
        // Codes are matched with their case, so lower-case "gk" falls back to ANY.
        QCOMPARE(StringToPosition("gk"), PlayerPosition::ANY);
        // 8176 is 8192 - 16, the nine bits from 16 to 4096. Right is every third bit instead: 8 +
        // 64 + 512 + 4096 + 32768 = 37448.
        QCOMPARE(int(PlayerPosition::AnyMid), 8176);
        QCOMPARE(int(PlayerPosition::Right), 37448);
        // Def is a group and not a single position, so it has no name of its own.
        QCOMPARE(PositionToLocalizationString(PlayerPosition::Def), "N/A");
        // One shared bit is enough: MC fits Mid although DL does not.
        QVERIFY(Plays(PlayerPosition::DL | PlayerPosition::MC, PlayerPosition::Mid));
    }
    // Every key that these helpers and the left menu give has its text.
    void everyKeyHasAText() {
        const TextTable texts;
        std::vector<QString> keys;
        for (const auto type : EnumValues<PlayerAttributeType>()) keys.push_back(GetAttributeLocalizationKey(type));
        for (const auto type : EnumValues<GWDConstants::CompetitionType>())
            keys.push_back(GetCompetitionTypeLocalizationString(type));
        for (const auto screen : EnumValues<UIConstants::ScreenViewID>()) keys.push_back(GetScreenTitle(screen));
        keys.push_back(GetModalTitle(UIConstants::ModalViewID::PlayerProfileModal));
        // Doubling visits the sixteen single flags, 1 to 32768, and skips the combined ones, which
        // have no name.
        for (int position = 1; position <= 32768; position *= 2)
            keys.push_back(PositionToLocalizationString(PlayerPosition(position)));
        for (const auto& row : GlobalSettingsScriptable().defaultLeftMenuItems) {
            keys.push_back(row.translationKey);
            for (const auto& option : row.subOptions) keys.push_back(option.translationKey);
        }
        // An empty key stands for no label and passes. The key is the failure message, so the
        // missing text can be found.
        for (const auto& key : keys) QVERIFY2(key.isEmpty() || texts.Has(key), qPrintable(key));
    }
    void attributesAndNamesAreAbbreviatedAndParted() {
        // The GK_ prefix goes first and then three letters are kept, or else this would not be
        // "ONE".
        QCOMPARE(AbbreviatePlayerAttribute(PlayerAttributeType::GK_OneOnOnes), "ONE");
        QCOMPARE(AbbreviatePlayerAttribute(PlayerAttributeType::Penalties), "PEN");
        QCOMPARE(AbbreviatePlayerAttribute(PlayerAttributeType::NotDefined), "NotDefined");
        // A value outside the enum is shown as its number, whereas asking for its localization key
        // throws.
        QCOMPARE(AbbreviatePlayerAttribute(PlayerAttributeType(99)), "99");
        QVERIFY_THROWS_EXCEPTION(std::out_of_range, GetAttributeLocalizationKey(PlayerAttributeType(32)));
        QCOMPARE(FormatName("GK_Handling", "GK_"), "Handling");
        // With no prefix to remove, a space goes before each capital but the first, which also
        // parts the G from the K.
        QCOMPARE(FormatName("GK_Handling", ""), "G K_ Handling");
    }
    void ordinals() {
        QStringList texts;
        // 11, 12, 13 and 111 take "th" in spite of their last digit, while 21 and 101 follow it.
        for (const int place : {0, 1, 2, 3, 4, 11, 12, 13, 21, 101, 111}) texts << AppendToPosition(place);
        QCOMPARE(texts.join(' '), "0th 1st 2nd 3rd 4th 11th 12th 13th 21st 101st 111th");
    }
    void coloursFromTheServerNeverFail() {
        const LogRecorder log;
        // The alpha pair comes last, and 80 in hex is 128. The hash sign may be left out.
        QCOMPARE(HexToColour("#FF000080"), QColor(255, 0, 0, 128));
        QCOMPARE(HexToColour("00FF00"), QColor(0, 255, 0));
        QCOMPARE(log.Count(LogLevel::Warn), 0);
        // Empty, too short, not hexadecimal and a colour name: each gives white and one warning,
        // which makes the four counted below.
        for (const char* text : {"", "#12", "#GGGGGG", "green"}) QCOMPARE(HexToColour(text), QColor(Qt::white));
        QCOMPARE(log.Count(LogLevel::Warn), 4);
    }
    void countries() {
        QCOMPARE(NationalityToCountryCode(Nationality::Unknown), "");
        QCOMPARE(NationalityToCountryCode(Nationality::SolomonIslands), "SLB");
        QCOMPARE(ConvertToCountryString(Nationality::Nigerien), "Niger");
        QCOMPARE(ConvertToNationalityString(Nationality::Curacaoan), "Curaçaoan");
        // 180 lies past the last nationality. The nationality text is then empty, but the country
        // lookup throws.
        QCOMPARE(ConvertToNationalityString(Nationality(180)), "");
        QVERIFY_THROWS_EXCEPTION(std::out_of_range, ConvertToCountryString(Nationality(180)));
        for (const auto nationality : EnumValues<Nationality>()) {
            const QString country = ConvertToCountryString(nationality);
            QCOMPARE(country, country.trimmed());
        }
    }
    void theSameSeedGivesTheSameChoices() {
        const auto draws = [](int seed, int count) {
            cRand random(seed);
            std::vector<int> all(count);
            std::ranges::generate(all, [&] { return random.Next(); });
            return all;
        };
        // This is the known check value of the minimal standard generator (multiplier 16807,
        // modulus 2147483647) after 10000 steps from seed 1. A change to the arithmetic would
        // alter choices that are meant to repeat for a seed.
        QCOMPARE(draws(1, 10000).back(), 1043618065);
        // Zero would stay zero for ever under multiplication, so the sequence goes on with 1 after
        // it. The seed 2147483647 equals the modulus and behaves the same.
        QCOMPARE(draws(0, 4), (std::vector{0, 1, 16807, 282475249}));
        QCOMPARE(draws(2147483647, 2), (std::vector{0, 1}));
        // Negative seeds are brought into the range: 2147483647 - 16807 = 2147466840.
        QCOMPARE(draws(-1, 3), (std::vector{2147466840, 1865008398, 524833574}));
        QVERIFY(draws(std::numeric_limits<int>::min(), 1)[0] > 0);
        // The first draw of seed 1 is 16807, which leaves 1 when divided by 3 and so picks index
        // 1. Float shows the same draw as 0.016807.
        QCOMPARE(cRand(1).list(std::vector<QString>{"a", "b", "c"}), "b");
        QCOMPARE(cRand(1).Float(), 0.016807f);
        const LogRecorder log;
        QCOMPARE(cRand(1).list(std::vector<QString>()), "");
        QVERIFY(log.Has("Zero length list in rand.list()?"));
    }
    void numbersKeepToTheirRange() {
        // A tie goes to 2 here and not up to 3. The next value, 2^24 + 1, does not fit a float, so
        // the helper has to work in double; 1e12 is held at the largest int.
        QCOMPARE(HelperFloats::RoundToInt(2.5), 2);
        QCOMPARE(HelperFloats::RoundToInt(16777217), 16777217);
        QCOMPARE(HelperFloats::RoundToInt(1e12), std::numeric_limits<int>::max());
        // 25 lies beyond the source range 10 to 20 and would map to 150, so the result is held at
        // 100.
        QCOMPARE(HelperFloats::ValueMapper(25, 10, 20, 0, 100), 100.f);
        QCOMPARE(HelperInt::TryParse(" 42 ", 7), 42);
        QCOMPARE(HelperInt::TryParse("4.2", 7), 7);
        QCOMPARE(HelperVectors::AngleBetweenVector2({0, 1}, {1, 0}), -90.);
    }
    void aDayCountsOnce() {
        const LogRecorder log;
        const QTemporaryDir home;
        Preferences preferences(DataFolder{home.path()});
        SetClock clock(FromUnixSeconds(1766447940));  // 23:59 UTC
        // The zone is fixed because the tracker counts calendar days: two minutes later it is
        // 00:01 of the next day in UTC, which need not be so in the zone of the machine.
        clock.zone = QTimeZone::utc();
        DailyLoginTracker tracker(preferences, clock);
        tracker.TrackDailyLogin();
        tracker.TrackDailyLogin();
        tracker.TrackDailyRewardClaimed();
        QCOMPARE(tracker.GetLoginCount(), 1);
        QVERIFY(tracker.HasClaimedRewardsToday());
        clock.now += std::chrono::minutes(2);
        QVERIFY(!tracker.HasLoggedInToday() && !tracker.HasClaimedRewardsToday());
        tracker.TrackDailyLogin();
        QCOMPARE(tracker.GetLoginCount(), 2);
    }
};
TEST_CLASS(HelpersTest);
#include "HelpersTest.moc"
