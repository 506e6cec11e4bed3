/*
 * Puts buttons on the console that change the club's stored state directly: messages, sponsors, a
 * facility's level, a suspension and training reports. Register only ties the buttons to the
 * private methods; the work is done when one is pressed. The lambdas hold the plugin by pointer,
 * so it has to live as long as its buttons. Where the club or player is missing, the state stays
 * as it is.
 */
#include "ClubPlugins.h"

#include "clubs/ClubData.h"

void AssistantManagerPlugin::Register(TSIngameDebugConsole& console) {
    static constexpr char category[] = "Assistant Manager";
    console.AddButton("Generate Message", [this] { GenerateMessage(); }, category);
    console.AddTickInputButton("Generate Message (RNG)", [this] { GenerateMessage(); }, category);
    console.AddTickInputButton("Clear Messages", [this] { inbox.ClearMessages(); }, category);
}

void AssistantManagerPlugin::GenerateMessage() const {
    const auto message = AssistantManagerDataGenerator::CreateSampleMessage(clock.Now());
    Log.Info(message->ToString());
    inbox.AddMessage(message);
}

void ClubPlugin::Register(TSIngameDebugConsole& console) {
    static constexpr char category[] = "Sponsors";
    console.AddButton("Remove all sponsors", [this] { RemoveAllSponsors(); }, category);
    console.AddButton("Level -", [this] { ChangeLevel(-1); }, category);
    console.AddButton("Level +", [this] { ChangeLevel(1); }, category);
    console.AddButton("Suspend Player", [this] { AddPlayerSuspension(); }, category);
}

void ClubPlugin::RemoveAllSponsors() const {
    if (const auto club = clubs.GetUsersClub()) club->ClubSponsors.Clear();
    Log.Info("<color=lime>No sponsors (count=0)</color>");
}

void ClubPlugin::ChangeLevel(int by) const {
    // Changes just the first part of the first facility. The clamp makes the buttons harmless at
    // both ends: at a MaxLevel of 5, one more step gives 6 and is put back to 5, and a step down
    // from 0 stays at 0.
    if (const auto first = facilities.GetSubFacilityByIndex(0, 0))
        first->CurrentLevel = std::clamp(first->CurrentLevel + by, 0, first->MaxLevel.Get());
}

void ClubPlugin::AddPlayerSuspension() const {
    const auto club = clubs.GetUsersClub();
    const auto lineup = club ? club->GetLineupPlayerIDs() : std::vector<int>();
    // Pick is called only for a lineup that has players. An id without a loaded player ends the
    // method as well, before anything is logged or changed.
    const auto player = lineup.empty() ? nullptr : players.GetPlayerByID(RandomSource().Pick(lineup));
    if (!player) return;
    Log.Info(
        QString("%1 %2 %3").arg(player->Forename.Get(), player->Surname.Get()).arg(player->PlayerInstanceId.Get()));
    player->Statuses.Status.Suspension.Set(true, noMoment, clock.In(3));
}

void TrainingPlugin::Register(TSIngameDebugConsole& console) {
    console.AddButton("Generate Player Reports", [this] { GenerateReport(); }, "Training");
}

void TrainingPlugin::GenerateReport() const {
    const auto club = clubs.GetUsersClub();
    if (!club) return;
    RandomSource random;
    // The report covers the players of the present lineup, not the whole squad.
    training.SetTeamReport(TrainingGenerator(random, clock).GenerateReport(club->GetLineupPlayerIDs(), Log));
}
