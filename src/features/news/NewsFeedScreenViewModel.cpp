/*
 * Shows the league's news as one lead story and a list below it. OnShown restores the filter and
 * binds listed to the feed, and a change of listed starts Print, which has missing names filled in
 * and lets Lay set out the stories that have them. An uninitialised feed goes through Fetch first,
 * which prints at its end. Prints may overlap, so each takes a turn and an older one gives way to
 * the newest. The shared moment now is renewed each minute for the ages in all rows.
 */
#include "NewsFeedScreenViewModel.h"

#include "log.h"

using Type = NewsFeedMessageType;
using UIConstants::ModalViewID;
using UIConstants::ScreenViewID;

// Nobody waits longer for a slow name before he sees the others.
static constexpr double patience = 1;

NewsFeedScreenViewModel::NewsFeedScreenViewModel(BaseScreenView& view, NewsFeedState& feed,
                                                 INewsFeedRepository& repository, NewsFeedHandler& handler,
                                                 Navigator& navigator, ILocalizer& texts,
                                                 const Broker<TickMinuteEvent>& minute, MainLoop& loop,
                                                 const Clock& clock)
    : BaseScreenViewModel(view),
      feed(feed.GetData()),
      repository(repository),
      handler(handler),
      navigator(navigator),
      texts(texts),
      minute(minute),
      loop(loop),
      clock(clock) {}

Task<> NewsFeedScreenViewModel::OnShown(std::any before) {
    SetViewModelData({});  // who doesn't come back next time sees everything
    now = clock.Now();
    view.CreateSubscription(minute, [this](const auto&) { now = clock.Now(); });
    feed.SeeAll();
    // Holds the filter only when the screen is returned to. Otherwise the cast yields null, the
    // filter becomes 0, and the page is told that it was opened anew.
    const int* chosen = std::any_cast<int>(&before);
    filter = chosen ? *chosen : 0;
    if (!chosen) emit opened();
    view.CreateSubscription(filter, [this](int next) { navigator.ReturnWith(view, next); });
    listed.setBinding([this] { return Listed(); });
    view.CreateSubscription(feed.initialised, [this](bool filled) {
        if (!filled) fetching.again();
    });
    // What is printed stays while the feed is filled anew.
    view.CreateSubscription(listed, [this](const News&) {
        // During a fetch the list may change in passing. Fetch itself calls askAgain once the feed
        // is ready.
        if (!fetching.loading) askAgain();
    });
    co_return;
}

Task<> NewsFeedScreenViewModel::Fetch() {
    if (!feed.initialised) co_await repository.Get();
    // Checked again, because the request may end without the feed having been filled.
    if (!feed.initialised) throw std::runtime_error("the league isn't known yet");
    askAgain();
}

// What came meanwhile has been seen, too.
void NewsFeedScreenViewModel::OnClose() {
    if (view.isShown) feed.SeeAll();
}

NewsFeedScreenViewModel::News NewsFeedScreenViewModel::Listed() const {
    static constexpr Type filters[] = {Type::General, Type::Transfers, Type::Competitions, Type::Players,
                                       Type::Facilities};
    auto news = feed.Messages.list();
    // The filter is an index into filters: 2 keeps only Competitions. 0 skips the erasing, so
    // General is never filtered for. Values from 0 to 4 are valid.
    if (filter.value())
        std::erase_if(news, [&](const Message& message) { return message->Type != filters[filter.value()]; });
    return news;
}

// A story is printed when its names are known. One that lacks a name is left out.
Task<> NewsFeedScreenViewModel::Print(News news) {
    const auto print = prints.Next();
    loading = true;
    std::vector<Task<>> names;
    for (const auto& message : news)
        if (!message->Resolved) names.push_back(FillIn(message));
    const auto all = All(std::move(names));
    const auto named = [&news] {
        return std::ranges::count_if(news, [](auto& story) { return story->Resolved.Get(); });
    };
    const double until = loop.Time() + patience;
    std::ptrdiff_t printed = 0;
    while (!all.IsDone()) {
        // During the first second only the end of all requests wakes this. Afterwards each newly
        // named story does: with three of five named after a second, three are laid out, and the
        // next layout waits for a fourth.
        co_await loop.Until([&] { return all.IsDone() || (loop.Time() >= until && named() > printed); });
        // A newer print has begun, so this one must neither lay out its old stories nor clear
        // loading, which now belongs to the newer one.
        if (!print.IsLatest()) co_return;
        printed = named();
        Lay(news);
    }
    // Also serves the case in which every name was known already and the loop never ran.
    Lay(news);
    // Read after Lay, which leaves lead null if no story has its names.
    unnamed = !news.empty() && !lead;
    loading = false;
}

void NewsFeedScreenViewModel::Lay(News news) {
    std::erase_if(news, [](const Message& message) { return !message->Resolved; });
    const auto make = [this](const Message& message) {
        return std::make_shared<NewsFeedMessageRow>(message, now, texts);
    };
    const auto before = leading;  // until the page has let go of it
    if (news.empty())
        leading = nullptr;
    else if (!leading || leading->subject != news.front())
        leading = make(news.front());
    lead = leading.get();
    // The first story is the lead already and mustn't appear again in the list.
    if (!news.empty()) news.erase(news.begin());
    stories.Show(news, make);
}

Task<> NewsFeedScreenViewModel::FillIn(Message message) {
    try {
        // A failure is caught for each story, so it can't end the whole print. The story stays
        // unresolved and Lay drops it.
        co_await handler.ResolveNewsFeedMessage(message);
    } catch (const std::exception& failure) {
        Log.Error(QString("A story is left out: %1").arg(failure.what()));
    }
}

void NewsFeedScreenViewModel::open(NewsFeedMessageRow* row) {
    // The lead isn't among stories, so it is compared separately. A row found in neither place is
    // ignored.
    const auto held = row == leading.get() ? leading : stories.Find(row);
    if (!held) return;
    const auto& message = *held->subject;
    switch (message.Type) {
        case Type::General:
            return navigator.ShowScreen(ScreenViewID::ClubProfileScreen, message.ClubID.Get()).Detach();
        case Type::Transfers:
        case Type::Players:
            return navigator.ShowModal(ModalViewID::PlayerProfileModal, message.PlayerID.Get()).Detach();
        case Type::Competitions:
            return navigator.ShowScreen(ScreenViewID::CompetitionOverview).Detach();
        case Type::Facilities:
            return navigator.ShowScreen(ScreenViewID::FacilitiesOverviewScreen).Detach();
    }
    // Reached only by a type without a case above, since each case returns.
    Log.Error("Type not setup properly");
}
