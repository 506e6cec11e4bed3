/*
 * Reads and changes a line-up, the holders of roles and the tactical instructions. Line-up entries
 * are shared pointers with reactive fields, so changes are written into the existing entries where
 * possible and observers keep their object. Roles and instructions are reached through member
 * pointers: one switch each turns an enumeration value into a field, which the reading and the
 * writing function then use alike. An unknown value is logged there and yields a null pointer,
 * which callers have to test.
 */
#include "clubs/Squad.h"

#include "log.h"

bool Squad::IsInLineup(int playerId) const {
    return std::ranges::any_of(Lineup.list(), [&](auto& slot) { return slot->PlayerInstanceId == playerId; });
}

std::vector<int> Squad::GetLineUpPlayerIDs() const {
    std::vector<int> ids;
    for (const auto& slot : Lineup) ids.push_back(slot->PlayerInstanceId);
    return ids;
}

std::vector<std::shared_ptr<LineupPlayer>> Squad::GetSlots() const {
    auto taken = Lineup.list();
    // Sorts a copy of the pointers: the line-up keeps its own order, but the entries are the same
    // objects, so a write through the result reaches the squad.
    std::ranges::stable_sort(taken, {}, [](auto& slot) { return slot->Position.Get(); });
    return taken;
}

void Squad::SetLineup(const std::vector<int>& playerIds) {
    std::vector<std::shared_ptr<LineupPlayer>> entries = Lineup.list();
    // Has to be noted before the resize, after which the sizes are always equal.
    const bool fits = playerIds.size() == entries.size();
    entries.resize(playerIds.size());
    for (std::size_t i = 0; i < entries.size(); ++i) {
        // Fills the places that the resize added. Going from 11 to 13 players keeps the first 11
        // entries and makes two new ones.
        if (!entries[i]) entries[i] = std::make_shared<LineupPlayer>();
        entries[i]->Position = static_cast<int>(i);
        entries[i]->PlayerInstanceId = playerIds[i];
    }
    // With an unchanged size the entries were already updated through their shared pointers, so
    // the list itself needn't be replaced.
    if (!fits) Lineup = ReactiveSerialisableCollection<std::shared_ptr<LineupPlayer>>(std::move(entries));
}

// The limit is the number of entries: with 18 of them, slot 17 passes and slot 18 is logged and
// refused.
bool Squad::HasSlot(int slot) const {
    if (slot < Lineup.Count()) return true;
    EngineLog.Error("Lineup index '" + QString::number(slot) + "' not supported.");
    return false;
}

// What the first slot with this value in one field has in the other; -1 where there is none.
static int LookUp(const Squad& squad, Reactive<int> LineupPlayer::* by, int value,
                  Reactive<int> LineupPlayer::* wanted) {
    // A failed search returns -1, so it is turned away as a question too, before it could match an
    // entry that holds it.
    if (value == -1) {
        EngineLog.Error("PlayerID is null or empty");
        return -1;
    }
    for (const auto& slot : squad.Lineup)
        if ((*slot).*by == value) return (*slot).*wanted;
    return -1;
}
int Squad::GetPlayerAt(int slot) const {
    return LookUp(*this, &LineupPlayer::Position, slot, &LineupPlayer::PlayerInstanceId);
}
int Squad::GetSlotOf(int playerId) const {
    return LookUp(*this, &LineupPlayer::PlayerInstanceId, playerId, &LineupPlayer::Position);
}
void Squad::SetPlayerAt(int slot, int playerId) {
    if (!HasSlot(slot)) return;
    // Each entry with this position takes the player, whereas GetPlayerAt answers from the first
    // one in list order.
    for (const auto& entry : GetSlots())
        if (entry->Position == slot) entry->PlayerInstanceId = playerId;
}

template <class E> static QString NameOrNumber(E value) {
    const QString name = EnumName(value);
    return name.isEmpty() ? QString::number(static_cast<int>(value)) : name;
}

// Gives the place of the field and not its value, so that Of can read and SetRole can write
// through the same switch.
Reactive<int> Roles::* Roles::Find(TacticsInstructionRole role) {
    switch (role) {
        case TacticsInstructionRole::CAPTAIN:
            return &Roles::Captain;
        case TacticsInstructionRole::PEN_TAKER:
            return &Roles::PenaltyTaker;
        case TacticsInstructionRole::FK_LEFT:
            return &Roles::FreeKicksLeft;
        case TacticsInstructionRole::FK_RIGHT:
            return &Roles::FreeKicksRight;
        case TacticsInstructionRole::CORNER_LEFT:
            return &Roles::CornersLeft;
        case TacticsInstructionRole::CORNER_RIGHT:
            return &Roles::CornersRight;
        default:
            EngineLog.Error("Role not found. " + NameOrNumber(role));
            return nullptr;
    }
}
int Roles::Of(TacticsInstructionRole role) const {
    const auto holder = Find(role);
    // An unknown role and a role that nobody holds both read as -1; only the log tells them apart.
    return holder ? (this->*holder).Get() : -1;
}
void Squad::SetRole(TacticsInstructionRole role, int playerId) {
    // The leading colons name the type, since plain Roles means the member inside Squad.
    if (const auto holder = ::Roles::Find(role)) Roles.*holder = playerId;
}

// The second parameter serves the log alone: a reader passes the name of the type, a writer the
// instruction it wanted to set.
static QString ServerTypes::Tactics::* Find(TacticsInstructionType type, const QString& wanted) {
    using ServerTypes::Tactics;
    switch (type) {
        case TacticsInstructionType::tackling:
            return &Tactics::Tackling;
        case TacticsInstructionType::passingStyle:
            return &Tactics::PassingStyle;
        case TacticsInstructionType::tempo:
            return &Tactics::Tempo;
        case TacticsInstructionType::mentality:
            return &Tactics::Mentality;
        case TacticsInstructionType::attacking:
            return &Tactics::Attacking;
        case TacticsInstructionType::pressing:
            return &Tactics::Pressing;
        default:
            EngineLog.Error("Instruction not found. " + wanted);
            return nullptr;
    }
}
const QString& InstructionOf(const ServerTypes::Tactics& tactics, TacticsInstructionType type) {
    // Static because a reference to it is returned. In the other case the reference points into
    // tactics and lasts no longer than that record.
    static const QString none;
    const auto text = Find(type, NameOrNumber(type));
    return text ? tactics.*text : none;
}
void SetInstruction(Reactive<ServerTypes::Tactics>& tactics, TacticsInstructionType type, const QString& instruction) {
    const auto text = Find(type, instruction);
    if (!text) return;
    // The instructions sit inside one reactive value, so the record is copied, changed and
    // assigned as a whole; that assignment is what goes through the Reactive.
    auto changed = tactics.Get();
    changed.*text = instruction;
    tactics = std::move(changed);
}
