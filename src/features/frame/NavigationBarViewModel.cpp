/*
 * Drives the bars from the navigator, the messages and the club's state. The constructor fills the
 * left menu, makes the balances, binds what is shown of the club and subscribes to messages and to
 * the loop's LateUpdate. A change of screen arrives in two steps: beforeScreenPush marks the
 * menu's line, closes the menu and sets the frame rate, while DetermineUIVisibility switches
 * title, tab and visibility once the new screen can be seen. Presses on the bars go on to the
 * navigator, except where back() publishes a message instead.
 */
#include "NavigationBarViewModel.h"

#include "Replies.h"
#include "helpers/Helpers.h"

using GWDConstants::CurrencyType;
using UIConstants::ModalViewID;
using UIConstants::ScreenViewID;

NavigationBarViewModel::NavigationBarViewModel(LeftMenuViewModel& menu, const TopBarBoxServices& services,
                                               const NavigationBarClub& club, const NavigationBarMessages& messages,
                                               FeedbackService& feedbackService)
    : menu(menu), on(services), club(club), messages(messages), feedback(feedbackService, on.navigator, on.texts) {
    menu.AddMenuOptions(club.settings.defaultLeftMenuItems);
    FollowClub();
    FollowMessages();
    const auto box = [&](CurrencyType currency, const char* key) {
        return std::make_shared<TopBarBoxUI>(on, currency, key);
    };
    balances.Show({box(CurrencyType::credits, "currency-gold"), box(CurrencyType::cash, "cash"),
                   box(CurrencyType::boost_major, "first-aid-kits"), box(CurrencyType::boost_minor, "energy-drinks")});
    FollowScreens();
    feedback.enabled = club.features.FeatureEnabled(GWDConstants::FeedbackButtonEnabled);
    club.users.GetUserFromGameServer(on.user.GetUserId()).Detach();  // it has the club's name and colours
    club.economy.RefreshWallet().Detach();
    // The count is bound only if the tabs include this screen. It is the same figure that
    // MenuFacts puts on the line of the transfers.
    if (auto* transfers = tabs.Find(ScreenViewID::TransfersOverviewScreen))
        transfers->count.setBinding([&club] { return club.auctionState.CountClaimable(); });
    LogFailure(club.auctions.ListAllAsync()).Detach();
}

void NavigationBarViewModel::FollowClub() {
    // The lambda is copied into each binding and called there, so every evaluation reads the user
    // of that moment.
    const auto user = [this] { return on.user.GetCurrentUser(); };
    clubName.setBinding([=, this] { return club.clubs.GetName(user()->userId); });
    badge.setBinding([=, this] { return club.looks.Badge(user()->badgeId); });
    kit.setBinding([=, this] { return club.looks.Kit(user()->homeKitId); });
}

void NavigationBarViewModel::FollowScreens() {
    tabs.OnClick = [this](ScreenViewID screen) {
        on.navigator.ShowScreen(screen).Detach();
        // Only a press on the tab is logged with this source; shop() opens the same screen without
        // logging.
        if (screen == ScreenViewID::ShopScreen)
            on.analytics.LogEvent("visitShopScreen", "trafficSource", "BottomNavigationBar");
    };
    subscriptions += messages.beforeScreenPush.Subscribe([this](const auto& event) {
        // An event that names no entering screen changes nothing here.
        if (!event.enterScreen) return;
        const auto entering = event.enterScreen->ViewID();
        menu.SetHighlightedScreen(entering);
        menu.open = false;  // the bar above it and the notes lead on, too
        on.loop.targetFrameRate = club.settings.GetScreenFPSTarget(entering);
    });
    // After the frame's waits, in which screens change: the bars change with them in one picture.
    subscriptions += on.loop.LateUpdate.Subscribe([this] { DetermineUIVisibility(); });
}

void NavigationBarViewModel::DetermineUIVisibility() {
    // Set ahead of the early returns, so that the tabs answer again as soon as loading ends, even
    // if the screen stayed the same.
    tabs.interactable = !on.navigator.IsLoadingScreen();
    auto* top = on.navigator.GetTopScreen();
    // topScreen turns null by itself when its view is destroyed. Clearing screen then makes the
    // next assignment count as a change, even at the same address.
    if (!topScreen) screen = nullptr;  // a new one may lie in its place, and would pass for it
    // The bars keep their old state until there is a new screen with a visible item. With A framed
    // and B still hidden, title and tab stay those of A; B is taken over in the first LateUpdate
    // that finds it visible.
    if (!top || top == topScreen || !top->Item() || !top->Item()->isVisible()) return;
    topScreen = top;
    screen = top->Item();
    const auto id = top->ViewID();
    // Set before the title is bound, since that binding reads it: at home the title is empty, as
    // it is for a screen without a title key.
    atHome = id == ScreenViewID::ClubOverviewScreen;
    title.setBinding([this, id] {
        const QString key = Helpers::GetScreenTitle(id);
        return atHome || key.isEmpty() ? QString() : on.texts.LocalizeAsync(key);
    });
    tabs.SelectTab(id);
    visible = id != ScreenViewID::ClubCreationScreen;
}

void NavigationBarViewModel::FollowMessages() {
    // Makes a handler that toasts one text and ignores what the event carries. It keeps key as a
    // bare pointer, so only strings that live on, such as literals, may be passed.
    const auto say = [this](const char* key) {
        return [this, key](const auto&) { on.navigator.Toast(on.texts.LocalizeAsync(key)); };
    };
    subscriptions += messages.connectionLost.Subscribe(say("no-internet-connection"));
    subscriptions += messages.connectionFound.Subscribe(say("internet-connection-restored"));
    subscriptions += messages.matchStarting.Subscribe(say("fixture-starting-soon"));
    subscriptions +=
        messages.matchCompleted.Subscribe([this](const auto& event) { on.navigator.Toast(event.message); });
    subscriptions += messages.rewardsClaimed.Subscribe([this](const auto& event) {
        on.navigator.ShowModal(ModalViewID::ClaimRewardsModal, event.paramsToPass).Detach();
    });
    subscriptions += messages.connectionStatus.Subscribe(
        [this](const auto& event) { connection = static_cast<int>(event.connectionLevel); });
    // Taken as good until a status event tells otherwise.
    connection = static_cast<int>(UIConstants::ConnectionType::GoodConnection);
    club.connection.SyncPing().Detach();
}

void NavigationBarViewModel::home() { on.navigator.ShowScreen(ScreenViewID::ClubOverviewScreen).Detach(); }

// For the four screens named below only a message is published and the navigator isn't asked, so
// the step back is up to a subscriber. GameFrame::GoBack comes through here as well.
void NavigationBarViewModel::back() {
    using enum ScreenViewID;
    const auto top = on.navigator.GetTopScreenID();
    // These have steps of their own to go back.
    if (top == FacilitiesOverviewScreen || top == TacticsScreen || top == EventsScreen || top == EventLeaderboardScreen)
        messages.backButtonOverride.Publish({});
    else
        on.navigator.GoToPrevious(false, ClubOverviewScreen);
}

void NavigationBarViewModel::shop() { on.navigator.ShowScreen(ScreenViewID::ShopScreen).Detach(); }

void NavigationBarViewModel::settings() { on.navigator.ShowModal(ModalViewID::SettingsModal).Detach(); }
