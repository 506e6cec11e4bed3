#include "testing.h"

#include <QDir>
#include <QElapsedTimer>

std::vector<TestClass>& TestClasses() {
    static std::vector<TestClass> classes;
    return classes;
}

namespace {

// Whether another thread has work to do or waits for the disk, as the game server while it answers.
bool OthersWork() {
    static const QString self = QString::number(QCoreApplication::applicationPid());
    for (const QString& thread : QDir("/proc/self/task").entryList(QDir::Dirs | QDir::NoDotAndDotDot)) {
        QFile about("/proc/self/task/" + thread + "/stat");
        if (thread == self || !about.open(QIODevice::ReadOnly)) continue;
        const QByteArray text = about.readAll();
        if (text.isEmpty()) continue;  // the thread has just ended
        const char state = text.at(text.lastIndexOf(')') + 2);
        if (state == 'R' || state == 'D') return true;
    }
    return false;
}

// Frames follow each other faster than in life, so that no test waits for a time-out. But no answer may be late because
// the machine is busy, where founding a club can take half a minute: while others work for long, time passes slowly.
class Frames {
public:
    explicit Frames(Pace pace) : pace(pace) {
        for (auto* each : {&frame, &look, &rest}) each->start();
    }
    double NextFrame() {
        static constexpr double usual = 1.0 / 60;
        const double real = double(frame.nsecsElapsed()) / 1e9;
        frame.start();
        if (pace == Pace::AsInLife) return real;
        if (look.hasExpired(20)) {
            look.start();
            if (!OthersWork()) rest.start();
        }
        return OthersAreBusy() ? std::min(real / 4, usual) : usual;
    }
    bool OthersAreBusy() const { return rest.hasExpired(100); }

private:
    const Pace pace;
    QElapsedTimer frame, look, rest;  // since the last one of each
};

}  // namespace

bool WaitUntil(MainLoop& loop, const std::function<bool()>& holds, Pace pace) {
    QElapsedTimer waited;
    waited.start();
    Frames frames(pace);
    QTimer frame;
    frame.setTimerType(Qt::PreciseTimer);
    frame.start(1);
    while (!holds()) {
        if (waited.hasExpired(frames.OthersAreBusy() ? 240000 : 60000)) return false;
        QCoreApplication::processEvents(QEventLoop::AllEvents | QEventLoop::WaitForMoreEvents);
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
        loop.Step(frames.NextFrame());
    }
    return true;
}

LogRecorder::LogRecorder()
    : output(Logger::AddOutput([this](const Logger::Line& line, const QString&) {
          const std::lock_guard lock(guard);
          lines.push_back(line);
      })) {}

LogRecorder::~LogRecorder() {
    if (!QTest::currentTestFailed()) return;
    const std::lock_guard lock(guard);
    for (const auto& line : lines)
        if (line.level == LogLevel::Error) qWarning("%s", qPrintable(line.text));
}

QStringList LogRecorder::Texts() const {
    const std::lock_guard lock(guard);
    QStringList texts;
    for (const auto& line : lines) texts << line.text;
    return texts;
}

int LogRecorder::Count(const QString& text) const {
    return static_cast<int>(std::ranges::count_if(Texts(), [&](const QString& line) { return line.contains(text); }));
}

int LogRecorder::Count(LogLevel level) const {
    const std::lock_guard lock(guard);
    return static_cast<int>(std::ranges::count(lines, level, &Logger::Line::level));
}

bool LogRecorder::Has(const QString& text) const { return Count(text) > 0; }
