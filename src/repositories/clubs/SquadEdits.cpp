/*
 * Keeps two squads: the one on show, which an edit changes at once, and `accepted`, which it
 * changes only after its save succeeds. Each Make waits for the `over` of the edit queued before
 * it, so saves go out in order. Show replays the queue on a copy of `accepted`, so a change runs
 * several times and must work on any copy.
 */
#include "clubs/SquadEdits.h"

#include "LostAnswer.h"

Task<> SquadEdits::Make(QString clubId, Change change) {
    const auto squad = clubs.GetSquads(clubId);
    if (!squad) throw std::runtime_error("the squad is not loaded");
    // Must come before the edit touches the shown squad, or `accepted` would hold an unsaved
    // change.
    if (underWay.empty()) accepted = DeepClone(*squad);
    const auto before = underWay.empty() ? nullptr : underWay.back();
    const auto edit = std::make_shared<const Edit>(Edit{std::move(change), {}});
    underWay.push_back(edit);
    edit->change(*squad);
    if (before) co_await before->over;

    std::exception_ptr refusal;
    try {
        Squad wanted = DeepClone(accepted);
        edit->change(wanted);
        co_await EvenIfLost<ServerTypes::SquadV2Base>(
            [this, clubId, whole = mapper.Populate(wanted)] { return service.Save(clubId, whole); });
        edit->change(accepted);
        ++saved;
    } catch (...) {
        refusal = std::current_exception();
    }
    // The edit leaves the queue before Show, which would otherwise bring the refused change back.
    std::erase(underWay, edit);
    if (refusal) Show(clubId);
    edit->over.Give();
    if (refusal) std::rethrow_exception(refusal);
}

void SquadEdits::SquadWasRead(const QString& clubId) {
    if (underWay.empty()) return;
    accepted = DeepClone(*clubs.GetSquads(clubId));
    Show(clubId);
}

void SquadEdits::Show(const QString& clubId) const {
    const auto squad = clubs.GetSquads(clubId);
    if (!squad) return;  // the player has signed out meanwhile
    Squad wanted = DeepClone(accepted);
    for (const auto& edit : underWay) edit->change(wanted);
    squad->Formation = wanted.Formation;
    squad->Tactics = wanted.Tactics;
    squad->Roles = wanted.Roles;
    squad->SetLineup(wanted.GetLineUpPlayerIDs());
}
