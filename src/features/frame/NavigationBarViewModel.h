// The bars around every screen of the game's scene. They follow the screen that is shown, and turn some messages into
// toasts and rewards.
#pragma once

#include "BasicTabController.h"
#include "FeedbackForm.h"
#include "LeftMenuViewModel.h"
#include "Looks.h"
#include "MetaGameSystems.h"
#include "NavigationMessages.h"
#include "TopBarBoxUI.h"
#include "clubs/ClubState.h"
#include "market/AuctionState.h"
#include "market/IAuctionsRepository.h"
#include "messages/ClubMessages.h"
#include "reachability/ConnectionHandler.h"
#include "settings/FeatureSettings.h"
#include "user/IUserRepository.h"

// What the bars read and ask of the club. It holds references only, so the objects behind them
// have to outlive it.
struct NavigationBarClub {
    ClubState& clubs;
    Looks& looks;
    AuctionState& auctionState;
    IAuctionsRepository& auctions;
    IUserRepository& users;
    IEconomySystem& economy;
    GlobalSettingsScriptable& settings;
    const FeatureSettingsScriptable& features;
    ConnectionHandler& connection;
};
// What the bars listen to, and one message that they send: backButtonOverride is published by
// back() and not subscribed to here.
struct NavigationBarMessages {
    const Broker<BackButtonOverrideEvent>& backButtonOverride;
    const Broker<BeforeScreenPushEvent>& beforeScreenPush;
    const Broker<InternetConnectionLost>& connectionLost;
    const Broker<InternetConnectionFound>& connectionFound;
    const Broker<WifiConnectionStatusChanged>& connectionStatus;
    const Broker<UsersClubMatchStarting>& matchStarting;
    const Broker<UsersClubMatchCompleted>& matchCompleted;
    const Broker<RewardsClaimedEvent>& rewardsClaimed;
};

// Owns the tabs, the feedback form and the list of balances, while the left menu, the services,
// the club and the messages are kept by reference. Those must outlive this object, because its
// bindings and handlers go on reading them long after the constructor.
class NavigationBarViewModel : public QObject, public TaskOwner {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scene")
    SHOWN(bool, visible)  // once there is a screen to frame
    SHOWN(QQuickItem*, screen)
    SHOWN(bool, atHome)
    SHOWN(QString, title)  // of the screen; none for the club's own
    SHOWN(QString, clubName)
    SHOWN(QVariantMap, badge)
    SHOWN(QVariantMap, kit)  // in whose colours the game is printed
    SHOWN(int, connection)   // 0 to 4
    SHOWN_ROWS(TopBarBoxUI, balances)
    SHOWN_PART(BasicTabController, tabs)
    SHOWN_PART(FeedbackForm, feedback)

public:
    NavigationBarViewModel(LeftMenuViewModel& menu, const TopBarBoxServices& services, const NavigationBarClub& club,
                           const NavigationBarMessages& messages, FeedbackService& feedbackService);

    Q_INVOKABLE void home();
    Q_INVOKABLE void back();
    Q_INVOKABLE void shop();
    Q_INVOKABLE void settings();

private:
    // The three Follow methods are called once, by the constructor. A second call of the latter
    // two would subscribe their handlers twice.
    void FollowClub();
    void FollowScreens();
    void FollowMessages();
    // Runs in every LateUpdate, so it does little unless the top screen has changed.
    void DetermineUIVisibility();

    LeftMenuViewModel& menu;
    // Declared ahead of feedback, which is built with the navigator and texts found here; members
    // are initialized in this order.
    const TopBarBoxServices& on;
    const NavigationBarClub& club;
    const NavigationBarMessages& messages;
    // The screen that title and tabs were last set for; null before the first one and after its
    // view is destroyed.
    QPointer<BaseScreenView> topScreen;
    BasicTabController tabs;
    FeedbackForm feedback;
    // Declared last and so destroyed first, ahead of the tabs and the form.
    Subscriptions subscriptions;
};
