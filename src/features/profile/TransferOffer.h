// An offer for another manager's player, composed digit by digit.
#pragma once

#include "BaseComponentViewModel.h"
#include "helpers/MonetaryFormatter.h"
#include "players/Player.h"

class TransferOffer : public BaseComponentViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to a tab")
    SHOWN(QString, amount)      // the least that can be offered
    SHOWN(QStringList, digits)  // of the offer: millions, thousands, ones
    SHOWN(QStringList, advice)  // the assistant manager's

public:
    TransferOffer(const MonetaryFormatter& money, ILocalizer& texts);

    void Initialise(std::shared_ptr<Player> player);
    Q_INVOKABLE void add(int step);
    // Managers can't be sent offers yet.
    Q_INVOKABLE void withdraw();
    Q_INVOKABLE void make();

private:
    const MonetaryFormatter& money;
    ILocalizer& texts;
    Reactive<int> currentTransferAmount, currentTransferValue;
};
