// Narrows the squad, and counts at once who stays.
#pragma once

#include "Navigator.h"
#include "SquadFilter.h"
#include "ViewModels.h"
#include "clubs/ClubState.h"
#include "messages/ClubMessages.h"
#include "players/PlayerState.h"
#include "user/UserState.h"

class FiltersModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(bool, attributes)      // the groups of the attributes page, instead of the players
    SHOWN(QVariantList, ranges)  // rating, age, contract, condition, morale: span, choice and everybody's figures
    SHOWN(QList<bool>, chosen)   // position groups, or groups of attributes
    SHOWN(int, found)
    SHOWN(int, all)

public:
    FiltersModalViewModel(BaseModalView& view, Navigator& navigator, ClubState& clubs, const PlayerState& players,
                          const UserState& user, const Clock& clock, const Broker<ApplySquadFiltersEvent>& applyFilters)
        : BaseModalViewModel(view),
          navigator(navigator),
          clubs(clubs),
          players(players),
          user(user),
          clock(clock),
          applyFilters(applyFilters) {}

    Task<> OnShown(SquadFilterParams params);
    Q_INVOKABLE void choose(int group, bool on);
    Q_INVOKABLE void narrow(int range, int low, int high);
    Q_INVOKABLE void apply() { Publish(Choice()); }
    Q_INVOKABLE void reset() { Publish({}); }
    Q_INVOKABLE void close() { navigator.CloseModal(view); }

private:
    SquadFilterParams Choice() const;
    void Publish(SquadFilterParams params);
    void Count();

    Navigator& navigator;
    ClubState& clubs;
    const PlayerState& players;
    const UserState& user;
    const Clock& clock;
    const Broker<ApplySquadFiltersEvent>& applyFilters;
    UIConstants::TabViewID tabID = UIConstants::TabViewID::None;
    std::vector<std::shared_ptr<Player>> squad;
    std::array<MinMaxFilter, 5> filters{{{40, 99}, {16, 40}, {0, 30}, {0, 100}, {0, 100}}};
};
