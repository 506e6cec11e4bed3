/*
 * Restores the condition of a club's players, saves club and stadium names and clears the user's
 * data. The order is the same throughout: the server is asked first and the local state follows
 * only when it has agreed, so a refused request leaves the state as it was. The four restoring
 * methods differ only in the Condition that they hand to Restore.
 */
#include "clubs/ClubRepository.h"

#include "log.h"

// What sets one restoring action apart: the service request, the change to the player state and
// the start of the log line. Restore takes it by value, so the coroutine keeps its own copy while
// it waits for the server.
struct ClubRepository::Condition {
    Task<> (IClubService::*reset)(QString);
    void (PlayerState::*apply)(const std::vector<int>&);
    const char* complaint;
};

// The line-up changes here once the server has agreed; it resets everyone.
Task<bool> ClubRepository::Restore(QString clubId, Condition condition) {
    if (clubId.isEmpty()) throw std::invalid_argument("id not provided.");
    if (!clubs.HasClub(clubId)) co_return false;
    try {
        co_await (service.*condition.reset)(clubId);
    } catch (const std::exception& error) {
        Log.Error(QString(condition.complaint) + error.what());
        co_return false;
    }
    (players.*condition.apply)(clubs.GetPlayerIDs(clubId));
    co_return true;
}

Task<bool> ClubRepository::RestoreFitness(QString clubId) {
    return Restore(clubId, {&IClubService::ResetAllFitness, &PlayerState::ResetPlayersFitness,
                            "Restore Fitness exception caught:"});
}
Task<bool> ClubRepository::RestoreMorale(QString clubId) {
    return Restore(
        clubId, {&IClubService::ResetAllMorale, &PlayerState::ResetPlayersMorale, "Restore Morale exception caught:"});
}
Task<bool> ClubRepository::RecoverInjuries(QString clubId) {
    return Restore(clubId, {&IClubService::ResetAllInjuries, &PlayerState::ResetPlayersInjuries,
                            "Recover injuries exception caught:"});
}
Task<bool> ClubRepository::RecoverSuspensions(QString clubId) {
    return Restore(clubId, {&IClubService::ResetAllBans, &PlayerState::ResetPlayersSuspensions,
                            "Recover suspension exception caught:"});
}

Task<> ClubRepository::SaveName(QString clubId, QString name) {
    // Lives in the coroutine, so it lasts over the wait for the server and ends also when the
    // request throws.
    const SavingNow saving(clubs.GetData());
    co_await service.SaveName(name);
    clubs.GetClubByID(clubId, true)->SetName(name);
}

Task<> ClubRepository::SaveStadiumName(QString clubId, QString stadiumName) {
    const SavingNow saving(clubs.GetData());
    co_await service.SaveStadium(clubId, {stadiumName, "#ff0000"});
    const auto club = clubs.GetClubByID(clubId);
    if (!club) throw std::runtime_error("Club not found. " + clubId.toStdString());
    club->SetStadiumName(stadiumName);
}

// The clubs stay in the state where the server doesn't delete the account.
Task<> ClubRepository::DeleteUsersAndClubs() {
    co_await userRepository.Delete();
    Log.Info("User deleted.");
    clubs.ResetData();
    Log.Info("User Clubs deleted.");
}
