/*
 * Sets up a game whose views write to a journal, and moves it forward frame by frame. The
 * constructor first fills the root scope and makes the canvas, then registers the views with the
 * registry. Showing a view waits for the navigator and then settles, which steps the loop until
 * nothing is loading.
 */
#include "game.h"

#include "States.h"

using namespace UIConstants;

// Members are made in the order of their declaration. The canvas has to come before the pages,
// modals and navigator, because Open() registers what they are taken from.
Game::Game() : canvas(Open()), pages(canvas->pages), modals(canvas->modals), navigator(Get<Navigator>()) {
    pages.setParentItem(window.contentItem());
    modals.setParentItem(window.contentItem());
    auto& registry = Get<UIRegistry>();
    registry.SetCurrentLifetimeScope(root);
    navigator.SetCurrentLifetimeScope(root);
    const QString page = "Tests/Page";
    for (const auto id : {ScreenViewID::ClubOverviewScreen, ScreenViewID::SquadScreen, ScreenViewID::LeagueScreen})
        registry.RegisterDependency<ScreenModel>(id, page);
    registry.RegisterDependency<ScreenModel>(ScreenViewID::ShopScreen, "Tests/Broken");
    for (const auto id : {ModalViewID::SettingsModal, ModalViewID::TacticsModal, ModalViewID::ErrorModal,
                          ModalViewID::ToastModal, ModalViewID::InsufficientCurrencyModal})
        registry.RegisterModalDependencyWithData<ModalModel>(id, page);
    registry.RegisterModalDependencyWithData<ModalModel>(ModalViewID::TermsModal, "Tests/Broken");
    for (const auto id : {TabViewID::LeagueScreen_LeagueTable, TabViewID::LeagueScreen_LeagueStats})
        registry.RegisterTabDependencyWithData<TabModel>(id, page);
    registry.RegisterTabDependencyWithData<TabModel>(TabViewID::MatchReport_Info, "Tests/Broken");
    registry.RegisterTabDependencyWithData<TabModel>(TabViewID::Settings_Data, page, UIRegistry::Shown::Once);
}

std::unique_ptr<Canvas> Game::Open() {
    root->Instance(data);
    root->Instance(journal);
    root->Instance(loop);
    root->Single<Preferences>();
    root->Single<Localizer, ILocalizer>();
    RegisterState(*root);
    root->Single<NotedAnalytics, IAnalyticsHandler>();
    RegisterScreens(*root);
    return std::make_unique<Canvas>(*root);
}

void Game::Show(ScreenViewID id, std::any data) {
    Await(loop, navigator.ShowScreen(id, std::move(data)));
    Settle();
}

void Game::Show(ModalViewID id, std::any data) {
    Await(loop, navigator.ShowModal(id, std::move(data)));
    Settle();
}

QString Game::Seen() const {
    QStringList seen;
    for (const auto& [id, page] : pages.Views())
        if (page->Item()->isVisible()) seen << page->identifier;
    return seen.join(' ');
}

void Game::Settle() {
    // Gives work that was just asked for two frames to begin, before the loading flags are read.
    // Settling waits for loading only: a view's OnCreated or OnShown may still be pending
    // afterwards.
    Step(2);
    if (!WaitUntil(loop, [this] { return !navigator.IsLoadingScreenOrModal() && !navigator.IsLoadingTab(); }))
        qFatal("the views never settle");
    Step(2);
}

void Game::Step(int frames) {
    for (; frames > 0; --frames) {
        QCoreApplication::processEvents();
        // Without a running event loop, processEvents() leaves deferred deletions undone, so they
        // are sent here for all objects.
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
        loop.Step();
    }
}
