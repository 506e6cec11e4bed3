#include "NewUserEntryPoint.h"

#include "ServerClubs.h"
#include "ServerCosmetics.h"
#include "clubs/ClubData.h"

void NewUserEntryPoint::Start() {
    subscription = clubCreated.Subscribe([this](auto&) { ClubCreatedHandler().Detach(); });
    spinner.ShowSpinner(FoundClub()).Detach();
}

Task<> NewUserEntryPoint::FoundClub() {
    const auto club = co_await clubs.RegisterUserAndClub("Manager", "Tarnmoor Athletic", user.GetUserId(),
                                                         GameServices::Badge::CreateSimple("badge_default_1"), {}, {},
                                                         {"Fellside", "#0f5943"});
    co_await world.InitialiseClub(club->ClubID);
    clubCreated.Publish({});
}

Task<> NewUserEntryPoint::ClubCreatedHandler() {
    co_await welcome.ChooseDataPack();
    co_await welcome.CheckStreaks();
    // The loader's own task: this object ends with its scene.
    spinner.ShowSpinner(scenes.LoadSceneAsync(settings.clubCreationScene, settings.gameScene)).Detach();
}
