/*
 * Sends the player's words to the feedback service and tells the outcome in a toast.
 */
#include "FeedbackForm.h"

#include "log.h"
#include "one_at_a_time.h"

// What couldn't be sent stays in the form.
Task<> FeedbackForm::Send() {
    const QString words = text.value().trimmed();
    if (sending || words.isEmpty()) co_return;
    // Raised before the wait, so that a second press meanwhile ends at the check above.
    const Raised flag(sending);
    const char* outcome = "report-sent";
    try {
        co_await service.Send("Feedback", words);
        text = QString();
        open = false;
    } catch (const std::exception& failure) {
        Log.Error(QString("The feedback can't be sent: %1").arg(failure.what()));
        outcome = "report-not-sent";
    }
    navigator.Toast(texts.LocalizeAsync(outcome));
}
