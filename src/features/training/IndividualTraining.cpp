/*
 * Previews individual trainings and runs the chosen ones. A preview gives a slot its drill and has
 * the plain and the boosted training simulated one after the other. A run checks the chosen
 * players, notes what they are worth, sends all drills in one payload, has the players read again
 * and compares. Three guards keep calls apart: the turn from previews lets only a slot's latest
 * preview show its results, isRunning admits one run at a time, and busy one boost for each slot.
 */
#include "IndividualTraining.h"

#include "Replies.h"
#include "helpers/Helpers.h"
#include "helpers/PlayerPosition.h"
#include "log.h"
#include "numbers.h"
#include "training/TrainingResults.h"

using GWDConstants::PlayerAttributeType;
using namespace std::chrono_literals;

// What a slot was before the training. The drill is kept beside the slot because the slot may get
// another one during the run, and values are in the order of that drill's AffectedAttributes.
struct IndividualTraining::Before {
    Slot slot;
    std::shared_ptr<TrainingDrill> drill;
    float rating;
    std::vector<float> values;  // of what the drill trains
};

// How far each training would fill the way to the next whole point.
static void LogPreview(float rating, const PlayerIndividualTrainingResult& plain,
                       const PlayerIndividualTrainingResult& boosted) {
    Log.Debug("Result Normal: " + ToJsonText(plain));
    Log.Debug("Result Boosted: " + ToJsonText(boosted));
    // The part after the point: a rating of 71.5 has a fill of 0.5, and a result of 71.75 raises
    // it to 0.75. A fill of 1 or more means that the next whole point is reached.
    const float fill = rating - std::floor(rating);
    Log.Debug("Current Rating: " + PlainText(rating));
    Log.Debug("Current Fill: " + PlainText(fill));
    for (const auto& [name, result] : {std::pair("Normal", &plain), std::pair("Boosted", &boosted)}) {
        const float increase = result->Rating - rating;
        Log.Debug(QString("%1 Increase: %2").arg(name, PlainText(increase)));
        Log.Debug(QString("%1 Fill: %2").arg(name, PlainText(fill + increase)));
    }
}

// Makes a new slot at each call, and gives null when the squad has nobody with that id.
IndividualTraining::Slot IndividualTraining::MakeSlot(int playerId) const {
    for (const auto& player : ground.Squad())
        if (player->PlayerInstanceId == playerId)
            return std::make_shared<IndividualTrainingPlayerSlot>(player, ground, looks, texts);
    return nullptr;
}

// Without results he stays as he is.
static std::vector<TrainingGain> Gains(const IndividualTrainingPlayerSlot& slot,
                                       const PlayerIndividualTrainingResult* plain,
                                       const PlayerIndividualTrainingResult* boosted, bool withRating) {
    const auto& player = *slot.Player;
    std::vector<TrainingGain> gains;
    const float rating = player.Rating;
    if (withRating)
        gains.push_back({"training-select-player-rating", rating, plain ? plain->Rating.Get() : rating,
                         boosted ? boosted->Rating.Get() : rating});
    for (const auto type : slot.Drill->AffectedAttributes) {
        const float now = player.Attributes.GetAttributeByType(type);
        // A result holds the new rating as a total but the attributes as increases: a rating of 71
        // is shown as it is, while 2 on an attribute that stands at 60 is shown as 62.
        const auto with = [&](const auto* result) {
            return result ? now + result->Attributes->GetAttributeByType(type) : now;
        };
        gains.push_back({Helpers::GetAttributeLocalizationKey(type), now, with(plain), with(boosted)});
    }
    return gains;
}

Task<bool> IndividualTraining::PopulateAttribTraining(Slot slot, TrainingDrillType type, bool withRating) {
    // Taken before the first wait, so that a later call for the same slot makes this one outdated.
    const auto turn = slot->previews.Next();
    const auto drill = drills.GetDrillByType(type);
    slot->SetDrill(drill);
    // A preview that was overtaken leaves counting as it is, so the newer call clears it here for
    // the ways out that simulate nothing.
    slot->counting = false;
    if (!drill) {
        Log.Error(QString("Drill of type *%1* not found").arg(EnumName(type)));
        co_return false;
    }
    // Shows the new drill's rows without any gain at once, so the previous drill's results don't
    // stay up during the simulation.
    slot->ShowGains(Gains(*slot, nullptr, nullptr, withRating));
    const auto& player = *slot->Player;
    if (player.IsInjured() || player.IsBanned() || player.GetFitness() <= 0) co_return true;  // nobody could tell
    slot->counting = true;
    std::shared_ptr<PlayerIndividualTrainingResult> plain, boosted;
    try {
        plain = co_await repository.SimulateIndividualTraining(player.PlayerInstanceId, drill->ID, false);
        // Once a newer preview has started, the second request is spared.
        if (turn.IsLatest())
            boosted = co_await repository.SimulateIndividualTraining(player.PlayerInstanceId, drill->ID, true);
    } catch (const std::exception& failure) {
        Log.Error(failure.what());
    }
    // The slot, and counting with it, belongs to the newer call by now. Being overtaken is no
    // failure, hence true.
    if (!turn.IsLatest()) co_return true;
    slot->counting = false;
    // The boosted result is asked for only after the plain one has arrived, so it stands for both.
    // If only the plain one came, the rows stay without gains.
    if (boosted) slot->ShowGains(Gains(*slot, plain.get(), boosted.get(), withRating));
    if (boosted && withRating) LogPreview(player.Rating, *plain, *boosted);
    co_return boosted != nullptr;
}

Task<> IndividualTraining::Boost(Slot slot) {
    if (slot->busy) co_return;
    // Stays raised across the wait, so a second press during the boost does nothing.
    const Raised busy(slot->busy);
    co_await ground.Boost(slot->Player);
}

// The checks run in the order of the table, each over all chosen players, and the first hit ends
// it with a single message. An injured player at the end of the list is therefore named before a
// listed one at its start.
bool IndividualTraining::ValidateTrainingSelection(const Slots& chosen, bool adBoosted) const {
    static constexpr struct {
        bool (*concerns)(const Player& player);
        const char* key;
        bool always;  // also with an advert
    } checks[] = {
        {[](const Player& he) { return he.IsInjured(); }, "individualtraining-drills-injured-players", true},
        {[](const Player& he) { return he.IsBanned(); }, "individualtraining-drills-banned-players", true},
        {[](const Player& he) { return he.GetFitness() <= 0; }, "individualtraining-drills-low-fitness", true},
        {[](const Player& he) { return he.HasReachedPotential(); }, "individualtraining-drills-potential", false},
        {[](const Player& he) { return he.ListedAuction.Get(); }, "individualtraining-drills-listed", false}};
    for (const auto& [concerns, key, always] : checks) {
        // With an advert, reached potential and a listed auction don't stand in the way.
        if (adBoosted && !always) continue;
        const auto found = std::ranges::find_if(chosen, [&](const auto& slot) { return concerns(*slot->Player); });
        if (found == chosen.end()) continue;
        if (!always && (*found)->Player->HasReachedPotential())
            Log.Info(QString("Player with index %1 has reached his potential.").arg(found - chosen.begin()));
        ground.Say((*found)->Player->GetShortName() + ": " + texts.LocalizeAsync(key));
        return false;
    }
    return true;
}

Task<std::optional<std::vector<TrainedPlayer>>> IndividualTraining::RunTraining(Slots chosen, bool adBoosted,
                                                                                bool rerun) {
    // Has to come first, as the code below reads each slot's drill without asking. If no slot is
    // left, the run ends without a message.
    std::erase_if(chosen, [](const auto& slot) { return !slot->Drill; });
    if (isRunning || chosen.empty() || !ValidateTrainingSelection(chosen, adBoosted)) co_return std::nullopt;
    // There is no wait between the check of isRunning and this line, so two calls can't both get
    // through.
    const Raised running(isRunning);
    const auto valuesOf = [](const Player& player, const TrainingDrill& drill) {
        std::vector<float> values;
        for (const auto type : drill.AffectedAttributes) values.push_back(player.Attributes.GetAttributeByType(type));
        return values;
    };
    std::vector<Before> before;
    ServerTypes::IndividualTrainingPayload payload;
    for (const auto& slot : chosen) {
        // Both lists grow in step, so entry i of one belongs to entry i of the other when the
        // results are put together.
        before.push_back({slot, slot->Drill, slot->Player->Rating, valuesOf(*slot->Player, *slot->Drill)});
        payload.TrainingDrills.push_back({slot->Drill->ID, slot->Player->PlayerInstanceId});
    }
    if (adBoosted) payload.AdBoost = true;
    // The payload is moved into Send, so the drills needed afterwards are copied here.
    const auto sent = payload.TrainingDrills;
    // Values and drills are noted by now, so another drill chosen during these two seconds changes
    // neither what is sent nor what is compared.
    co_await loop.Delay(2s);
    if (adBoosted)
        analytics.LogEvent("trainingIndividualStart", "trainingSlotsUsed", QString::number(int(sent.size())));
    // Send has already told the player about the failure. The caller gets nullopt, as for a run
    // that never began.
    if (!co_await Send(std::move(payload))) co_return std::nullopt;

    std::vector<TrainedPlayer> trained;
    for (std::size_t i = 0; i < before.size(); ++i) {
        const auto& [slot, drill, rating, values] = before[i];
        // Send has had the players read again, so this is the new rating against the noted one. A
        // loss is shown as no gain: 70.5 to 70.25 gives "+0.0".
        const double gain = slot->Player->Rating - rating;
        TrainedPlayer he{sent[i], "+" + FixedText(std::max(gain, 0.0), 1), {}};
        const auto after = valuesOf(*slot->Player, *drill);
        // A finished training has only one outcome, so it fills both the plain and the boosted
        // value.
        for (std::size_t a = 0; a < values.size(); ++a)
            he.gains.push_back({Helpers::GetAttributeLocalizationKey(drill->AffectedAttributes[int(a)]), values[a],
                                after[a], after[a]});
        trained.push_back(std::move(he));
    }
    // After a training with an advert, neither the event nor the message is sent from here.
    if (!adBoosted) {
        TellOutcome(before, rerun);
        ground.SayKey("training-complete");
    }
    co_return trained;
}

Task<bool> IndividualTraining::Send(ServerTypes::IndividualTrainingPayload payload) {
    try {
        co_await repository.RunIndividualTraining(std::move(payload));
    } catch (const std::exception& failure) {
        // Telling the failure is not waited for, so the run ends at once and isRunning is free
        // again.
        ground.TellFailure(ground.Reason(failure), ground.PlayersAgain()).Detach();
        co_return false;
    }
    // Without this wait RunTraining would compare the old values with themselves and find no
    // gains.
    co_await LogFailure(ground.AskForPlayers());  // the answer doesn't tell what they are worth now
    co_return true;
}

void IndividualTraining::TellOutcome(const std::vector<Before>& before, bool rerun) const {
    int injured = 0;
    QStringList positions, initial, final;
    for (const auto& [slot, drill, rating, values] : before) {
        const auto& player = *slot->Player;
        // The check before the run turns injured players away, so whoever is injured now has
        // become so since then.
        injured += player.IsInjured();
        positions << Helpers::PositionToString(Helpers::PlayerPosition(player.Position.Get()));
        // The C locale writes the point the same way in every language. The lists keep one order,
        // so the first entry of each, once joined by colons, is the same player: 70.5 and 65
        // become "70.5:65".
        initial << PlainText(rating, QLocale::c());
        final << PlainText(player.Rating, QLocale::c());
    }
    const int available = state.GetData().TrainingData.TotalIndividualTrainingSlots;
    analytics.LogEvent("individualTrainingComplete", "",
                       EventParameters{{"trainingSlotsAvailable", QString::number(available)},
                                       {"trainingSlotsUsed", QString::number(int(before.size()))},
                                       {"trainingReRun", rerun},
                                       {"injuries", injured},
                                       {"position", positions.join(":")},
                                       {"initialRating", initial.join(":")},
                                       {"finalRating", final.join(":")}});
}
