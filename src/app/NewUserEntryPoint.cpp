#include "NewUserEntryPoint.h"

#include "log.h"

using UIConstants::ScreenViewID;

void NewUserEntryPoint::Start() {
    subscription = clubCreated.Subscribe([this](auto&) { ClubCreatedHandler().Detach(); });
    navigator.ShowScreen(ScreenViewID::ClubCreationManagerNameScreen).Detach();
}

Task<> NewUserEntryPoint::ClubCreatedHandler() {
    co_await welcome.ChooseDataPack();
    co_await welcome.CheckStreaks();
    // The loader's own task: this object ends with its scene.
    spinner.ShowSpinner(scenes.LoadSceneAsync(settings.clubCreationScene, settings.gameScene)).Detach();
}
