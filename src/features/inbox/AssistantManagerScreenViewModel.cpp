/*
 * Fills the inbox page from the shared inbox state. The chosen filter is an index into the table
 * below; the list of messages is a binding on that filter and the state, and each change of it is
 * passed on to the rows. Choosing a filter also marks what it shows as read and leaves the choice
 * with the navigator, from where it comes back to OnShown.
 */
#include "AssistantManagerScreenViewModel.h"

using Type = AssistantManagerMessageType;

// The view chooses by position and unread is listed in the same order, so a change of order here
// must be made in the view too. None stands for all kinds.
static constexpr Type filters[] = {Type::None, Type::Squad, Type::Transfers, Type::Facilities};

AssistantManagerScreenViewModel::AssistantManagerScreenViewModel(BaseScreenView& view, AssistantManagerState& inbox,
                                                                 IAssistantManagerRepository& repository,
                                                                 NotificationClickHandler& clicks, Navigator& navigator,
                                                                 Looks& looks, ILocalizer& texts,
                                                                 const Broker<TickMinuteEvent>& minute, MainLoop& loop,
                                                                 const Clock& clock)
    : BaseScreenViewModel(view),
      inbox(inbox.GetData()),
      repository(repository),
      clicks(clicks),
      navigator(navigator),
      looks(looks),
      texts(texts),
      minute(minute),
      loop(loop),
      clock(clock) {
    // The member is reached through this because the constructor's parameter of the same name
    // would otherwise be meant, and that isn't captured.
    unread.setBinding([this] {
        QVariantList counts;
        for (const Type type : filters)
            counts << (type == Type::None ? this->inbox.UnreadCountTotal : this->inbox.UnreadCount[type]).Get();
        return counts;
    });
}

Task<> AssistantManagerScreenViewModel::OnShown(std::any before) {
    SetViewModelData({});  // who doesn't come back next time sees everything
    now = clock.Now();
    // Rows bind their age to this one moment, so a single assignment each minute renews them all.
    view.CreateSubscription(minute, [this](const auto&) { now = clock.Now(); });
    // The cast gives null when nothing, or something other than an int, was handed back; then the
    // first filter is chosen and the page counts as newly opened.
    const int* chosen = std::any_cast<int>(&before);
    choose(chosen ? *chosen : 0);
    if (!chosen) emit opened();
    listed.setBinding([this] { return Listed(); });
    view.CreateSubscription(listed, [this](const auto& list) {
        messages.Show(list, [this](const Message& message) {
            return std::make_shared<AssistantManagerMessageRow>(message, now, looks, texts);
        });
    });
    // It is filled when the game starts, and anew in another language.
    view.CreateSubscription(inbox.initialised, [this](bool) { fetching.again(); });
    // What comes while its filter is on has been seen.
    for (const Type type : filters)
        if (type != Type::None)
            view.CreateSubscription(*inbox.UnreadCount.Find(type), [this, type](int count) {
                // The test for a positive count keeps See from being called again by the reset it
                // makes itself.
                if (count > 0 && filters[filter.value()] == type) See();
            });
    co_return;
}

Task<> AssistantManagerScreenViewModel::Fetch() {
    if (!inbox.initialised) co_await repository.Get();
    // Messages may still be on their way though the state is initialised, so this wait applies
    // whether or not Get was called above.
    if (repository.IsAwaitingMessages()) co_await loop.Until([this] { return !repository.IsAwaitingMessages(); });
}

void AssistantManagerScreenViewModel::OnClose() {
    if (view.isShown) See();
}

void AssistantManagerScreenViewModel::choose(int next) {
    filter = next;
    // Stores the choice for the way back, replacing the empty value set in OnShown.
    navigator.ReturnWith(view, next);
    See();
}

void AssistantManagerScreenViewModel::See() {
    const Type type = filters[filter.value()];
    if (type == Type::None)
        inbox.SeeAll();
    else
        inbox.ResetUnreadCount(type, clock.Now());
}

// The newest on top; below what is pinned where only one kind is shown.
std::vector<AssistantManagerScreenViewModel::Message> AssistantManagerScreenViewModel::Listed() const {
    const Type type = filters[filter.value()];
    // This is a copy, so filtering and sorting leave the inbox's own order alone.
    auto list = inbox.Messages.list();
    if (type != Type::None) std::erase_if(list, [type](const Message& message) { return message->Type != type; });
    // Pairs are compared from the greatest down: pinned before unpinned, then later before
    // earlier. With Squad chosen, a pinned message from Monday stands above an unpinned one from
    // Tuesday; with everything shown, the flag is false throughout and Tuesday's comes first.
    std::ranges::stable_sort(list, std::greater(), [type](const Message& message) {
        const bool pinned = type != Type::None && message->Priority == AssistantManagerMessagePriority::ForcedTop;
        return std::pair(pinned, message->CreatedAt.Get());
    });
    return list;
}

void AssistantManagerScreenViewModel::open(AssistantManagerMessageRow* row) {
    if (const auto held = messages.Find(row)) clicks.HandleNotificationClick(*held->subject);
}
