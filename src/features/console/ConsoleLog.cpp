/*
 * Gathers log lines from any thread in a locked inbox and moves them into the list when Refresh is
 * called. The list itself has no lock, so Refresh and the model's other methods belong on the one
 * thread that shows it.
 */
#include "ConsoleLog.h"

#include <QRegularExpression>

// Holds for the inbox and for the list, each on its own; the oldest lines go first.
static constexpr std::size_t mostLines = 5000;

enum LogRoles { Time = Qt::UserRole, Level, Words };

ConsoleLog::ConsoleLog() {
    output = Logger::AddOutput([inbox = inbox](const Logger::Line& line, const QString& formatted) {
        const std::lock_guard lock(inbox->guard);
        inbox->lines.push_back({QDateTime::currentDateTime(), line.level, line.text, formatted});
        if (inbox->lines.size() > mostLines) inbox->lines.pop_front();
    });
}

int ConsoleLog::Refresh() {
    std::deque<Line> written;
    {
        // Locked for the swap alone. The signals to the views come after it, so a view that logs
        // in answer can't block itself.
        const std::lock_guard lock(inbox->guard);
        written.swap(inbox->lines);
    }
    if (written.empty()) return 0;
    const auto errors = std::ranges::count(written, LogLevel::Error, &Line::level);
    // With 4990 lines and 30 new ones, 20 old ones go. Below the limit the unsigned difference
    // wraps and turns negative as an int, which max makes 0.
    const int old = std::max(0, int(lines.size() + written.size() - mostLines));
    if (old > 0) {
        // Qt wants the last row itself, not the one after it, hence the 1 less.
        beginRemoveRows({}, 0, std::min(old, int(lines.size())) - 1);
        lines.erase(lines.begin(), lines.begin() + std::min(old, int(lines.size())));
        endRemoveRows();
    }
    beginInsertRows({}, int(lines.size()), int(lines.size() + written.size()) - 1);
    std::ranges::move(written, std::back_inserter(lines));
    endInsertRows();
    return int(errors);
}

QString ConsoleLog::GetLogs() {
    // Brings in what still waits in the inbox, so that the text is complete up to now.
    Refresh();
    QString all;
    for (const Line& line : lines) all += line.formatted + '\n';
    return all;
}

int ConsoleLog::rowCount(const QModelIndex& parent) const { return parent.isValid() ? 0 : int(lines.size()); }

QVariant ConsoleLog::data(const QModelIndex& index, int role) const {
    static const QRegularExpression colours("</?color[^>]*>");
    const Line& line = lines.at(index.row());
    if (role == Time) return line.time.toString("HH:mm:ss");
    // Info is 0 and graver levels count up from there; anything below Info is shown as 0 too.
    if (role == Level) return std::max(0, int(line.level) - int(LogLevel::Info));
    // "<color=lime>No sponsors</color>" is listed as "No sponsors".
    return QString(line.text).remove(colours).trimmed();
}

QHash<int, QByteArray> ConsoleLog::roleNames() const { return {{Time, "time"}, {Level, "level"}, {Words, "words"}}; }
