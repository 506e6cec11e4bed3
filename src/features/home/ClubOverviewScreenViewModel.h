// The game's front page: the club's next match, and beside it what waits for the manager.
#pragma once

#include "CountdownTimer.h"
#include "EventCarouselCell.h"
#include "FixturePreviews.h"
#include "MatchChecklist.h"
#include "Navigator.h"
#include "NewsTickerViewModel.h"
#include "OverviewNotificationIcon.h"
#include "Rows.h"
#include "SeasonPassTile.h"
#include "ShopOfferTile.h"
#include "ViewModels.h"
#include "gameworld/IGameWorldRepository.h"
#include "inbox/AssistantManagerState.h"
#include "leagues/ILeagueRepository.h"
#include "messages/ClubMessages.h"
#include "messages/TickMessages.h"
#include "objectives/ObjectivesState.h"
#include "settings/GlobalSettings.h"
#include "settings/MetaState.h"

class IAnalyticsHandler;

// What it tells of and whom it asks, beside its panels.
struct ClubOverviewSources {
    // These are references throughout, so whoever fills this in keeps the objects alive for as
    // long as the page uses them.
    const UserState& user;
    ClubState& clubs;
    FixtureState& fixtures;
    AssistantManagerState& assistantManager;
    ObjectivesState& objectives;
    NewsFeedState& newsFeed;
    MetaState& meta;
    const FeatureSettingsScriptable& features;
    const FeatureUIConfigScriptable& promoted;
    const GlobalSettingsScriptable& settings;
    IGameWorldRepository& world;
    IFixtureRepository& fixtureRepository;
    ILeagueRepository& leagues;
    IClubRepository& clubRepository;
    IAnalyticsHandler& analytics;
    const Broker<TickMinuteEvent>& minute;
    const Broker<SeasonEndedEvent>& seasonEnded;
};

// Most of what is shown is bound in the constructor; hasFixture, date and the countdown are set by
// the methods that follow the match, the clock and the season. The panels come from outside by
// reference and are not owned here.
class ClubOverviewScreenViewModel : public BaseScreenViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, today)  // the date and the day of the season
    SHOWN(QVariantMap, club)
    SHOWN(bool, hasFixture)
    SHOWN_PART(FixturePreviewHomeNextClubOverviewViewModel, fixture)
    SHOWN(bool, seasonOver)
    SHOWN(int, season)
    SHOWN(int, leaguePosition)
    SHOWN_PART(CountdownTimer, seasonCountdown)
    SHOWN_PART(NewsTickerViewModel, newsTicker)
    SHOWN_PART(MatchChecklist, checklist)
    SHOWN_ROWS(OverviewNotificationIcon, notifications)
    SHOWN_PART(SeasonPassTile, seasonPass)
    SHOWN_ROWS(EventCarouselCell, events)
    SHOWN_PART(ShopOfferTile, shopOffer)

public:
    ClubOverviewScreenViewModel(BaseScreenView& view, const ClubOverviewSources& sources,
                                FixturePreviewHomeNextClubOverviewViewModel& fixture, NewsTickerViewModel& newsTicker,
                                MatchChecklist& checklist, SeasonPassTile& seasonPass, ShopOfferTile& shopOffer,
                                Scope& scope, Navigator& navigator, MatchRoad& road, Looks& looks, ILocalizer& texts,
                                MainLoop& loop, const Clock& clock);

    // Makes the event cells, and so has to come before OnShown, which refreshes them.
    Task<> OnCreated();
    Task<> OnShown();
    void OnClose() override;

    Q_INVOKABLE void openFixture();
    Q_INVOKABLE void openSeasonReport() { navigator.ShowModal(UIConstants::ModalViewID::EndOfSeasonModal).Detach(); }
    Q_INVOKABLE void openNews() { navigator.ShowScreen(UIConstants::ScreenViewID::NewsFeedScreen).Detach(); }
    Q_INVOKABLE void openEvents() { navigator.ShowScreen(UIConstants::ScreenViewID::EventsScreen).Detach(); }
    Q_INVOKABLE void openCommunity();
    // The target was fixed when the row was made, so a new kind of row needs no new method here.
    Q_INVOKABLE void open(OverviewNotificationIcon* notification) {
        navigator.ShowScreen(notification->opens).Detach();
    }

private:
    // Looked up afresh at each call, and null while the club isn't known, so callers check it.
    // Bindings that call it follow the signed-in user.
    std::shared_ptr<ClubData> Club() const { return on.clubs.GetClubByID(on.user.GetUserId()); }
    // Both functions are kept by the row's bindings and run again later, so what they capture must
    // outlive the row.
    void AddNotification(UIConstants::ScreenViewID opens, const char* icon, std::function<int()> amount,
                         std::function<QString()> newest);
    void TellDay();
    void RefreshEvents();
    void FollowSeason();
    Task<> FollowFixture();

    // Refers to the struct itself and not to a copy, so the struct has to outlive this object too.
    const ClubOverviewSources& on;
    FixturePreviewHomeNextClubOverviewViewModel& fixture;
    NewsTickerViewModel& newsTicker;
    MatchChecklist& checklist;
    SeasonPassTile& seasonPass;
    ShopOfferTile& shopOffer;
    Scope& scope;
    Navigator& navigator;
    MatchRoad& road;
    ILocalizer& texts;
    MainLoop& loop;
    const Clock& clock;
    // Stays below loop, clock and texts: members are initialised in the order of their
    // declaration, and this one is built from those three.
    CountdownTimer seasonCountdown{loop, clock, texts};
    // Written by TellDay, read by the binding of today.
    Reactive<QDateTime> date;
    // The match that ought to be shown, or 0; it can run ahead of fixtureId until FollowFixture
    // catches up.
    Reactive<int> currentFixture;
    int fixtureId = 0;  // that the cover shows
};
