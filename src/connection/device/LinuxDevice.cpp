/*
 * Reads the device's facts afresh on each call from the text files of Linux under /sys and /proc,
 * and from Qt where that knows them. The Content functions fetch a text, Entry picks one value out
 * of a list of names and values, and Read and the battery methods turn the results into numbers.
 * Nothing is kept between calls, and a file that is missing or can't be opened counts as an empty
 * text, for which a fallback, 0 or Unknown steps in.
 */
#include "IDeviceFacts.h"

#include <QDir>
#include <QGuiApplication>
#include <QRegularExpression>
#include <QScreen>
#include <QSysInfo>
#include <QThread>

namespace {

// The trimming matters: these files end with a line break, and "Charging" with one behind it would
// equal none of the states in GetBatteryStatus.
QString Content(const QString& path) {
    QFile file(path);
    return file.open(QFile::ReadOnly) ? QString::fromUtf8(file.readAll()).trimmed() : QString();
}

// The first file that the pattern's folders hold: /sys/class/drm has a folder for each card.
QString Content(const QString& folder, const QString& pattern, const QString& file) {
    // A folder whose file is missing or empty is passed over, so the second card can answer where
    // the first has nothing to tell.
    for (const QString& found : QDir(folder).entryList({pattern}, QDir::Dirs))
        if (const QString text = Content(folder + "/" + found + "/" + file); !text.isEmpty()) return text;
    return {};
}

// "model name : X" and "MemTotal: 7 kB" give X and 7 kB.
QString Entry(const QString& text, const QString& key) {
    // With MultilineOption ^ and $ stand for the ends of each line. The first match counts, so of
    // a list with a block for each core the first core answers, and without a match the result is
    // empty.
    const QRegularExpression line("^" + key + "\\s*:\\s*(.*)$", QRegularExpression::MultilineOption);
    return line.match(text).captured(1);
}

QString Battery(const char* file) { return Content("/sys/class/power_supply", "BAT*", file); }

}  // namespace

DeviceProfileData LinuxDevice::Read() {
    DeviceProfileData device;
    device.deviceModel = Content("/sys/class/dmi/id/product_name");
    if (device.deviceModel.isEmpty()) device.deviceModel = QSysInfo::currentCpuArchitecture();
    device.deviceOS = QSysInfo::prettyProductName();
    // "16384000 kB" is cut at the space, and 16384000 / 1024 gives 16000 MB.
    device.ramMB = Entry(Content("/proc/meminfo"), "MemTotal").section(' ', 0, 0).toInt() / 1024;

    const QString processor = Content("/proc/cpuinfo");
    device.cpuType = Entry(processor, "model name");
    // The file counts in kHz: 4200000 becomes 4200 MHz. Without it the result is 0, and the speed
    // of the moment from cpuinfo is taken.
    const float fastest = Content("/sys/devices/system/cpu/cpu0/cpufreq/cpuinfo_max_freq").toFloat() / 1000;
    device.cpuSpeedMHz = fastest > 0 ? fastest : Entry(processor, "cpu MHz").toFloat();
    device.cpuCores = QThread::idealThreadCount();

    // The file has lines such as DRIVER=amdgpu, and Entry looks for a colon. The pattern "card?"
    // allows one character after the word, which keeps out the folders of connectors, such as
    // card0-DP-1.
    device.gpuType = Entry(Content("/sys/class/drm", "card?", "device/uevent").replace('=', ':'), "DRIVER");
    // Bytes become MB: 8589934592 >> 20 is 8192.
    const qint64 own = Content("/sys/class/drm", "card?", "device/mem_info_vram_total").toLongLong() >> 20;
    device.gpuMemoryMB = own > 0 ? static_cast<int>(own) : device.ramMB / 2;  // what it may take of the common memory

    if (const QScreen* screen = QGuiApplication::primaryScreen()) {
        // Qt gives the size in units that don't depend on the scale: 1280 x 720 at a ratio of 1.5
        // is 1920 x 1080 pixels. Without a screen both stay 0.
        const QSizeF size = QSizeF(screen->size()) * screen->devicePixelRatio();
        device.screenWidth = qRound(size.width());
        device.screenHeight = qRound(size.height());
    }
    return device;
}

// A machine without a battery never runs out.
float LinuxDevice::BatteryLevel() {
    const QString percent = Battery("capacity");
    return percent.isEmpty() ? 1 : percent.toFloat() / 100;
}

BatteryStatus LinuxDevice::GetBatteryStatus() {
    const QString status = Battery("status");
    if (status == "Charging") return BatteryStatus::Charging;
    if (status == "Discharging") return BatteryStatus::Discharging;
    // Other words of the system, such as "Not charging", and a machine without a battery end as
    // Unknown.
    return status == "Full" ? BatteryStatus::Full : BatteryStatus::Unknown;
}
