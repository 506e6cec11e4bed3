/*
 * Answers small questions about the player's club and matches from the club service and the shared
 * state; the tasks belong to this object and end with it.
 */
#include "clubs/ClubActions.h"

#include "http/IHTTPService.h"

Task<> ClubActions::ReloadUsersClub() {
    // The player's user id serves as the id of his club.
    const QString id = user.GetUserId();
    if (const auto club = co_await service.GetClubByID(id)) clubs.GetClubByID(id, true)->SetName(club->name);
}

Task<QString> ClubActions::LoadClubName(QString clubId) {
    const auto club = co_await service.GetClubByID(clubId);
    // An unknown club gives an empty name, not a failure.
    co_return club ? club->name : QString();
}

std::optional<int> ClubActions::NextFixture() {
    const auto next = fixtures.GetNextFixtureFromState();
    return next ? std::optional<int>(next->ID.Get()) : std::nullopt;
}

// The answer is false for any fixture, once the wait for the toast is over.
Task<bool> ClubActions::JoinMatch(int) {
    co_await navigator.ShowModal(UIConstants::ModalViewID::ToastModal, texts.LocalizeAsync("match-not-open"));
    co_return false;
}
