/*
 * Keeps a drawn pitch and the eleven cells of its formation in step while players are moved.
 * Spaces enter themselves in their controller's list in InitSpace and leave it when destroyed, and
 * the counts are taken afresh from the occupied spaces in that list. Move first asks CheckMove,
 * which compares those counts with the limits, and only then changes the two spaces and
 * CurrentFormation. InitSpace doesn't touch CurrentFormation, so whoever sets up a pitch must make
 * the two agree.
 */
#include "CustomFormations.h"

#include "log.h"

#include <algorithm>

// The controller holds plain pointers, so a space must leave the list before it goes. This also
// means that the controller has to outlive its spaces.
TacticsGridSpace::~TacticsGridSpace() { std::erase(pitch.TacticSpaces, this); }

void TacticsGridSpace::InitSpace(const FormationPosData& cell, bool isOccupied) {
    formationPosData = cell;
    positionX = cell.pos[0];
    positionY = cell.pos[1];
    occupied = isOccupied;
    // Both sections are worked out from positionX and positionY, so these must be set first.
    InitGridSection();
    InitPositionSection();
    // A space can be set up again for another cell; a second entry in the list would count its
    // player twice.
    if (std::ranges::count(pitch.TacticSpaces, this) == 0) pitch.TacticSpaces.push_back(this);
}

void TacticsGridSpace::InitGridSection() {
    // Columns 0 and 1 are the right, 2 to 4 the middle, 5 and 6 the left.
    AssignedGridSection = positionX < 2 ? GridSection::Right : positionX < 5 ? GridSection::Middle : GridSection::Left;
}
void TacticsGridSpace::InitPositionSection() {
    // Row 3 matches neither test. A new space there is Defence, the field's default, while one
    // that was last set up on row 5 stays Midfielder.
    if (positionY < 3) AssignedPositionSection = PositionSection::Defence;
    // Row 3 lies between the lines and stays with the one that it had.
    if (positionY > 3) AssignedPositionSection = positionY < 7 ? PositionSection::Midfielder : PositionSection::Forward;
}

QColor TacticsGridSpace::Tint() const {
    switch (AssignedPositionSection) {
        case PositionSection::Defence:
            return QColor::fromRgbF(1, 0.92156863f, 0.015686275f);
        case PositionSection::Midfielder:
            return QColor::fromRgbF(0, 1, 0);
        default:
            return QColor::fromRgbF(0, 0, 1);
    }
}

const std::array<FormationPosData, 49>& CustomFormationController::CustomFormationSpaces() {
    static const auto spaces = [] {
        std::array<FormationPosData, 49> all;
        // Index 0 gives column 0, row 2; index 10 gives column 3, row 3; index 48 gives column 6,
        // row 8.
        for (int i = 0; i < 49; ++i) all[i].pos = {i % 7, 2 + i / 7};
        return all;
    }();
    return spaces;
}

void CustomFormationController::UpdateCurrentFormation(int lineUpIndex, const TacticsGridSpace& space) {
    CurrentFormation.at(lineUpIndex).pos = {space.positionX, space.positionY};
}

std::optional<int> CustomFormationController::CheckFormationExists() const {
    const auto cells = [](const FormationData::Slots& eleven) {
        std::array<std::array<int, 2>, 11> all;
        std::ranges::transform(eleven, all.begin(), &FormationPosData::pos);
        // Sorting makes the order of the slots irrelevant, so two players who have swapped cells
        // still match.
        std::ranges::sort(all);
        return all;
    };
    // Some named formations share all their cells, such as ids 12 and 24; the one that comes first
    // in the valid ids is the answer.
    for (const int id : FormationData::GetValidFormationIds())
        if (cells(FormationData::g_formations[id]) == cells(CurrentFormation)) return id;
    return std::nullopt;
}

std::array<int, 3> CustomFormationController::GetFormationPositionData() const {
    std::array<int, 3> lines{};
    // The keeper's row 0 is left out, so a 4-4-2 gives 4, 4, 2. The borders differ from
    // InitPositionSection: row 6 counts in the last group here, but is midfield there.
    for (const auto& slot : CurrentFormation)
        if (slot.pos[1] > 0) ++lines[slot.pos[1] < 3 ? 0 : slot.pos[1] < 6 ? 1 : 2];
    return lines;
}

void CustomFormationController::OutputCurrentFormation() const {
    for (const auto& slot : CurrentFormation) EngineLog.Debug(QString("%1,%2").arg(slot.pos[0]).arg(slot.pos[1]));
}

TacticsGridSpace* CustomFormationController::FindSpace(const std::array<int, 2>& cell) const {
    const auto found = std::ranges::find(TacticSpaces, cell, [](auto* space) { return space->formationPosData.pos; });
    return found == TacticSpaces.end() ? nullptr : *found;
}

template <class Test> static int CountTaken(const std::vector<TacticsGridSpace*>& spaces, Test test) {
    return int(std::ranges::count_if(spaces, [&](auto* space) { return space->occupied && test(*space); }));
}

int CustomFormationController::GetColumnCount(int row) const {
    return CountTaken(TacticSpaces, [&](auto& space) { return space.positionY == row; });
}
int CustomFormationController::GetWingCount(GridSection side) const {
    // With 0 for the middle, CheckMove's wing limit can't stop a move there, and its message only
    // has to tell right from left.
    if (side == GridSection::Middle) return 0;
    return CountTaken(TacticSpaces, [&](auto& space) { return space.AssignedGridSection == side; });
}
int CustomFormationController::GetPositionCount(PositionSection line) const {
    return CountTaken(TacticSpaces, [&](auto& space) { return space.AssignedPositionSection == line; });
}
int CustomFormationController::GetCurrentDefenceCenterCount() const {
    return CountTaken(TacticSpaces, [](auto& space) { return space.IsCentralDefence(); });
}

int CustomFormationController::GetMinimumPositionCount(PositionSection line) {
    switch (line) {
        case PositionSection::Defence:
            return MinDefenceCount;
        case PositionSection::Midfielder:
            return MinMidfieldCount;
        case PositionSection::Forward:
            return MinForwardCount;
    }
    return 0;
}

// The moving player still counts on his old space. A full wing or row therefore only refuses
// players from outside it: with five on row 2, one of them may still shift along that row. Whether
// the target is empty is not tested here; the caller sees to that.
QString CustomFormationController::CheckMove(const TacticsGridSpace& from, const TacticsGridSpace& to) const {
    static const QString invalid = "<color=red>Invalid!</color> ";
    if (GetWingCount(to.AssignedGridSection) >= MaxWingCount && from.AssignedGridSection != to.AssignedGridSection)
        return invalid + "Too Many Players on the " + (to.AssignedGridSection == GridSection::Right ? "Right" : "Left");
    if (GetColumnCount(to.positionY) >= MaxColumnCount && from.positionY != to.positionY)
        return invalid + "Too Many Players in a row";

    const auto line = from.AssignedPositionSection;
    const int minimum = GetMinimumPositionCount(line);
    // With three defenders and a minimum of three, none may leave the line; with four, one may.
    if (GetPositionCount(line) <= minimum && line != to.AssignedPositionSection) {
        static constexpr const char* names[] = {"defenders", "midfielders", "attackers"};
        // The names are indexed by the enum's value, so they must keep the order of
        // PositionSection.
        return invalid + "Minimum " + names[int(line)] + " needed:" + QString::number(minimum);
    }
    // Leaving the centre takes one off: from two central defenders 1 is left and the move is
    // refused, from three 2 are left and it passes.
    const int centre = GetCurrentDefenceCenterCount() + (to.IsCentralDefence() ? 1 : from.IsCentralDefence() ? -1 : 0);
    return centre <= 1 ? invalid + "At least 2 central defenders required" : "";
}

QString CustomFormationController::Move(int lineUpIndex, TacticsGridSpace& from, TacticsGridSpace& to) {
    // The check comes before any change, so a refused move leaves the spaces and the formation as
    // they were. lineUpIndex must be the slot of the player on the first space, as nothing here
    // compares them.
    const QString reason = CheckMove(from, to);
    if (!reason.isEmpty()) return reason;
    from.occupied = false;
    to.occupied = true;
    UpdateCurrentFormation(lineUpIndex, to);
    return "";
}
