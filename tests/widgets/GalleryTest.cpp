#include "pictures.h"
#include "testing.h"

// Draws every page of the gallery. Whether it looks right is for people to say.
class GalleryTest : public QObject {
    Q_OBJECT

private slots:
    void draws_data() {
        QTest::addColumn<QVariantMap>("properties");
        QTest::newRow("Pieces") << QVariantMap();
        QTest::newRow("Squad") << QVariantMap();
        QTest::newRow("Squad-empty") << QVariantMap{{"players", 0}};
        QTest::newRow("Squad-waiting") << QVariantMap{{"waiting", true}};
        QTest::newRow("Inputs") << QVariantMap();
        QTest::newRow("Inputs-asking") << QVariantMap{{"asking", true}};
        QTest::newRow("Inputs-choosing") << QVariantMap{{"choosing", true}};
        QTest::newRow("Chrome") << QVariantMap();
        QTest::newRow("Chrome-menu") << QVariantMap{{"menuOpen", true}};
    }
    void draws() {
        QFETCH(QVariantMap, properties);
        const QString name = QTest::currentDataTag();
        for (const QSize size : {QSize(1280, 720), QSize(2400, 1080), QSize(900, 420)})
            SavePicture(QUrl("qrc:/Goalward/Gallery/" + name.section('-', 0, 0) + ".qml"), properties, name, size);
    }
};

TEST_CLASS(GalleryTest);
#include "GalleryTest.moc"
