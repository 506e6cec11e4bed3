// The one object through which the game shows its screens, modals and tabs, and steps back.
#pragma once

#include "ModalContainer.h"
#include "NavigationMessages.h"
#include "PageContainer.h"
#include "SheetContainer.h"
#include "UIRegistry.h"
#include "analytics.h"
#include "messages/ClubMessages.h"
#include "messages/MoneyMessages.h"
#include "messages/ServerMessages.h"

#include <set>

struct NavigationBrokers {
    const Broker<BeforeScreenPushEvent>& beforeScreenPush;
    const Broker<AfterScreenPushEvent>& afterScreenPush;
    const Broker<BeforeScreenPopEvent>& beforeScreenPop;
    const Broker<AfterScreenPopEvent>& afterScreenPop;
    const Broker<BeforeModalPushEvent>& beforeModalPush;
    const Broker<AfterModalPushEvent>& afterModalPush;
    const Broker<BeforeModalPopEvent>& beforeModalPop;
    const Broker<AfterModalPopEvent>& afterModalPop;
    const Broker<TabShownTutorialEvent>& tabShown;
    const Broker<SelectTabEvent>& selectTab;
    const Broker<ApiResponseExceptionEvent>& apiResponseException;
    const Broker<InsufficientCurrencyEvent>& insufficientCurrency;
    const Broker<OpenPurchaseCurrencyEvent>& openPurchaseCurrency;
    const Broker<SeasonEndedEvent>& seasonEnded;
};

// A tab as it was asked for, so that stepping back can show it again.
struct TabRequested {
    QPointer<SheetContainer> container;
    UIConstants::TabViewID tabViewID = UIConstants::TabViewID::None;
    std::any dataObj;
    std::function<void()> callback;  // told when stepping back has brought the tab back
};

class Navigator : public TaskOwner {
    using ScreenViewID = UIConstants::ScreenViewID;
    using ModalViewID = UIConstants::ModalViewID;
    using TabViewID = UIConstants::TabViewID;

public:
    Navigator(PageContainer& screenContainer, ModalContainer& modalContainer, const UIRegistry& registry,
              const ResolveBrokers& resolve, const NavigationBrokers& brokers, IAnalyticsHandler& analytics);

    // Each ends when the view is there. Most callers don't wait: ShowModal(ModalViewID::ToastModal, text).Detach().
    Task<> ShowScreen(ScreenViewID id, std::any data = {});
    Task<> ShowModal(ModalViewID id, std::any data = {});
    // A tab of the given container. With the flag set it comes back when the player steps back to its screen.
    void ShowTab(SheetContainer& container, TabViewID id, std::any data = {},
                 std::function<void()> appearanceCallback = {}, bool recordTabShowing = true);

    // To the previous screen, with the tab that was shown there, or to the fallback where there is none.
    void GoToPrevious(bool forceClose, ScreenViewID fallbackID);

    void CloseTopModal();
    void CloseAllModals();
    void CloseSpecificModal(ModalViewID toPop);
    // This one, where the same modal may be open more than once.
    void CloseModal(const BaseModalView& toPop);
    void CloseAllButSpecificModals(const std::vector<ModalViewID>& toKeepOpen);

    BaseScreenView* GetTopScreen() const;
    ScreenViewID GetTopScreenID() const;
    BaseModalView* GetTopModal() const { return modalContainer.Top(); }
    ModalViewID GetTopModalID() const;
    int GetModalCount() const { return static_cast<int>(modalContainer.Views().size()); }
    BaseTabView* GetTopTab() const;
    TabViewID GetTopTabID() const;
    bool IsLoadingScreen() const { return IsLoading(screenContainer); }
    bool IsLoadingScreenOrModal() const { return IsLoadingScreen() || IsLoading(modalContainer); }
    bool IsLoadingTab() const {
        return lastRequestedContainer &&
               (IsLoading(*lastRequestedContainer) || !lastRequestedContainer->arriving.empty());
    }

    bool IsTabActive(TabViewID id, const SheetContainer& container) const;
    // Shows the open tab again, with new data.
    void InvokeOnShowForTab(TabViewID id, SheetContainer& container, std::any data);
    void DisposeAllTabsInContainer(SheetContainer& container);
    // The tab that stepping back is about to show. Until then no other one opens.
    TabViewID AwaitingHistoryTab() const { return awaitingHistoryTab; }
    SheetContainer* LastRequestedContainer() const { return lastRequestedContainer; }

    // One entry for each screen shown, the current one last.
    struct ScreenHistoryData {
        ScreenViewID screenViewID;
        QPointer<BaseScreenView> screenView;
        std::any ScreenData;  // what it is shown with when the player comes back; the screen may change it
        std::optional<TabRequested> tab;
        void AddToTabHistory(TabRequested shown) { tab = std::move(shown); }
    };
    std::vector<ScreenHistoryData> screenDataHistory;
    void ClearScreenDataHistory() { screenDataHistory.clear(); }
    // Forgets the screens as well, so that each is made anew.
    void ClearFullScreenHistory();

    // The scope of the current scene, in which views are made. It belongs to the scene.
    std::shared_ptr<Scope> CurrentLifetimeScope() const { return currentLifetimeScope.lock(); }
    void SetCurrentLifetimeScope(const std::shared_ptr<Scope>& scope) { currentLifetimeScope = scope; }
    // Removes every view at once.
    void ResetNavigator(bool retainScope);

    // What the game opens with.
    void SetInitialScreen(ScreenViewID id, std::any data);
    ScreenViewID InitialScreenToShow() const { return initialScreenToShow; }
    const std::any& InitialScreenData() const { return initialScreenData; }
    bool InitialScreenShown() const { return initialScreenShown; }

    PageContainer& screenContainer;
    ModalContainer& modalContainer;

private:
    static bool IsLoading(const ViewContainer& container) {
        return !container.Interactable() || container.IsInTransition();
    }
    bool HasPage(const QString& name, const QString& kind) const;
    Task<> ShowScreenInternal(ScreenViewID id, std::any data);
    Task<bool> Prepare(ViewContainer* container, QString name);
    Task<> ShowTabInternal(SheetContainer* container, TabRequested request, bool record);
    Task<> StepBack(ScreenViewID fallbackID);
    BaseScreenView* Made(ScreenViewID id) const;
    static BaseTabView* FindTab(const SheetContainer& container, TabViewID id);
    void Record(const TabRequested& request, bool record);
    void PublishChanges();
    void ListenToMessages();

    const ResolveBrokers& resolve;
    const NavigationBrokers& brokers;
    IAnalyticsHandler& analytics;
    Subscriptions subscriptions;

    std::weak_ptr<Scope> currentLifetimeScope;
    OrderedMap<ScreenViewID, QPointer<BaseScreenView>> screenHistoryLookup;  // every screen that was made
    std::set<QString> making;
    TabViewID awaitingHistoryTab = TabViewID::None;
    QPointer<SheetContainer> lastRequestedContainer;
    ScreenViewID initialScreenToShow = ScreenViewID::ClubOverviewScreen;
    std::any initialScreenData;
    bool initialScreenShown = false;
};
