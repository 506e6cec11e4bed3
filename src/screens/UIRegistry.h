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
#include "ShownData.h"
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

// The id of a view whose data the view model takes.
template <class ID, class ViewModel> class RegisteredID {
    using Data = showndata::Of<ViewModel>;
    static constexpr bool fitsAll = showndata::Reading<Data>::fitsAll;
    static void TheViewModelTakesOtherData();  // than "Opens" in the record says, or the list in ViewData.h

public:
    RegisteredID(ID id)
        requires fitsAll
        : id(id) {}
    consteval RegisteredID(ID id)
        requires(!fitsAll)
        : id(id) {
        if (!showndata::Reading<Data>::Opens(id)) TheViewModelTakesOtherData();
    }
    const ID id;
};

class UIRegistry : public TaskOwner {
public:
    UIRegistry(MainLoop& loop, const ResolveBrokers& brokers, LoadingSpinnerViewModel& loadingSpinner,
               PreloadedAssetLoader& pages);

    // The page is the QML file of that name in the game's resources. A view model that takes other data than its view
    // is opened with doesn't compile.
    template <class ViewModel, class... Extra>
    void RegisterDependency(RegisteredID<UIConstants::ScreenViewID, ViewModel> id, const QString& page) {
        Register(EnumName(id.id), page, Row::Of<BaseScreenView, ViewModel, Extra...>());
    }
    template <class ViewModel, class... Extra>
    void RegisterModalDependencyWithData(RegisteredID<UIConstants::ModalViewID, ViewModel> id, const QString& page) {
        Register(EnumName(id.id), page, Row::Of<BaseModalView, ViewModel, Extra...>());
    }
    // Opened again, an open tab is shown with its new data, unless it is shown only once.
    enum class Shown { Again, Once };
    template <class ViewModel, class... Extra>
    void RegisterTabDependencyWithData(RegisteredID<UIConstants::TabViewID, ViewModel> id, const QString& page,
                                       Shown shown = Shown::Again) {
        Register(EnumName(id.id), page, Row::Of<BaseTabView, ViewModel, Extra...>(shown));
    }

    // The scope of the current scene, below which views get theirs. It belongs to the scene.
    void SetCurrentLifetimeScope(const std::shared_ptr<Scope>& scope) { currentScope = scope; }

private:
    using Step = Task<> (*)(BaseViewModel& viewModel, const std::any& data);
    struct Row {
        BaseViewModel& (*build)(Scope& scope, View& view);
        std::any (*read)(const std::any& data);
        Step create, show;
        Shown shown;

        template <class V, class ViewModel, class... Extra> static Row Of(Shown shown = Shown::Again) {
            return {[](Scope& scope, View& view) -> BaseViewModel& {
                        scope.Instance<V>(static_cast<V&>(view));
                        (Extra::Register(scope), ...);
                        scope.Single<ViewModel>();
                        return scope.Get<ViewModel>();
                    },
                    showndata::Reading<showndata::Of<ViewModel>>::Take,
                    showndata::Call<ViewModel, &ViewModel::OnCreated>, showndata::Call<ViewModel, &ViewModel::OnShown>,
                    shown};
        }
    };
    void Register(const QString& name, const QString& page, Row row);
    void Bind(View& view, const QString& kind, const QString& name, const std::any& data);
    void Show(View& view, const std::any& data);
    static void SetData(BaseViewModel& viewModel, const Row& row, const QString& name, const std::any& data);
    void ShowNext(View& view, const Row& row);
    Task<> ShowWhenActive(View* view, BaseViewModel* viewModel, Step show);

    MainLoop& loop;
    LoadingSpinnerViewModel& loadingSpinner;
    PreloadedAssetLoader& pages;
    std::weak_ptr<Scope> currentScope;
    QHash<QString, Row> rows;
    Subscriptions subscriptions;
};
