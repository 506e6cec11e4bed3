/*
 * Lets the manager split the day between defence, midfield and attack, and runs the team training.
 * The three shares are the source of what the page shows: rest, plan, tiredness and risk are bound
 * to them and follow a change. StartTraining checks the lineup, sends the shares, refreshes day
 * and players, logs the outcome and moves on to the report. The squad feeds the counts and boost
 * costs, while the lineup decides whether a training can start.
 */
#include "TeamTrainingScreen_DrillsViewModel.h"

#include "Replies.h"
#include "ServerTraining.h"
#include "helpers/PlayerPosition.h"
#include "numbers.h"
#include "one_at_a_time.h"

using Area = PositionRatingArea;
using Helpers::PlayerPosition;
using namespace std::chrono_literals;

namespace {

// The rows are made in this order, and TrainsIn, Share and Set use the area's number as an index,
// so the order has to match the values of Area.
constexpr struct {
    Area area;
    const char *name, *key;  // on the page, and among the preferences
    PlayerPosition positions;
} areas[] = {{Area::Defence, "defence", "TeamTrainingDefence", PlayerPosition::GK | PlayerPosition::Def},
             {Area::Midfield, "midfield", "TeamTrainingMidfield", PlayerPosition::Mid},
             {Area::Attack, "attack", "TeamTrainingAttack", PlayerPosition::Fwd}};

// The shares needn't fill the day: the first two plans spend 70 and leave 30, the last spends 60
// and leaves 40.
constexpr struct {
    const char* id;
    std::array<int, 3> shares;  // as the areas above
} plans[] = {{"autoDefense", {40, 15, 15}}, {"autoMidfield", {15, 40, 15}}, {"autoAttack", {0, 20, 40}}};

// Per area, so three untouched areas spend 30 and leave 70.
constexpr int usualShare = 10;  // until the manager has his own
// Compared with "at most", so a fitness of exactly 20 counts as well.
constexpr float low = 20;       // fitness that is worth a warning

bool TrainsIn(Area area, const Player& player) {
    return Plays(PlayerPosition(player.Position.Get()), areas[int(area)].positions);
}
// No fitness at all keeps a player out just as an injury does.
bool CanTrain(const Player& player) { return !player.IsInjured() && player.GetFitness() > 0; }

}  // namespace

TeamTrainingScreen_DrillsViewModel::TeamTrainingScreen_DrillsViewModel(
    BaseTabView& view, TrainingGround& ground, ITrainingRepository& trainings, const TrainingState& state,
    IClubRepository& clubs, const PlayerState& players, IPlayerRepository& playerRepository,
    const IMonetisationService& monetisation, AdsController& adverts, IAnalyticsHandler& analytics,
    Preferences& preferences, ILocalizer& texts, MainLoop& loop)
    : BaseTabViewModel(view),
      ground(ground),
      trainings(trainings),
      state(state),
      clubs(clubs),
      players(players),
      playerRepository(playerRepository),
      adverts(adverts),
      analytics(analytics),
      preferences(preferences),
      texts(texts),
      loop(loop) {
    std::vector<std::shared_ptr<DayThird>> rows;
    for (const auto& each : areas) {
        const auto& row = rows.emplace_back(std::make_shared<DayThird>(each.area));
        row->name.setBinding([&texts, name = each.name] { return texts.LocalizeAsync(name); });
        // Held between 0 and 100, so a stored 130 becomes 100.
        row->share = std::clamp(preferences.GetInt(each.key, usualShare), 0, 100);
        // With eight defenders, two of them injured, this says 6 of 8, and 0 of 8 once the share
        // is 0. The row is held by a plain pointer because it owns this binding; a shared one
        // would keep the row alive forever.
        row->fact.setBinding([this, &texts, third = row.get()] {
            const int all = Count(third->area, false), fit = third->share > 0 ? Count(third->area, true) : 0;
            return texts.LocalizeAsync("teamtraining-take-part", {{"number", fit}, {"all", all}});
        });
    }
    thirds.Show(std::move(rows));
    rest.setBinding([this] {
        int left = 100;
        for (const auto& third : thirds) left -= third->share;
        return left;
    });
    // A plan counts only when all three shares match. Shares of 40, 15 and 15 give 0, the first
    // plan; moving one of them by a single point gives -1.
    plan.setBinding([this] {
        const auto stands = [this](const auto& each) {
            return std::ranges::equal(each.shares, thirds, {}, {},
                                      [](const auto& third) { return third->share.value(); });
        };
        const auto* found = std::ranges::find_if(plans, stands);
        return found == std::end(plans) ? -1 : int(found - plans);
    });
    tiredness.setBinding([this] { return QString("−%1%").arg(100 - rest); });
    // A tenth of what is spent: shares of 40, 15 and 15 leave 30, so 70 are spent and 7.0 goes to
    // the formatting.
    risk.setBinding([this] { return QString("+%1%").arg(ShortText((100 - rest) / 10.0, 1)); });
    squad.setBinding([&ground] { return int(ground.Squad().size()); });
    injured.setBinding([this] { return int(Injured().size()); });
    tired.setBinding([this] { return int(Tired().size()); });
    healing.setBinding([this, &players, &monetisation] {
        return monetisation.CalculateFullMajorBoostCost(players.GetPlayersInjuries(Injured()), 24);
    });
    refreshing.setBinding([this, &players, &monetisation] {
        return monetisation.CalculateFullMinorBoostCost(players.GetPlayersFitness(Tired()), 100, 0.1f);
    });
    again.setBinding([&ground] { return ground.TeamAgain(); });
}

Task<> TeamTrainingScreen_DrillsViewModel::OnShown(TrainingTabParams params) {
    paramSetup = std::move(params);
    auto next = paramSetup;
    // Only the copy saved for a return is cleared. The tab's own record keeps the wish, which
    // StartTraining takes out.
    next.rerunTraining = false;  // whoever comes back hasn't asked for another run
    SetViewModelData(next);
    ground.FollowTheDay().Detach(tabView.showingTasks);
    ground.AskForPlayers().Detach(tabView.showingTasks);
    if (paramSetup.rerunTraining) StartTraining(false).Detach();
    quickSelectId.clear();
    co_return;
}

TeamTrainingScreen_DrillsViewModel::Ids TeamTrainingScreen_DrillsViewModel::Injured() const {
    Ids ids;
    for (const auto& player : ground.Squad())
        if (player->IsInjured()) ids.push_back(player->PlayerInstanceId);
    return ids;
}

// Anybody below full fitness, not just those under the warning level. A player who is both injured
// and tired is in both lists.
TeamTrainingScreen_DrillsViewModel::Ids TeamTrainingScreen_DrillsViewModel::Tired() const {
    Ids ids;
    for (const auto& player : ground.Squad())
        if (player->GetFitness() < 100) ids.push_back(player->PlayerInstanceId);
    return ids;
}

int TeamTrainingScreen_DrillsViewModel::Count(Area area, bool fitOnly) const {
    return int(std::ranges::count_if(ground.Squad(), [&](const auto& player) {
        return TrainsIn(area, *player) && !(fitOnly && player->IsInjured());
    }));
}

// Turns the percentage into the fraction that the server call takes, so 15 becomes 0.15.
float TeamTrainingScreen_DrillsViewModel::Share(Area area) const {
    return float((*std::next(thirds.begin(), int(area)))->share) / 100;
}

// Walks the shares and the rows side by side, so the shares must come in the order of the areas.
// The preferences are set here, while StartTraining saves them.
void TeamTrainingScreen_DrillsViewModel::Set(const std::array<int, 3>& shares) {
    for (auto share = shares.begin(); const auto& third : thirds) {
        third->share = *share++;
        preferences.Set(areas[int(third->area)].key, third->share.value());
    }
}

void TeamTrainingScreen_DrillsViewModel::move(int third, int share) {
    std::array<int, 3> shares{};
    std::ranges::transform(thirds, shares.begin(), [](const auto& each) { return each->share.value(); });
    // One area can grow only by what is left of the day. At 40, 15 and 15 there are 30 left, so
    // midfield can reach 45: asking for 60 gives 45, and asking for -5 gives 0.
    shares.at(third) = std::clamp(share, 0, shares[third] + rest);
    Set(shares);
}

// The number is an index into plans, so it has to be 0 to 2. The id is kept for the event that the
// next run logs.
void TeamTrainingScreen_DrillsViewModel::choose(int chosen) {
    Set(plans[chosen].shares);
    quickSelectId = plans[chosen].id;
}

// One player is enough, but he has to be in the lineup, fit to train, and in an area with a share
// above 0. If only attack has a share and all forwards are injured, nobody qualifies.
bool TeamTrainingScreen_DrillsViewModel::CanSomebodyTrain() const {
    const bool somebody = std::ranges::any_of(ground.Lineup(), [this](const auto& player) {
        return CanTrain(*player) && std::ranges::any_of(thirds, [&](const auto& third) {
                   return third->share > 0 && TrainsIn(third->area, *player);
               });
    });
    if (!somebody) ground.SayKey("team-training-eligibility");
    return somebody;
}

Task<> TeamTrainingScreen_DrillsViewModel::WatchAndTrain() {
    if (isTrainingRunning || !CanSomebodyTrain()) co_return;
    // StartTraining checks the same again, because things may have changed while the advert
    // played.
    if (co_await adverts.ShowRewardedVideo(AdsController::RewardType::BoostTeamTraining)) co_await StartTraining(true);
}

Task<> TeamTrainingScreen_DrillsViewModel::StartTraining(bool adBoosted) {
    // Taken out before the checks, so a rerun that is turned down doesn't mark a later training as
    // one.
    const bool rerun = std::exchange(paramSetup.rerunTraining, false);
    if (isTrainingRunning || !CanSomebodyTrain()) co_return;
    // Lives until the coroutine ends, so it covers the waits and the early return below.
    const Raised running(isTrainingRunning);
    preferences.Save();
    const double start = loop.Time();
    // Has to be read before the run; afterwards the ratings could no longer be compared.
    const QString ratings = Ratings();
    const auto tiredOnes =
        std::ranges::count_if(ground.Lineup(), [](const auto& he) { return he->GetFitness() <= low; });
    if (tiredOnes > 0) ground.Say(texts.LocalizeAsync("teamtraining-low-fitness-warning", "amount", int(tiredOnes)));
    if (!co_await RunTeamTraining(adBoosted)) co_return;
    // They have trained, whatever fails from here on.
    co_await ground.AskForTheDay();
    // A failure here or in the outcome is only logged, so the manager still gets to his report.
    co_await LogFailure(ground.AskForPlayers());
    co_await LogFailure(TellOutcome(ratings, rerun));
    // Keeps the run going for at least two seconds. If all was done after 0.5, it waits another
    // 1.5; after 3 the difference is -1 and there is no wait.
    if (const double left = start + 2 - loop.Time(); left > 0) co_await loop.Delay(1s * left);
    ground.SayKey("training-complete");
    GoToReportTab();
}

Task<bool> TeamTrainingScreen_DrillsViewModel::RunTeamTraining(bool adBoost) {
    // Attack comes first here and in the events, the reverse of the areas table, so the values are
    // fetched by name and not by position.
    const float attack = Share(Area::Attack), midfield = Share(Area::Midfield), defence = Share(Area::Defence);
    const auto percent = [](float share) { return QString::number(RoundHalfEven(share * 100)) + "%"; };
    analytics.LogEvent("trainingTeamStart", "start",
                       QStringList{percent(attack), percent(midfield), percent(defence)}.join(":") +
                           " AdBoosted: " + (adBoost ? "True" : "False"));
    if (!quickSelectId.isEmpty()) analytics.LogEvent("trainingQuickSelect", "presetID", quickSelectId);
    // Carries the reason out of the handler, because a coroutine can't wait inside a catch block.
    QString reason;
    try {
        co_await trainings.RunTeamTraining({attack, midfield, defence, adBoost});
        co_return true;
    } catch (const std::exception& failure) {
        reason = ground.Reason(failure);
    }
    // Asked before the failure is told, so that the time at which the team can train again comes
    // from the latest answer.
    co_await ground.AskForTheDay();
    ground.TellFailure(reason, ground.TeamAgain()).Detach();
    co_return false;
}

QString TeamTrainingScreen_DrillsViewModel::Ratings() const {
    QStringList ratings;
    // Written in the C locale, so the decimals look the same in the events whatever language the
    // manager uses.
    for (const auto area : {Area::Attack, Area::Midfield, Area::Defence})
        ratings << PlainText(clubs.GetOverallPositionRatingForLineup(area, clubs.GetUsersClub()->ClubID), QLocale::c());
    return ratings.join(":");
}

QString TeamTrainingScreen_DrillsViewModel::Sizes() const {
    QStringList sizes;
    // Counts injured players too, in the order attack, midfield, defence: five, eight and seven
    // give "5:8:7".
    for (const auto area : {Area::Attack, Area::Midfield, Area::Defence}) sizes << QString::number(Count(area, false));
    return sizes.join(":");
}

// The final ratings are read here, so this has to run after the players have been asked for again.
Task<> TeamTrainingScreen_DrillsViewModel::TellOutcome(QString initialRatings, bool rerun) {
    const QString levels = co_await ground.Levels();
    analytics.LogEvent("trainingTeamComplete", "",
                       EventParameters{{"injuries", state.GetTeamReportInjuryCount()},
                                       {"squadSize", int(ground.Squad().size())},
                                       {"trainingReRun", rerun},
                                       {"squadDistribution", Sizes()},
                                       {"trainingLevels", levels},
                                       {"initialRatings", initialRatings},
                                       {"finalRatings", Ratings()}});
}

void TeamTrainingScreen_DrillsViewModel::GoToReportTab() {
    // The manager may have left the tab during the run; then he stays where he is.
    if (!paramSetup.paramCallback || !paramSetup.TabController->IsSeen()) return;
    // The copy keeps the callback and the tab controller, and only the name of the tab changes.
    auto next = paramSetup;
    next.TabViewID = UIConstants::TabViewID::TeamTrainingScreen_Report;
    next.paramCallback(next);
}

// Shared by the boosts that differ only in the repository method and the flag. Each flag blocks a
// second call of its own kind while the first waits. A refusal is logged and told to the manager,
// not passed on to the caller.
Task<> TeamTrainingScreen_DrillsViewModel::Repair(Reactive<bool>* busy, Task<> (IPlayerRepository::*reset)(Ids),
                                                  Ids ids) {
    if (*busy) co_return;
    const Raised flag(*busy);
    try {
        co_await (playerRepository.*reset)(std::move(ids));
    } catch (const std::exception& refusal) {
        Log.Error(refusal.what());
        ground.SayKey("teamtraining-boost-failed");
    }
}
