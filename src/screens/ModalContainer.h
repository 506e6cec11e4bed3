// Modals: dialogs in a pile over the screens, each on a backdrop of its own.
#pragma once

#include "StackContainer.h"
#include "settings/GlobalSettings.h"

class ModalContainer : public StackContainer<BaseModalView> {
public:
    ModalContainer(ScreenContainers& containers, const GlobalSettingsScriptable& settings);

    // The same modal may lie in the pile more than once.
    Task<> Push(QString resourceKey, QString modalId = {}, OnLoad onLoad = {});
    // From anywhere in the pile; the others keep their order.
    Task<> PopSpecificModals(std::vector<QString> ids);

    int CurrentSortingOrder() const { return currentSortingValue; }
    // The last one opened that stays until it is closed: a passing message goes by itself.
    BaseModalView* TopLasting() const;
    QQuickItem* TopItem() const override;

    QString backdropTemplate = "Screens/DefaultModalBackdrop";  // the page that darkens what lies below
    bool closeModalWhenClicked = true;                          // beside it, unless one is open that has to be answered

private:
    void OnBackdropTapped();
    int NextOrder(BaseModalView& modal);
    void Place(BaseModalView& modal);
    void Arrange() override;
    void Removed(BaseModalView& modal) override;

    const GlobalSettingsScriptable& settings;
    int currentSortingValue = 400;
};
