/*
 * Shows the formation of the user's squad and passes on requests to change it. The id is bound to
 * the squad's stored formation and the name to that id, so a change goes out through the
 * repository and is seen again by way of the club state.
 */
#include "TacticsModalViewModel.h"

#include "FormationData.h"
#include "TacticsDrawing.h"
#include "log.h"

TacticsModalViewModel::TacticsModalViewModel(BaseModalView& view, Navigator& navigator, IClubRepository& repository,
                                             const ClubState& clubs, const UserState& user,
                                             const Broker<TacticsFormationChangeEvent>& changeRequest)
    : BaseModalViewModel(view),
      navigator(navigator),
      repository(repository),
      clubs(clubs),
      changeRequest(changeRequest) {
    formation.setBinding([&] {
        const auto squad = clubs.GetSquads(user.GetUserId());
        return FormationData::GetFormationIdOrDefault(squad ? squad->Formation.Get() : QString());
    });
    name.setBinding([this] { return FormationData::GetFormationName(formation); });
}

Task<> TacticsModalViewModel::OnCreated() {
    view.CreateSubscription(changeRequest, [this](const auto& event) { Change(event.newFormationID); });
    co_return;
}

void TacticsModalViewModel::Change(int formationId) {
    // A request that comes during a save is dropped, not kept for later.
    if (clubs.GetData().Saving) return Log.Info("Can't set formation, already saving...");
    repository.SetFormation(FormationData::GetFormationName(formationId)).Detach();
}

QVariantList TacticsModalViewModel::draw(int formationId, double width, double height) const {
    QVariantList places;
    // The drawer counts y upwards from the middle, the page downwards from the top: with a height
    // of 100, 30 becomes 20 and -50 becomes 100.
    for (const auto& place : Tactics::FormationDrawer::Draw2DFormation(formationId, {width, height}, 11, true))
        places << QPointF(place.x(), height / 2 - place.y());
    return places;
}
