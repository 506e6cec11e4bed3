/*
 * Keeps the sum of an offer between a floor and a nine-digit limit, and turns it into text for the
 * view. The constructor binds the texts to the two reactive numbers, Initialise puts the offer at
 * the floor and binds the advice to a player, and add moves the offer from there.
 */
#include "TransferOffer.h"

#include "log.h"
#include "numbers.h"

// The limit keeps digits right: a tenth digit would fall between its second and third slice.
static constexpr int most = 999'999'999;

TransferOffer::TransferOffer(const MonetaryFormatter& money, ILocalizer& texts) : money(money), texts(texts) {
    amount.setBinding([this] { return GroupedText(currentTransferAmount.value(), 0, QLocale(QLocale::English)); });
    digits.setBinding([this] {
        // Zeros fill up to nine places, so 1250000 becomes 001, 250 and 000.
        const QString all = QString::number(currentTransferValue.value()).rightJustified(9, '0');
        return QStringList{all.first(3), all.sliced(3, 3), all.last(3)};
    });
}

void TransferOffer::Initialise(std::shared_ptr<Player> player) {
    currentTransferValue = currentTransferAmount.value();
    advice.setBinding([this, player] {
        return QStringList{
            texts.LocalizeAsync("player-profile-transfers-advice"),
            texts.LocalizeAsync("player-profile-transfers-advice-value", "value", money.GetAmountText(player->Value)),
            texts.LocalizeAsync("player-profile-transfers-advice-rating", "rating", static_cast<int>(player->Rating)),
            texts.LocalizeAsync(player->HasReachedPotential() ? "player-profile-transfers-advice-peak"
                                                              : "player-profile-transfers-advice-grows")};
    });
}

void TransferOffer::add(int step) {
    currentTransferValue = std::clamp(currentTransferValue + step, currentTransferAmount.value(), most);
}

void TransferOffer::withdraw() { Log.Info("Withdraw bid button pressed"); }
void TransferOffer::make() { Log.Info("Make bid button pressed"); }
