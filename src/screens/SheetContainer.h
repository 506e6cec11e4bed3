// The tabs of one screen or modal, of which one is shown. The view model owns the container, and its page says where
// the tabs appear:  Item { children: [page.viewModel.tabs.container] }
#pragma once

#include "ViewContainer.h"

#include <any>

class SheetContainer : public ViewContainer {
public:
    // In the screen or modal of that view.
    explicit SheetContainer(View& view) : ViewContainer(view.containers, "Sheet"), view(view) {}
    ~SheetContainer() override;

    // Makes a tab, which stays hidden until it is shown. Gives its id, which is made up where none is given.
    using OnLoad = std::function<void(const QString& id, BaseTabView& tab)>;
    Task<QString> Register(QString resourceKey, OnLoad onLoad = {}, QString sheetId = {});
    bool IsRegistered(const QString& resourceKey) const { return sheets.contains(sheetNameToId.value(resourceKey)); }

    // A tab that is active already enters again, and none leaves.
    Task<> ShowByResourceKey(QString resourceKey);
    Task<> Show(QString sheetId);
    Task<> Hide();
    void UnregisterAll() { WipeAll(); }
    void WipeAll() override;

    // The screen or modal, also of tabs within a tab.
    const View& Owner() const;
    const View* Around() const override { return &view; }
    BaseTabView* ActiveSheet() const;
    const QString& ActiveSheetId() const { return activeSheetId; }
    const OrderedMap<QString, BaseTabView*>& Sheets() const { return sheets; }

    // Who enters and who leaves, where there is one.
    const Events<BaseTabView*, BaseTabView*> BeforeShow, AfterShow;
    const Events<BaseTabView*> BeforeHide, AfterHide;

    // Kept by the navigator: the tab that was asked for last, the one that came back when the player stepped back,
    // those on their way with the data that came after them, and the requests themselves.
    UIConstants::TabViewID requestedTab = UIConstants::TabViewID::None, restoredTab = UIConstants::TabViewID::None;
    std::map<QString, std::any> arriving;
    TaskBag requests;

private:
    void Arrange();
    static void Left(BaseTabView& tab);

    const View& view;
    OrderedMap<QString, BaseTabView*> sheets;
    QHash<QString, QString> sheetNameToId;
    QString activeSheetId;
};
