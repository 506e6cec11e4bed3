/*
 * Checks what a player's data says when asked: short names, absence, retirement, ownership, group
 * ratings, injury texts and development for a fixture. The slots build their own objects, so
 * nothing passes from one to the next. Where time matters, it is handed in as an offset from one
 * fixed moment, so the results don't depend on the clock. The slot ending in _data fills a table,
 * and Qt Test runs namesAreShortened once for each of its rows.
 */
#include "players/Player.h"

#include "TextTable.h"
#include "players/PlayerDevelopmentDelta.h"
#include "testing.h"

using namespace std::chrono_literals;
using GWDConstants::AttributeGroupType;
using GWDConstants::PlayerAttributeType;

static const Moment now = FromUnixSeconds(1798000000);

class PlayerTest : public QObject {
    Q_OBJECT

private slots:
    void namesAreShortened_data() {
        QTest::addColumn<QString>("forename");
        QTest::addColumn<QString>("surname");
        QTest::addColumn<QString>("shortName");
        QTest::addColumn<QString>("shortened");
        QTest::addColumn<QString>("limitedToSix");
        // The limit counts the characters kept before the two dots: K.Stone has seven, so K.Ston
        // stays and the dots follow.
        QTest::newRow("both names") << "Kevin" << "Stone" << "K. Stone" << "K.Stone" << "K.Ston..";
        QTest::newRow("surname alone") << "" << "Stone" << "Stone" << "Stone" << "Stone";
        // The E and its combining accent are two code units but one visible character, so the
        // initial has to take both. The shortened name is then six units long and isn't cut.
        QTest::newRow("of several code units")
            << "E\u0301ric" << "Roc" << "E\u0301. Roc" << "E\u0301.Roc" << "E\u0301.Roc";
        // The escape takes eight hex digits, so the d is a second letter. The first letter is a
        // surrogate pair, and half of it would be no character at all.
        QTest::newRow("outside the first plane")
            << "\U0001D504d" << "Li" << "\U0001D504. Li" << "\U0001D504.Li" << "\U0001D504.Li";
    }
    void namesAreShortened() {
        QFETCH(QString, forename);
        QFETCH(QString, surname);
        Player player;
        player.Forename = forename;
        player.Surname = surname;
        QTEST(player.GetShortName(), "shortName");
        QTEST(player.GetShortenedFullName(), "shortened");
        QTEST(player.GetShortenedFullNameWithLimit(6), "limitedToSix");
    }
    void aPlayerIsAbsentWithoutContractOrWhileSuspended() {
        Player player;
        QVERIFY(player.IsOutOfContract(now));
        player.Contract.emplace();
        QVERIFY(!player.IsAbsent(now));  // a contract that names no end
        // The end itself still belongs to the contract: the player is present at now and absent
        // one millisecond later.
        player.Contract->ContractExpiresAt = now;
        QVERIFY(!player.IsAbsent(now));
        QVERIFY(player.IsAbsent(now + 1ms));
        player.AddInjury();
        // An injury alone doesn't make a player absent; the suspension below does.
        QVERIFY(player.IsInjured() && !player.IsAbsent(now));
        player.Statuses.Status.Suspension.Set(true, now, now + 24h);
        QVERIFY(player.IsAbsent(now));
        player.RemoveSuspension(now);
        player.RemoveInjury();
        QVERIFY(!player.IsAbsent(now) && !player.IsInjured());
    }
    void retirementAndOwner() {
        Player player;
        QVERIFY(!player.IsRetired(now));
        player.RetirementDate = now;
        // Retiring begins at the very moment of the date, not after it.
        QVERIFY(player.IsRetiring(now) && !player.IsRetiring(now - 1ms));
        QVERIFY(!player.isOwned());
        // Ownership goes by whether an id is set, whatever its text, and ends when the optional is
        // emptied.
        player.OwnerId = QString("");
        QVERIFY(player.isOwned());
        player.OwnerId = std::nullopt;
        QVERIFY(!player.isOwned());
    }
    void attributeGroupsHaveAMean() {
        Player player;
        auto& attributes = player.Attributes;
        attributes.Corners = 70;
        attributes.Freekicks = 71;
        attributes.Penalties = 73;
        attributes.Pace = 60;
        attributes.Stamina = 61;
        attributes.Strength = 62;
        attributes.WorkRate = 63;
        // The second argument keeps the fraction: 70 + 71 + 73 is 214, a third of which is 71.33,
        // and without it the rating is 71.
        QCOMPARE(player.GetAttributeGroupingRating(AttributeGroupType::SetPieces, false), 71.f);
        QCOMPARE(player.GetAttributeGroupingRating(AttributeGroupType::SetPieces, true), 214.f / 3);
        // The sum is 60 + 61 + 62 + 63 = 246, and a quarter of it is 61.5.
        QCOMPARE(player.GetAttributeGroupingRating(AttributeGroupType::PhysicalOutfield, true), 61.5f);
        QCOMPARE(player.GetAttributeGroupingRating(AttributeGroupType::PhysicalGk, false), 61.f);
        QVERIFY_THROWS_EXCEPTION(std::out_of_range, player.GetAttributeGroupingRating(AttributeGroupType(7), true));
    }
    void attributesAreFoundByType() {
        PlayerAttributes attributes;
        // Addresses are compared, since two untouched attributes could be equal in value and hide
        // a mix-up.
        QCOMPARE(&attributes.GetAttributeByType(PlayerAttributeType::LongShots), &attributes.Longshots);
        QCOMPARE(&attributes.GetAttributeByType(PlayerAttributeType::FreeKicks), &attributes.Freekicks);
        QCOMPARE(&attributes.GetAttributeByType(PlayerAttributeType::Penalties), &attributes.Penalties);
        QVERIFY_THROWS_EXCEPTION(std::out_of_range, attributes.GetAttributeByType(PlayerAttributeType::NotDefined));
        QVERIFY_THROWS_EXCEPTION(std::out_of_range, attributes.GetAttributeByType(PlayerAttributeType(32)));
    }
    void anInjurySaysWhatItIsAndHowLongItTakes() {
        TextTable texts;
        Injury injury;
        QCOMPARE(injury.GetInjuryTypeLocKey(), "");
        for (const auto type : EnumValues<InjuryTypes>()) {
            injury.InjuryType = type;
            // A type added to the enum needs an English text too, or this fails; None is let off.
            QVERIFY(type == InjuryTypes::None || texts.Has(injury.GetInjuryTypeLocKey()));
        }
        QCOMPARE(injury.GetRemainingText(texts, now), "-");
        // Hours are rounded up, so 192 minutes, or 3.2 hours, read 4 h, and time already past
        // reads 0 h. Days appear once a full day is left: a millisecond less still reads 24 h, not
        // 1 d 0 h.
        const std::pair<Span, const char*> cases[] = {{-5h, "0 h"},     {30min, "1 h"},      {192min, "4 h"},
                                                      {29h, "1 d 5 h"}, {24h - 1ms, "24 h"}, {48h, "2 d 0 h"},
                                                      {75h, "3 d 3 h"}};
        for (const auto& [left, text] : cases) {
            injury.Expiry = now + left;
            QCOMPARE(injury.GetRemainingText(texts, now), text);
        }
    }
    void eachFixtureHasOneDevelopment() {
        Player player;
        const auto second = std::make_shared<PlayerDevelopmentDelta>();
        player.AddDevelopmentHistory("7", std::make_shared<PlayerDevelopmentDelta>());
        // The same fixture again replaces its entry, so the count stays at one and the later
        // object is kept.
        player.AddDevelopmentHistory("7", second);
        QCOMPARE(player.FixtureDevelopmentDelta.Count(), 1);
        QCOMPARE(player.FixtureDevelopmentDelta["7"], second);
    }
};
TEST_CLASS(PlayerTest);
#include "PlayerTest.moc"
