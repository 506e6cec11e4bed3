/*
 * Turns a failure into a text for the player. An exception is first tested for a lost answer;
 * otherwise its message is searched for known words, whose key the localizer translates.
 */
#include "FailureText.h"

#include "LostAnswer.h"

QString FailureText(const QString& why, ILocalizer& texts) {
    // The first row that fits wins, so the order counts: "the game can't write to its folder: No
    // space left on device" tells of the full disk, as that row comes first. The address mark
    // stands last, or it would hide more exact words beside it.
    static constexpr std::pair<const char*, const char*> known[] = {
        {"there is no room left on the disk", "failure-disk-full"},
        {"No space left on device", "failure-disk-full"},
        {"the game can't write to its folder", "failure-folder-closed"},
        {"can't be written", "failure-folder-closed"},
        {"the game server can't be reached", "failure-no-answer"},
        {"the server's reply is empty", "failure-no-answer"},
        {"Re-Authentication Failed", "failure-signed-out"},
        {"There is a tactical pause already", "match-their-pause-coming"},
        {"It is too late for a pause", "match-pause-too-late"},
        {"match is over", "match-is-over"},
        {"your other match is still on", "match-other-is-on"},
        {"Match Failed to reconnect", "match-is-over"},
        {"Error while re-joining match", "live-matches-failed-to-join"},
        {"The match report could not be saved", "match-report-not-saved"},
        {"://", "failure-no-answer"}};  // an address tells a player nothing: it is for the log
    for (const auto& [words, key] : known)
        if (why.contains(words)) return texts.LocalizeAsync(key);
    // Unknown words reach the player as they came.
    return why;
}

QString FailureText(const std::exception& why, ILocalizer& texts) {
    return IsLost(why) ? texts.LocalizeAsync("failure-no-answer") : FailureText(QString(why.what()), texts);
}

QString FailureText(const std::exception_ptr& why, ILocalizer& texts) {
    try {
        // Needs an exception: rethrowing a null pointer is undefined.
        std::rethrow_exception(why);
    } catch (const std::exception& failure) {
        return FailureText(failure, texts);
    } catch (...) {
        // Only what doesn't derive from std::exception ends here.
        return MessageOf(why);
    }
}
