/*
 * Fills an offers table with the players the scouts brought, and opens a player's profile when the
 * table reports an opened offer. The constructor gives the table a function that makes its rows
 * from the scouting state and one that fetches. OnShown enters the table on each showing, but
 * starts a fetch only while its table part isn't initialised. Fetch asks the repository only when
 * the state holds no players.
 */
#include "ScoutingScreen_ReportViewModel.h"

#include "parameters/SquadParams.h"

ScoutingScreen_ReportViewModel::ScoutingScreen_ReportViewModel(BaseTabView& view, OffersTable& offers,
                                                               const ScoutingState& state,
                                                               IScoutingRepository& scouting, Navigator& navigator)
    : BaseTabViewModel(view), offers(offers), state(state), scouting(scouting) {
    offers.bestFirst = true;
    offers.priceTitle = "purchase";
    offers.Setup([&state] { return OffersTable::From(state.GetScoutedPlayers()); }, [this] { return Fetch(); });
    events += offers.OnOpen.Subscribe([&navigator](const FixedOffer& offer, const auto& he) {
        PlayerProfileParams params(he, UIConstants::TabViewID::PlayerProfile_Profile);
        params.playerDataId = offer.terms.playerDataId;
        navigator.ShowModal(UIConstants::ModalViewID::PlayerProfileModal, params).Detach();
    });
}

Task<> ScoutingScreen_ReportViewModel::OnShown() {
    offers.Enter(tabView);
    if (!offers.tablePart()->IsInit()) offers.fetchingPart()->again();
    co_return;
}

// The search has just brought it, or the screen has.
Task<> ScoutingScreen_ReportViewModel::Fetch() {
    if (!state.GetScoutedPlayers().empty()) co_return;
    // A false answer is thrown, so whoever runs Fetch sees a failure and not an empty report.
    if (!co_await scouting.GetScoutingResults()) throw std::runtime_error("there is no report");
}
