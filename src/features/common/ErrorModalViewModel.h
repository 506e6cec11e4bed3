// Tells what went wrong, and lets the player copy it or report it.
#pragma once

#include "FeedbackReports.h"
#include "IGameServerSystem.h"
#include "Navigator.h"
#include "parameters/ModalParams.h"

class ErrorModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, message)
    SHOWN(bool, reported)

public:
    ErrorModalViewModel(BaseModalView& view, Navigator& navigator, ILocalizer& texts, IGameServerSystem& gameServer,
                        IFeedbackReports& reports, const MainLoop& loop)
        : BaseModalViewModel(view), navigator(navigator), texts(texts), gameServer(gameServer), reports(reports), loop(loop) {}

    // With an ErrorModalParam or a plain text.
    Task<> OnShown(std::any data) override;
    Q_INVOKABLE void close();
    Q_INVOKABLE void copy();
    Q_INVOKABLE void report();

private:
    void Toast(const char* key);

    Navigator& navigator;
    ILocalizer& texts;
    IGameServerSystem& gameServer;
    IFeedbackReports& reports;
    const MainLoop& loop;
    ErrorModalParam error;
    bool isText = false;
};
