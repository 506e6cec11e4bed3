// A player as a card to collect. It follows him while the card shows him.
#pragma once

#include "BaseComponentViewModel.h"
#include "Looks.h"
#include "helpers/MonetaryFormatter.h"

class PlayerCardViewModel : public BaseComponentViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QVariantMap, picture)
    SHOWN(QString, name)
    SHOWN(double, potential)
    SHOWN(double, condition)     // from 0 to 100, in whole points
    SHOWN(QVariantList, groups)  // of his attributes, each with its name and rating
    SHOWN(QString, age)
    SHOWN(QString, value)
    SHOWN(bool, fillAnimation)

public:
    PlayerCardViewModel(Looks& looks, ILocalizer& texts, const MonetaryFormatter& money)
        : looks(looks), texts(texts), money(money) {}

    // The same card can show one player after the other.
    void Initialise(std::shared_ptr<Player> player, bool animated = true);

private:
    QVariantList Groups(const Player& player) const;

    Looks& looks;
    ILocalizer& texts;
    const MonetaryFormatter& money;
};
