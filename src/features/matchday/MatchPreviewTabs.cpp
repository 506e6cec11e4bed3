/*
 * Fills the tabs of a match preview. Those that look back share one path: OnShown opens the
 * fixture, LookBack makes sure that both sides' previous reports are there, fetching them if need
 * be, and then calls the tab's own ShowPrevious. The preparation tab has no part in this and works
 * with the squad table and the checklist instead.
 */
#include "MatchPreviewTabs.h"

#include "TabbedScreenController.h"
#include "log.h"

using Column = SquadTable::SquadColumn;

// Load ends by calling this again, so a fetch that succeeds arrives at ShowPrevious by the same
// way as data that was there from the start.
Task<> MatchPreviewTabViewModel::LookBack() {
    if (!fixture->HasPreviousMatchReports()) co_return co_await fetching.Run();
    known = true;
    ShowPrevious(*fixture->Match.Get());
}

Task<> MatchPreviewTabViewModel::Load() {
    co_await All(on.fixtureRepository.GetPreviousMatchData(fixture->HomeID, fixture->ID),
                 on.fixtureRepository.GetPreviousMatchData(fixture->AwayID, fixture->ID));
    // Without this throw LookBack would find the reports missing once more and start another run,
    // without end.
    if (!fixture->HasPreviousMatchReports()) throw std::runtime_error("a side has no match report");
    co_await LookBack();
}

Task<> MatchPreview_OverviewTabViewModel::OnShown(MatchPreviewTabParams opened) {
    // Kept for prepare(), which needs the tab controller later. The flags below must be set before
    // LookBack, because ShowPrevious reads them.
    params = opened;
    if (!Open(params.FixtureID)) co_return;
    ours = IsOurs();
    atHome = fixture->HomeID.Get() == on.user.GetUserId();
    if (ours) checklist.Show(false);
    co_await LookBack();
}

static QString ElevenOf(const MatchTeam& team) {
    auto lineup = LineupOf(team);
    // The smaller of both sizes is taken because resize would otherwise fill up a short line-up
    // with ids of 0. Ids without a player in the team are skipped, so fewer names may come out.
    lineup.resize(std::min<std::size_t>(lineup.size(), ClubData::STARTING_LINEUP_INDEX + 1));
    QStringList names;
    for (const int id : lineup)
        if (const auto* player = team.Players.Find(id)) names << (*player)->GetShortenedFullName();
    return names.join(", ");
}

void MatchPreview_OverviewTabViewModel::ShowPrevious(const Match& match) {
    // For a user at home, ours and atHome are true: the home side gets no star and its formation
    // gets -1 for the player to mark, while the away side shows its highest rated man. In matches
    // of others both sides have one, and a missing one is logged.
    const auto show = [&](bool home, const MatchTeam& team, KeyPlayer& star, PitchUIComponent& formation) {
        const bool own = ours && home == atHome;  // nobody has to watch his own man
        const auto best = own ? nullptr : match.GetHighestRatedPlayer(home, true);
        if (!best && !own)
            Log.Error(ours   ? "Highest rated player is null"
                      : home ? "Home Highest rated player is null"
                             : "Away Highest rated player is null");
        star.Show([best] { return best; });
        ShowFormation(formation, team, best ? best->PlayerInstanceId.Get() : -1);
    };
    const MatchTeam &home = *match.HomePreviousMatch.Get(), &away = *match.AwayPreviousMatch.Get();
    show(true, home, homeStar, homeFormation);
    show(false, away, awayStar, awayFormation);
    if (ours) return;
    homeEleven = ElevenOf(home);
    awayEleven = ElevenOf(away);
}

void MatchPreview_OverviewTabViewModel::prepare() {
    // Does nothing when the tab was opened without a controller.
    if (params.TabController) params.TabController->SelectTab(UIConstants::TabViewID::MatchPreview_Preparation);
}

Task<> MatchPreview_ReportTabViewModel::OnShown(MatchPreviewTabParams params) {
    if (!Open(params.FixtureID)) co_return;
    if (!fixture->HasPreviousMatchReports())
        Log.Error(QString("Fixture with ID %1 is missing previous match data.").arg(fixture->ID.Get()));
    co_await LookBack();
}

void MatchPreview_ReportTabViewModel::ShowPrevious(const Match& match) {
    const QString user = on.user.GetUserId();
    // A user at home gets an empty home list and asks for 5 of the guests. When neither club is
    // his, 3 are asked for on each side.
    const int count = IsOurs() ? 5 : 3;
    homeBest.Show(fixture->HomeID.Get() == user ? std::vector<std::shared_ptr<KeyPlayer>>()
                                                : BestOf(*match.HomePreviousMatch.Get(), count));
    awayBest.Show(fixture->AwayID.Get() == user ? std::vector<std::shared_ptr<KeyPlayer>>()
                                                : BestOf(*match.AwayPreviousMatch.Get(), count));
}

std::vector<std::shared_ptr<KeyPlayer>> MatchPreview_ReportTabViewModel::BestOf(const MatchTeam& team,
                                                                                int count) const {
    // The repository picks from a plain list, so the players are copied out of the team's map
    // first. Its order is kept in the rows.
    IPlayerRepository::Players all;
    for (const auto& [id, player] : team.Players) all.push_back(player);
    std::vector<std::shared_ptr<KeyPlayer>> best;
    for (const auto& player : players.GetBestPlayer(all, count)) {
        const auto one = std::make_shared<KeyPlayer>(on);
        one->Show([player] { return player; });
        // As a binding, the text follows the player's age. The captured pointer keeps him alive
        // for as long as the row asks.
        one->about.setBinding(
            [this, player] { return on.texts.LocalizeAsync("age-amount", "AgeNumber", player->Age.Get()); });
        best.push_back(one);
    }
    return best;
}

Task<> MatchPreview_LastFixtureTabViewModel::OnShown(MatchPreviewTabParams params) {
    if (Open(params.FixtureID)) co_await LookBack();
}

Task<> MatchPreview_PreparationViewModel::OnCreated() {
    return squad.CreateAsync({.Columns = {Column::Pos, Column::Sts, Column::Nat, Column::Name, Column::Rat, Column::Age,
                                          Column::Con, Column::Mor},
                              .SeparatorAfterStartupPlayers = true,
                              .ShowReserves = false});
}

Task<> MatchPreview_PreparationViewModel::OnShown(MatchPreviewTabParams params) {
    if (!Open(params.FixtureID)) co_return;
    squad.Enter();
    checklist.Show(true);
}

// The counterpart of Enter in OnShown.
void MatchPreview_PreparationViewModel::OnClose() { squad.Exit(); }

void MatchPreview_PreparationViewModel::Leave(UIConstants::ScreenViewID to) {
    // The new screen's opening is detached, so the modal is told to close without waiting for it.
    on.navigator.ShowScreen(to).Detach();
    on.navigator.CloseSpecificModal(UIConstants::ModalViewID::MatchPreviewModal);
}
