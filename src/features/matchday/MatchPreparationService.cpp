/*
 * Decides how ready the line-up is for a match and sells the boosts that make it so. A table gives
 * each of the four tasks its test, its values and its reset, so the methods handle them alike
 * except for fitness, which is told as an average. Concerned is the common base: a task is passed
 * when it finds nobody, and the share of passed tasks is the level. CreateMatchPreparationTasks
 * has to run first, as it makes the tasks and starts to follow the level.
 */
#include "MatchPreparationService.h"

#include "log.h"
#include "numbers.h"
#include "one_at_a_time.h"

using GWDConstants::CurrencyType;

// What sets one task apart from another. The last two are member pointers, called on the player
// state and on the repository, so a new task needs a row in the table and no new branch.
struct MatchPreparationTask::Rules {
    MatchPreparationTaskType type;
    CurrencyType currency;
    const char* key;       // its texts begin with it
    const char* argument;  // of the text that counts who is concerned
    bool (*concerns)(const Player& player);
    std::vector<float> (PlayerState::*values)(const std::vector<int>& playerIds) const;
    Task<> (IPlayerRepository::*reset)(std::vector<int> playerIds);
};

namespace {

using enum MatchPreparationTaskType;
using Rules = MatchPreparationTask::Rules;

constexpr float full = 100;  // whoever has less morale or fitness isn't ready

const Rules allRules[] = {{Injuries, CurrencyType::boost_major, "match-preparation-injuries", "injuredPlayerCount",
                           [](const Player& he) { return he.IsInjured(); }, &PlayerState::GetPlayersInjuries,
                           &IPlayerRepository::ResetPlayersInjuries},
                          {Suspensions, CurrencyType::boost_major, "match-preparation-suspension",
                           "suspendedPlayerCount", [](const Player& he) { return he.IsSuspended(); },
                           &PlayerState::GetPlayersSuspensionsInHours, &IPlayerRepository::ResetPlayersSuspensions},
                          {Morale, CurrencyType::boost_minor, "match-preparation-morale", "lowMoralePlayerCount",
                           [](const Player& he) { return he.GetMorale() < full; }, &PlayerState::GetPlayersMorales,
                           &IPlayerRepository::ResetPlayersMorale},
                          {MatchFitness, CurrencyType::boost_minor, "match-preparation-fitness", "",
                           [](const Player& he) { return he.GetFitness() < full; }, &PlayerState::GetPlayersFitness,
                           &IPlayerRepository::ResetPlayersFitness}};

// An empty list gives 0 and is not divided by.
double Mean(const std::vector<float>& values) {
    double sum = 0;
    for (const float value : values) sum += value;
    return values.empty() ? 0 : sum / double(values.size());
}

QString Joined(const auto& numbers) {
    QStringList all;
    for (const auto number : numbers) all << QString::number(number);
    return all.join(", ");
}
void Tell(const QString& line) { EngineLog.Debug("<color=lime>" + line + "</color>"); }

}  // namespace

void MatchPreparationService::CreateMatchPreparationTasks() {
    std::vector<std::shared_ptr<MatchPreparationTask>> next;
    // The list is filled on the side and assigned in one go, so whoever watches tasks sees one
    // change and not four.
    for (const auto& rules : allRules)
        next.push_back(std::make_shared<MatchPreparationTask>(rules, rules.type, rules.currency));
    tasks = next;
    // Other pages boost players too, and matches tire them.
    currentLevel.setBinding([this] { return PreparationLevel(); });
    // Keeps the stored level in step with the bound one, and leaves it to
    // CalculatePreparationLevel whether listeners hear of it.
    following = currentLevel.Subscribe([this](float) { CalculatePreparationLevel(); });
    // Raised even if nothing changed, so listeners get a first value. -1 asks for the label of the
    // stored level.
    OnPreparationLevelChanged.Raise(preparationLevel, GetPreparationLevelLabel(-1));
}

// Walks the line-up in its order and leaves out IDs the player state doesn't know. Players outside
// the line-up never count.
std::vector<std::shared_ptr<Player>> MatchPreparationService::Concerned(const MatchPreparationTask& task) const {
    std::vector<std::shared_ptr<Player>> concerned;
    for (const int id : Lineup())
        if (const auto* player = players.GetData().Players.Find(id); player && task.rules.concerns(**player))
            concerned.push_back(*player);
    return concerned;
}

QString MatchPreparationService::Description(const MatchPreparationTask& task) const {
    const QString key = task.rules.key;
    const int count = static_cast<int>(Concerned(task).size());
    if (count == 0) return texts.LocalizeAsync(key + "-valid");
    // Fitness names the average of the whole line-up, not the number of tired players, so its
    // argument in the table stays empty. Halves go to the even number: 84.5 is shown as 84.
    if (task.type == MatchFitness)
        return texts.LocalizeAsync(key + "-average", "averageFitness",
                                   int(RoundHalfEven(Mean(players.GetPlayersFitness(Lineup())))));
    // One player takes the singular text, two or more the plural.
    return texts.LocalizeAsync(key + (count < 2 ? "-invalid-singular" : "-invalid-plural"), task.rules.argument, count);
}

int MatchPreparationService::Cost(const MatchPreparationTask& task) const {
    // The values of the whole line-up go in, also those of players who are ready; the calculation
    // gets the full value to compare morale and fitness with.
    const auto values = (players.*task.rules.values)(Lineup());
    return task.currency == CurrencyType::boost_major ? monetisation.CalculateFullMajorBoostCost(values, 24)
                                                      : monetisation.CalculateFullMinorBoostCost(values, full, 0.1f);
}

double MatchPreparationService::Progress(const MatchPreparationTask& task) const {
    const auto lineup = Lineup();
    if (task.type == MatchFitness) return Mean(players.GetPlayersFitness(lineup)) / full;
    return lineup.empty() ? 0 : double(Concerned(task).size()) / double(lineup.size());
}

Task<bool> MatchPreparationService::Repair(std::shared_ptr<MatchPreparationTask> task) {
    // A second press while the first is under way does nothing and isn't reported as a failure.
    if (task->busy) co_return true;
    // Lives until the coroutine returns by whichever way, across the waits below. It must come
    // after the check above, which would otherwise stop this very call.
    const Raised busy(task->busy);
    const Price price{task->currency, Cost(*task)};
    const bool isShort = user.GetCurrencyAmount(price.currency) < price.amount;
    if (task->type == MatchFitness) {  // most boosts go there
        Tell("Restore Fitness");
        Tell("Player IDs: " + Joined(Lineup()));
        Tell("Player Fitness Levels: " + Joined(players.GetPlayersFitness(Lineup())));
        Tell("Overall Boost Cost: " + QString::number(price.amount));
        if (isShort) Tell("Insufficient Currency");
    }
    // The offer is made only if the money falls short. If it isn't covered, nothing is reset, yet
    // the answer is true, because false is kept for a refusal that the player must be told about.
    if (isShort && !co_await offers.Cover(price)) co_return true;
    try {
        co_await (repository.*task->rules.reset)(Lineup());
    } catch (const std::exception& refusal) {
        // The exception ends here; the caller learns of it through false and shows its own
        // message.
        Log.Error(refusal.what());
        co_return false;
    }
    co_return true;
}

// With four tasks the level moves in steps of a quarter: three passed give 0.75. Without tasks it
// is 0.
float MatchPreparationService::PreparationLevel() const {
    const auto& all = Tasks();
    const auto passed = std::ranges::count_if(all, [this](const auto& task) { return Concerned(*task).empty(); });
    return all.empty() ? 0 : float(passed) / float(all.size());
}

float MatchPreparationService::CalculatePreparationLevel() {
    const float level = PreparationLevel();
    // Steps of a quarter are far above this limit, so it holds back nothing but rounding noise.
    if (std::abs(level - preparationLevel) > 0.01f) {
        preparationLevel = level;
        OnPreparationLevelChanged.Raise(level, GetPreparationLevelLabel(level));
    }
    return preparationLevel;
}

QString MatchPreparationService::GetPreparationLevelLabel(float level) {
    // Any negative level stands for the stored one.
    if (level < 0) level = preparationLevel;
    // Runs from high to low, since the first band that is reached wins: 0.6 misses 0.75 and
    // becomes good. The last must stay at 0 so that a band is found for every level from 0 up.
    static constexpr std::pair<float, const char*> bands[] = {
        {1.f, "incredible"}, {0.75f, "great"}, {0.5f, "good"}, {0.25f, "okay"}, {0.f, "bad"}};
    const auto* band = std::ranges::find_if(bands, [level](const auto& b) { return level >= b.first; });
    return QString("match-preparation-label-") + band->second;
}
