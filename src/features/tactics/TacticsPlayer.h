// A player's card in the tactics editor. It goes with him wherever he is put.
#pragma once

#include "ITacticsHandler.h"
#include "shown.h"

#include <QQmlEngine>

class TacticsPlayer : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to the tactics editor")
    SHOWN(int, slot)    // in the line-up; -1 off it
    SHOWN(int, misfit)  // where he stands: 0 at home, 1 slightly out of position, 2 badly
    SHOWN(bool, captain)
    SHOWN(QString, name)   // "K.Stone"
    SHOWN(QString, place)  // the key of his main position
    SHOWN(double, rating)
    SHOWN(double, fitness)
    SHOWN(int, morale)       // from 0 to 4, -1 for none
    SHOWN(QString, trouble)  // the icon of what keeps him from playing
    SHOWN(int, cards)        // 1 for a yellow one, 2 sent off
    SHOWN(int, change)       // 1 came on, -1 went off
    SHOWN(QString, country)
    // The tutorial points at him; then he answers a finger only if it says so.
    SHOWN(bool, used)
    SHOWN(bool, interactive)

public:
    explicit TacticsPlayer(std::shared_ptr<TacticsHandlerPlayer> player) { Show(std::move(player)); }

    // His record was read anew.
    void Show(std::shared_ptr<TacticsHandlerPlayer> player);
    const TacticsHandlerPlayer& Record() const { return *subject; }
    TacticsHandlerPlayer& Record() { return *subject; }
    Helpers::TacticsUsage TacticsArea() const;

private:
    std::shared_ptr<TacticsHandlerPlayer> subject;
};
