// The bar at the bottom: one tab for each main screen of the game.
#pragma once

#include "Navigator.h"
#include "shown.h"

#include <QQmlEngine>

class TabToggle : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to its bar")
    SHOWN(QString, key)  // of its text
    SHOWN(QString, icon)
    SHOWN(int, count)

public:
    UIConstants::ScreenViewID screen = UIConstants::ScreenViewID::None;
    bool showBottomNavBar = false;  // on this screen as well
};

class BasicTabController : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by the navigation bar")
    Q_PROPERTY(QList<TabToggle*> tabs READ Tabs CONSTANT)
    SHOWN(int, current)  // -1 for a screen without a tab
    SHOWN(bool, visible)
    SHOWN(bool, interactable)

public:
    BasicTabController();

    std::function<void(UIConstants::ScreenViewID)> OnClick;
    Q_INVOKABLE bool press(int index);  // false while a screen is on its way

    void SelectTab(UIConstants::ScreenViewID screen);
    TabToggle* Find(UIConstants::ScreenViewID screen) const;

private:
    QList<TabToggle*> Tabs() const;

    std::vector<std::unique_ptr<TabToggle>> tabButtons;
};
