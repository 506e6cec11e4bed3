/*
 * Fills the root scope with the screen services and the brokers of navigation events, and builds a
 * window's containers on top of them. RegisterScreens has to run before a Canvas is made, since
 * the Canvas gets ScreenContainers, PageEngine and the spinner's view model from that scope.
 */
#include "registration.h"

void RegisterScreens(Scope& root) {
    root.Single<PageEngine>();
    root.Single<PreloadedAssetLoader>();
    root.Single<ScreenContainers>();
    root.Single<LoadingSpinnerViewModel>();
    root.Single<UIRegistry>();
    root.Single<Navigator>();
    root.Single<ResolveBrokers>();
    root.Single<NavigationBrokers>();
    RegisterBrokers<ResolveScreenDependenciesEvent<BaseScreenView>, ResolveScreenInitializationEvent<BaseScreenView>,
                    ResolveModalDependenciesEvent<BaseModalView>, ResolveTabDependenciesEvent<BaseTabView>,
                    ResolveTabInitializationEvent<BaseTabView>, BeforeScreenPushEvent, AfterScreenPushEvent,
                    BeforeScreenPopEvent, AfterScreenPopEvent, BeforeModalPushEvent, AfterModalPushEvent,
                    BeforeModalPopEvent, AfterModalPopEvent, TabShownTutorialEvent, SelectTabEvent,
                    SetBadgeAfterCreationEvent, BackButtonOverrideEvent>(root);
}

Canvas::Canvas(Scope& root)
    : pages(root.Get<ScreenContainers>()), modals(root.Get<ScreenContainers>(), root.Get<GlobalSettingsScriptable>()) {
    // The containers are members of the Canvas, so the scope can only be given them here, once
    // they exist.
    root.Instance(pages);
    root.Instance(modals);
    QQmlComponent page(&root.Get<PageEngine>(), QUrl("qrc:/Goalward/Screens/LoadingSpinnerView.qml"));
    // A z of 1 draws the spinner above siblings that keep Qt's default of 0.
    spinner = Lay(page, {{"viewModel", QVariant::fromValue(&root.Get<LoadingSpinnerViewModel>())}, {"z", 1}}, modals);
}
