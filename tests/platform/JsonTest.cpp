/*
 * Checks how records turn into JSON text and back, and how they are cloned. A record's Fields
 * template hands each key and member to a visitor, so the keys and options stand in one place.
 * FromJsonText throws at a misfit, whereas a JsonReader with a callback reports it, keeps the
 * member's default and reads on.
 */
#include "json.h"
#include "testing.h"

namespace {

NAMED_ENUM(Colour, int, Red, Green = 5, Blue);

struct Address {
    QString Street;
    template <class V> void Fields(V& v) { v("street", Street); }
};
struct Person {
    QString Name = "nobody";
    int Age = 18;
    qint64 Born = 0;
    float Height = 0;
    std::optional<QString> Note;
    std::shared_ptr<Address> Home, Work;
    std::vector<int> Marks;
    OrderedMap<QString, double> Scores;
    Colour Eyes = Colour::Red, Hair = Colour::Red;
    Moment Seen = noMoment;
    Reactive<int> Mood = 1;
    template <class V> void Fields(V& v) {
        // OmitNull leaves an empty note or work out of the text. ByName writes hair as "Blue",
        // while eyes goes out as its number, 5 for Green.
        v("name", Name), v("age", Age), v("born", Born), v("height", Height), v("note", Note, OmitNull),
            v("home", Home), v("work", Work, OmitNull), v("marks", Marks), v("scores", Scores), v("eyes", Eyes),
            v("hair", Hair, ByName), v("seen", Seen), v("mood", Mood);
    }
};

}  // namespace

class JsonTest : public QObject {
    Q_OBJECT

private slots:
    void aRecordComesBackAsItWasWritten() {
        // 9007199254740993 is 2^53 + 1, which a double cannot hold, so born must stay an integer
        // throughout. Scores has b before a, which a sorting map would swap.
        const QByteArray text =
            R"({"name":"Zoë","age":30,"born":9007199254740993,"height":1.8E0,"home":{"street":""},"marks":[3,1],)"
            R"("scores":{"b":2E0,"a":1.5E0},"eyes":5,"hair":"Blue","seen":"2026-12-22T19:20:00.000Z","mood":{"value":4}})";
        const auto person = FromJsonText<Person>(text);
        QCOMPARE(person.Hair, Colour::Blue);
        QCOMPARE(person.Scores.begin()->first, "b");
        QCOMPARE(ToJsonText(person), text);
    }
    void absentNullAndOddValues() {
        const auto person = FromJsonText<Person>(
            R"({"unknown":[{}],"AGE":"42","born":"7","note":null,"home":null,"height":null,"seen":"2026-01-01T00:00:00"})");
        QCOMPARE(person.Name, "nobody");
        QCOMPARE(person.Age, 42);  // whatever the case of the key
        QCOMPARE(person.Born, 7);
        QVERIFY(!person.Home && !person.Note);
        // A time without a zone counts as UTC.
        QCOMPARE(ToUnixSeconds(person.Seen), 1767225600);
        QVERIFY(FromJsonText<Person>(R"({"name":null})").Name.isNull());
    }
    void misfitsFailOrAreLeftOut_data() {
        // The good name after each misfit shows that reading goes on. 3000000000 is above the int
        // limit of 2147483647.
        QTest::addColumn<QByteArray>("text");
        for (const char* text :
             {R"({"age":"old","name":"x"})", R"({"age":1.5,"name":"x"})", R"({"age":3000000000,"name":"x"})",
              R"({"marks":{},"name":"x"})", R"({"hair":"Pink","name":"x"})", R"({"seen":"soon","name":"x"})"})
            QTest::newRow(text) << QByteArray(text);
    }
    void misfitsFailOrAreLeftOut() {
        QFETCH(QByteArray, text);
        QVERIFY_THROWS_EXCEPTION(JsonError, FromJsonText<Person>(text));
        int misfits = 0;
        Person person;
        JsonReader([&](const QString&) { ++misfits; }).Read(ParseJson(text), person);
        QCOMPARE(person.Name, "x");
        QCOMPARE(person.Age, 18);
        QCOMPARE(misfits, 1);
        QVERIFY_THROWS_EXCEPTION(JsonError, ParseJson("{\"half\":"));
    }
    void aDeepCopySharesNothing() {
        Person person;
        // One Address serves both members, and the clone keeps that: a change through copy.Home
        // shows in copy.Work.
        person.Home = person.Work = std::make_shared<Address>(Address{"Quay"});
        int heard = 0;
        const auto listening = person.Mood.Subscribe([&](int) { ++heard; });
        auto copy = DeepClone(person);
        copy.Home->Street = "Hill";
        copy.Mood = 9;
        QCOMPARE(person.Home->Street, "Quay");
        QCOMPARE(copy.Work->Street, "Hill");
        // The one call came from subscribing; setting copy.Mood adds none.
        QCOMPARE(heard, 1);
    }
};
TEST_CLASS(JsonTest);
#include "JsonTest.moc"
