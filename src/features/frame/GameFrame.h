// The page of the frame. It lies below all else in the window and takes the container of the screens into the room that
// its bars leave free; when the scene is over, the container gets the whole window back.
#pragma once

#include "PageContainer.h"

class NavigationBarViewModel;

class GameFrame {
public:
    GameFrame(Scope& scene, QQuickItem& window, PageContainer& screens);
    GameFrame(const GameFrame&) = delete;
    ~GameFrame();

    // As the arrow in the bar does.
    void GoBack();

private:
    QQuickItem& window;
    PageContainer& screens;
    NavigationBarViewModel& bars;
    std::unique_ptr<QQuickItem> page;
};
