// The cover of the club's first programme, below the pages of the wizard: they come and go, and it stays until the game
// has a screen of its own.
#pragma once

#include "Founding.h"
#include "NavigationMessages.h"
#include "PageContainer.h"

class FoundingStage {
public:
    FoundingStage(PageEngine& engine, PageContainer& pages, Founding& founding,
                  const Broker<AfterScreenPushEvent>& screenPushed);

    void Open();

private:
    PageEngine& engine;
    PageContainer& pages;
    Founding& founding;
    std::unique_ptr<QQuickItem> cover;
    Subscription leaving;
};
