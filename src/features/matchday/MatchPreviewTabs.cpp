#include "MatchPreviewTabs.h"

#include "TabbedScreenController.h"
#include "log.h"

using Column = SquadTable::SquadColumn;

Task<> MatchPreview_OverviewTabViewModel::OnShown(MatchPreviewTabParams opened) {
    params = opened;
    if (!Open(params.FixtureID)) co_return;
    ours = IsOurs();
    atHome = fixture->HomeID.Get() == on.user.GetUserId();
    known = fixture->HasPreviousMatchReports();
    if (ours) checklist.Show(false);
    if (!known) co_return;
    const Match& match = *fixture->Match.Get();
    const auto show = [&](bool home, const MatchTeam& team, KeyPlayer& star, PitchUIComponent& formation) {
        const auto best = match.GetHighestRatedPlayer(home, true);
        if (!best) Log.Error(home ? "Home Highest rated player is null" : "Away Highest rated player is null");
        star.Show([best] { return best; });
        // Nobody has to watch his own man.
        ShowFormation(formation, team, best && !(ours && home == atHome) ? best->PlayerInstanceId.Get() : -1);
    };
    show(true, *match.HomePreviousMatch.Get(), homeStar, homeFormation);
    show(false, *match.AwayPreviousMatch.Get(), awayStar, awayFormation);
}

void MatchPreview_OverviewTabViewModel::prepare() {
    if (params.TabController) params.TabController->SelectTab(UIConstants::TabViewID::MatchPreview_Preparation);
}

Task<> MatchPreview_ReportTabViewModel::OnShown(MatchPreviewTabParams params) {
    if (!Open(params.FixtureID)) co_return;
    if (!fixture->HasPreviousMatchReports())
        co_return Log.Error(QString("Fixture with ID %1 is missing previous match data.").arg(fixture->ID.Get()));
    const Match& match = *fixture->Match.Get();
    const QString user = on.user.GetUserId();
    const int count = IsOurs() ? 5 : 3;
    homeBest.Show(fixture->HomeID.Get() == user ? std::vector<std::shared_ptr<KeyPlayer>>()
                                                : BestOf(*match.HomePreviousMatch.Get(), count));
    awayBest.Show(fixture->AwayID.Get() == user ? std::vector<std::shared_ptr<KeyPlayer>>()
                                                : BestOf(*match.AwayPreviousMatch.Get(), count));
}

std::vector<std::shared_ptr<KeyPlayer>> MatchPreview_ReportTabViewModel::BestOf(const MatchTeam& team,
                                                                                int count) const {
    IPlayerRepository::Players all;
    for (const auto& [id, player] : team.Players) all.push_back(player);
    std::vector<std::shared_ptr<KeyPlayer>> best;
    for (const auto& player : players.GetBestPlayer(all, count)) {
        const auto one = std::make_shared<KeyPlayer>(on);
        one->Show([player] { return player; });
        one->about.setBinding(
            [this, player] { return on.texts.LocalizeAsync("age-amount", "AgeNumber", player->Age.Get()); });
        best.push_back(one);
    }
    return best;
}

Task<> MatchPreview_LastFixtureTabViewModel::OnShown(MatchPreviewTabParams params) {
    if (Open(params.FixtureID)) co_await lineups.OnShow({fixture, true});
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

void MatchPreview_PreparationViewModel::OnClose() {
    MatchTabViewModel::OnClose();
    squad.Exit();
}

void MatchPreview_PreparationViewModel::Leave(UIConstants::ScreenViewID to) {
    on.navigator.ShowScreen(to).Detach();
    on.navigator.CloseSpecificModal(UIConstants::ModalViewID::MatchPreviewModal);
}
