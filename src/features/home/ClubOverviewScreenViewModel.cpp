/*
 * Puts the club's front page together from shared state and keeps it current while it is open. The
 * constructor installs bindings that read that state, so the texts and numbers follow it without
 * further calls. OnCreated makes the event cells, OnShown starts the minute tick, the refreshes
 * and the two followers of season and match, and OnClose disposes of the panels. Two numbers drive
 * the cover: currentFixture is the match that ought to be there, fixtureId the one that is, and
 * FollowFixture brings the second in line with the first.
 */
#include "ClubOverviewScreenViewModel.h"

#include "analytics.h"
#include "helpers/HelperTexts.h"
#include "log.h"

#include <QDesktopServices>

using UIConstants::ScreenViewID;

namespace {

// Of the news those whose names are known.
bool IsReadable(const AssistantManagerMessage&) { return true; }
bool IsReadable(const NewsFeedMessage& story) { return story.Resolved; }

// Nothing once the player has seen the list, which leaves their read flags alone.
template <class Message> QString NewestUnread(const MessageBox<Message>& box) {
    // The strict comparison below keeps the first message in the box's order when two have the
    // same time.
    std::shared_ptr<Message> newest;
    if (box.UnreadCountTotal == 0) return {};
    for (const auto& message : box.Messages)
        if (message->Counted && !message->Read && IsReadable(*message) &&
            (!newest || newest->CreatedAt.Get() < message->CreatedAt.Get()))
            newest = message;
    return newest ? newest->Title.Get() : QString();
}

// A reward to claim, or else what is to be done next.
QString NextObjective(const ObjectivesStateData& state, ILocalizer& texts) {
    static constexpr ObjectiveType told[] = {ObjectiveType::Once, ObjectiveType::Daily, ObjectiveType::Weekly,
                                             ObjectiveType::Seasonal};
    // The claimable pass goes through all types before the other begins, so a weekly reward that
    // waits is told before a daily task that is still open.
    for (const bool claimable : {true, false}) {
        const auto isNext = [claimable](const ObjectiveProgress& task) {
            return claimable ? task.IsUnclaimed() : !task.Completed;
        };
        for (const auto type : told)
            for (const auto& objective : state.Objectives) {
                if (objective->ObjectiveType != type) continue;
                for (const auto& part : objective->SubObjectives)
                    if (isNext(*part)) return texts.LocalizeAsync(part->transNameKey);
                // In the second pass an objective with parts speaks only through them. In the
                // first it may have a reward of its own, which comes after those of its parts.
                if ((claimable || objective->SubObjectives.IsEmpty()) && isNext(*objective))
                    return texts.LocalizeAsync(objective->transNameKey);
            }
    }
    return {};
}

}  // namespace

ClubOverviewScreenViewModel::ClubOverviewScreenViewModel(BaseScreenView& view, const ClubOverviewSources& sources,
                                                         FixturePreviewHomeNextClubOverviewViewModel& fixture,
                                                         NewsTickerViewModel& newsTicker, MatchChecklist& checklist,
                                                         SeasonPassTile& seasonPass, ShopOfferTile& shopOffer,
                                                         Scope& scope, Navigator& navigator, MatchRoad& road,
                                                         Looks& looks, ILocalizer& texts, MainLoop& loop,
                                                         const Clock& clock)
    : BaseScreenViewModel(view),
      on(sources),
      fixture(fixture),
      newsTicker(newsTicker),
      checklist(checklist),
      seasonPass(seasonPass),
      shopOffer(shopOffer),
      scope(scope),
      navigator(navigator),
      road(road),
      texts(texts),
      loop(loop),
      clock(clock) {
    // Reading date here ties the text to TellDay. The member has to be named as this->texts,
    // because the constructor's parameter of the same name hides it and isn't captured.
    today.setBinding([this] {
        const auto& season = on.meta.GetData();
        // Beside a long name on a phone the year is cut off, not the season's day.
        return this->texts.LocalizeAsync("topbar-day-info", {{"StartDayNumber", season.SeasonCurrentDay.Get()},
                                                             {"EndDayNumber", season.SeasonTotalDays.Get()}}) +
               ", " + HelperStrings::DayText(this->texts, date, DateFormat::LongDate);
    });
    // No member keeps looks, only this binding refers to it, so it has to live as long as the
    // page.
    club.setBinding([this, &looks] { return looks.Club(on.user.GetUserId()); });
    seasonOver.setBinding([this] {
        const auto club = Club();
        return club && club->HasClubsSeasonEnded();
    });
    // Zero stands for a club that isn't known, here and in the league position below.
    season.setBinding([this] {
        const auto club = Club();
        return club ? club->SeasonNumber.Get() : 0;
    });
    leaguePosition.setBinding([this] {
        const auto club = Club();
        return club ? club->competitions.DomesticLeague.Position.Get() : 0;
    });
    // The next match, and after the last one of the season that one.
    currentFixture.setBinding([this] {
        const QString me = on.user.GetUserId();
        // With neither a next nor a previous match the result is 0, which FollowFixture takes as
        // nothing to show.
        auto shown = on.fixtureRepository.GetClubsNextFixtureFromState(me);
        if (!shown) shown = on.fixtureRepository.GetClubsPreviousFixtureFromState(me);
        return shown ? shown->ID.Get() : 0;
    });
    // The rows' functions hold on to these two references, so the data must stay where it is while
    // the rows exist.
    const auto& inbox = on.assistantManager.GetData();
    const auto& news = on.newsFeed.GetData();
    AddNotification(
        ScreenViewID::AssistantManagerScreen, "mail", [&inbox] { return inbox.UnreadCountTotal.Get(); },
        [&inbox] { return NewestUnread(inbox); });
    AddNotification(
        ScreenViewID::ObjectivesScreen, "target", [this] { return on.objectives.CountRewards(); },
        [this] { return NextObjective(on.objectives.GetData(), this->texts); });
    AddNotification(
        ScreenViewID::NewsFeedScreen, "news", [&news] { return news.UnreadCountTotal.Get(); },
        [&news] { return NewestUnread(news); });
}

void ClubOverviewScreenViewModel::AddNotification(ScreenViewID opens, const char* icon, std::function<int()> amount,
                                                  std::function<QString()> newest) {
    // The row is complete before it is shown, and the rows that are already there are passed on as
    // the same objects.
    const auto row = std::make_shared<OverviewNotificationIcon>(opens);
    row->icon = icon;
    row->source.setBinding([this, opens] { return texts.LocalizeAsync(Helpers::GetScreenTitle(opens)); });
    row->amount.setBinding(std::move(amount));
    // The captured amount is the row's own value and not the parameter, which has just been moved
    // from. Capturing the shared pointer instead would make the row own itself and never be freed.
    // An amount above zero without a title, as when no unread story is readable yet, gives the
    // ellipsis.
    row->text.setBinding([this, &amount = row->amount, newest = std::move(newest)] {
        const QString title = newest();
        if (!title.isEmpty()) return title;
        return amount > 0 ? QString("…") : texts.LocalizeAsync("nothing-new");  // its names are on their way
    });
    auto rows = std::vector(notifications.begin(), notifications.end());
    rows.push_back(row);
    notifications.Show(std::move(rows));
}

// With the feature off no cells are made, and RefreshEvents then has nothing to walk through.
Task<> ClubOverviewScreenViewModel::OnCreated() {
    newsTicker.Initialize();
    if (!on.features.FeatureEnabled(GWDConstants::FeatureEvents)) co_return;
    events.Show(on.promoted.clubOverviewEventIDs, [this](const QString&) { return scope.Make<EventCarouselCell>(); });
}

// Each part fills by itself: what one of them lacks keeps none of the others.
Task<> ClubOverviewScreenViewModel::OnShown() {
    // Comes before the subscription, so that the date is there at once and not only with the next
    // minute.
    TellDay();
    view.CreateSubscription(on.minute, [this](const auto&) {
        TellDay();
        RefreshEvents();
    });
    newsTicker.OnShow();
    checklist.Show(true);
    shopOffer.Refresh().Detach(view.showingTasks);
    RefreshEvents();
    on.clubRepository.GetName(on.user.GetUserId()).Detach();
    FollowSeason();
    FollowFixture().Detach(view.showingTasks);
    co_return;
}

void ClubOverviewScreenViewModel::OnClose() {
    fixture.Dispose();
    newsTicker.Dispose();
    for (const auto& event : events) event->Dispose();
}

// The game may stay open over midnight, and through the season's first match.
void ClubOverviewScreenViewModel::TellDay() {
    date = clock.LocalNow();
    on.world.CalculateMatchDay();
}

// An event that couldn't be had, as without a connection, is asked for again.
void ClubOverviewScreenViewModel::RefreshEvents() {
    // Cells and IDs are walked side by side with no check on the IDs' end, so the list must keep
    // the length and order it had when OnCreated made the cells.
    for (auto id = on.promoted.clubOverviewEventIDs.begin(); const auto& event : events) event->Refresh(*id++);
}

void ClubOverviewScreenViewModel::FollowSeason() {
    const auto club = Club();
    // Without a club nothing is subscribed, and the next OnShown tries again.
    if (!club) return;
    view.CreateSubscription(club->SeasonStatus, [this, club](ServerTypes::SeasonStatus status) {
        if (status != ServerTypes::SeasonStatus::Completed) return;
        if (!club->HasUserEndOfSeasonModalFinished()) {
            Log.Info("CheckForEndOfSeason - Season has been flagged as completed.");
            on.seasonEnded.Publish({});  // opens the end-of-season modal, until the player has been through it
        }
        const auto last = on.fixtures.GetLastFixture();
        if (!last) return;
        // Counted from the start of the last match's day, whatever its hour: a match at 20:00 on
        // the 10th gives the start of the 12th.
        seasonCountdown.StartCountdown(clock.StartOfDay(last->DateTimeUTC.Get()) + 2 * clock.day);
    });
}

// A match ends, the next round of a cup may be drawn before the match that would have been the next one, and a new
// manager may take over the opponent.
Task<> ClubOverviewScreenViewModel::FollowFixture() {
    // Comparing these pairs notices the end of the match, a change of either club and a fixture
    // that becomes known only later, all in one test.
    const auto clubs = [this] {  // none once it is over
        const auto known = on.fixtures.GetFixtureByID(fixtureId);
        return known && !known->HasFinished() ? std::pair(known->HomeID.Get(), known->AwayID.Get())
                                              : std::pair<QString, QString>();
    };
    while (true) {
        // Has to be set before clubs() is called below, since that looks up whatever fixtureId
        // names.
        fixtureId = currentFixture;
        hasFixture = fixtureId > 0;
        fixture.Dispose();
        if (hasFixture) {
            fixture.Initialise(fixtureId);
            fixture.OnShow();
        }
        // The initial value of shown is taken once, when the wait begins, and each later look is
        // compared with it. The loop has no end of its own; it lasts as long as its task.
        co_await loop.Until([&, shown = clubs()] { return currentFixture.value() != fixtureId || clubs() != shown; });
        // The cover is set anew only after this call is done.
        if (const auto own = Club()) co_await on.leagues.GetLeagueStandings(own->competitions.DomesticLeague.LeagueID);
    }
}

void ClubOverviewScreenViewModel::openFixture() {
    // Nothing opens while the fixture isn't known, as with the initial 0.
    if (const auto shown = on.fixtures.GetFixtureByID(fixtureId)) road.OpenSheet(*shown);
}

void ClubOverviewScreenViewModel::openCommunity() {
    on.analytics.LogEvent("socialButtonCommunity", "", "");
    QDesktopServices::openUrl(on.settings.communityLink);
}
