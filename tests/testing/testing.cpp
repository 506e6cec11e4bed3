#include "testing.h"

#include <QElapsedTimer>

std::vector<TestClass>& TestClasses() {
    static std::vector<TestClass> classes;
    return classes;
}

bool WaitUntil(MainLoop& loop, const std::function<bool()>& holds) {
    QElapsedTimer waited;
    waited.start();
    // Idle frames take a millisecond: a time-out counts frames, and must leave a real server the time to answer.
    QTimer frame;
    frame.setTimerType(Qt::PreciseTimer);
    frame.start(1);
    while (!holds()) {
        if (waited.elapsed() > 60000) return false;
        QCoreApplication::processEvents(QEventLoop::AllEvents | QEventLoop::WaitForMoreEvents);
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
        loop.Step();
    }
    return true;
}

LogRecorder::LogRecorder()
    : output(Logger::AddOutput([this](const Logger::Line& line, const QString&) {
          const std::lock_guard lock(guard);
          lines.push_back(line);
      })) {}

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
