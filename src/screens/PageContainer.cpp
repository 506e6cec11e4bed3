#include "PageContainer.h"

#include "random.h"

Task<> PageContainer::Push(QString resourceKey, bool stack, QString pageId, OnLoad onLoad) {
    while (IsInTransition()) co_await containers.loop.NextFrame();
    Transition transition(*this);
    auto page = co_await Make<BaseScreenView>(resourceKey);
    co_await containers.loop.NextFrame();
    if (pageId.isEmpty()) pageId = NewId();
    if (onLoad) onLoad(pageId, *page);
    page->Build(*content);
    co_await containers.loop.NextFrame();
    co_await page->Run(ViewStep::Initialize);
    co_await Enter(page.release(), pageId, stack, &transition);
}

Task<> PageContainer::PushExisting(BaseScreenView* page, QString pageId) {
    while (IsInTransition()) co_await containers.loop.NextFrame();
    Transition transition(*this);
    co_await Enter(page, pageId, true, &transition);
}

// The steps are parted by frames so that each falls before the same step of the next push: a page that leaves and comes
// back at once is closed before it is shown again.
Task<> PageContainer::Enter(BaseScreenView* entering, QString pageId, bool stack, Transition* transition) {
    // The next operations may destroy both, while this one still takes their last steps.
    const QPointer page = entering, leaving = Top() == entering ? nullptr : Top();
    Tell(BeforePush, page, leaving);
    std::optional<Task<>> exit;
    if (leaving) {
        leaving->SetActive(false);
        exit = leaving->Run(ViewStep::WillPushExit);
    }
    co_await containers.loop.NextFrame();
    page->SetActive(true);
    co_await page->Run(ViewStep::WillPushEnter);
    if (exit) co_await *exit;

    const bool isNew = !std::ranges::count(views, entering, [](auto& view) { return view.second; });
    std::vector<BaseScreenView*> going;
    if (auto* older = views.Find(pageId); older && *older != page) going.push_back(*older);
    if (leaving && leaving == passing && !std::ranges::count(going, leaving.data())) going.push_back(leaving);
    for (auto* gone : going) Erase(gone);
    views.erase(pageId);
    views.Set(pageId, page);
    passing = stack ? nullptr : page;
    transition->Free();

    if (isNew) co_await containers.loop.NextFrame();
    Arrange();  // a closed page lets go of what it shows, so nobody may still see it
    if (leaving) {
        leaving->Run(ViewStep::DidPushExit).Detach();
        leaving->Close();
    }
    co_await containers.loop.NextFrame();
    if (page) page->Run(ViewStep::DidPushEnter).Detach();
    co_await containers.loop.NextFrame();
    Tell(AfterPush, page, leaving);
    for (auto* gone : going) {
        co_await gone->Run(ViewStep::Cleanup);
        gone->Destroy();
    }
}

void PageContainer::Arrange() {
    for (const auto& [id, page] : views) page->Item()->setVisible(page == Top());
}
