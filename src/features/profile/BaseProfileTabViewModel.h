// What the tabs of a profile share: whom they show, and his seasons.
#pragma once

#include "ViewModels.h"
#include "localizer.h"
#include "parameters/SquadParams.h"
#include "players/IPlayerRepository.h"
#include "players/Player.h"

class BaseProfileTabViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ANONYMOUS
    SHOWN(bool, ready)  // there is something to show

protected:
    using Seasons = std::vector<std::shared_ptr<PlayerHistoryData>>;

    BaseProfileTabViewModel(BaseTabView& view, IPlayerRepository& players, ILocalizer& texts)
        : BaseTabViewModel(view), players(players), texts(texts) {}

    // Asks for one whom the game doesn't know yet. Nothing, and a line in the log, when there is none.
    Task<std::shared_ptr<Player>> Find(PlayerProfileParams params);
    // Shows his seasons, the newest first: as they are known, and again whenever the server has told how they stand.
    Task<> FetchSeasons(std::shared_ptr<Player> player);
    virtual void ShowSeasons(const Player&, const Seasons&) {}
    // Without any season, one without figures.
    static std::shared_ptr<PlayerHistoryData> Latest(const Seasons& seasons);
    // For a row of facts, each with its name and value.
    QVariantList Figures(const PlayerHistoryData& season) const;

    IPlayerRepository& players;
    ILocalizer& texts;

private:
    Reactive<Seasons> seasonsKnown;
};
