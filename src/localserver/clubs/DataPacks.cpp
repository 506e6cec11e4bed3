/*
 * Lists data packs, takes in the addresses of new ones and serves two packs and the photos itself.
 * The data_packs table holds just names, addresses and ratings; the contents of the two packs and
 * the pictures are worked out from the footballers' ids at each call. Stock fills an empty table
 * at the opening. The paths it gives for the default and nickname packs, and the photo path in
 * NicknamePack, must agree with the routes in AddDataPacks.
 */
#include "clubs/DataPacks.h"

#include "ServerDataPacks.h"
#include "clubs/Footballers.h"
#include "clubs/PlayerNames.h"

#include <QBuffer>
#include <QPainter>

using ServerTypes::DataPackRootobject;

namespace {
struct Search {
    QString search;
    int limit = 20, start = 0;
    template <class V> void Fields(V& v) { v("search", search), v("limit", limit), v("start", start); }
};
}  // namespace

// The best first.
static ServerTypes::DataPackMetaResponse ListPacks(Call& call, const Search& search) {
    ServerTypes::DataPackMetaResponse page;
    // Counts the packs that match, not the rows, so start and limit apply to the filtered list and
    // total covers all its pages. With start 40 and limit 20, places 40 to 59 go on the page.
    int place = 0;
    for (const auto& [id, name, address, rating] : call.world.db.Rows<int, QString, QString, int>(
             "SELECT id, name, address, rating FROM data_packs ORDER BY rating DESC, id")) {
        if (!name.contains(search.search, Qt::CaseInsensitive)) continue;
        if (place >= search.start && place < search.start + std::clamp(search.limit, 0, 100))
            page.datapacks.push_back(
                {id, address.startsWith('/') ? call.world.address + address : address, name, rating});
        ++place;
    }
    page.total = place;
    return page;
}

namespace {
struct Upload {
    QString name, url;
    template <class V> void Fields(V& v) { v("name", name), v("url", url); }
};

struct UploadReply {
    QString Message;
    int Code;
    template <class V> void Fields(V& v) { v("Message", Message), v("Code", Code); }
};
}  // namespace

// Tells of bad input by the Code in its reply, not by a Refusal. The new id is one above the
// highest, but at least 101: after the three packs of Stock it is max(100, 3) + 1 = 101, then 102.
// The inner max goes over the rows, the outer one compares two values.
static UploadReply TakeUpload(Call& call, const Upload& upload) {
    const QUrl url(upload.url, QUrl::StrictMode);
    if (upload.name.trimmed().isEmpty() || upload.name.size() > 100) return {"A pack needs a name.", 400};
    if (!url.isValid() || url.host().isEmpty() || !url.scheme().startsWith("http"))
        return {"This is no web address.", 400};
    // The game knows some small ids as its own packs.
    call.world.db.Run(
        "INSERT INTO data_packs (id, name, address, rating) SELECT max(100, max(id)) + 1, ?, ?, 0 FROM data_packs",
        upload.name.trimmed(), upload.url);
    return {"Thank you!", 200};
}

static DataPackRootobject DefaultPack(Call&) {
    DataPackRootobject pack;
    auto& players = pack.PlayerData.emplace();
    for (int id = 1; id <= footballers; ++id) {
        const auto name = NameOf(id);
        players.push_back({id, name.forename, name.surname, ""});
    }
    return pack;
}

static DataPackRootobject NicknamePack(Call&) {
    // One for each place in a squad, but not the same for all keepers.
    static constexpr const char* nicknames[] = {
        "the Wall",     "Two Left Feet", "Slippers",    "the Professor", "Thunderboots", "Half-Time", "the Ferry",
        "Chalk",        "Old Faithful",  "Corner Flag", "the Postman",   "Wet Grass",    "Shin Pads", "the Umbrella",
        "Extra Time",   "Cold Tea",      "the Plumber", "Long Throw",    "Muddy Knees",  "Last Bus",  "the Whistle",
        "Sunday Roast", "Offside",       "the Milkman", "Lucky Socks"};
    // Each run of 25 ids uses every nickname once, and the next run is shifted by 7 more: id 1
    // gets index 1, Two Left Feet, but id 26 gets (26 + 1 * 7) % 25 = 8, Old Faithful. As 7 and 25
    // share no factor, the shift repeats only after 25 runs.
    constexpr int size = std::size(nicknames);
    DataPackRootobject pack;
    auto& players = pack.PlayerData.emplace();
    for (int id = 1; id <= footballers; ++id)
        // Each world has them: the pack may be kept for longer than this one has its port.
        players.push_back({id, NameOf(id).forename, nicknames[(id + (id - 1) / size * 7) % size],
                           QString("/datapacks/photos/%1.png").arg(id)});
    return pack;
}

// A picture from a photo booth: someone in front of a curtain.
static QByteArray Photo(Call& call) {
    // Of 17.png this leaves 17. What is no number becomes 0, which the range check refuses.
    const int id = call.id.section('.', 0, 0).toInt();
    if (id < 1 || id > footballers) throw Refusal(404, "there is no such photo");
    // Seeded with the id, so that a footballer looks the same at each call. The colours are picked
    // in the order of the code: a further pick in between changes those after it.
    RandomSource dice{quint64(id)};
    const auto colour = [&](std::initializer_list<const char*> names) { return QColor(dice.Pick(std::vector(names))); };
    QImage image(128, 128, QImage::Format_RGB32);
    image.fill(colour({"#f2c14e", "#7fb7be", "#d3f3ee", "#dd6e42", "#9fa8da"}));
    QPainter painter(&image);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(Qt::NoPen);
    const auto oval = [&](const QColor& fill, int x, int y, int width, int height) {
        painter.setBrush(fill);
        painter.drawEllipse(x, y, width, height);
    };
    const auto skin = colour({"#f3d2b3", "#d9a066", "#a86b3c", "#6b4226"});
    // Painted from back to front: shoulders, hair, neck, face. The face leaves 12 pixels of hair
    // on top and 4 at each side. The shoulders would reach down to 172 and are cut off at the
    // edge, at 128.
    oval(colour({"#0f5943", "#22407f", "#a4343a", "#3b2a5a"}), 8, 92, 112, 80);
    oval(colour({"#20150f", "#5a3825", "#c98f3c", "#8d8d8d"}), 36, 14, 56, 60);
    oval(skin, 52, 72, 24, 34);
    oval(skin, 40, 26, 48, 62);
    painter.end();
    QBuffer png;
    image.save(&png, "PNG");
    return png.data();
}

static void Stock(World& world) {
    // A single row is enough to skip this, so nothing is added twice, but a pack added below won't
    // reach a database that has some already.
    if (world.db.Value<int>("SELECT 1 FROM data_packs")) return;
    const auto add = [&](const char* name, const char* address, int rating) {
        world.db.Run("INSERT INTO data_packs (name, address, rating) VALUES (?, ?, ?)", name, address, rating);
    };
    add("Goalward default", "/datapacks/packs/default.json", 5);
    add("Sunday league nicknames", "/datapacks/packs/nicknames.json", 4);
    add("Lost and never found", "/datapacks/packs/lost.json", 1);  // nothing lies there
}

void AddDataPacks(Calls& calls) {
    calls.Table(
        "CREATE TABLE IF NOT EXISTS data_packs (id INTEGER PRIMARY KEY, name TEXT NOT NULL, address TEXT NOT NULL, "
        "rating INTEGER NOT NULL)");
    calls.AtOpening(Stock);
    calls.Add("POST /datapacks/v1/RetrieveDatapackList", ListPacks, Door::Open);
    calls.Add("POST /datapacks/v1/SearchDatapacks", ListPacks, Door::Open);
    calls.Add("GET /datapacks/packs/default.json", DefaultPack, Door::Open);
    calls.Add("GET /datapacks/packs/nicknames.json", NicknamePack, Door::Open);
    calls.Add("GET /datapacks/photos/{id}", Photo, Door::Open);
    calls.Add("POST /api/uploadDatapack", TakeUpload);
}
