// A player's seasons in figures, the newest first.
#pragma once

#include "BaseProfileTabViewModel.h"
#include "Table.h"
#include "clubs/ClubState.h"
#include "clubs/IClubRepository.h"

// Shows the past of a player as a table with a line for each season. The base class finds him and
// his history, and ShowSeasons can run more than once, replacing rows and figures.
class PlayerProfile_StatsTabViewModel : public BaseProfileTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QVariantList, figures)  // of the latest season
    SHOWN_PART(Table, seasons)

public:
    PlayerProfile_StatsTabViewModel(BaseTabView& view, IPlayerRepository& players, ClubState& clubs,
                                    IClubRepository& clubRepository, ILocalizer& texts)
        : BaseProfileTabViewModel(view, players, texts), clubs(clubs), clubRepository(clubRepository) {
        // RowsOf puts the column titles into the first row, which the table must therefore treat
        // as its header.
        seasons.hasHeader = true;
    }

    Task<> OnShown(PlayerProfileParams params);

private:
    void ShowSeasons(const Player& player, const Seasons& history) override;
    TableRows RowsOf(const Player& player, const Seasons& history) const;

    ClubState& clubs;
    IClubRepository& clubRepository;
    Table seasons;
};
