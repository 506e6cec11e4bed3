// The one object through which the game shows its screens, modals and tabs, and steps back.
#pragma once

#include "events.h"
#include "ordered_map.h"
#include "parameters/ViewData.h"
#include "task.h"

#include <QPointer>
#include <set>

class BaseModalView;
class BaseScreenView;
class BaseTabView;
class IAnalyticsHandler;
class ModalContainer;
class PageContainer;
class Scope;
class SheetContainer;
class UIRegistry;
class View;
class ViewContainer;
struct NavigationBrokers;
struct ResolveBrokers;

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

    // Each ends when the view is there. Most callers don't wait: ShowScreen(ScreenViewID::ShopScreen).Detach().
    // A view is opened with its own data, or with none.
    Task<> ShowScreen(ScreenViewID id) { return OpenScreen(id, {}); }
    Task<> ShowScreen(ScreenViewID id, AnyData auto data) { return OpenScreen(id, std::move(data)); }
    template <class Data> Task<> ShowScreen(ScreenFor<Data> id, Data data) {
        return OpenScreen(id.id, std::move(data));
    }
    Task<> ShowModal(ModalViewID id) { return OpenModal(id, {}); }
    Task<> ShowModal(ModalViewID id, AnyData auto data) { return OpenModal(id, std::move(data)); }
    template <class Data> Task<> ShowModal(ModalFor<Data> id, Data data) { return OpenModal(id.id, std::move(data)); }
    // A short message that goes by itself.
    void Toast(const QString& text) { ShowModal(ModalViewID::ToastModal, text).Detach(); }
    // From a modal to a screen: no modal stays over it, and it shows the new data also where it is open already.
    Task<> LeaveModalsFor(ScreenViewID id, AnyData auto data) { return OpenFromModal(id, std::move(data)); }
    template <class Data> Task<> LeaveModalsFor(ScreenFor<Data> id, Data data) {
        return OpenFromModal(id.id, std::move(data));
    }
    // A tab of the given container. With the flag set it comes back when the player steps back to its screen.
    using Action = std::function<void()>;
    void ShowTab(SheetContainer& container, TabViewID id) { OpenTab(container, id, {}, {}, true); }
    void ShowTab(SheetContainer& container, TabViewID id, AnyData auto data, Action appearanceCallback = {},
                 bool recordTabShowing = true) {
        OpenTab(container, id, std::move(data), std::move(appearanceCallback), recordTabShowing);
    }
    template <class Data>
    void ShowTab(SheetContainer& container, TabFor<Data> id, Data data, Action appearanceCallback = {},
                 bool recordTabShowing = true) {
        OpenTab(container, id.id, std::move(data), std::move(appearanceCallback), recordTabShowing);
    }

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
    BaseModalView* GetTopModal() const;
    ModalViewID GetTopModalID() const;
    int GetModalCount() const;
    BaseTabView* GetTopTab() const;
    TabViewID GetTopTabID() const;
    bool IsLoadingScreen() const;
    bool IsLoadingScreenOrModal() const;
    bool IsLoadingTab() const;

    bool IsTabActive(TabViewID id, const SheetContainer& container) const;
    // Shows the open tab again, with new data.
    void InvokeOnShowForTab(TabViewID id, SheetContainer& container, std::any data);
    void DisposeAllTabsInContainer(SheetContainer& container);
    // The tab that stepping back is about to show there. Until then no other one opens in that container.
    TabViewID AwaitingHistoryTab(const SheetContainer& container) const;
    SheetContainer* LastRequestedContainer() const;

    // One entry for each screen shown, the current one last.
    struct ScreenHistoryData {
        ScreenViewID screenViewID;
        QPointer<BaseScreenView> screenView;
        std::any ScreenData;
        std::optional<TabRequested> tab;
        void AddToTabHistory(TabRequested shown) { tab = std::move(shown); }
    };
    std::vector<ScreenHistoryData> screenDataHistory;
    // What the screen is shown with when the player comes back to it, in place of what it was opened with.
    void ReturnWith(const BaseScreenView& screen, std::any data);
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
    Task<> OpenScreen(ScreenViewID id, std::any data);
    Task<> OpenFromModal(ScreenViewID id, std::any data);
    Task<> OpenModal(ModalViewID id, std::any data);
    void OpenTab(SheetContainer& container, TabViewID id, std::any data, Action appearanceCallback, bool record);
    bool HasPage(const QString& name, const QString& kind) const;
    Task<> ShowScreenInternal(ScreenViewID id, std::any data);
    Task<> ShowTabInternal(TabRequested request, bool record);
    void ShowAgain(BaseTabView& tab, std::any data);
    Task<> StepBack(ScreenViewID fallbackID);
    BaseScreenView* Made(ScreenViewID id) const;
    bool IsCurrent(ScreenViewID id) const;
    ScreenHistoryData* EntryOf(const View& screen);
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
    TabRequested awaitingHistoryTab;
    QPointer<SheetContainer> lastRequestedContainer;
    ScreenViewID initialScreenToShow = ScreenViewID::ClubOverviewScreen;
    std::any initialScreenData;
    bool initialScreenShown = false;
};
