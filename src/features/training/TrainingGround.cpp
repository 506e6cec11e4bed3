/*
 * Answers the questions the training pages share from the game's state, and sends their requests
 * to the repositories. FollowTheDay is the motor: it sets the current time again and again, and
 * the texts and due checks are reckoned from it. When a new day begins or a building is finished,
 * it fetches fresh data. The other methods look up players, price and apply boosts, or put
 * failures into words.
 */
#include "TrainingGround.h"

#include "FailureText.h"
#include "Replies.h"
#include "parameters/ModalParams.h"

using GWDConstants::CurrencyType;
using GWDConstants::FacilityType;
using GWDConstants::SubFacilityType;
using namespace std::chrono;

// Keeps the order of the ids and skips those without a player, so the result may be shorter than
// the list.
TrainingGround::Players TrainingGround::Known(const std::vector<int>& ids) const {
    Players known;
    for (const int id : ids)
        if (auto player = Find(id)) known.push_back(std::move(player));
    return known;
}

TrainingGround::Players TrainingGround::Squad() const {
    const auto club = clubs.GetClubByID(user.GetUserId());
    return club ? Known(club->AllPlayers.list()) : Players();
}

std::shared_ptr<Player> TrainingGround::Find(int playerId) const {
    const auto* player = players.GetData().Players.Find(playerId);
    return player ? *player : nullptr;
}

bool TrainingGround::Has(const Player& player) const {
    const auto club = clubs.GetClubByID(user.GetUserId());
    return club && club->HasPlayer(player.PlayerInstanceId);
}

// An injury goes first: an injured player is priced in major boosts whatever his fitness, and
// fitness counts once he is healed.
int TrainingGround::BoostsFor(const Player& player) const {
    return player.IsInjured()
               ? monetisation.CalculateFullMajorBoostCost(players.GetPlayersInjuries({player.PlayerInstanceId}), 24)
               : monetisation.CalculateFullMinorBoostCost(player.GetFitness(), 100, 0.1f);
}

Task<> TrainingGround::Boost(std::shared_ptr<Player> player) {
    // Read before the await, since a boost that works changes the very player these are derived
    // from.
    const int id = player->PlayerInstanceId, boosts = BoostsFor(*player);
    const bool injured = player->IsInjured();
    const bool helped = injured ? co_await playerRepository.ApplyInjuryBoost(id, boosts)
                                : co_await playerRepository.ApplyFitnessBoost(id, boosts);
    // Who lacks boosts has just turned down a pack, and knows.
    const auto currency = injured ? CurrencyType::boost_major : CurrencyType::boost_minor;
    // With a price of 3 and a balance of 5 the failure had another cause and is told; with a
    // balance of 2 nothing is said.
    if (!helped && user.GetCurrencyAmount(currency) >= boosts) SayKey("teamtraining-boost-failed");
}

Task<> TrainingGround::AskForPlayers() { co_await playerRepository.GetClubsPlayers(user.GetUserId()); }

Task<> TrainingGround::AskForTheDay() { return LogFailure(trainings.GetTrainingData()); }

// Has no end of its own and runs until whoever holds the task drops it.
Task<> TrainingGround::FollowTheDay() {
    co_await AskForTheDay();
    // Where the phone's clock runs ahead, the old day still holds: the server is asked ever more rarely.
    for (seconds pause = 1s;; co_await loop.Delay(pause)) {
        now = clock.Now();
        const auto& today = state.GetData().TrainingData;
        // While nobody has trained, there is nothing to wait for, so a reset that has passed asks
        // for nothing.
        const bool isOver = (today.HasTrainedTeam || today.HasTrainedIndividual) && now.value() >= Reset();
        // Both answers are kept from before the requests, which may change the state they were
        // drawn from; the day is then still asked for below.
        const bool isBuilt = ArePlacesDue();
        if (isOver) co_await LogFailure(AskForPlayers());
        if (isBuilt) co_await LogFailure(facilityRepository.GetFacilities());
        if (isOver || isBuilt) co_await AskForTheDay();
        // While something stays due the pauses grow to 2, 4, 8, 16, 32 and then 60 seconds. Once
        // nothing is due, it is back to every second.
        pause = isOver || isBuilt ? std::min(2 * pause, seconds(1min)) : 1s;
    }
}

QString TrainingGround::Again(bool hasTrained) const {
    if (!hasTrained) return {};
    // The later of the two times counts, so a page opened before the loop has set its own still
    // gets a sensible text. At least a minute is left, so it never says 0.
    const auto left = std::max(Reset() - std::max(now.value(), clock.Now()), Span(1min));
    // Both round up: 58 min 10 s gives 59 minutes, 59 min 10 s gives 60 and so turns into 1 hour,
    // and 8 h 20 min gives 9 hours.
    const int minutesLeft = int(ceil<minutes>(left).count()), hoursLeft = int(ceil<hours>(left).count());
    const QString time = minutesLeft < 60 ? texts.LocalizeAsync("time-minutes", "minutes", minutesLeft)
                                          : texts.LocalizeAsync("time-hours", "hours", hoursLeft);
    return texts.LocalizeAsync("training-again-in", "time", time);
}

std::shared_ptr<SubFacility> TrainingGround::Places() const {
    return facilities.FindSubFacility(FacilityType::TrainingGround, SubFacilityType::Training_Capacity);
}

int TrainingGround::Capacity() const {
    const auto places = Places();
    return places ? places->CurrentLevel.Get() : 0;
}

// Compares with the time set by FollowTheDay, which therefore has to set it before asking here.
bool TrainingGround::ArePlacesDue() const {
    const auto places = Places();
    return places && places->BuildingInProgress && places->BuildingEndTime.Get() <= now.value();
}

void TrainingGround::OpenFacilities() const {
    navigator
        .ShowScreen(UIConstants::ScreenViewID::FacilitiesOverviewScreen,
                    FacilitiesOverviewParams{FacilityType::TrainingGround, SubFacilityType::Training_Capacity})
        .Detach();
}

// The order is fixed as attack, midfield, defence, and a missing ground counts as 0: levels 3 and
// 2 without a midfield ground give "3:0:2".
Task<QString> TrainingGround::Levels() {
    co_await facilityRepository.GetFacilities();
    QStringList levels;
    for (const auto ground : {SubFacilityType::Attacking_Training_Ground, SubFacilityType::Midfield_Training_Ground,
                              SubFacilityType::Defensive_Training_Ground}) {
        const auto part = facilities.GetSubFacilityByType(FacilityType::TrainingGround, ground);
        levels << QString::number(part ? part->CurrentLevel.Get() : 0);
    }
    co_return levels.join(":");
}

QString TrainingGround::Reason(const std::exception& failure) const {
    // Matched by how the message ends; what stands before it is passed on as the player, which is
    // empty for the second entry. The length is counted in bytes but cut in characters, so these
    // words must stay plain ASCII.
    static constexpr std::pair<const char*, const char*> refusals[] = {
        {" can't train now.", "training-refused-player"},  // after his name
        {"There aren't so many places on the training ground.", "individualtraining-drills-full"}};
    const QString text = failure.what();
    for (const auto& [words, key] : refusals)
        if (text.endsWith(words)) return texts.LocalizeAsync(key, "player", text.chopped(qstrlen(words)));
    return FailureText(failure, texts);
}

// The server may know of an injury, or of a training whose answer was lost.
Task<> TrainingGround::TellFailure(QString reason, QString again) {
    // If there is a time to wait for, the training has already taken place, so that is said
    // instead of the reason.
    Say(again.isEmpty() ? reason : texts.LocalizeAsync("training-done") + ". " + again);
    co_await LogFailure(playerRepository.GetClubsPlayers(user.GetUserId()));
}

void TrainingGround::Say(const QString& text) const { navigator.Toast(text); }
