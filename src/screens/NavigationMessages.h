// What the navigator tells: before and after each change of a screen or modal, and after a tab is shown. A view is
// missing where there is none, such as the one that the first screen covers.
#pragma once

#include "View.h"
#include "messages/ScreenMessages.h"

struct BeforeScreenPushEvent {
    BaseScreenView *enterScreen, *exitScreen;
};
struct AfterScreenPushEvent {
    BaseScreenView *enterScreen, *exitScreen;
};
struct BeforeScreenPopEvent {
    BaseScreenView *enterScreen, *exitScreen;
};
struct AfterScreenPopEvent {
    BaseScreenView *enterScreen, *exitScreen;
};
struct BeforeModalPushEvent {
    BaseModalView *enterModal, *exitModal;
};
struct AfterModalPushEvent {
    BaseModalView *enterModal, *exitModal;
};
struct BeforeModalPopEvent {
    BaseModalView *enterModal, *exitModal;
};
struct AfterModalPopEvent {
    BaseModalView *enterModal, *exitModal;
};
struct TabShownTutorialEvent {
    BaseTabView* enterTab;
};

// The left menu shows the club's badge anew.
struct SetBadgeAfterCreationEvent {};

// Between the developer's test screens.
struct TestPlayer;
struct AddPlayerEvent {
    std::shared_ptr<TestPlayer> toAdd;
};
struct RemovePlayerEvent {
    std::shared_ptr<TestPlayer> toRemove;
};
