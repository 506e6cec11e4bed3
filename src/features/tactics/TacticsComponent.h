// The tactics editor: a line-up whose players are dragged onto one another, its formation, roles and instructions. What
// it shows is what its back end says, so a change that is refused goes back by itself.
//
// A screen or tab takes one for its scope, gives it a back end, and lays a TacticsEditor over its page:
//
//   registry.RegisterDependency<TacticsScreenViewModel, Scoped<TacticsComponent>>(...)
#pragma once

#include "Fetching.h"
#include "Rows.h"
#include "TacticsBoxes.h"
#include "clubs/ClubData.h"
#include "localizer.h"
#include "messages/ClubMessages.h"

class TacticsComponent : public QObject, public TaskOwner {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to a screen")
    SHOWN(bool, isMatch)                  // a live match: there is nobody but the line-up
    SHOWN(QList<TacticsPlayer*>, places)  // the line-up by slot, null where nobody stands, then the rest of the squad
    SHOWN(int, formation)                 // its id
    Q_PROPERTY(QVariantList formations READ GetFormations CONSTANT)  // { id, name, places }
    SHOWN_ROWS(RoleBox, roles)
    SHOWN_ROWS(InstructionsBox, instructions)
    SHOWN_PART(Fetching, fetching)

public:
    static constexpr int lineupSize = ClubData::SUBS_LINEUP_INDEX + 1;

    explicit TacticsComponent(ILocalizer& texts);

    void SetTacticsHandler(ITacticsHandler& handler, bool isMatchTactics);
    // Reads everything anew.
    Task<> OnShown() { return fetching.Run(); }

    // Where a formation's eleven stand: { column, row }, from the left flank, 0, to the right, 6, and from the keeper,
    // 0, to the foremost, 8.
    Q_INVOKABLE QVariantList placesOf(int id) const { return Cells(id); }
    // How each place of the line-up takes him: as for "misfit", and 3 where he can't go.
    Q_INVOKABLE QList<int> fits(TacticsPlayer* player) const;
    // One player was let go over another, or over an empty slot. False when they stay where they are.
    Q_INVOKABLE bool drop(TacticsPlayer* dragged, TacticsPlayer* target, int slot);
    Q_INVOKABLE void press(TacticsPlayer* player) { handler->OnPlayerCardPressed(player->Record().PlayerId); }
    Q_INVOKABLE void changeFormation(int id) { handler->OnFormationChange(id).Detach(); }
    // Whoever has a role but doesn't start any longer loses it to the best one who does.
    Q_INVOKABLE void refreshRoles();

    // What a match does to the players, by their current slots. The records of a live match bear these marks already.
    void SetPlayerAsInjured(int slot, bool enabled);
    void SetPlayerAsBooked(int slot);
    void SetPlayerAsSentOff(int slot);
    void SetPlayersFitness(int playerId, float fitness);

    TacticsPlayer* Find(int playerId) const;
    const std::vector<std::shared_ptr<TacticsPlayer>>& Players() const { return players; }

private:
    static QVariantList GetFormations();
    static QVariantList Cells(int formation);
    static int Misfit(const TacticsPlayer& player, const std::array<int, 2>& cell);
    Task<> Initialise();
    void Arrange(bool anew = false);
    void ShowRoles();
    std::vector<TacticsPlayer*> Starters() const;
    int HolderOf(const RoleBox& box) const { return handler->GetRoles().Of(box.role); }
    bool CanSwap(const TacticsPlayer& a, const TacticsPlayer& b, QString& reason) const;
    bool CanFill(const TacticsPlayer& player, int slot) const;
    Task<> SwapLineupPlayer(TacticsPlayerSwapEvent change);
    Task<> SetRole(TacticsInstructionRole role, int playerId);
    Task<> SetInstruction(TacticsInstructionType type, QString value);
    TacticsPlayer* At(int slot) const {
        return slot >= 0 && slot < places.value().size() ? places.value()[slot] : nullptr;
    }

    ILocalizer& texts;
    ITacticsHandler* handler = nullptr;
    std::vector<std::shared_ptr<TacticsPlayer>> players;
    Reactive<std::vector<int>> lineup;  // as the back end has it
    Reactive<ServerTypes::Tactics> orders;
    Reactive<std::vector<int>> holders;  // of the roles
    Subscription lineupChanged, ordersChanged, holdersChanged;
    Fetching fetching{"The tactics", [this] { return Initialise(); }};
};
