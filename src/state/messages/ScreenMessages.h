// Messages of the frame that screens hang in.
#pragma once

#include "ViewIds.h"
#include "scope.h"

#include <any>

// Which scope becomes the parent of the new scene's.
enum class EnqueueType { ChildOfBase, ChildOfCurrent, Additional, Both };
struct RequestSceneChangeEvent {
    QString newSceneName;
    EnqueueType enqueueType = EnqueueType::ChildOfBase;
    bool wipeNavigator = false;
    std::function<void()> callbackOnChange = {};  // after the load
};

// "Back" was pressed on a screen that takes care of it itself.
struct BackButtonOverrideEvent {};
struct SelectTabEvent {
    UIConstants::TabViewID ViewID = UIConstants::TabViewID::None;
};
struct ToggleRulesModalEvent {
    bool ModalActive = false;
};
struct ForceTutorialNextStep {};

// The navigator made a view, and asks for its view model...
template <class View> struct ResolveScreenDependenciesEvent {
    UIConstants::ScreenViewID ViewID;
    View* BaseScreen;
    std::shared_ptr<::Scope> Scope;
    std::any Data;
};
template <class View> struct ResolveModalDependenciesEvent {
    UIConstants::ModalViewID ViewID;
    View* BaseModal;
    std::shared_ptr<::Scope> Scope;
    std::any Data;
};
template <class View> struct ResolveTabDependenciesEvent {
    UIConstants::TabViewID ViewID;
    View* BaseTab;
    std::shared_ptr<::Scope> Scope;
    std::any Data;
};
// ... or shows it again with other data.
template <class View> struct ResolveScreenInitializationEvent {
    View* ScreenView;
    UIConstants::ScreenViewID ViewID;
    std::shared_ptr<::Scope> Scope;
    std::any Data;
};
template <class View> struct ResolveTabInitializationEvent {
    View* TabView;
    UIConstants::TabViewID ViewID;
    std::shared_ptr<::Scope> Scope;
    std::any Data;
};
