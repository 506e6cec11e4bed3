// The game's log. Never give it a token, a password or the body of a request.
#pragma once

#include "events.h"

#include <QString>
#include <mutex>

enum class LogLevel { Debug, Info, Warn, Error };

// A line reads "2026/12/22/07:20:39:125 [Info] Goalward: text", with the time in UTC. Any thread may write.
class Logger {
public:
    struct Line {
        LogLevel level;
        QString logger, text;
    };
    using Output = std::function<void(const Line&, const QString& formatted)>;

    explicit Logger(const char* name) : name(name) {}
    void Debug(const QString& text) const { Write(LogLevel::Debug, text); }
    void Info(const QString& text) const { Write(LogLevel::Info, text); }
    void Warn(const QString& text) const { Write(LogLevel::Warn, text); }
    void Error(const QString& text) const { Write(LogLevel::Error, text); }

    // Every output gets each line of every logger from now on. The first one replaces the standard error stream.
    [[nodiscard]] static Subscription AddOutput(Output output);

private:
    void Write(LogLevel level, const QString& text) const;

    const char* name;
};

// What the game reports of itself.
inline const Logger Log{"Goalward"};
// What the frame around it reports: states that find nothing, missing texts and assets.
inline const Logger EngineLog{"Engine"};

// The words of a failure, what kind it is, and both together for the log.
QString MessageOf(const std::exception_ptr& failure);
QString KindOf(const std::exception_ptr& failure);
QString Describe(const std::exception_ptr& failure);
