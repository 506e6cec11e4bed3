// The menu that slides in from the left and leads to all screens of the game.
#pragma once

#include "LeftMenuRow.h"
#include "Navigator.h"
#include "Rows.h"
#include "main_loop.h"

class LeftMenuViewModel : public QObject, public TaskOwner {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scene")
    SHOWN(bool, open)
    SHOWN_ROWS(LeftMenuRow, rows)

public:
    LeftMenuViewModel(Navigator& navigator, ILocalizer& texts, MainLoop& loop);

    void AddMenuOptions(const std::vector<LeftMenuRowSetup>& setups);
    void SetHighlightedScreen(UIConstants::ScreenViewID screen) { currentScreen = screen; }

    // The line of a screen; not every one has a line.
    std::shared_ptr<LeftMenuRow> Find(UIConstants::ScreenViewID screen) const;

    // Opens or closes it. Nothing while it is on its way in.
    Q_INVOKABLE void flipState();
    Q_INVOKABLE void press(LeftMenuRow* row);

private:
    Task<> Open();
    void ExpandOnly(const LeftMenuRow* row);

    Navigator& navigator;
    ILocalizer& texts;
    MainLoop& loop;
    Reactive<UIConstants::ScreenViewID> currentScreen{UIConstants::ScreenViewID::None};
    Reactive<bool> opening;
};
