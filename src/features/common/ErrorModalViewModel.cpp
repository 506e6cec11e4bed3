/*
 * Takes an error in either of two forms and keeps separate texts for the screen, the clipboard and
 * the report. Closing runs the opener's callback, and a report that was sent closes the modal too.
 */
#include "ErrorModalViewModel.h"

#include "FailureText.h"
#include "log.h"

#include <QClipboard>
#include <QGuiApplication>

ErrorModalViewModel::ErrorModalViewModel(BaseModalView& view, Navigator& navigator, IGameServerSystem& gameServer,
                                         FeedbackService& feedback, ILocalizer& texts)
    : BaseModalViewModel(view), navigator(navigator), gameServer(gameServer), feedback(feedback), texts(texts) {}

Task<> ErrorModalViewModel::OnShown(std::variant<ErrorModalParam, QString> data) {
    if (const auto* error = std::get_if<ErrorModalParam>(&data)) {
        // A failure object, where there is one, decides the text shown; the message still goes
        // into the copy and the report.
        body = error->failure ? FailureText(error->failure, texts) : FailureText(error->message, texts);
        reportTitle = error->message;
        reportSummary = error->stackTrace;
        copied = error->message + "\n Stack Trace: " + error->stackTrace;
        callback = error->callback;
    } else {
        body = copied = reportSummary = std::get<QString>(data);
        reportTitle = "Error Report";
    }
    co_return;
}

Task<> ErrorModalViewModel::Close() {
    navigator.CloseModal(view);
    // Emptied before it is called, so a second Close doesn't run it again.
    if (const auto closed = std::exchange(callback, nullptr)) closed();
    co_return;
}

void ErrorModalViewModel::copy() {
    QGuiApplication::clipboard()->setText(copied);
    navigator.Toast(texts.LocalizeAsync("copied-to-clipboard"));
}

Task<> ErrorModalViewModel::SendReport() {
    if (sending) co_return;
    // Lowered only on failure, so the player can retry, but a report that was sent can't be sent
    // twice.
    sending = true;
    try {
        co_await feedback.Send("(UserID: " + gameServer.Account().User.Id + ") " + reportTitle, reportSummary);
    } catch (const std::exception& failure) {
        Log.Error(QString("The report can't be sent: %1").arg(failure.what()));
        sending = false;
        navigator.Toast(texts.LocalizeAsync("report-not-sent"));
        co_return;
    }
    Close().Detach();
    navigator.Toast(texts.LocalizeAsync("report-sent"));
}
