// The cache of remote pictures: a second request has to be answered from memory, and memory has to stay small.
#include "PageEngine.h"
#include "log.h"
#include "pictures/AssetLoaderService.h"
#include "ratio.h"

#include <QGuiApplication>
#include <QTemporaryDir>

namespace {

// At 4 bytes a pixel, 512 x 512 makes 1 MB each.
constexpr int count = 300, side = 512;  // 300 MB as pictures

QString Address(int id) { return QString("https://photos.example/%1.png").arg(id); }

struct Album {
    Album() {
        QImage picture(side, side, QImage::Format_RGB32);
        for (int id = 0; id < count; ++id) {
            // The hue is the number itself, which is valid as long as count stays at or below 360.
            picture.fill(QColor::fromHsv(id, 200, 200));
            picture.setText("Address", Address(id));
            QDir().mkpath(QFileInfo(Path(id)).absolutePath());
            picture.save(Path(id));
        }
    }
    // The tasks end while the loop, the folder and whatever else the loader was given still exist.
    ~Album() { loader.EndTasks(); }
    QString Path(int id) const { return folder.File(QString("Images/0/Players/%1.png").arg(id)); }
    // Waits for the picture, as the task only gets on while the loop is stepped here. Take writes
    // into a local variable, so this must not return before the task is done.
    QImage Load(int id) {
        QImage loaded;
        auto take = Take(&loaded, loader.LoadImage(id, ImageType::Player, Address(id)));
        while (!take.IsDone()) loop.Step();
        return loaded;
    }
    static Task<> Take(QImage* to, Task<QImage> from) { *to = co_await from; }

    QTemporaryDir directory;
    DataFolder folder{directory.path()};
    Preferences preferences{folder};
    MainLoop loop;
    Clock clock;
    Localizer localizer{preferences};
    PageEngine pages{localizer};
    GameServerSettings server;
    Downloads downloads{server};
    PlayerState players{clock, loop};
    AssetLoaderService loader{loop, folder, preferences, downloads, players, pages};
};

double MemoryInUse() {
    // The second number is the resident memory in pages, taken as 4,096 bytes each: 2,560 pages
    // are 10 MB. If the file can't be opened, the answer is 0.
    QFile file("/proc/self/statm");
    if (!file.open(QFile::ReadOnly)) return 0;
    return file.readAll().split(' ').value(1).toDouble() * 4096 / (1 << 20);
}

// The ratio is to reading the file and decoding it.
void SecondRequest(benchmark::State& state) {
    Album album;
    // Outside the timing, so that each measured call is at least the second one for this picture.
    album.Load(0);
    CompareTimes(
        state, [&] { benchmark::DoNotOptimize(album.Load(0)); },
        [&] { benchmark::DoNotOptimize(QImage(album.Path(0))); });
}
BENCHMARK(SecondRequest)->Iterations(50);

void Memory(benchmark::State& state) {
    Album album;
    // What the first load sets up counts as memory before. The loop then drops each picture at
    // once, so the growth is what stays behind in the process.
    album.Load(0);
    const double before = MemoryInUse();
    for (auto _ : state)
        for (int id = 0; id < count; ++id) album.Load(id);
    state.counters["MB"] = MemoryInUse() - before;
}
BENCHMARK(Memory)->Iterations(1)->Unit(benchmark::kMillisecond);

}  // namespace

int main(int argc, char** argv) {
    const QGuiApplication app(argc, argv);
    const auto silence = Logger::AddOutput([](auto&, auto&) {});
    benchmark::Initialize(&argc, argv);
    benchmark::RunSpecifiedBenchmarks();
}
