/*
 * Turns each log call into one formatted line and hands it to every registered output, or to the
 * standard error stream while there is none. All loggers share one list of outputs, which holds
 * them weakly: an output ends when the subscription from AddOutput is dropped. The functions at
 * the end put a caught exception into words by throwing it again.
 */
#include "log.h"

#include <cxxabi.h>
#include <QDateTime>
#include <boost/core/demangle.hpp>
#include <cstdio>

namespace {

std::mutex guard;
// Touched only with the guard held.
std::vector<std::weak_ptr<const Logger::Output>>& Outputs() {
    static std::vector<std::weak_ptr<const Logger::Output>> outputs;
    return outputs;
}

}  // namespace

Subscription Logger::AddOutput(Output output) {
    const std::lock_guard lock(guard);
    std::erase_if(Outputs(), [](auto& o) { return o.expired(); });
    std::shared_ptr<const Output> added(new Output(std::move(output)));
    Outputs().push_back(added);
    return added;
}

void Logger::Write(LogLevel level, const QString& text) const {
    static constexpr const char* levels[] = {"Debug", "Info", "Warn", "Error"};
    const auto time = QDateTime::currentDateTimeUtc();
    // 18 gives 29 % 12 + 1 = 6, and midnight gives 11 % 12 + 1 = 12.
    const int hour = (time.time().hour() + 11) % 12 + 1;  // the pattern's hours go from 1 to 12
    const QString line = QString("%1%2%3 [%4] %5: %6")
                             .arg(time.toString("yyyy/MM/dd/"))
                             .arg(hour, 2, 10, QChar('0'))
                             .arg(time.toString(":mm:ss:zzz"), levels[static_cast<int>(level)], name, text);
    // Outside the lock: an output may log.
    std::vector<std::shared_ptr<const Output>> outputs;
    {
        const std::lock_guard lock(guard);
        // The held pointer keeps the function alive until its call below is over, even if the
        // subscription ends meanwhile.
        for (const auto& output : Outputs())
            if (auto held = output.lock()) outputs.push_back(std::move(held));
    }
    for (const auto& output : outputs) (*output)({level, name, text}, line);
    if (outputs.empty()) std::fprintf(stderr, "%s\n", qUtf8Printable(line));
}

QString MessageOf(const std::exception_ptr& failure) {
    try {
        std::rethrow_exception(failure);
    } catch (const std::exception& error) {
        return error.what();
    } catch (...) {
        return "unknown failure";
    }
}

// The type can be asked for only while the exception is being handled, hence the throw. The
// failure must not be null.
QString KindOf(const std::exception_ptr& failure) {
    try {
        std::rethrow_exception(failure);
    } catch (...) {
        return QString::fromStdString(boost::core::demangle(abi::__cxa_current_exception_type()->name()));
    }
}

QString Describe(const std::exception_ptr& failure) { return KindOf(failure) + ": " + MessageOf(failure); }
