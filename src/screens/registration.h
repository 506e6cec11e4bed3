// What the root scope needs for the game to have screens.
#pragma once

#include "ModalContainer.h"
#include "NavigationBrokers.h"
#include "Navigator.h"
#include "PageContainer.h"
#include "UIRegistry.h"
#include "analytics.h"

// Registers the navigator and all that it stands on. The window's containers come with a Canvas.
void RegisterScreens(Scope& root);

// The containers of one window, with the loading spinner above them. It goes before the scope that serves it, since the
// scopes of its views lie below that one.
struct Canvas {
    explicit Canvas(Scope& root);

    PageContainer pages;
    ModalContainer modals;
    std::unique_ptr<QQuickItem> spinner;
};
