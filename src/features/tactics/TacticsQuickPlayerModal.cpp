/*
 * Keeps one player of the line-up open over the pitch. The id in selected decides who that is:
 * player looks it up on the board, lineupPos follows player, and ShowPlayer and Close set or clear
 * it. Step goes through ShowPlayer too, so boosts and texts are set up the same way however he is
 * reached.
 */
#include "TacticsQuickPlayerModal.h"

#include "MetaGameSystems.h"
#include "helpers/HelperTexts.h"
#include "parameters/SquadParams.h"

using UIConstants::ModalViewID;
using UIConstants::ScreenViewID;
using UIConstants::TabViewID;

static constexpr int starters = ClubData::STARTING_LINEUP_INDEX + 1;

TacticsQuickPlayerModal::TacticsQuickPlayerModal(TacticsComponent& tactics, ProfileBoosts& boosts, Navigator& navigator,
                                                 Looks& looks, const PlayerState& players,
                                                 IPlayerRepository& repository, IEconomySystem& economy,
                                                 ILocalizer& texts, const Clock& clock)
    : tactics(tactics),
      boosts(boosts),
      navigator(navigator),
      looks(looks),
      players(players),
      repository(repository),
      economy(economy),
      texts(texts),
      clock(clock) {
    // He is looked up by id each time, so he is still found after the board has moved him, and is
    // null once the board no longer has him.
    player.setBinding([this]() -> TacticsPlayer* {
        const auto places = this->tactics.places.value();
        const auto found =
            std::ranges::find_if(places, [this](auto* there) { return there && there->Record().PlayerId == selected; });
        return found == places.end() ? nullptr : *found;
    });
    // Substitutes are counted from 1 again: with eleven starters, slot 10 is number 11 of the
    // line-up and slot 11 is substitute 1.
    lineupPos.setBinding([this]() -> QString {
        if (!player) return "";
        const int slot = player->slot;
        return slot < starters
                   ? this->texts.LocalizeAsync("tactics-quick-modal-lineup", "playerIndex", slot + 1)
                   : this->texts.LocalizeAsync("tactics-quick-modal-sub", "playerIndex", slot + 1 - starters);
    });
}

void TacticsQuickPlayerModal::ShowPlayer(TacticsPlayer* chosen) {
    const int id = chosen->Record().PlayerId;
    const auto his = players.GetPlayerByID(id);
    if (!his) return;
    title.setBinding([his] { return his->GetFullName(); });
    picture.setBinding([this, his] { return looks.Picture(*his); });
    ways.setBinding([this, his] { return ShowWays(*his); });
    // The boosts may still be set up for the player shown before, so they are let go first. The id
    // is set after them, so that title, picture and boosts are already his when player changes.
    boosts.Dispose();
    boosts.Setup(his, true);
    selected = id;
    FetchAbsence(id).Detach();
}

// The strips follow the game's own record, which this brings up to date.
Task<> TacticsQuickPlayerModal::FetchAbsence(int playerId) {
    const auto his = players.GetPlayerByID(playerId);
    if (his->IsInjured()) static_cast<void>(co_await repository.GetPlayerInjuries(playerId));
    if (his->IsSuspended()) static_cast<void>(co_await repository.GetPlayerBans(playerId));
}

void TacticsQuickPlayerModal::Close() {
    selected = -1;
    boosts.Dispose();
}

// From the last substitute to the goalkeeper and back, past places where nobody stands.
void TacticsQuickPlayerModal::Step(int direction) {
    if (!player) return;
    const auto& places = tactics.places.value();
    int slot = player->slot;
    // Adding lineupSize keeps the sum from going below zero: with a size of 18, one step back from
    // slot 0 is (0 + 18 - 1) % 18 = 17. Someone standing alone in the line-up comes back to
    // himself, which ends the loop.
    do slot = (slot + TacticsComponent::lineupSize + direction) % TacticsComponent::lineupSize;
    while (!places[slot]);
    ShowPlayer(places[slot]);
}

Task<> TacticsQuickPlayerModal::UpdatePlayer() {
    // Kept here because selected can change during the waits below.
    const int id = selected;
    if (id >= 0) static_cast<void>(co_await repository.GetPlayerInjuries(id));
    co_await tactics.OnShown();
    if (id >= 0) co_await economy.RefreshWallet();
}

// As the squad's table counts: whole days, and on the last one the hours that have begun.
QString TacticsQuickPlayerModal::ContractText(const Player& his) const {
    const Moment now = clock.Now(), end = his.GetContractEnd();
    if (end == noMoment) return texts.LocalizeAsync("player-profile-no-contract");
    if (end <= now) return texts.LocalizeAsync("expired");
    // Days are cut and hours rounded up: 2.9 days show as 2, while 0.1 days are 2.4 hours and show
    // as 3.
    const double days = clock.InDays(end - now);
    return days < 1 ? texts.LocalizeAsync("time-hours", "hours", int(std::ceil(24 * days)))
                    : HelperStrings::DaysText(texts, int(days));
}

QVariantList TacticsQuickPlayerModal::ShowWays(const Player& his) const {
    const auto way = [this](const char* icon, const char* name, const QString& about) {
        return QVariant(QVariantList{icon, texts.LocalizeAsync(name), about});
    };
    // The order matches the numbers open takes: 0 for the profile, 1 for training, and the
    // contract for the rest.
    return {way("squad", "tactics-way-profile", texts.LocalizeAsync("tactics-way-profile-more")),
            way("training", "training", texts.LocalizeAsync("tactics-way-training-more")),
            way("contract", "contract", ContractText(his))};
}

void TacticsQuickPlayerModal::open(int way) {
    if (way == 1) return navigator.ShowScreen(ScreenViewID::IndividualTrainingScreen, selected.value()).Detach();
    const auto tab = way == 0 ? TabViewID::PlayerProfile_Profile : TabViewID::PlayerProfile_Transfers;
    navigator.ShowModal(ModalViewID::PlayerProfileModal, PlayerProfileParams(selected, tab)).Detach();
}
