#include "ErrorModalViewModel.h"

#include <QClipboard>
#include <QGuiApplication>
#include <QSysInfo>

using UIConstants::ModalViewID;

Task<> ErrorModalViewModel::OnShown(std::any data) {
    if (const auto* text = std::any_cast<QString>(&data)) {
        error.message = *text;
        isText = true;
    } else if (const auto* params = std::any_cast<ErrorModalParam>(&data)) {
        error = *params;
    } else {
        throw std::invalid_argument("the error modal is opened with an error or a text");
    }
    message = error.message;
    co_return;
}

void ErrorModalViewModel::close() {
    const auto callback = std::exchange(error.callback, nullptr);
    navigator.CloseSpecificModal(ModalViewID::ErrorModal);
    if (callback) callback();
}

void ErrorModalViewModel::copy() {
    QGuiApplication::clipboard()->setText(isText ? error.message : error.message + "\n Stack Trace: " + error.stackTrace);
    Toast("copied-to-clipboard");
}

void ErrorModalViewModel::report() {
    if (reported) return;
    QString user;
    try {
        user = gameServer.CurrentSession().UserId();
    } catch (const std::exception&) {
        // An error before the sign-in has no user.
    }
    FeedbackReport sent;
    sent.Title = "(UserID: " + user + ") " + (isText ? "Error Report" : error.message);
    sent.Summary = isText ? error.message : error.stackTrace;
    sent.Sections.Set("application", {{"name", QCoreApplication::applicationName()},
                                      {"version", QCoreApplication::applicationVersion()}});
    sent.Sections.Set("system", {{"name", QSysInfo::prettyProductName()}, {"processor", QSysInfo::currentCpuArchitecture()}});
    sent.Sections.Set("play time", {{"seconds", QString::number(static_cast<int>(loop.Time()))}});
    try {
        reports.Send(sent);
    } catch (const std::exception& failure) {
        Log.Error(QString("The report was not sent: %1").arg(failure.what()));
        return Toast("report-not-sent");
    }
    reported = true;
    navigator.CloseSpecificModal(ModalViewID::ErrorModal);
    Toast("report-sent");
}

void ErrorModalViewModel::Toast(const char* key) { navigator.ShowModal(ModalViewID::ToastModal, texts.LocalizeAsync(key)).Detach(); }
