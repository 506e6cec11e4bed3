// Formations of the player's own making: the cells of a drawn pitch, who stands on them, and which moves leave a team
// that can play. No screen offers them yet, and nothing of them is stored.
#pragma once

#include "FormationData.h"

#include <QColor>

class CustomFormationController;

// One cell of a drawn pitch on which a player can be dropped. The pitch's controller knows it for as long as it lives.
class TacticsGridSpace {
public:
    enum class GridSection { Left, Right, Middle };
    enum class PositionSection { Defence, Midfielder, Forward };

    explicit TacticsGridSpace(CustomFormationController& pitch) : pitch(pitch) {}
    ~TacticsGridSpace();
    TacticsGridSpace(const TacticsGridSpace&) = delete;
    TacticsGridSpace& operator=(const TacticsGridSpace&) = delete;

    void InitSpace(const FormationPosData& cell, bool isOccupied);

    bool IsCentralDefence() const { return positionY == 2 && positionX >= 1 && positionX <= 5; }
    bool TakesDrops() const { return !occupied; }
    QColor Tint() const;  // by line

    FormationPosData formationPosData;
    int positionX = 0, positionY = 0;  // column and row
    GridSection AssignedGridSection = GridSection::Left;
    PositionSection AssignedPositionSection = PositionSection::Defence;
    bool occupied = false;

private:
    void InitGridSection();
    void InitPositionSection();

    CustomFormationController& pitch;
};

struct CustomFormation {
    QString Name;
    FormationData::Slots Formation;
};

// One for each drawn pitch, so that two open ones don't count each other's players.
class CustomFormationController {
public:
    using GridSection = TacticsGridSpace::GridSection;
    using PositionSection = TacticsGridSpace::PositionSection;

    static constexpr int CustomFormationID1 = 28, CustomFormationID2 = 29, CustomFormationID3 = 30,
                         CustomFormationIDSoftSave = 31;
    static constexpr std::array<int, 3> CustomFormationIDs = {CustomFormationID1, CustomFormationID2,
                                                              CustomFormationID3};
    static constexpr int MaxColumnCount = 5;  // on one row of the pitch
    static constexpr int MaxWingCount = 3;
    static constexpr int MinDefenceCount = 3, MinMidfieldCount = 2, MinForwardCount = 1;

    // Every cell of rows 2 to 8, row by row.
    static const std::array<FormationPosData, 49>& CustomFormationSpaces();

    // Begins with a 4-4-2, whatever is shown.
    void InitCurrentFormation() { CurrentFormation = FormationData::g_formations[0]; }
    void UpdateCurrentFormation(int lineUpIndex, const TacticsGridSpace& space);
    // The named formation that has the same eleven cells.
    std::optional<int> CheckFormationExists() const;
    std::array<int, 3> GetFormationPositionData() const;  // in rows 1 and 2, 3 to 5, and 6 to 8
    void OutputCurrentFormation() const;
    static int FindCustomFormationSaveSlot() { return 0; }

    TacticsGridSpace* FindSpace(const std::array<int, 2>& cell) const;
    int GetColumnCount(int row) const;
    int GetWingCount(GridSection side) const;  // none for the middle
    int GetPositionCount(PositionSection line) const;
    int GetCurrentDefenceCenterCount() const;
    static int GetMinimumPositionCount(PositionSection line);

    // Why the player on one space can't go to an empty one; empty when he can.
    QString CheckMove(const TacticsGridSpace& from, const TacticsGridSpace& to) const;
    // Moves him if he can; the answer is the same.
    QString Move(int lineUpIndex, TacticsGridSpace& from, TacticsGridSpace& to);

    std::vector<TacticsGridSpace*> TacticSpaces;
    FormationData::Slots CurrentFormation;
};
