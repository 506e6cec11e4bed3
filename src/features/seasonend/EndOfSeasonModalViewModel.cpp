#include "EndOfSeasonModalViewModel.h"

using enum UIConstants::TabViewID;

EndOfSeasonModalViewModel::EndOfSeasonModalViewModel(BaseModalView& view, const SeasonEndServices& services)
    : BaseModalViewModel(view),
      on(services),
      tabs(view, {{EndOfSeason_Summary, "summary", true},
                  {EndOfSeason_League, "league", true},
                  {EndOfSeason_Players, "players", true},
                  {EndOfSeason_ChampionsCup, "champions-cup", true},
                  {EndOfSeason_DomesticCup, "domestic-cup", true}}) {
    const auto club = on.clubRepository.GetUsersClub();
    if (!club) return;
    number = club->SeasonNumber;
    season.setBinding([this] { return on.texts.LocalizeAsync("season-title", "number", number); });
}

Task<> EndOfSeasonModalViewModel::OnShown() {
    const auto club = on.clubRepository.GetUsersClub();
    if (!club) co_return;
    tabs.SetTabActive(EndOfSeason_ChampionsCup, club->competitions.IsInChampionsCup());
    const int before = club->SeasonId;
    co_await on.clubRepository.GetPerformanceSummary(club->ClubID);
    // The server tells only how the latest season goes. When that is the next one already, the game turns to it.
    const auto league = club->ClubSummary.DomesticLeague.Get();
    if (league && league->seasonID > before) {
        on.world.GetClubGameWorld(club->ClubID).Detach();
        co_return close();
    }
    // Once the next season has begun, the club's players are asked for that one.
    on.clubRepository.GetClubsSeasonSummary(club->ClubID).Detach();
    // What couldn't be fetched may still come.
    view.CreateSubscription(club->ClubSummary.ChampionsCup, [this](const std::shared_ptr<CompetitionSummary>& known) {
        tabs.SetTabActive(EndOfSeason_ChampionsCup, known != nullptr);
    });
    ready = true;
    tabs.Initialize(
        [this, id = club->ClubID.Get()](UIConstants::TabViewID tab, TabbedScreenController::Action appearance,
                                        const std::any&) {
            const bool isOfClub = tab == EndOfSeason_Summary || tab == EndOfSeason_Players;
            on.navigator.ShowTab(tabs.container, tab, isOfClub ? std::any(id) : std::any(), std::move(appearance));
        },
        on.navigator);
}

// The next season, whose yearbook is still to come, may have begun meanwhile.
void EndOfSeasonModalViewModel::finishSeason() {
    const auto club = on.clubRepository.GetUsersClub();
    if (club && club->SeasonNumber == number) on.world.FinishSeason();
    close();
}
