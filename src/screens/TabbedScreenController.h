// The tabs of a screen or modal: a strip of buttons, or a dropdown, and the place where the selected tab appears. The
// view model has them:
//
//   SHOWN_PART(TabbedScreenController, tabs)
//   TabbedScreenController tabs{view, {{TabViewID::SquadScreen_Squad, "squad"}, {TabViewID::SquadScreen_Stats,
//   "stats"}}};
//
// The page shows its buttons, and the tabs themselves:
//
//   PageTabs { tabs: page.viewModel.tabs }
//   Item { children: [page.viewModel.tabs.container] }
#pragma once

#include "SheetContainer.h"
#include "parameters/ViewData.h"
#include "shown.h"

#include <QQmlEngine>
#include <any>

class Navigator;

class TabScreenElement : public QObject {
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(QString text MEMBER text CONSTANT)
    SHOWN(bool, selected)
    SHOWN(bool, interactable)
    SHOWN(int, count)  // of what waits there for the player

public:
    TabScreenElement(UIConstants::TabViewID viewID, const QString& text, bool useCallback)
        : viewID(viewID), text(text), useCallback(useCallback) {
        interactable = true;
    }

    const UIConstants::TabViewID viewID;
    const QString text;      // the key of its label
    const bool useCallback;  // the owner shows it, not the navigator
    bool active = true;
};

class TabbedScreenController : public QObject {
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(QList<TabScreenElement*> tabs READ Tabs NOTIFY tabsChanged)
    Q_PROPERTY(QQuickItem* container READ ContainerItem CONSTANT)
    using TabViewID = UIConstants::TabViewID;

public:
    struct Tab {
        TabViewID viewID;
        QString text;
        bool useCallback = false;
    };
    TabbedScreenController(View& view, const std::vector<Tab>& tabs);

    // Called at every showing of the view, with which it ends. The callback shows a tab in the owner's way, usually
    // with data of its own: it passes the appearance action on to the navigator.
    using Action = std::function<void()>;
    using Callback = std::function<void(TabViewID id, Action appearance, std::any data)>;
    void Initialize(Callback callback, Navigator& navigator, bool autoSelectFirstTab = true);
    void Dispose();
    bool IsDisposed() const { return !navigator; }
    // Whether the player still looks at the view, in whichever tab. For what a tab opens after a wait.
    bool IsSeen() const { return view.IsSeen().value(); }

    // Shows a tab, also when it is selected already; or only marks it as the one that is shown.
    void SelectTab(TabViewID id, bool callOnSelected = true) { Select(id, callOnSelected, {}); }
    void SelectTab(TabViewID id, bool callOnSelected, AnyData auto data) {
        Select(id, callOnSelected, std::move(data));
    }
    template <class Data> void SelectTab(TabFor<Data> id, bool callOnSelected, Data data) {
        Select(id.id, callOnSelected, std::move(data));
    }
    void SetTabActive(TabViewID id, bool setActive);
    void SetTabInteractable(TabViewID id, bool interactable);
    TabViewID CurrentSelectedTab() const { return current ? current->viewID : TabViewID::None; }
    TabScreenElement* Find(TabViewID id) const;

    // A tap. While any tab is on its way it does nothing.
    Q_INVOKABLE void press(TabScreenElement* tab);

    SheetContainer container;

signals:
    void tabsChanged();

private:
    QList<TabScreenElement*> Tabs() const;
    QQuickItem* ContainerItem() { return &container; }
    void Select(TabViewID id, bool callOnSelected, std::any data);
    void Mark(TabScreenElement* tab);
    // The strip of buttons marks what is pressed by itself, and none once it makes them anew.
    void TellCurrent();
    void OnTabSelected(TabScreenElement& tab, bool forced, std::any data);

    View& view;
    Navigator* navigator = nullptr;
    Callback onTabSelected;
    std::vector<std::unique_ptr<TabScreenElement>> elements;
    TabScreenElement* current = nullptr;
};
