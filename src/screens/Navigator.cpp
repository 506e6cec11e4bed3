/*
 * Opens and closes screens, modals and tabs by id, and keeps a history of screens through which
 * the player can step back. A new view is made by its container, whose load callback publishes the
 * view with its scope and data; a view that exists already is sent its data and shown again. Each
 * history entry holds a screen's data and its last recorded tab, which a step back restores. Much
 * can change while a request waits for a transition, so it is checked again afterwards. Changes in
 * the containers go out as messages, and some incoming messages open modals.
 */
#include "Navigator.h"

#include "ModalContainer.h"
#include "NavigationBrokers.h"
#include "PageContainer.h"
#include "SheetContainer.h"
#include "UIRegistry.h"
#include "analytics.h"
#include "log.h"
#include "one_at_a_time.h"

#include <QScopeGuard>

using namespace UIConstants;

static bool IsLoading(const ViewContainer& container) {
    return !container.Interactable() || container.IsInTransition();
}

Navigator::Navigator(PageContainer& screenContainer, ModalContainer& modalContainer, const UIRegistry&,
                     const ResolveBrokers& resolve, const NavigationBrokers& brokers, IAnalyticsHandler& analytics)
    : screenContainer(screenContainer),
      modalContainer(modalContainer),
      resolve(resolve),
      brokers(brokers),
      analytics(analytics) {
    PublishChanges();
    ListenToMessages();
}

void Navigator::PublishChanges() {
    // One lambda serves all eight pairs, because each event consists of the entering and the
    // leaving view in this order.
    const auto publish = [this](auto& change, auto& broker) {
        subscriptions +=
            change.Subscribe([&broker](auto* entering, auto* leaving) { broker.Publish({entering, leaving}); });
    };
    publish(screenContainer.BeforePush, brokers.beforeScreenPush);
    publish(screenContainer.AfterPush, brokers.afterScreenPush);
    publish(screenContainer.BeforePop, brokers.beforeScreenPop);
    publish(screenContainer.AfterPop, brokers.afterScreenPop);
    publish(modalContainer.BeforePush, brokers.beforeModalPush);
    publish(modalContainer.AfterPush, brokers.afterModalPush);
    publish(modalContainer.BeforePop, brokers.beforeModalPop);
    publish(modalContainer.AfterPop, brokers.afterModalPop);
    subscriptions += screenContainer.AfterPush.Subscribe([this](BaseScreenView* screen, auto*) {
        if (screen) analytics.LogEvent("showScreen", "screenName", screen->identifier);
    });
    subscriptions += modalContainer.AfterPush.Subscribe([this](BaseModalView* modal, auto*) {
        if (modal) analytics.LogEvent("showModal", "modalName", modal->identifier);
    });
}

void Navigator::ListenToMessages() {
    subscriptions += brokers.apiResponseException.Subscribe(
        [](auto& event) { Log.Error("Api Response Exception" + event.errorMessage); });
    subscriptions += brokers.insufficientCurrency.Subscribe(
        [this](auto& event) { ShowModal(ModalViewID::InsufficientCurrencyModal, event.ModalParams).Detach(); });
    subscriptions += brokers.paymentRefused.Subscribe([this](auto& event) { Toast(event.message); });
    subscriptions += brokers.openPurchaseCurrency.Subscribe([this](auto& event) {
        ShopPurchaseModalParams shortage;
        shortage.id = ShopPurchaseModalID::ErrorInsufficientCurrency;
        shortage.insufficientCurrencyType = event.CurrencyType;
        shortage.insufficientCurrencyAmount = event.InsufficientCurrencyAmount;
        shortage.price = QString::number(event.Cost);
        shortage.originAction = event.OriginAction;
        ShowModal(ModalViewID::ShopPurchaseModal, shortage).Detach();
    });
    subscriptions +=
        brokers.seasonEnded.Subscribe([this](auto&) { ShowModal(ModalViewID::EndOfSeasonModal).Detach(); });
}

bool Navigator::HasPage(const QString& name, const QString& kind) const {
    if (screenContainer.containers.assetLoader.Has(name)) return true;
    Log.Error("Can't find " + kind + " " + name + ". Its feature has to register a page for this id.");
    return false;
}

Task<> Navigator::OpenScreen(ScreenViewID id, std::any data) {
    if (HasPage(EnumName(id), "screen")) co_await ShowScreenInternal(id, std::move(data));
    // Also set when the screen has no page. If opening it throws, the flag stays as it was.
    initialScreenShown = true;
}

Task<> Navigator::OpenFromModal(ScreenViewID id, std::any data) {
    // This only starts the closing; the screen doesn't wait for the modals to go.
    CloseAllModals();
    if (IsCurrent(id)) screenDataHistory.pop_back();  // it would stay as it is
    return OpenScreen(id, std::move(data));
}

bool Navigator::IsCurrent(ScreenViewID id) const {
    return !screenDataHistory.empty() && screenDataHistory.back().screenViewID == id;
}

Task<> Navigator::ShowScreenInternal(ScreenViewID id, std::any data) {
    const QString name = EnumName(id);
    // Asking for the current screen changes nothing, and the data that came with the request is
    // dropped.
    if (IsCurrent(id)) co_return;

    if (Made(id)) {
        // The history has to grow in the order in which the screens appear.
        while (screenContainer.IsInTransition()) co_await screenContainer.containers.loop.NextFrame();
        // Looked up again, since during the wait the view may have been destroyed or the screen
        // may have become the current one.
        BaseScreenView* const view = Made(id);
        if (IsCurrent(id) || !view) co_return;
        // The entry takes a copy of the data before the next line moves it away.
        screenDataHistory.push_back({id, view, data, {}});
        resolve.screenInitialization.Publish({view, id, view->LocalScope(), std::move(data)});
        co_await screenContainer.PushExisting(view, name);
        co_return;
    }

    if (!screenContainer.IsPreloaded(name)) co_await screenContainer.Preload(name);
    // Several requests for one screen can get through the preload. Only the first goes on to make
    // it; the others end here.
    const Entered underway(making, name);
    if (!underway.IsFirst()) co_return;
    screenContainer.scope = currentLifetimeScope;
    try {
        co_await screenContainer.Push(name, true, name, [=, this](const QString& pageId, BaseScreenView& view) {
            Log.Info("ShowScreen " + pageId);
            resolve.screenDependencies.Publish({id, &view, CurrentLifetimeScope(), data});
            if (view.IsDestroyed()) return;  // its first step has reset everything
            // The screen enters the lookup and the history only now, after its dependencies have
            // been published. Until then Made and IsCurrent don't know of it.
            screenHistoryLookup.Set(id, &view);
            screenDataHistory.push_back({id, &view, data, {}});
        });
    } catch (...) {
        // A screen that failed must not count as the current one.
        std::erase_if(screenDataHistory,
                      [](auto& entry) { return !entry.screenView || entry.screenView->IsDestroyed(); });
        throw;
    }
}

BaseScreenView* Navigator::Made(ScreenViewID id) const {
    const auto* view = screenHistoryLookup.Find(id);
    // A screen that is gone may still stand in the lookup. It counts as not made, so that the next
    // request builds it anew.
    return view && *view && !(*view)->IsDestroyed() ? view->data() : nullptr;
}

Task<> Navigator::OpenModal(ModalViewID id, std::any data) {
    const QString name = EnumName(id);
    if (!HasPage(name, "modal")) co_return;
    if (!modalContainer.IsPreloaded(name)) co_await modalContainer.Preload(name);
    modalContainer.scope = currentLifetimeScope;
    // Two errors in a row are two modals.
    co_await modalContainer.Push(name, {}, [=, this](const QString&, BaseModalView& view) {
        resolve.modalDependencies.Publish({id, &view, CurrentLifetimeScope(), data});
    });
}

void Navigator::OpenTab(SheetContainer& container, TabViewID id, std::any data, Action appearanceCallback,
                        bool record) {
    analytics.LogEvent("showTab", "tabName", EnumName(id));
    // While StepBack brings back a tab of this container, other requests for the container end
    // here. The analytics have counted them all the same.
    if (AwaitingHistoryTab(container) != TabViewID::None) return;
    lastRequestedContainer = &container;
    // The last request wins: ShowTabInternal compares its own id with this one after its waits and
    // gives up if they differ.
    container.requestedTab = id;
    // The tabs of a screen below a modal are nothing to come back to.
    ShowTabInternal({&container, id, std::move(data), std::move(appearanceCallback)},
                    record && !modalContainer.TopLasting())
        .Detach(container.requests);
}

Task<> Navigator::ShowTabInternal(TabRequested request, bool record) {
    SheetContainer* const container = request.container;
    const TabViewID id = request.tabViewID;
    const QString name = EnumName(id);
    const auto isLatest = [=] {
        if (container->requestedTab == id) return true;
        EngineLog.Error("Bailed from showing: " + name);
        return false;
    };
    // The wait also ends when another tab is asked for, so that an outdated request doesn't sit
    // through the transition.
    while (container->IsInTransition() && container->requestedTab == id)
        co_await container->containers.loop.EndOfFrame();
    if (!isLatest()) co_return;
    // An active tab isn't shown again. It only gets the new data, and the request is recorded and
    // announced like others.
    if (IsTabActive(id, *container)) {
        Record(request, record);
        InvokeOnShowForTab(id, *container, request.dataObj);
        brokers.tabShown.Publish({container->ActiveSheet()});
        co_return;
    }
    if (!HasPage(name, "Tab")) co_return;
    container->scope = currentLifetimeScope;
    if (!container->IsRegistered(name)) {
        // The tab is still being registered for an earlier request. This one leaves its data for
        // that one to pick up and ends; without data it changes nothing.
        if (const auto first = container->arriving.find(name); first != container->arriving.end()) {
            if (request.dataObj.has_value()) first->second = request.dataObj;
            co_return;
        }
        container->arriving[name] = {};
        // The mark has to go however this ends, by return or exception, or later requests for the
        // tab would end at the check above.
        const auto arrived = qScopeGuard([=] { container->arriving.erase(name); });
        co_await container->Register(name, [=, this](const QString&, BaseTabView& tab) {
            resolve.tabDependencies.Publish({id, &tab, CurrentLifetimeScope(), request.dataObj});
        });
        // The tab stays registered even if another one is wanted by now, so the next request for
        // it takes the shorter way below.
        if (!isLatest()) co_return;
        // The tab was made with the data of the first request. Newer data replaces it before the
        // tab is shown, and in the history too.
        if (const auto& newer = container->arriving[name]; newer.has_value()) {
            request.dataObj = newer;
            ShowAgain(*FindTab(*container, id), newer);
        }
        Record(request, record);
        // A tab that is new isn't waited for, so the messages below can go out while it still
        // appears. One that was registered before is waited for.
        container->ShowByResourceKey(name).Detach();
    } else {
        Record(request, record);
        ShowAgain(*FindTab(*container, id), request.dataObj);
        co_await container->ShowByResourceKey(name);
    }
    brokers.tabShown.Publish({FindTab(*container, id)});
    brokers.selectTab.Publish({id});
}

BaseTabView* Navigator::FindTab(const SheetContainer& container, TabViewID id) {
    for (const auto& [key, tab] : container.Sheets())
        if (tab->ViewID() == id) return tab;
    return nullptr;
}

// With the screen that it belongs to, which the player may have left meanwhile. Modals have no history.
void Navigator::Record(const TabRequested& request, bool record) {
    if (!record) return;
    if (auto* entry = EntryOf(request.container->Owner())) entry->AddToTabHistory(request);
}

void Navigator::ReturnWith(const BaseScreenView& screen, std::any data) {
    // The screen itself isn't told: the new data counts when StepBack returns to it. Without an
    // entry for the screen nothing happens.
    if (auto* entry = EntryOf(screen)) entry->ScreenData = std::move(data);
}

Navigator::ScreenHistoryData* Navigator::EntryOf(const View& screen) {
    // From the newest entry back, since a screen can stand in the history more than once. After A,
    // B, A the last A is meant.
    const auto entry = std::ranges::find(screenDataHistory.rbegin(), screenDataHistory.rend(), &screen,
                                         [](auto& shown) -> const View* { return shown.screenView; });
    return entry == screenDataHistory.rend() ? nullptr : &*entry;
}

TabViewID Navigator::AwaitingHistoryTab(const SheetContainer& container) const {
    // Only the container whose tab is being brought back is held up. For others the answer is
    // None, which lets OpenTab go on.
    return awaitingHistoryTab.container == &container ? awaitingHistoryTab.tabViewID : TabViewID::None;
}

bool Navigator::IsTabActive(TabViewID id, const SheetContainer& container) const {
    const auto* active = container.ActiveSheet();
    return active && active->ViewID() == id;
}

void Navigator::InvokeOnShowForTab(TabViewID id, SheetContainer& container, std::any data) {
    if (!IsTabActive(id, container)) return;
    container.requestedTab = id;  // another tab that still waits for its turn gives up
    ShowAgain(*container.ActiveSheet(), std::move(data));
}

void Navigator::ShowAgain(BaseTabView& tab, std::any data) {
    resolve.tabInitialization.Publish({&tab, tab.ViewID(), tab.LocalScope(), std::move(data)});
}

void Navigator::DisposeAllTabsInContainer(SheetContainer& container) {
    for (const auto& [id, tab] : container.Sheets()) tab->Close();
}

// Every step leaves the current screen, since each entry remembers one tab: there is nothing more to force.
void Navigator::GoToPrevious(bool, ScreenViewID fallbackID) { StepBack(fallbackID).Detach(); }

Task<> Navigator::StepBack(ScreenViewID fallbackID) {
    if (IsLoadingScreen()) co_return;
    // With no entry, or just that of the current screen, there is nothing to return to.
    if (screenDataHistory.size() < 2) {
        co_await ShowScreen(fallbackID);
        co_return;
    }
    screenDataHistory.pop_back();
    // A copy, because the history may change during the wait below.
    const ScreenHistoryData previous = screenDataHistory.back();
    // Until the remembered tab is back, the screen's own requests for one are dropped.
    const auto restored = qScopeGuard([this] { awaitingHistoryTab = {}; });
    if (previous.tab) awaitingHistoryTab = *previous.tab;
    const auto id = previous.screenViewID;
    resolve.screenInitialization.Publish(
        {previous.screenView, id, previous.screenView->LocalScope(), previous.ScreenData});
    // Called directly, since the pop has made this entry the last one: ShowScreenInternal would
    // take its screen for the current one and return at once.
    co_await screenContainer.PushExisting(previous.screenView, EnumName(id));
    // Checked after the wait, during which the tab's container may have been destroyed.
    if (!previous.tab || !previous.tab->container) co_return;
    // This has to be cleared before the tab is asked for, or OpenTab would drop that request too.
    awaitingHistoryTab = {};
    previous.tab->container->restoredTab = previous.tab->tabViewID;
    // The entry holds this tab already, so it isn't recorded a second time.
    ShowTab(*previous.tab->container, previous.tab->tabViewID, previous.tab->dataObj, previous.tab->callback, false);
    if (previous.tab->callback) previous.tab->callback();
}

void Navigator::CloseTopModal() {
    if (GetModalCount()) modalContainer.Pop(1).Detach();
}

void Navigator::CloseAllModals() { CloseAllButSpecificModals({}); }

void Navigator::CloseSpecificModal(ModalViewID toPop) {
    // If the same modal lies in the pile more than once, only the first match closes.
    for (const auto& [id, modal] : modalContainer.Views())
        if (modal->ViewID() == toPop) return modalContainer.PopSpecificModals({id}).Detach();
}

void Navigator::CloseModal(const BaseModalView& toPop) {
    // By address, so that of two modals with the same id exactly the given one closes. If it isn't
    // in the pile, nothing happens.
    for (const auto& [id, modal] : modalContainer.Views())
        if (modal == &toPop) return modalContainer.PopSpecificModals({id}).Detach();
}

void Navigator::CloseAllButSpecificModals(const std::vector<ModalViewID>& toKeepOpen) {
    // The ids are gathered first and removed in one go, as closing a modal changes the collection
    // that this loop walks through. With nothing to keep, the whole pile goes.
    std::vector<QString> ids;
    for (const auto& [id, modal] : modalContainer.Views())
        if (!std::ranges::count(toKeepOpen, modal->ViewID())) ids.push_back(id);
    if (!ids.empty()) modalContainer.PopSpecificModals(ids).Detach();
}

BaseScreenView* Navigator::GetTopScreen() const {
    // Goes by which screen is active and not by the history, whose last entry can be a screen that
    // is still on its way.
    for (const auto& [id, screen] : screenContainer.Views())
        if (screen->IsActive()) return screen;
    return nullptr;
}

ScreenViewID Navigator::GetTopScreenID() const {
    const auto* screen = GetTopScreen();
    return screen ? screen->ViewID() : ScreenViewID::None;
}

BaseModalView* Navigator::GetTopModal() const { return modalContainer.Top(); }

int Navigator::GetModalCount() const { return static_cast<int>(modalContainer.Views().size()); }

bool Navigator::IsLoadingScreen() const { return IsLoading(screenContainer); }

bool Navigator::IsLoadingScreenOrModal() const { return IsLoadingScreen() || IsLoading(modalContainer); }

bool Navigator::IsLoadingTab() const {
    const auto* tabs = LastRequestedContainer();
    // A tab that is still being registered counts as loading as well, even if no transition runs
    // in its container yet.
    return tabs && (IsLoading(*tabs) || !tabs->arriving.empty());
}

// A modal takes its tabs with it. Then those of the screen below count again.
SheetContainer* Navigator::LastRequestedContainer() const {
    if (lastRequestedContainer && !lastRequestedContainer->Owner().IsDestroyed()) return lastRequestedContainer;
    const auto* shown = screenDataHistory.empty() ? nullptr : &screenDataHistory.back();
    return shown && shown->tab ? shown->tab->container.data() : nullptr;
}

ModalViewID Navigator::GetTopModalID() const {
    const auto* modal = GetTopModal();
    return modal ? modal->ViewID() : ModalViewID::None;
}

BaseTabView* Navigator::GetTopTab() const {
    const auto* tabs = LastRequestedContainer();
    if (!tabs) return nullptr;
    for (const auto& [id, tab] : tabs->Sheets())
        if (tab->IsActive()) return tab;
    return nullptr;
}

TabViewID Navigator::GetTopTabID() const {
    const auto* tab = GetTopTab();
    return tab ? tab->ViewID() : TabViewID::None;
}

void Navigator::ClearFullScreenHistory() {
    // The views themselves aren't touched here. With the lookup empty, a screen that is asked for
    // again is made anew.
    screenDataHistory.clear();
    screenHistoryLookup.clear();
}

void Navigator::ResetNavigator(bool retainScope) {
    // Tasks stop first, so that none goes on with views that are being wiped.
    StopTasks();
    screenContainer.WipeAll();
    modalContainer.WipeAll();
    // The scope is let go only after the containers have been wiped, since their views were made
    // with it.
    if (!retainScope) currentLifetimeScope.reset();
    awaitingHistoryTab = {};
    lastRequestedContainer = nullptr;
    ClearFullScreenHistory();
}

void Navigator::SetInitialScreen(ScreenViewID id, std::any data) {
    // Nothing is opened here; the id and its data are only kept for later.
    initialScreenToShow = id;
    initialScreenData = std::move(data);
}
