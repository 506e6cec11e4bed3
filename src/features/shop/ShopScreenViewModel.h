// The shop: what is on offer, gold and boosts, kits and badges, and the season pass.
#pragma once

#include "Navigator.h"
#include "TabbedScreenController.h"
#include "ViewModels.h"
#include "economy/EconomyState.h"
#include "localizer.h"
#include "messages/ScreenMessages.h"
#include "messages/TickMessages.h"
#include "parameters/ShopParams.h"
#include "progress/SeasonPassState.h"

#include <variant>

class ShopScreenViewModel : public BaseScreenViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(TabbedScreenController, tabs)
    SHOWN(QString, seasonLeft)  // none without a pass
    SHOWN(bool, seasonOver)

public:
    ShopScreenViewModel(BaseScreenView& view, Navigator& navigator, const EconomyState& economy,
                        const SeasonPassState& pass, ILocalizer& texts, const Clock& clock,
                        const Broker<SelectTabEvent>& selectTab, const Broker<TickSecondEvent>& second);

    // Opens with the offers, unless it is asked for another tab.
    Task<> OnShown(std::variant<ShopScreenParams, UIConstants::TabViewID> wanted);

private:
    QString Left(Span left) const;

    Navigator& navigator;
    ILocalizer& texts;
    const Clock& clock;
    const Broker<SelectTabEvent>& selectTab;
    const Broker<TickSecondEvent>& second;
    TabbedScreenController tabs;
    Reactive<Moment> now;
    Reactive<bool> sellsClubItems;
};
