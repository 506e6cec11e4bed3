/*
 * Checks how AssetLoaderService fetches pictures, keeps them on disk or in memory, turns bad ones
 * away and serves them to pages. Album joins the service to a temporary directory and to a
 * WebServer whose reply and status a test sets beforehand. Load waits for one picture by stepping
 * the loop, and Restart puts a new service on the same directory, so that what it knows afterwards
 * comes from files. The tests then compare pixels, the files left behind and the number of
 * requests that reached the server.
 */
#include "PageEngine.h"
#include "WebServer.h"
#include "pictures/AssetLoaderService.h"
#include "test_window.h"

namespace {

// Every pixel has the same colour, so the one at 0, 0 is enough to tell which picture came back.
QByteArray Picture(Qt::GlobalColor colour, const char* format = "png") {
    QImage image(8, 8, QImage::Format_RGB32);
    image.fill(colour);
    QByteArray file;
    // Writes straight into file. It isn't open yet, and save opens it for writing.
    QBuffer buffer(&file);
    image.save(&buffer, format);
    return file;
}

// The members are initialised in this order, and NewLoader uses those above loader, so loader has
// to stay below them. For the same reason it is destroyed before them.
struct Album {
    QTemporaryDir directory;
    DataFolder folder{directory.path()};
    Preferences preferences{folder};
    MainLoop loop;
    Clock clock;
    Localizer localizer{preferences};
    WebServer web;
    PageEngine pages{localizer};
    GameServerSettings server;
    std::shared_ptr<Downloads> downloads = MakeOwner<Downloads>(server);
    std::shared_ptr<PlayerState> players = MakeOwner<PlayerState>(clock, loop);
    std::shared_ptr<AssetLoaderService> loader = NewLoader();
    LogRecorder log;

    std::shared_ptr<AssetLoaderService> NewLoader() {
        return MakeOwner<AssetLoaderService>(loop, folder, preferences, *downloads, *players, pages);
    }
    // The game was closed and started again.
    void Restart() {
        // The old service has to be gone before the new one is made. A plain assignment would
        // build the new one first, and both would work in the same directory for a while.
        loader.reset();
        loader = NewLoader();
    }
    QImage Load(const QString& path, int id = 7, ImageType type = ImageType::Player) {
        return Await(loop, loader->LoadImage(id, type, web.Address(path)));
    }
    // The iterator promises no order. With more than one file, compare the number and look for
    // single names, as anotherAddressIsAnotherPicture does.
    QStringList Files() const {
        QStringList files;
        QDirIterator found(directory.path(), QDir::Files, QDirIterator::Subdirectories);
        while (found.hasNext()) files += QDir(directory.path()).relativeFilePath(found.next());
        return files;
    }
};

}  // namespace

class PicturesTest : public QObject {
    Q_OBJECT
private slots:
    void aPictureIsFetchedOnce() {
        Album a;
        a.web.reply = Picture(Qt::red);
        QCOMPARE(a.Load("/7.png").pixelColor(0, 0), QColor(Qt::red));
        QCOMPARE(a.Load("/7.png").pixelColor(0, 0), QColor(Qt::red));
        a.Restart();  // waits until it is saved
        QCOMPARE(a.Files(), QStringList("Images/0/Players/7.png"));
        // From here on the server would only fail, so the third picture has to come from the file.
        // The count of requests stays at 1 for all three loads.
        a.web.status = 500;
        QCOMPARE(a.Load("/7.png").pixelColor(0, 0), QColor(Qt::red));
        QCOMPARE(a.web.requests.size(), 1);
    }

    void anotherAddressIsAnotherPicture() {
        Album a;
        a.web.reply = Picture(Qt::red);
        a.Load("/old.png");
        a.Restart();
        a.web.reply = Picture(Qt::blue);
        // Player and type are the same as before, and only the address differs. The saved picture
        // of the old address must not be taken for the new one.
        QCOMPARE(a.Load("/new.png").pixelColor(0, 0), QColor(Qt::blue));
        a.Restart();
        QCOMPARE(a.Load("/new.png").pixelColor(0, 0), QColor(Qt::blue));
        // One request for each address; the load after the second restart was answered from the
        // file.
        QCOMPARE(a.web.requests.size(), 2);
        // An address under lic gets a file of its own beside the plain one. With the cup this
        // makes three files: 7.png, 7-lic.png and ContiComp/8.png.
        a.Load("/lic/new.png");
        a.Load("/cup.png", 8, ImageType::ContiComp);
        a.Restart();
        QCOMPARE(a.Files().size(), 3);
        QVERIFY(a.Files().contains("Images/0/Players/7-lic.png") && a.Files().contains("Images/0/ContiComp/8.png"));
    }

    void aPhotographIsKeptInMemoryOnly() {
        Album a;
        a.web.reply = Picture(Qt::red, "jpg");
        QVERIFY(!a.Load("/7.jpg").isNull() && !a.Load("/7.jpg").isNull());
        // The second load came from memory, since the restart below shows that nothing was
        // written.
        QCOMPARE(a.web.requests.size(), 1);
        a.Restart();
        QVERIFY(a.Files().isEmpty());
    }

    // A status of 0 marks a row in which no request may be sent at all.
    void whatIsNoPictureLeavesNone_data() {
        QTest::addColumn<QString>("path");
        QTest::addColumn<QByteArray>("reply");
        QTest::addColumn<int>("status");
        QTest::addColumn<QString>("why");
        QTest::newRow("refused") << "/7.png" << QByteArray() << 404 << "can't be fetched";
        QTest::newRow("text") << "/7.png" << QByteArray("<html>") << 200 << "is no picture";
        // Well-formed, and still refused: a vector drawing doesn't count as a picture.
        QTest::newRow("drawing") << "/7.png"
                                 << QByteArray("<svg xmlns='http://www.w3.org/2000/svg' width='8' height='8'/>") << 200
                                 << "is no picture";
        // Begins like a proper PNG and breaks off after 60 bytes, so looking at the start of the
        // file would not be enough.
        QTest::newRow("half") << "/7.png" << Picture(Qt::red).left(60) << 200 << "is no picture";
        // 10 << 20 is 10,485,760 bytes, above the limit of 8 MB, which is 8,388,608.
        QTest::newRow("10 MB") << "/7.png" << QByteArray(10 << 20, 'x') << 200 << "is larger than 8 MB";
        QTest::newRow("moving") << "/7.gif" << QByteArray() << 0 << "";
    }
    void whatIsNoPictureLeavesNone() {
        QFETCH(QString, path);
        QFETCH(QByteArray, reply);
        QFETCH(int, status);
        QFETCH(QString, why);
        Album a;
        a.web.reply = reply;
        a.web.status = status;
        QVERIFY(a.Load(path).isNull());
        QVERIFY2(a.log.Texts().join("\n").contains(why), qPrintable(a.log.Texts().join("\n")));
        // A picture that failed isn't asked for a second time within the same load.
        QCOMPARE(a.web.requests.size(), status ? 1 : 0);
        a.Restart();
        QVERIFY(a.Files().isEmpty());
    }

    void noAddressLeadsToThisDevice() {
        Album a;
        // A real picture, so that an empty result can only come from the address and not from the
        // content.
        const QString secret = a.folder.File("secret.png");
        ReplaceFile(secret, Picture(Qt::red));
        for (const QString& address : {"file://" + secret, secret, "../../" + secret})
            QVERIFY(Await(a.loop, a.loader->LoadImage(7, ImageType::Player, address)).isNull());
        a.Restart();
        // The file is still there, and no copy of it was made among the saved pictures.
        QCOMPARE(a.Files(), QStringList("secret.png"));
    }

    void thePlayerCanSwitchPicturesOff() {
        Album a;
        a.web.reply = Picture(Qt::red);
        // A stored 1 means off. Not even a request may go out then.
        a.preferences.Set("IMAGES", 1);
        QVERIFY(a.Load("/7.png").isNull());
        QVERIFY(a.web.requests.empty());
    }

    void pagesShowThem() {
        Album a;
        a.web.reply = Picture(Qt::red);
        const auto player = std::make_shared<Player>();
        player->PlayerInstanceId = 7;
        player->PhotoFileName = a.web.Address("/7.png");
        // PictureUrl is given only an id and a type below, and finds the address through this
        // player. Player 8 is never added, so there is no url for it.
        a.players->AddPlayer(player);
        TestWindow window;
        // The picture is 8 pixels high and the page asks for 4. The implicit height of 4 shows
        // that the requested size was respected.
        const QByteArray page = "Image { source: url; sourceSize.height: 4; property var url }";
        const auto& image = window.Show(a.pages, page, {{"url", a.loader->PictureUrl(7, ImageType::Player)}});
        // 1 is Image.Ready. The picture arrives while the loop runs, not within Show.
        WAIT_UNTIL(a.loop, image.property("status").toInt() == 1);
        QCOMPARE(image.property("implicitHeight").toReal(), 4.0);
        QCOMPARE(a.loader->PictureUrl(8, ImageType::Player), QString());
        // Testers see numbers in place of photos.
        QVERIFY(!Await(a.loop, a.loader->LoadImage(7, ImageType::Player, "GWD_12")).isNull());
    }

    void aClosedPageEndsItsTransfer() {
        Album a;
        // The request arrives and stays open, so the transfer is still under way when the page
        // closes.
        a.web.answers = false;
        {
            TestWindow window;
            window.Show(a.pages, "Image { source: url; property var url }",
                        {{"url", a.loader->PictureUrl(7, ImageType::Player, a.web.Address("/7.png"))}});
            // The request must have reached the server before the window goes, or there would be
            // no transfer to end. The window is destroyed at the end of this block.
            WAIT_UNTIL(a.loop, !a.web.requests.empty());
            QCOMPARE(a.web.Connections(), 1);
        }
        WAIT_UNTIL(a.loop, a.web.Connections() == 0);
    }
};
TEST_CLASS(PicturesTest);
#include "PicturesTest.moc"
