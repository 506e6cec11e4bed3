// A player of the line-up, opened over the pitch: what he needs before kick-off, and the ways to all else about him.
#pragma once

#include "Navigator.h"
#include "TacticsComponent.h"
#include "players/IPlayerRepository.h"
#include "players/PlayerState.h"

class TacticsQuickPlayerModal : public QObject, public TaskOwner {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to the tactics screen")
    SHOWN(TacticsPlayer*, player)  // nobody while it is closed
    SHOWN(QString, name)
    SHOWN(QString, lineupPos)

public:
    TacticsQuickPlayerModal(TacticsComponent& tactics, Navigator& navigator, const PlayerState& players,
                            IPlayerRepository& repository, ILocalizer& texts)
        : tactics(tactics), navigator(navigator), players(players), repository(repository), texts(texts) {}

    Q_INVOKABLE void ShowPlayer(TacticsPlayer* chosen);
    Q_INVOKABLE void GoToNextPlayer() { Step(1); }
    Q_INVOKABLE void GoToPreviousPlayer() { Step(-1); }
    Q_INVOKABLE void Close() { player = nullptr; }

private:
    void Step(int direction);

    TacticsComponent& tactics;
    Navigator& navigator;
    const PlayerState& players;
    IPlayerRepository& repository;
    ILocalizer& texts;
};
