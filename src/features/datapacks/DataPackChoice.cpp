/*
 * Carries out the choice of a data pack from the first toast to the last. SelectDataPack logs the
 * choice, then either switches to the built-in pack or downloads another, and raises Applied only
 * when that has worked.
 */
#include "DataPackChoice.h"

using namespace std::chrono_literals;

// The texts are taken by value because the coroutine goes on after its caller, whose strings may
// be gone by the first wait.
Task<> DataPackChoice::SelectDataPack(int id, QString address, QString name) {
    analytics.LogEvent("startDataPack", "selected", name);
    co_await Toast("data-pack-updating-players");
    bool applied = true;
    if (id == GWDConstants::DefaultPackID) {
        co_await loop.Delay(2s);
        repository.ChooseDefaultDataPack();
    } else {
        applied = co_await repository.DownloadDataPackAsync(
            id, address, [this] { Toast("club-creation-something-went-wrong").Detach(); });
    }
    settings.showDatapackModalOnLaunch = false;
    if (!applied) co_return;
    Applied.Raise();
    co_await Toast("data-packs-data-pack-applied");
}

Task<> DataPackChoice::Toast(const char* key, TextArguments arguments) {
    return navigator.ShowModal(UIConstants::ModalViewID::ToastModal, texts.LocalizeAsync(key, arguments));
}
