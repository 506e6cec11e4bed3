// What decides whether a player can play, as four strips: condition, morale, injury, suspension. Where a boost helps,
// the strip of one's own player offers it.
#pragma once

#include "BaseComponentViewModel.h"
#include "Navigator.h"
#include "Rows.h"
#include "parameters/BoostParams.h"
#include "players/Player.h"

// One strip, with the properties of a StatusStrip.
class ProfileBoostComponent : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to ProfileBoosts")
    SHOWN(QString, name)
    SHOWN(QString, value)
    SHOWN(double, share)
    SHOWN(int, care)
    SHOWN(QString, action)  // none where nothing is to be done, or not by this manager
    SHOWN(QString, icon)

public:
    ProfileBoostComponent(ProfileBoostType type, Navigator& navigator) : type(type), navigator(navigator) {}

    Q_INVOKABLE void boost();

    const ProfileBoostType type;
    int playerId = 0;

private:
    Navigator& navigator;
};

class ProfileBoosts : public BaseComponentViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_ROWS(ProfileBoostComponent, strips)

public:
    ProfileBoosts(Navigator& navigator, ILocalizer& texts, const Clock& clock);

    void Setup(std::shared_ptr<Player> player, bool isPlayerOwned);

    // As Theme.care: what is low lies on the referee's yellow, what is very low on red.
    static int CareFor(float shape);
    // How good a morale is, in a word.
    static QString GetMoraleText(ILocalizer& texts, float morale);
    // What he has, or just that he is hurt: a list of players doesn't tell more.
    static QString GetInjuryText(ILocalizer& texts, const Injury& injury);

private:
    QString TimeLeft(Moment until) const;
    void SetupShape(ProfileBoostComponent& strip, std::shared_ptr<Player> player);
    void SetupInjury(ProfileBoostComponent& strip, std::shared_ptr<Player> player);
    void SetupSuspension(ProfileBoostComponent& strip, std::shared_ptr<Player> player);

    ILocalizer& texts;
    const Clock& clock;
};
