/*
 * Loads the initial scene, and only then takes the opened intent and hands its screen, if any, to
 * the navigator.
 */
#include "BaseEntryPoint.h"

#include "notifications/NotificationsService.h"

Task<> BaseEntryPoint::Run() {
    co_await scenes.LoadSceneAsync(settings.initialScene, settings.loadingScene);
    const auto intent = TakeOpenedIntent(notifications, analytics, clock);
    if (intent && intent->screenID) navigator.SetInitialScreen(*intent->screenID, intent->ViewData());
}
