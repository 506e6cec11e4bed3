/*
 * Checks the rules for a new club and for the sample user model. The club's validator depends on a
 * list of words that is shared by the whole run, so the test of its loading has to be the first
 * slot. After that the rules are run over a table of names, then through the path a form takes,
 * where one field at a time is checked and its error shown.
 */
#include "testing.h"
#include "validators/ClubCreationValidator.h"
#include "validators/RuleExtensions.h"
#include "validators/SampleModels.h"

// Qt runs the slots in the order of their declaration. A test placed above the first one that
// makes a ClubCreationValidator would load the list too early.
class ValidatorsTest : public QObject {
    Q_OBJECT

private slots:
    // First, as the list of words is loaded once in a run.
    void aListOfWordsThatCannotBeReadIsLeftOut() {
        const LogRecorder log;
        // Without a list the check lets each word through and gives one warning, so a club can
        // still be founded.
        QVERIFY(RuleExtensions::ProfanityCheck().holds("bum"));
        QCOMPARE(log.Count(LogLevel::Warn), 1);
        // Each of the four texts costs one error and none counts as a list. That shows in the next
        // step, where the validator can still load its own.
        for (const char* text : {" ", "%%%", "bnVsbA==", "eyJhIjoxfQ=="}) RuleExtensions::InitializeProfanityList(text);
        QCOMPARE(log.Count(LogLevel::Error), 4);
        ClubCreationValidator();
        QVERIFY(log.Has("Profanity list initialized with"));
        // The second validator finds the list in place and leaves it as it is.
        ClubCreationValidator();
        QVERIFY(log.Has("Profanity list is already initialized."));
    }
    // The failures are written as code, space, message, in the order in which the validator gives
    // them. A null name fails under the code "NotNull", the other rules under the name of the
    // field.
    void aNewClub_data() {
        QTest::addColumn<QString>("manager");
        QTest::addColumn<QString>("club");
        QTest::addColumn<QString>("stadium");
        QTest::addColumn<QStringList>("failures");
        const QString club = "Harbour FC", stadium = "The Quay", key = "club-creation-validation-";
        QTest::newRow("good") << "Zoë 2" << club << stadium << QStringList();
        QTest::newRow("untouched") << "" << club << stadium
                                   << QStringList{"ManagerName " + key + "empty", "ManagerName " + key + "minimum"};
        // A null QString is not the same as the empty one above: it breaks the rules for null and
        // for empty, but not the one for the minimum length.
        QTest::newRow("missing") << QString() << club << stadium
                                 << QStringList{"NotNull ManagerName is missing.", "ManagerName " + key + "empty"};
        // The limits themselves are still allowed: 15 letters for manager and club, 25 for the
        // stadium. The next row has one more in each field and fails in all three.
        QTest::newRow("longest") << QString(15, 'a') << QString(15, 'b') << QString(25, 'c') << QStringList();
        QTest::newRow("too long") << QString(16, 'a') << QString(16, 'b') << QString(26, 'c')
                                  << QStringList{"ManagerName " + key + "maximum", "ClubName " + key + "maximum",
                                                 "StadiumName " + key + "maximum"};
        // These scripts write vowels and tones as combining marks, which aren't letters to
        // Unicode. A rule for letters alone would refuse them.
        QTest::newRow("Thai") << QString::fromUtf8("ที่รัก") << QString::fromUtf8("हिन्दी") << stadium << QStringList();
        QTest::newRow("hyphen") << "Ann-Marie" << club << stadium << QStringList{"ManagerName " + key + "special"};
        QTest::newRow("foul") << "Shit" << "FC BOLLOCKS" << "Shit Park"
                              << QStringList{"ManagerName " + key + "manager-profanity",
                                             "ClubName " + key + "club-profanity", "StadiumName error"};
        // The words are looked for as whole words, so names that merely contain one pass.
        QTest::newRow("inside a word") << "Mishit" << "Scunthorpe" << "Cockerel Lane" << QStringList();
    }
    void aNewClub() {
        QFETCH(QString, manager);
        QFETCH(QString, club);
        QFETCH(QString, stadium);
        const LogRecorder log;
        ClubCreationValidationData data;
        data.managerName = manager, data.clubName = club, data.stadiumName = stadium;
        QStringList failures;
        for (const auto& failure : ClubCreationValidator().Validate(data))
            failures += failure.ErrorCode + ' ' + failure.ErrorMessage;
        // Compares with the "failures" column of the current row.
        QTEST(failures, "failures");
    }
    // CheckValidation checks the whole form but reports only on the named field. The empty stadium
    // is known to HasErrors after the first call, yet it is shown only when that field itself is
    // in hand.
    void onlyTheFieldInHandShowsItsError() {
        const LogRecorder log;
        ClubCreationValidator validator;
        QStringList shown;
        validator.showErrorDel = [&](const QString& message) { shown += message; };
        ClubCreationValidationData data;
        data.managerName = "Ada", data.stadiumName = "";
        validator.CheckValidation(data, "ClubName");
        QVERIFY(shown.isEmpty() && validator.HasErrors("StadiumName") && !validator.HasErrors("ClubName"));
        validator.CheckValidation(data, "StadiumName");
        QCOMPARE(shown, QStringList("club-creation-validation-empty"));
    }
    void aUser() {
        Models::User user;
        user.aliases = {"a", "b", "c", "d"};
        // Four aliases are one too many, and this is the only failure, so the other fields of a
        // fresh user pass.
        const auto failures = UserValidator().Validate(user);
        QCOMPARE(failures.size(), 1u);
        QCOMPARE(failures[0].ErrorMessage, "Aliases must be between 1 and 3 in size.");
        user.aliases.clear(), user.email = "@home";
        // Validation doesn't stop at the first broken rule: this user gets three failures at once.
        QCOMPARE(UserValidator().Validate(user).size(), 3u);
    }
};
TEST_CLASS(ValidatorsTest);
#include "ValidatorsTest.moc"
