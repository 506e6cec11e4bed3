/*
 * Registers the services of the frame, its view models and the facts in the menu.
 */
#include "FrameFeature.h"

#include "MenuFacts.h"
#include "NavigationBarViewModel.h"
#include "scope.h"

void RegisterFrame(Scope& scene) {
    scene.Single<TopBarBoxServices>();
    scene.Single<NavigationBarClub>();
    scene.Single<NavigationBarMessages>();
    scene.EntryPoint<LeftMenuViewModel>();
    scene.EntryPoint<NavigationBarViewModel>();
    // It finds only lines that the constructor of NavigationBarViewModel has already added to the
    // menu.
    scene.EntryPoint<MenuFacts>();
}
