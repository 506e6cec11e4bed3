/*
 * Loads tabs hidden into one content item and switches between them. Register makes a tab and
 * files it under its id; Show and Hide first wait for a running change to end, then take the tabs
 * through their view steps over several frames. Arrange makes visibility follow activeSheetId, so
 * it runs only after that id has been set or cleared.
 */
#include "SheetContainer.h"

#include "random.h"

SheetContainer::~SheetContainer() {
    requests.Clear();
    EndTasks();
}

Task<QString> SheetContainer::Register(QString resourceKey, OnLoad onLoad, QString sheetId) {
    auto sheet = co_await Make<BaseTabView>(resourceKey);
    co_await containers.loop.NextFrame();
    if (sheetId.isEmpty()) sheetId = NewId();
    if (onLoad) onLoad(sheetId, *sheet);
    sheet->Build(*content);
    sheet->SetActive(false);
    co_await sheet->Run(ViewStep::Initialize);
    // The tab enters the maps only after onLoad and Initialize have succeeded; a throw before this
    // leaves both maps as they were.
    sheets.Set(sheetId, sheet.release());
    sheetNameToId[resourceKey] = sheetId;
    co_return sheetId;
}

Task<> SheetContainer::ShowByResourceKey(QString resourceKey) {
    const auto id = sheetNameToId.constFind(resourceKey);
    if (id == sheetNameToId.constEnd()) throw std::out_of_range("No tab is registered as " + resourceKey.toStdString());
    co_await Show(*id);
}

Task<> SheetContainer::Show(QString sheetId) {
    while (IsInTransition()) co_await containers.loop.NextFrame();
    BaseTabView* const entering = sheets.at(sheetId);
    BaseTabView* const leaving = ActiveSheet() == entering ? nullptr : ActiveSheet();
    const Transition transition(*this);
    activeSheetId = sheetId;
    Tell(BeforeShow, entering, leaving);
    co_await containers.loop.NextFrame();
    // Kept here and awaited only after WillEnter has been called, so that the exit doesn't hold up
    // the entrance.
    std::optional<Task<>> exit;
    if (leaving) {
        leaving->SetActive(false);
        exit = leaving->Run(ViewStep::WillExit);
    }
    co_await containers.loop.NextFrame();
    entering->SetActive(true);
    const auto enter = entering->Run(ViewStep::WillEnter);
    if (exit) co_await *exit;
    co_await enter;

    Arrange();  // as in PageContainer, before the other closes
    if (leaving) {
        leaving->Run(ViewStep::DidExit).Detach();
        Left(*leaving);
    }
    co_await containers.loop.NextFrame();
    entering->Run(ViewStep::DidEnter).Detach();
    co_await containers.loop.NextFrame();
    Tell(AfterShow, entering, leaving);
}

Task<> SheetContainer::Hide() {
    while (IsInTransition()) co_await containers.loop.NextFrame();
    BaseTabView* const leaving = ActiveSheet();
    if (!leaving) throw std::logic_error("Cannot transition because there is no active sheets.");
    Transition transition(*this);
    Tell(BeforeHide, leaving);
    co_await containers.loop.NextFrame();
    leaving->SetActive(false);
    co_await leaving->Run(ViewStep::WillExit);
    // Cleared only after WillExit has ended, so ActiveSheet still gives the leaving tab during
    // that step. Show does it the other way round and sets the new id first.
    activeSheetId.clear();
    transition.Free();
    leaving->Run(ViewStep::DidExit).Detach();
    Left(*leaving);
    Arrange();
    Tell(AfterHide, leaving);
}

// The names in sheetNameToId stay, but IsRegistered looks their ids up in sheets and so finds none
// of them.
void SheetContainer::WipeAll() {
    sheets.clear();
    activeSheetId.clear();
    ViewContainer::WipeAll();
}

// Nobody would set up again what is shown only once: it ends with its screen's showing.
void SheetContainer::Left(BaseTabView& tab) {
    if (!tab.isShownOnce) tab.Close();
}

// For a tab within a tab of a screen, the inner container's view lies in the outer container,
// whose own view is the screen; the second call returns that.
const View& SheetContainer::Owner() const {
    const auto* around = dynamic_cast<const SheetContainer*>(view.parent());
    return around ? around->Owner() : view;
}

BaseTabView* SheetContainer::ActiveSheet() const {
    auto* const active = sheets.Find(activeSheetId);
    return active ? *active : nullptr;
}

void SheetContainer::Arrange() {
    for (const auto& [id, sheet] : sheets) sheet->Item()->setVisible(id == activeSheetId);
}
