// What the contract of one's own player says, and a new one.
#pragma once

#include "BaseProfileTabViewModel.h"
#include "TransfersBoosts.h"

// Shows wage, value, time left and end of a contract as texts, next to the part that handles the
// sale. OnShown binds the texts once the player is found; the sale, the money formatter and the
// clock are borrowed and must outlive the tab.
class PlayerProfile_ContractsTabViewModel : public BaseProfileTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, salary)
    SHOWN(QString, length)
    SHOWN(QString, value)
    SHOWN(QString, end)
    SHOWN_PART(TransfersBoosts, sale)

public:
    PlayerProfile_ContractsTabViewModel(BaseTabView& view, IPlayerRepository& players, TransfersBoosts& sale,
                                        const MonetaryFormatter& money, ILocalizer& texts, const Clock& clock)
        : BaseProfileTabViewModel(view, players, texts), sale(sale), money(money), clock(clock) {}

    Task<> OnShown(PlayerProfileParams params);

private:
    TransfersBoosts& sale;
    const MonetaryFormatter& money;
    const Clock& clock;
};
