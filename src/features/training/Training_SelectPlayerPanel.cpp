/*
 * Lets the user pick a player from the squad table, then a category and a drill, and hands the
 * finished slot to whoever opened the panel. Each choice sets off the next: a player selects the
 * first category, and a category selects its first drill, whose effect is then worked out. The
 * slot being prepared is shared state for all these steps, and without one they do nothing. Setup
 * has to come first, as it supplies both callbacks.
 */
#include "Training_SelectPlayerPanel.h"

#include "helpers/Helpers.h"

#include <span>

namespace {

// The position in these lists is the index the page sends to chooseCategory, so names and types
// must stay in step.
constexpr std::pair<const char*, TrainingType> keepers[] = {{"training-goalkeeping", TrainingType::Goalkeeping},
                                                            {"training-physical", TrainingType::Physical}},
                                               others[] = {{"training-attacking", TrainingType::Attacking},
                                                           {"training-defending", TrainingType::Defending},
                                                           {"training-physical", TrainingType::Physical}};

// The span points into the constant lists above, so it stays valid for as long as the program
// runs.
std::span<const std::pair<const char*, TrainingType>> CategoriesOf(const Player& player) {
    if (player.IsGK()) return keepers;
    return others;
}

const char* EffortOf(TrainingIntensityType type) {
    return type == TrainingIntensityType::Low    ? "training-intensity-low"
           : type == TrainingIntensityType::High ? "training-intensity-high"
                                                 : "training-intensity-medium";
}

}  // namespace

Training_SelectPlayerPanel::Training_SelectPlayerPanel(IndividualTraining& training, SquadTable& squad,
                                                       const TrainingDrillsState& drillsState, TrainingGround& ground,
                                                       ILocalizer& texts)
    : training(training), squad(squad), drillsState(drillsState), ground(ground), texts(texts) {}

void Training_SelectPlayerPanel::Setup(PlaceOf places, Assign answer) {
    // Set before Show, which already asks it for the place.
    placeOf = std::move(places);
    assign = std::move(answer);
    Show(nullptr);
    isOpen = true;
    // The table is created at the first opening and merely entered again at later ones, so its
    // press handler is set up once.
    if (std::exchange(hasSquad, true)) return squad.Enter();
    using enum SquadTable::SquadColumn;
    squad
        .CreateAsync({.Columns = {Pos, Sts, Name, Nat, Rat, Potential, Age, Con},
                      .OnPress = [this](int playerId) { SelectPlayer(playerId); }})
        .Detach();
}

void Training_SelectPlayerPanel::SelectPlayer(int playerId) {
    auto next = training.MakeSlot(playerId);
    // If no slot can be made for him, the earlier choice stays as it is.
    if (!next) return;
    QStringList names;
    // Collected before Show, since the slot is moved away there.
    for (const auto& [key, type] : CategoriesOf(*next->Player)) names << key;
    Show(std::move(next));
    categories = names;
    chooseCategory(0);
}

// The page lets go of the old one before it goes.
void Training_SelectPlayerPanel::Show(IndividualTraining::Slot next) {
    if (placeOf) place = placeOf(next ? next->Player->PlayerInstanceId.Get() : -1);
    slot = next.get();
    // The old slot is now in the parameter and lives until this method returns.
    chosen.swap(next);
}

// Needs a chosen slot and a category within the player's list: 0 or 1 for a keeper, 0 to 2 for
// others.
std::vector<std::shared_ptr<TrainingDrill>> Training_SelectPlayerPanel::Offered() const {
    return drillsState.GetTrainingDrillsByType(CategoriesOf(*chosen->Player)[category].second);
}

void Training_SelectPlayerPanel::chooseCategory(int index) {
    if (!chosen) return;
    category = index;
    QVariantList shown;
    for (const auto& each : Offered()) {
        QStringList trains;
        for (const auto type : each->AffectedAttributes)
            trains << texts.LocalizeAsync(Helpers::GetAttributeLocalizationKey(type));
        const auto level = each->Intensity.Get().Type;
        shown << QVariantMap{{"id", each->ID.Get()},
                             {"name", texts.LocalizeAsync(each->NameKey)},
                             {"trains", trains.join(", ")},
                             {"effort", texts.LocalizeAsync(EffortOf(level))},
                             {"level", int(level)}};
    }
    drills = shown;
    // The old drill index belonged to another list, so the choice starts again at the first one.
    chooseDrill(0);
}

void Training_SelectPlayerPanel::chooseDrill(int index) {
    if (!chosen) return;
    drill = index;
    const auto offered = Offered();
    // An empty category still gets index 0 from chooseCategory; the drill is then cleared, and
    // nothing can be assigned.
    if (index < int(offered.size()))
        PreviewAttributes(offered[index]->DrillType).Detach();
    else
        chosen->SetDrill(nullptr);
}

Task<> Training_SelectPlayerPanel::PreviewAttributes(TrainingDrillType type) {
    // Keeps the slot alive during the await and remembers which one was meant: if another has been
    // chosen by then, its failure is no longer told.
    const auto asked = chosen;
    if (!co_await training.PopulateAttribTraining(asked, type, true) && asked == chosen) ground.SayKey("error");
}

void Training_SelectPlayerPanel::assignDrillTrainingToSlot() {
    if (!chosen || !chosen->Drill) return;
    // Closing clears the chosen slot, so a share of it is kept here to hand over afterwards.
    const auto sent = chosen;
    close();
    assign(sent);
}

// Drops the player but leaves the panel open and the table entered, so another can be picked.
void Training_SelectPlayerPanel::back() { Show(nullptr); }

void Training_SelectPlayerPanel::close() {
    isOpen = false;
    // The counterpart to entering in Setup; the table itself is kept for the next opening.
    squad.Exit();
    Show(nullptr);
}
