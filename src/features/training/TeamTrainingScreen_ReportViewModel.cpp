/*
 * Turns the results of the team's training into rows for the page: one for each result whose
 * player is still found, then one for each squad member without a result. OnShown builds the rows
 * from what the state holds at that moment, then sends off requests whose answers reach the page
 * through bindings. A row keeps the numbers of the training fixed, while name, condition, injury
 * and boosts follow the player. From here a tap leads to a profile, to a boost by the training
 * ground, or back to the drills tab.
 */
#include "TeamTrainingScreen_ReportViewModel.h"

#include "numbers.h"
#include "one_at_a_time.h"

using UIConstants::TabViewID;

namespace {

// The order decides: someone injured with no fitness left is reported as injured. A null means
// that none of these reasons holds.
const char* ReasonOf(const Player& player) {
    if (player.IsInjured()) return "teamtraining-report-injury";
    if (player.GetFitness() <= 0) return "teamtraining-report-fitness";
    return player.HasReachedPotential() ? "individualtraining-drills-potential" : nullptr;
}

// Judged by the result rather than the player, so healing him later doesn't change his place in
// the order.
bool CameAwayInjured(const PlayerTeamTrainingResult& result) {
    return result.InjuryStatus && result.InjuryStatus->IsInjured;
}

}  // namespace

TrainingReportRow::TrainingReportRow(Trained shown, const TrainingGround& ground, Looks& looks, ILocalizer& texts)
    : subject(std::move(shown)) {
    // The parameter has been moved from, so everything below reads the member.
    const auto& [player, result] = subject;
    place.setBinding([this, &looks] { return looks.Place(subject.player->Position); });
    name.setBinding([this] { return subject.player->GetFullName(); });
    trained = result != nullptr;
    after = result ? result->Rating.Get() : player->Rating.Get();
    // Without a result both ratings are equal, so the gain is 0 and nothing is printed. With 70.02
    // after an increase of 0.04, before is 69.98: the gain is under 0.05, but a whole point is
    // crossed, so it is shown as "+0.1".
    before = after - (result ? result->RatingIncrease.Get() : 0);
    // Whoever is a point better by it has learned something, however little he needed.
    if (const double gain = after - before; gain >= 0.05 || std::floor(after) > std::floor(before))
        gained = "+" + FixedText(std::max(gain, 0.1), 1);
    spent = result ? int(std::lround(result->FitnessReduction)) : 0;
    condition.setBinding([this] { return subject.player->GetFitness(); });
    injured.setBinding([this] { return subject.player->IsInjured(); });
    // Someone who has left the club keeps his row but needs 0 boosts, as there is nothing to offer
    // for him.
    boosts.setBinding([this, &ground] { return ground.Has(*subject.player) ? ground.BoostsFor(*subject.player) : 0; });
    // Whoever trained leaves here, so his reason for missing it stays empty.
    if (result) return;
    missed.setBinding([this, &texts] {
        const char* reason = ReasonOf(*subject.player);
        return reason ? texts.LocalizeAsync(reason) : QString();
    });
}

TeamTrainingScreen_ReportViewModel::TeamTrainingScreen_ReportViewModel(BaseTabView& view, TrainingGround& ground,
                                                                       const TrainingState& state, Looks& looks,
                                                                       Navigator& navigator, ILocalizer& texts)
    : BaseTabViewModel(view), ground(ground), state(state), looks(looks), navigator(navigator), texts(texts) {
    squad.setBinding([&ground] { return int(ground.Squad().size()); });
    injured.setBinding([&ground] {
        return int(std::ranges::count_if(ground.Squad(), [](const auto& player) { return player->IsInjured(); }));
    });
    again.setBinding([&ground] { return ground.TeamAgain(); });
}

// The params are kept because trainAgain needs them later. The rows come before the requests, so
// the page needn't wait for an answer.
Task<> TeamTrainingScreen_ReportViewModel::OnShown(TrainingTabParams params) {
    paramSetup = std::move(params);
    if (paramSetup.TabController)
        paramSetup.TabController->SetTabInteractable(TabViewID::TeamTrainingScreen_Report, true);
    SetupReport();
    // This task loops without end, so it is detached; awaiting it would keep the next request from
    // ever being sent.
    ground.FollowTheDay().Detach(tabView.showingTasks);
    ground.AskForPlayers().Detach(tabView.showingTasks);
    co_return;
}

// Who learned most comes first, then whoever came away injured, then those who missed it.
void TeamTrainingScreen_ReportViewModel::SetupReport() {
    // A copy, so sorting leaves the state's own order alone.
    auto report = state.GetTeamReport();
    // False sorts before true, and the minus puts the largest increase first: +0.3, +0.9 and an
    // injured +1.2 become +0.9, +0.3, +1.2. Equal ones keep the order of the report.
    std::ranges::stable_sort(report, {}, [](const auto& result) {
        return std::pair(CameAwayInjured(*result), -result->RatingIncrease.Get());
    });
    std::vector<TrainingReportRow::Trained> all;
    std::set<int> trained;
    for (const auto& result : report) {
        // Noted even if the player can't be found, in which case the result gets no row.
        trained.insert(result->PlayerID);
        if (auto player = ground.Find(result->PlayerID)) all.push_back({std::move(player), result});
    }
    // Has to be taken before those who missed the training are appended, or one of them could
    // become the cover.
    const auto best = all.empty() ? nullptr : all.front().player;
    for (const auto& player : ground.Squad())
        if (!trained.contains(player->PlayerInstanceId)) all.push_back({player, nullptr});
    players.Show(all,
                 [this](const auto& each) { return std::make_shared<TrainingReportRow>(each, ground, looks, texts); });
    // The binding holds its own share of the player, so the cover doesn't depend on the rows.
    cover.setBinding([this, best] { return best ? looks.Picture(*best) : QVariantMap(); });
}

void TeamTrainingScreen_ReportViewModel::open(TrainingReportRow* tapped) {
    if (const auto row = players.Find(tapped))
        navigator.ShowModal(UIConstants::ModalViewID::PlayerProfileModal, row->subject.player->PlayerInstanceId.Get())
            .Detach();
}

// Relies on the order made by SetupReport, where the first row is the cover's player whenever
// there is one.
void TeamTrainingScreen_ReportViewModel::openBest() {
    if (!players.IsEmpty()) open(players.begin()->get());
}

void TeamTrainingScreen_ReportViewModel::boost(TrainingReportRow* tapped) {
    if (auto row = players.Find(tapped)) Boost(std::move(row)).Detach();
}

// The row is passed by value, which keeps it alive until the boost is answered, even if the list
// has dropped it by then.
Task<> TeamTrainingScreen_ReportViewModel::Boost(std::shared_ptr<TrainingReportRow> row) {
    // A second tap while the first boost is under way does nothing, so he isn't charged twice for
    // it.
    if (row->busy) co_return;
    const Raised busy(row->busy);
    co_await ground.Boost(row->subject.player);
}

void TeamTrainingScreen_ReportViewModel::trainAgain() {
    if (!paramSetup.paramCallback) return;
    // The changes go into a copy, so this page's own params keep their tab and their rerun flag.
    auto next = paramSetup;
    next.TabViewID = TabViewID::TeamTrainingScreen_Drills;
    next.rerunTraining = true;
    next.paramCallback(next);
}
