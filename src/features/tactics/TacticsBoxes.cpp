/*
 * Lets the player step with two arrows through the candidates for a role or the values of a team
 * instruction. Fixed tables, looked up by role or type, say what ranks the candidates and which
 * values an instruction can have. The owner pushes the present state in through Setup or
 * RefreshInstruction, neither of which calls onSelect. An arrow press changes the display first
 * and calls onSelect after that, so the owner has to push the state in again if the choice isn't
 * kept.
 */
#include "TacticsBoxes.h"

#include "helpers/HelperNumbers.h"

#include <span>

namespace {
struct Attribute {
    const char* key;
    float TacticsHandlerPlayer::* value;
};
struct RoleText {
    const char* name;
    float TacticsHandlerPlayer::* rankedBy;
    Attribute attributes[2];
};
struct Value {
    // The text is the word exchanged with the owner and has to match it exactly; the key is what
    // the display gets.
    const char *text, *key;
};
struct Instruction {
    const char* name;
    // Only a view: the values need static storage, as the arrays in TextOf have, or the span would
    // outlive them.
    std::span<const Value> values;
};
}  // namespace

static const RoleText& TextOf(TacticsInstructionRole role) {
    using His = TacticsHandlerPlayer;
    static const RoleText
        captain = {"tactics-roles-teamcaptain",
                   &His::Leadership,
                   {{"tactics-leadership", &His::Leadership}, {"attribute-composure", &His::Composure}}},
        penalties = {"tactics-penalties",
                     &His::Penalties,
                     {{"tactics-penalties", &His::Penalties}, {"tactics-finishing", &His::Finishing}}},
        freeKicks = {"tactics-roles-freekicks",
                     &His::FreeKicks,
                     {{"tactics-roles-freekicks", &His::FreeKicks}, {"tactics-longshots", &His::LongShots}}},
        corners = {"corners", &His::Corners, {{"corners", &His::Corners}, {"tactics-crossing", &His::Crossing}}};
    switch (role) {
        case TacticsInstructionRole::CAPTAIN:
            return captain;
        case TacticsInstructionRole::PEN_TAKER:
            return penalties;
        case TacticsInstructionRole::FK_LEFT:
        case TacticsInstructionRole::FK_RIGHT:
            return freeKicks;
        default:
            return corners;
    }
}

// Steps through a row that has no ends.
static int Next(int index, int direction, std::size_t count) {
    // Adding the count keeps a step of -1 from ending below zero, as the unsigned sum wraps back
    // round. Going left from 0 of 11 gives 0 + 11 - 1 = 10, the last; going right from 10 gives 22
    // % 11 = 0. The count must not be zero.
    return int((std::size_t(index) + count + std::size_t(direction)) % count);
}

RoleBox::RoleBox(TacticsInstructionRole role, OnSelectCallback onSelect)
    : role(role), nameKey(TextOf(role).name), onSelect(std::move(onSelect)) {}

bool RoleBox::Setup(std::vector<TacticsPlayer*> options, int holderId) {
    const auto rankedBy = TextOf(role).rankedBy;
    // Best first; equals keep the order they came in, so the same line-up gives the same row every
    // time.
    std::ranges::stable_sort(options, std::greater(), [&](auto* player) { return player->Record().*rankedBy; });
    playerOptions = std::move(options);
    if (playerOptions.empty()) {
        holder = nullptr;
        // An empty row counts as in order: a false would send the caller to a holder that is null
        // here.
        return true;
    }
    const auto found =
        std::ranges::find(playerOptions, holderId, [](auto* player) { return player->Record().PlayerId; });
    const bool isThere = found != playerOptions.end();
    // The replacement is only shown: saving it is up to whoever gets the false.
    ShowOption(isThere ? *found : playerOptions.front());
    return isThere;
}

void RoleBox::ShowOption(TacticsPlayer* option) {
    holder = option;
    QVariantList shown;
    for (const auto& [key, value] : TextOf(role).attributes)
        shown << QVariantMap{{"key", key}, {"value", HelperFloats::RoundToInt(option->Record().*value)}};
    attributes = shown;
}

void RoleBox::Step(int direction) {
    const auto found = std::ranges::find(playerOptions, holder.value());
    // An empty row ends here too, before Next could divide by a count of zero.
    if (found == playerOptions.end()) return;
    // Only a captain may be somebody who plays nowhere but in goal.
    const auto fits = [&](int index) {
        return role == TacticsInstructionRole::CAPTAIN || playerOptions[index]->Record().Position != 1;
    };
    const int start = int(found - playerOptions.begin());
    // Goes round until somebody fits or the start comes up again, which means that nobody else
    // does. With a penalty taker at index 0 of 3 and a man of position 1 at index 1, a step right
    // skips 1 and stops at 2.
    int index = Next(start, direction, playerOptions.size());
    while (index != start && !fits(index)) index = Next(index, direction, playerOptions.size());
    if (index == start) return;
    ShowOption(playerOptions[index]);
    onSelect(role, playerOptions[index]->Record().PlayerId);
}

// The keys are as the texts have them: two of them stand in another family than their instruction.
static const Instruction& TextOf(TacticsInstructionType type) {
    static constexpr Value tackling[] = {{"Normal", "tactics-instruction-tackling-normal"},
                                         {"Hard", "hard"},
                                         {"Aggressive", "tactics-instruction-tackling-aggressive"}},
                           passing[] = {{"Short", "tactics-instruction-passing-short"},
                                        {"Mixed", "tactics-instruction-passing-mixed"},
                                        {"Direct", "tactics-instruction-passing-direct"},
                                        {"Long", "tactics-instruction-passing-long"}},
                           tempo[] = {{"Slow", "tactics-instruction-tempo-slow"},
                                      {"Normal", "tactics-instruction-tempo-normal"},
                                      {"Fast", "tactics-instruction-tempo-fast"}},
                           mentality[] = {{"Very Defensive", "tactics-instruction-mentality-verydefensive"},
                                          {"Defensive", "tactics-instruction-mentality-defensive"},
                                          {"Normal", "tactics-instruction-mentality-normal"},
                                          {"Attacking", "tactics-instruction-mentality-attacking"},
                                          {"Very Attacking", "tactics-instruction-mentality-veryattacking"}},
                           attacking[] = {{"Mixed", "tactics-instruction-attacking-mixed"},
                                          {"Byline Crosses", "tactics-instruction-attacking-byline"},
                                          {"Play early crosses", "tactics-instruction-attacking-early"},
                                          {"Work Ball into Box", "tactics-instruction-attacking-box"}},
                           pressing[] = {{"Own Half", "tactics-instruction-pressing-ownhalf"},
                                         {"All Over", "tactics-instruction-passing-allover"}};
    // The type's number is the index, so these rows have to stand in the order of the enum.
    static constexpr Instruction instructions[] = {
        {"tactics-order-tackling", tackling},   {"tactics-order-passing", passing},
        {"tactics-order-tempo", tempo},         {"tactics-order-mentality", mentality},
        {"tactics-order-attacking", attacking}, {"tactics-order-pressing", pressing}};
    return instructions[int(type)];
}

InstructionsBox::InstructionsBox(TacticsInstructionType type, OnSelectCallback onSelect)
    : type(type), nameKey(TextOf(type).name), onSelect(std::move(onSelect)) {}

int InstructionsBox::Count() const { return int(TextOf(type).values.size()); }

void InstructionsBox::RefreshInstruction(const QString& value) {
    const auto values = TextOf(type).values;
    const auto found = std::ranges::find_if(values, [&](const auto& v) { return value == QLatin1String(v.text); });
    // An unknown value only clears the mark: currentIndex and current stay, so the arrows go on
    // from the last value that was found.
    selected = found == values.end() ? -1 : int(found - values.begin());
    if (selected < 0) return;
    currentIndex = selected;
    current = found->key;
}

void InstructionsBox::Step(int direction) {
    // With tempo at "Fast", index 2 of 3, a step right gives (2 + 3 + 1) % 3 = 0, which is "Slow".
    currentIndex = Next(currentIndex, direction, std::size_t(Count()));
    const QString value = TextOf(type).values[currentIndex].text;
    RefreshInstruction(value);
    onSelect(type, value);
}
