/*
 * Runs the game's own registrations in one scope, with fakes for the outside world, and moves that
 * game on frame by frame. The constructor fills the scope, hangs the canvas in the window, binds
 * the views to noted view models and loads their pages. Those view models append to the phone's
 * list as they are shown, and Opened hands the list out. Run is the only driver of time here, and
 * Settle and Opened are built on it.
 */
#include "Phone.h"

#include "AdvertsFeature.h"
#include "SessionStore.h"
#include "States.h"
#include "application.h"

using namespace UIConstants;

namespace {

// The view model of any view.
template <class Base, class V> struct Noted : Base {
    Noted(V& view, Phone& phone) : Base(view), name(view.identifier), phone(phone) {}
    Task<> OnShown(std::any data) {
        // The pointer form of any_cast gives null instead of throwing when there is no int inside.
        // A view shown without a number is therefore noted by its name alone, and one shown with 7
        // as its name, a space and 7.
        const auto* number = std::any_cast<int>(&data);
        phone.opened += number ? QString("%1 %2").arg(name).arg(*number) : name;
        co_return;
    }
    QString name;
    Phone& phone;
};
using NotedScreen = Noted<BaseScreenViewModel, BaseScreenView>;
using NotedModal = Noted<BaseModalViewModel, BaseModalView>;

}  // namespace

Phone::Phone() {
    root->Instance(*this);
    root->Instance(folder);
    root->Instance<SetClock, Clock>(clock);
    root->Instance(loop);
    root->Instance(address);
    root->Instance<FakeGameServer, IGameServerSystem, IGameServerClient>(*server);
    root->Single<Preferences>();
    root->Single<Device>();
    root->Single<ApplicationSignals>();
    root->Single<Localizer, ILocalizer>();
    RegisterState(*root);
    RegisterScreens(*root);
    RegisterPhone(*root);
    root->Instance<NotedEvents, IAnalyticsHandler>(analytics);
    root->Instance<FakeClubActions, IClubActions, IMatchActions>(club);
    root->Instance<FakeLiveOps, ILiveOpsClient>(liveOps);
    root->Instance<FakeNetwork, INetwork>(network);
    root->Instance<FakeAudio, IAudio>(audio);
    root->Instance<FakeLocalNotifications, ILocalNotifications>(notifications);
    RegisterAdverts(*root);

    canvas = std::make_unique<Canvas>(*root);
    canvas->pages.setParentItem(window.contentItem());
    canvas->modals.setParentItem(window.contentItem());
    FillParent(canvas->modals, *window.contentItem());
    auto& registry = Get<UIRegistry>();
    registry.SetCurrentLifetimeScope(root);
    Get<Navigator>().SetCurrentLifetimeScope(root);
    // AdvertModal is only loaded ahead; it gets no noted view model here.
    QStringList pages{"AdvertModal"};
    for (const auto id : {ScreenViewID::ClubOverviewScreen, ScreenViewID::FacilitiesOverviewScreen,
                          ScreenViewID::SquadScreen, ScreenViewID::TransfersOverviewScreen}) {
        registry.RegisterDependency<NotedScreen>(id, "Tests/Page");
        pages += EnumName(id);
    }
    for (const auto id :
         {ModalViewID::ReconnectionModal, ModalViewID::MatchPreviewModal, ModalViewID::MatchReportModal}) {
        registry.RegisterModalDependencyWithData<NotedModal>(id, "Tests/Page");
        pages += EnumName(id);
    }
    // From here on a view opens within a few frames.
    for (const QString& page : pages) Await(loop, Get<PreloadedAssetLoader>().LoadAsync(page));
}

Phone::~Phone() {
    // The body of a destructor runs before any member is destroyed, so the fakes' tasks end while
    // the loop, the window and the scope still exist.
    club.EndTasks();
    liveOps.EndTasks();
    network.EndTasks();
}

void Phone::Run(double seconds) {
    // A frame that has begun is run whole, so Run(0.05) makes two steps, at 0 and at 0.033.
    for (double time = 0; time < seconds; time += 1.0 / 30) {
        QCoreApplication::processEvents();
        // Calling processEvents outside a running event loop leaves objects marked with
        // deleteLater alive, so their deletion is asked for here in each frame.
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
        loop.Step(1.0 / 30);
    }
}

void Phone::Settle() {
    const auto& navigator = Get<Navigator>();
    // The second round catches a view that was opened by the first. Each round runs 0.2 seconds
    // before it looks, so that a request just made has time to show as loading.
    for (int views = 0; views < 2; ++views) {
        Run(0.2);
        if (!WaitUntil(loop, [&] { return !navigator.IsLoadingScreenOrModal(); })) qFatal("a view never opens");
    }
}

QStringList Phone::Opened() {
    Settle();
    return std::exchange(opened, {});
}
