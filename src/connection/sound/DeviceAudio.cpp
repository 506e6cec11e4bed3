#include "DeviceAudio.h"

#include "log.h"

#include <QAudioSink>
#include <QFile>
#include <QGuiApplication>
#include <QHash>
#include <QMediaDevices>
#include <QTimer>
#include <QWindow>

namespace {

// As tools/sounds.py writes them.
constexpr int rate = 22050, bytesOfSecond = rate * 2, header = 44;

QByteArray Load(const QString& clip) {
    QFile file(":/sounds/" + clip + ".wav");
    if (!file.open(QFile::ReadOnly)) EngineLog.Error("There is no sound " + clip);
    return file.readAll().mid(header);
}

// The samples in the order in which the device takes them.
class Reel : public QIODevice {
public:
    Reel(QByteArray samples, bool endless) : samples(std::move(samples)), endless(endless) {
        open(ReadOnly | Unbuffered);
    }
    bool isSequential() const override { return true; }
    // Qt 6.8 rewinds what it has stopped to play, and would complain of a sequential device.
    bool reset() override {
        position = 0;
        return true;
    }
    qint64 bytesAvailable() const override { return endless ? samples.size() : samples.size() - position; }
    // Otherwise Qt 6.4 has itself told when the last note is heard, and crashes if the sound was stopped meanwhile.
    bool atEnd() const override { return false; }

protected:
    qint64 readData(char* to, qint64 most) override {
        if (endless && position == samples.size()) position = 0;
        const qint64 count = std::min<qint64>(most, samples.size() - position);
        std::copy_n(samples.constData() + position, count, to);
        position += count;
        return count;
    }
    qint64 writeData(const char*, qint64) override { return -1; }

private:
    const QByteArray samples;
    const bool endless;
    qint64 position = 0;
};

// Destroying a sink runs the event loop, in which anything may happen: that has to wait until nobody is in the middle
// of something. Stopping it would wait until the device has played the rest, which a suspended one never does.
struct Silenced {
    void operator()(QAudioSink* sink) const {
        sink->reset();
        sink->deleteLater();
    }
};

// A sound on its way to the device. It ends with its object.
class Voice {
public:
    // The server may keep the last moments to itself, so these are silent.
    Voice(const QByteArray& samples, bool endless, double volume)
        : reel(endless ? samples : samples + QByteArray(bytesOfSecond / 10, 0), endless) {
        QAudioFormat format;
        format.setSampleRate(rate);
        format.setChannelCount(1);
        format.setSampleFormat(QAudioFormat::Int16);
        const auto device = QMediaDevices::defaultAudioOutput();
        if (device.isNull()) return;  // nobody would hear it
        sink.reset(new QAudioSink(device, format));
        sink->setVolume(volume);
        // Half a second lies ready at the device: pages take longer to open than the usual tenth.
        sink->setBufferSize(bytesOfSecond / 2);
        // A sound that has been heard would keep the device awake.
        QObject::connect(sink.get(), &QAudioSink::stateChanged, sink.get(), [sink = sink.get()](QAudio::State now) {
            if (now != QAudio::IdleState) return;
            QTimer::singleShot(1000, sink, [sink] {
                if (sink->state() == QAudio::IdleState) sink->stop();
            });
        });
        sink->start(&reel);
    }
    bool HasEnded() const { return !sink || sink->state() == QAudio::StoppedState; }

    Reel reel;
    std::unique_ptr<QAudioSink, Silenced> sink;
};

// A game that is minimised is silent, as on a phone. One beside other windows may be listened to.
bool IsHeard() {
    return std::ranges::none_of(QGuiApplication::topLevelWindows(),
                                [](const QWindow* window) { return window->windowStates() & Qt::WindowMinimized; });
}

class Source : public IAudioSource {
public:
    Source() {
        if (!qGuiApp) return;
        // The focus changes first, and the window a moment later.
        QObject::connect(qGuiApp, &QGuiApplication::applicationStateChanged, &watch,
                         [this] { QTimer::singleShot(500, &watch, [this] { Follow(); }); });
    }
    void SetClip(const QString& clip) override {
        main.reset();
        samples = Load(clip);
    }
    double Length() const override { return static_cast<double>(samples.size()) / bytesOfSecond; }
    void SetLoop(bool now) override { loop = now; }
    void SetVolume(double now) override {
        volume = now;
        if (main && main->sink) main->sink->setVolume(volume);
    }
    void Play() override {
        plays = true;
        if (!main || main->HasEnded()) main = std::make_unique<Voice>(samples, loop, volume);
        Follow();
    }
    void Pause() override {
        plays = false;
        Follow();
    }
    void Stop() override {
        plays = false;
        main.reset();
        once.clear();
    }
    bool PlayOnce(const QString& clip) override {
        if (!IsHeard()) return false;
        std::erase_if(once, [](const auto& voice) { return voice->HasEnded(); });
        if (!effects.contains(clip)) effects[clip] = Load(clip);
        once.push_back(std::make_unique<Voice>(effects[clip], false, volume));
        return once.back()->sink != nullptr;
    }

private:
    void Follow() {
        if (!IsHeard()) once.clear();
        if (!main || !main->sink) return;
        if (!plays || !IsHeard())
            main->sink->suspend();
        else if (main->sink->state() == QAudio::SuspendedState)
            main->sink->resume();
    }

    QByteArray samples;
    QHash<QString, QByteArray> effects;
    std::unique_ptr<Voice> main;
    std::vector<std::unique_ptr<Voice>> once;
    double volume = 1;
    bool loop = false, plays = false;
    QObject watch;
};

}  // namespace

std::unique_ptr<IAudioSource> DeviceAudio::NewSource() { return std::make_unique<Source>(); }
