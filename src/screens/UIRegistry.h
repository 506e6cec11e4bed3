// Pairs every view with its view model. Each feature adds its own rows:
//
//   void RegisterFacilities(UIRegistry& registry) {
//       registry.RegisterDependency<FacilitiesOverviewScreenViewModel>(ScreenViewID::FacilitiesOverviewScreen,
//                                                                      "Facilities/FacilitiesOverviewScreen");
//       registry.RegisterModalDependencyWithData<BoostModalViewModel, Transient<PlayerCardViewModel>>(...);
//   }
#pragma once

#include "LoadingSpinner.h"
#include "ScreenContainers.h"
#include "ViewModels.h"
#include "messages/ScreenMessages.h"

// Further objects that a view model takes in its constructor: one for the whole view, or a new one for each parameter.
template <class T> struct Scoped {
    static void Register(Scope& scope) { scope.Single<T>(); }
};
template <class T> struct Transient {
    static void Register(Scope& scope) { scope.Transient<T>(); }
};

// Where the navigator asks it for view models.
struct ResolveBrokers {
    const Broker<ResolveScreenDependenciesEvent<BaseScreenView>>& screenDependencies;
    const Broker<ResolveScreenInitializationEvent<BaseScreenView>>& screenInitialization;
    const Broker<ResolveModalDependenciesEvent<BaseModalView>>& modalDependencies;
    const Broker<ResolveTabDependenciesEvent<BaseTabView>>& tabDependencies;
    const Broker<ResolveTabInitializationEvent<BaseTabView>>& tabInitialization;
};

class UIRegistry : public TaskOwner {
public:
    UIRegistry(MainLoop& loop, const ResolveBrokers& brokers, LoadingSpinnerViewModel& loadingSpinner,
               PreloadedAssetLoader& pages);

    // The page is the QML file of that name in the game's resources.
    template <class ViewModel, class... Extra>
    void RegisterDependency(UIConstants::ScreenViewID id, const QString& page) {
        Register(EnumName(id), page, Row::Of<BaseScreenView, ViewModel, Extra...>());
    }
    template <class ViewModel, class... Extra>
    void RegisterModalDependencyWithData(UIConstants::ModalViewID id, const QString& page) {
        Register(EnumName(id), page, Row::Of<BaseModalView, ViewModel, Extra...>());
    }
    // Opened again, an open tab is shown with its new data, unless it is shown only once.
    enum class Shown { Again, Once };
    template <class ViewModel, class... Extra>
    void RegisterTabDependencyWithData(UIConstants::TabViewID id, const QString& page, Shown shown = Shown::Again) {
        Register(EnumName(id), page, Row::Of<BaseTabView, ViewModel, Extra...>(shown));
    }

    // The scope of the current scene, below which views get theirs. It belongs to the scene.
    void SetCurrentLifetimeScope(const std::shared_ptr<Scope>& scope) { currentScope = scope; }

private:
    struct Row {
        BaseViewModel& (*build)(Scope& scope, View& view);
        Shown shown;

        template <class V, class ViewModel, class... Extra> static Row Of(Shown shown = Shown::Again) {
            return {[](Scope& scope, View& view) -> BaseViewModel& {
                        scope.Instance<V>(static_cast<V&>(view));
                        (Extra::Register(scope), ...);
                        scope.Single<ViewModel>();
                        return scope.Get<ViewModel>();
                    },
                    shown};
        }
    };
    void Register(const QString& name, const QString& page, Row row);
    void Bind(View& view, const QString& kind, const QString& name, const std::any& data);
    void Show(View& view, std::any data);
    Task<> ShowWhenActive(View* view, BaseViewModel* viewModel);

    MainLoop& loop;
    LoadingSpinnerViewModel& loadingSpinner;
    PreloadedAssetLoader& pages;
    std::weak_ptr<Scope> currentScope;
    QHash<QString, Row> rows;
    Subscriptions subscriptions;
};
