#include "NewUserEntryPoint.h"

void NewUserEntryPoint::Start() {
    subscription = clubCreated.Subscribe([this](auto&) { ClubCreatedHandler().Detach(); });
    const auto question = founding.Resume();
    stage.Open();
    navigator.ShowScreen(question).Detach();
}

Task<> NewUserEntryPoint::ClubCreatedHandler() {
    co_await welcome.ChooseDataPack();
    co_await welcome.CheckStreaks();
    // The loader's own task: this object ends with its scene.
    spinner.ShowSpinner(scenes.LoadSceneAsync(settings.clubCreationScene, settings.gameScene)).Detach();
}
