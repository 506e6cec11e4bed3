// Two modals to try: one plain, about a made-up player, and one with three sheets.
#pragma once

#include "TestScreenViewModel.h"

// Carries an optional player into the plain modal, which falls back on one of its own; the tabbed
// modal takes no parameters and works on its sheets by index.
struct TestModalParams {
    using Opens = Views<UIConstants::ModalViewID::TestModal>;
    std::shared_ptr<TestPlayer> player;
};

class TestModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(TestPlayer*, player)

public:
    TestModalViewModel(BaseModalView& view, Navigator& navigator) : BaseModalViewModel(view), navigator(navigator) {}
    Task<> OnShown(TestModalParams params);
    // Changes the shared object itself, so a player opened from the test screen's list has the new
    // rating there as well.
    Q_INVOKABLE void upgrade() { player.value()->rating = player.value()->rating + 1; }
    Q_INVOKABLE void close() { navigator.CloseModal(view); }

private:
    Navigator& navigator;
    // Owns the player that is shown. Sharing it keeps the modal valid when the list drops that
    // player meanwhile.
    std::shared_ptr<TestPlayer> held = std::make_shared<TestPlayer>();
};

class TestTabbedModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QStringList, tabs)
    SHOWN(int, current)
    Q_PROPERTY(QQuickItem* container READ Container CONSTANT)

public:
    TestTabbedModalViewModel(BaseModalView& view, Navigator& navigator, MainLoop& loop);
    Task<> OnCreated();
    // index counts from 0 and must lie within tabs.
    Q_INVOKABLE void pick(int index);
    Q_INVOKABLE void close() { navigator.CloseModal(view); }
    QQuickItem* Container() { return &sheetContainer; }

private:
    Navigator& navigator;
    MainLoop& loop;
    SheetContainer sheetContainer;
};
