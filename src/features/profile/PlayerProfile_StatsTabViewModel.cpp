/*
 * Turns a player's history into a table and the figures of his latest season. OnShown first shows
 * what FetchSeasons brings, then asks for the club names that are lacking and shows the seasons
 * again with them.
 */
#include "PlayerProfile_StatsTabViewModel.h"

#include "numbers.h"

Task<> PlayerProfile_StatsTabViewModel::OnShown(PlayerProfileParams params) {
    const auto player = co_await Find(params);
    if (!player) co_return;
    co_await FetchSeasons(player);
    // The clubs of his past may be new to the game.
    const auto history = player->History.HistoryData.list();
    // This walks a copy of the list, because the history can change while a name is awaited.
    // Seasons without a club id, or with a name already known, cost no request.
    for (const auto& season : history)
        if (!season->ClubId.Get().isEmpty() && clubs.GetName(season->ClubId).isEmpty())
            co_await clubRepository.GetName(season->ClubId);
    // Meanwhile he may have played.
    if (const auto& known = player->History.HistoryData.list(); !known.empty()) ShowSeasons(*player, known);
}

void PlayerProfile_StatsTabViewModel::ShowSeasons(const Player& player, const Seasons& history) {
    figures.setBinding([this, latest = Latest(history)] { return Figures(*latest); });
    seasons.SetCollection(RowsOf(player, history));
    ready = true;
}

TableRows PlayerProfile_StatsTabViewModel::RowsOf(const Player& player, const Seasons& history) const {
    QStringList titles;
    for (const char* key : {"club", "age", "season", "apps", "goals", "assists", "avg-rat"})
        titles << texts.LocalizeAsync(key);
    TableRows rows{TableRowData::CreateRow(titles)};
    const auto own = clubRepository.GetUsersClub();
    const QString present = clubs.GetName(player.OwnerId.Get().value_or(""));
    // He may have played before the manager's first season.
    const auto number = [&](int ago) {
        // In season 3 the rows read 3, 2 and 1, and from the fourth on a dash. Without a club the
        // count starts at zero, so every row has a dash.
        const int season = (own ? own->SeasonNumber.Get() : 0) - ago;
        return season > 0 ? QString::number(season) : "-";
    };
    int ago = 0;
    // Age and season number come from the row's position alone, so the history must arrive newest
    // first.
    for (const auto& season : history) {
        QString name = clubs.GetName(season->ClubId);
        // A club without a name gives way to the player's present club, and if that has none
        // either, to a text that stands in for it.
        if (name.isEmpty()) name = present.isEmpty() ? texts.LocalizeAsync("scouting-in-progress") : present;
        rows.push_back(
            TableRowData::CreateRow({name, QString::number(player.Age - ago), number(ago),
                                     QString::number(season->Appearances), QString::number(season->GoalsScored),
                                     QString::number(season->Assists), FixedText(season->AverageRating / 10, 1)}));
        rows.back()->id = QString::number(season->Id);
        ++ago;
    }
    return rows;
}
