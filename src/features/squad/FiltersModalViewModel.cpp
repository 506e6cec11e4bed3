/*
 * Lets the manager narrow the squad by groups and by five ranges, and counts after each change who
 * would remain. OnShown must come first, for it loads the players and takes over the filter it is
 * given. Choice then gathers the switches and ranges into parameters, Count tests the squad
 * against them with the same Passes that hides rows in the table, and Publish sends them out and
 * closes the modal.
 */
#include "FiltersModalViewModel.h"

#include "log.h"

Task<> FiltersModalViewModel::OnShown(SquadFilterParams params) {
    tabID = params.tabID;
    attributes = tabID == UIConstants::TabViewID::SquadScreen_Attributes;
    chosen = attributes ? QList<bool>{params.technicalOutfield, params.technicalGK, params.setPieces, params.physical,
                                      params.mental}
                        : QList<bool>(params.positions.begin(), params.positions.end());
    // Without a club the squad stays empty and both counts are 0. A player without a record is
    // left out.
    if (const auto club = clubs.GetClubByID(user.GetUserId()))
        for (const int id : club->AllPlayers)
            if (const auto player = players.GetPlayerByID(id)) squad.push_back(player);
    // given, figures and filters are tied together by index, so all three must keep one order, and
    // Choice reads the filters by the same places.
    const std::array given{params.rating, params.age, params.contract, params.condition, params.morale};
    const std::array<std::function<double(const Player&)>, 5> figures{
        [](const Player& p) { return p.Rating; }, [](const Player& p) { return p.Age; },
        [this](const Player& p) { return ContractDaysLeft(p, clock); }, [](const Player& p) { return p.GetFitness(); },
        [](const Player& p) { return p.GetMorale(); }};
    QVariantList shown;
    for (std::size_t i = 0; i < filters.size(); ++i) {
        // Open bounds are drawn in to the ends of the span: 0 to 999999999 becomes 16 to 40 for
        // the age, and Range opens them again.
        filters[i].SetValues(given[i]);
        QVariantList values;
        for (const auto& player : squad) values << figures[i](*player);
        shown << QVariantMap{{"from", filters[i].min},
                             {"to", filters[i].max},
                             {"low", filters[i].chosen.min},
                             {"high", filters[i].chosen.max},
                             {"values", values}};
    }
    ranges = shown;
    Count();
    co_return;
}

void FiltersModalViewModel::choose(int group, bool on) {
    auto next = chosen.value();
    next[group] = on;
    chosen = next;
    Count();
}

void FiltersModalViewModel::narrow(int range, int low, int high) {
    filters.at(static_cast<std::size_t>(range)).chosen = {low, high};
    Count();
}

void FiltersModalViewModel::Count() {
    const auto filter = Choice();
    all = static_cast<int>(squad.size());
    found = static_cast<int>(std::ranges::count_if(squad, [&](const auto& p) { return Passes(filter, *p, clock); }));
}

SquadFilterParams FiltersModalViewModel::Choice() const {
    SquadFilterParams params;
    params.rating = filters[0].Range();
    params.age = filters[1].Range();
    params.contract = filters[2].Range();
    params.condition = filters[3].Range();
    params.morale = filters[4].Range();
    const auto& on = chosen.value();
    // Passes doesn't look at the attribute groups, so on the attributes page these switches leave
    // the count as it is.
    if (attributes)
        params.technicalOutfield = on[0], params.technicalGK = on[1], params.setPieces = on[2], params.physical = on[3],
        params.mental = on[4];
    else
        std::ranges::copy(on, params.positions.begin());
    return params;
}

void FiltersModalViewModel::Publish(SquadFilterParams params) {
    Log.Info("Apply filters!");
    // Neither Choice nor the default parameters of reset name the tab, so it is put in here.
    params.tabID = tabID;
    applyFilters.Publish({std::move(params)});
    close();
}
