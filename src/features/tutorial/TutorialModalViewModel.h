// One stage of the tour, step by step: what the assistant manager says, what lies in the light, and whose turn it is.
// Nobody is held up: who taps elsewhere or looks in vain for what he shall press goes on without it.
#pragma once

#include "TutorialController.h"
#include "ViewModels.h"
#include "localizer.h"

class TutorialModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, title)
    SHOWN(QString, text)
    SHOWN(int, step)
    SHOWN(int, steps)
    SHOWN(int, position)
    SHOWN(QVariantList, lit)  // the items in the light
    SHOWN(QString, turn)      // "press" or "drag" when it is his
    SHOWN(bool, lost)         // he may go on without it
    SHOWN(bool, canGoBack)
    SHOWN(bool, carried)  // he holds somebody, and nothing may lie over the page

public:
    TutorialModalViewModel(BaseModalView& view, Navigator& navigator, TutorialController& controller, ILocalizer& texts,
                           const Broker<ForceTutorialNextStep>& forceNextStep, MainLoop& loop)
        : BaseModalViewModel(view),
          navigator(navigator),
          controller(controller),
          texts(texts),
          forceNextStep(forceNextStep),
          loop(loop) {}

    Task<> OnShown(TutorialSetupParams params);
    void OnClose() override;
    Q_INVOKABLE void next();
    Q_INVOKABLE void previous();
    Q_INVOKABLE void release() { lost = true; }

public slots:
    void pressed();

private:
    const TutorialStep& Step() const { return stage->TutorialSteps[static_cast<std::size_t>(step.value())]; }
    void Show(int index);
    void EndStep();
    Task<> Follow(int index);
    QList<QQuickItem*> Find() const;
    void Hear(QQuickItem* item);
    void LeadKeyboard(const QList<QQuickItem*>& found);

    Navigator& navigator;
    TutorialController& controller;
    ILocalizer& texts;
    const Broker<ForceTutorialNextStep>& forceNextStep;
    MainLoop& loop;
    const Tutorial* stage = nullptr;
    QPointer<QQuickItem> heard;  // the button that he shall press
    bool begun = false;          // the step's screen is ready for it
    bool wasOnLit = false;       // the keyboard, when it was looked for last
    Turns shown;
};
