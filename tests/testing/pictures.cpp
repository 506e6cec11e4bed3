/*
 * Draws a window in a given size and saves it as a PNG, with animations moved on by a counter
 * instead of real time.
 */
#include "pictures.h"

#include <QAnimationDriver>
#include <QDir>

namespace {
// Animations advance by hand, so that no picture waits for them and each comes out the same.
class HandDriver : public QAnimationDriver {
public:
    HandDriver() { install(); }
    ~HandDriver() override { uninstall(); }
    void Run(int milliseconds) {
        // Steps of 16 overshoot an end that isn't a multiple: 1000 takes 63 steps and stops at
        // 1008.
        for (const auto end = now + milliseconds; now < end;) {
            now += 16;
            advance();
            QCoreApplication::processEvents();
        }
    }
    qint64 elapsed() const override { return now; }

private:
    qint64 now = 0;
};
}  // namespace

void SavePicture(QQuickWindow& window, const QString& name, QSize size) {
    // The driver is installed before the window is shown, so its first animations already run on
    // the counter.
    HandDriver frames;
    window.resize(size);
    window.show();
    frames.Run(1000);
    const QString file = QString(PICTURES "/%1-%2x%3.png").arg(name).arg(size.width()).arg(size.height());
    if (!QDir().mkpath(QFileInfo(file).path()) || !window.grabWindow().save(file))
        qFatal("can't save %s", qPrintable(file));
}

void SavePictures(QQuickWindow& window, const QString& name) {
    for (const QSize size : {QSize(900, 420), QSize(1280, 720)}) SavePicture(window, name, size);
}
