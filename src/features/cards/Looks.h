// How clubs and players look: records that the drawn pieces take as they are. Read in a binding, each follows what it
// shows:
//
//   home.setBinding([this] { return looks.Club(fixture->HomeID); });      // ClubBadge { club: viewModel.home }
//   scorer.setBinding([this] { return looks.Face(*player); });            // Portrait { face: viewModel.scorer }
#pragma once

#include "clubs/ClubState.h"
#include "clubs/IClubRepository.h"
#include "economy/InventoryState.h"
#include "icons/CountryFlagResolver.h"
#include "main_loop.h"
#include "pictures/AssetLoaderService.h"
#include "players/IPlayerRepository.h"
#include "shown.h"

#include <QQmlEngine>
#include <map>
#include <set>

// What a table's BadgeCell takes as its content: the cell follows the club by itself.
class BadgeViewer : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to Looks")
    SHOWN(QVariantMap, club)
};

class Looks : public TaskOwner {
public:
    Looks(ClubState& clubs, const PlayerState& players, const InventoryState& inventory,
          IClubRepository& clubRepository, IPlayerRepository& playerRepository, const AssetLoaderService& pictures,
          const CountryFlagResolver& flags, ILocalizer& texts, const Clock& clock, MainLoop& loop)
        : clubs(clubs),
          players(players),
          inventory(inventory),
          clubRepository(clubRepository),
          playerRepository(playerRepository),
          pictures(pictures),
          flags(flags),
          texts(texts),
          clock(clock),
          loop(loop) {}

    // Id, name, badge and shirt, for ClubBadge, ClubShirt, MatchInks and all pieces that show a club. What the game
    // doesn't know yet is asked for and comes later; until then the club is grey.
    QVariantMap Club(const QString& clubId, bool atHome = true);
    // The same for the guests of a match. They change to their home shirts where only these differ from the hosts'.
    QVariantMap Guest(const QString& clubId, const QString& hostId);
    QVariant Viewer(const QString& clubId);
    // By the id of an item. An unknown badge is the plain one, an unknown kit has no record.
    QVariantMap Badge(const QString& badgeId) const;
    QVariantMap Kit(const QString& kitId) const;

    // Somebody whom the game doesn't know yet is asked for, and comes later.
    std::shared_ptr<Player> FindPlayer(int playerId);
    // Also for one who is known: he may have changed clubs.
    void AskFor(int playerId);
    // For a Portrait: his photograph, or what his portrait is made of, in his club's shirt.
    QVariantMap Face(const Player& player);
    // For a PlayerPicture: his face with all that his card prints around it. For a PlayerCover also who he is.
    QVariantMap Picture(const Player& player);
    // The short name of a position, or of its group where the mask has several: "FC", "Forward".
    QString Place(int position) const;

private:
    Task<> LoadClub(QString clubId);
    Task<> LoadPlayers();

    ClubState& clubs;
    const PlayerState& players;
    const InventoryState& inventory;
    IClubRepository& clubRepository;
    IPlayerRepository& playerRepository;
    const AssetLoaderService& pictures;
    const CountryFlagResolver& flags;
    ILocalizer& texts;
    const Clock& clock;
    MainLoop& loop;
    std::map<QString, std::unique_ptr<BadgeViewer>> viewers;
    std::set<QString> clubsOnTheirWay;
    std::set<int> playersOnTheirWay;
    std::vector<int> wantedPlayers;  // of this frame, for one request
};
