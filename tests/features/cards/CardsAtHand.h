// The game with a founded club, and a window of its own for single cards.
#pragma once

#include "../GameAtHand.h"
#include "Looks.h"
#include "PageEngine.h"
#include "clubs/IClubRepository.h"
#include "players/IPlayerRepository.h"
#include "players/PlayerState.h"

class CardsAtHand : public GameAtHand {
public:
    CardsAtHand() {
        Open();
        const QString id = Get<UserState>().GetUserId();
        auto& clubs = Get<IClubRepository>();
        Await(loop, clubs.Get(id));
        Await(loop, clubs.GetSquad(id, false));
        Await(loop, Get<IPlayerRepository>().GetClubsPlayers(id));
        club = clubs.GetUsersClub();
    }
    // A reserve, or whoever has that place in the line-up.
    std::shared_ptr<Player> At(int slot) {
        return Get<PlayerState>().GetPlayerByID(Get<ClubState>().GetPlayerAtLineupIndex(club->ClubID, slot));
    }
    std::shared_ptr<Player> Reserve() { return Get<PlayerState>().GetPlayerByID(club->GetReservesPlayerIDs().front()); }
    // What a test then sets in the game itself stays: a list from before may still be on its way.
    void ChangePlayers(const std::function<void(World&)>& change) {
        server.Change(change);
        Get<PlayerState>().HaveChanged();
    }

    // A view model, as long as the window lasts that may show it.
    template <class T> T& Make() {
        auto made = game.root->Make<T>();
        kept.push_back(made);
        return *made;
    }
    // A card in a window of its own.
    void Show(const QByteArray& qml, const QVariantMap& properties = {}) {
        cards.Show(Get<PageEngine>(), "import QtQuick\nimport Goalward.Cards\nimport Goalward.Widgets\n" + qml,
                   properties);
    }

    std::shared_ptr<ClubData> club;
    std::vector<std::shared_ptr<QObject>> kept;
    TestWindow cards;
};
