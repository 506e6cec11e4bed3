// Says what went wrong. The player can copy it, or report it to those who make the game.
#pragma once

#include "Navigator.h"
#include "ViewModels.h"
#include "feedback/FeedbackService.h"
#include "localizer.h"
#include "parameters/ModalParams.h"

#include <variant>

class ErrorModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, body)
    SHOWN(bool, sending)  // or sent

public:
    ErrorModalViewModel(BaseModalView& view, Navigator& navigator, IGameServerSystem& gameServer,
                        FeedbackService& feedback, ILocalizer& texts);

    Task<> OnShown(std::variant<ErrorModalParam, QString> data);
    Q_INVOKABLE void close() { Close().Detach(); }
    Q_INVOKABLE void copy();
    Q_INVOKABLE void sendReport() { SendReport().Detach(); }

private:
    Task<> Close();
    Task<> SendReport();

    Navigator& navigator;
    IGameServerSystem& gameServer;
    FeedbackService& feedback;
    ILocalizer& texts;
    QString copied, reportTitle, reportSummary;
    std::function<void()> callback;
};
