// Introduces a screen, modal or tab the first time that it matters.
#pragma once

#include "Navigator.h"
#include "ViewModels.h"
#include "localizer.h"
#include "parameters/ModalParams.h"

class OnboardingModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, title)
    SHOWN(QString, description)  // none for a view without a panel of its own
    SHOWN(QString, icon)

public:
    OnboardingModalViewModel(BaseModalView& view, Navigator& navigator, ILocalizer& texts);

    Task<> OnShown(OnboardingModalParams params);
    Q_INVOKABLE void close();

private:
    Navigator& navigator;
    ILocalizer& texts;
    std::function<void()> onComplete;
};
