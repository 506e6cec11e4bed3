/*
 * Shows a pop-up for each message added to the inbox or put in another's place, provided the inbox
 * is initialised, the message is fresh and the tutorial isn't on top. Each pop-up gets a task of
 * its own that waits, marks it as leaving and then removes it. A click hands its message on at
 * most once.
 */
#include "AssistantManagerNotificationHandlerViewModel.h"

#include "RelativeTime.h"
#include "helpers/HelperTexts.h"

using namespace std::chrono_literals;

static constexpr Span freshness = 30s;
static constexpr std::chrono::duration<double> patience = 4s, fading = 300ms;

void AssistantManagerNotificationHandlerViewModel::Start() {
    listening +=
        inbox.Messages.ObserveAdd().Subscribe([this](int, const auto& message) { ProcessNewMessage(message); });
    listening += inbox.Messages.ObserveReplace().Subscribe(
        [this](int, const auto&, const auto& message) { ProcessNewMessage(message); });
}

void AssistantManagerNotificationHandlerViewModel::Dispose() {
    listening.Dispose();
    StopTasks();
}

void AssistantManagerNotificationHandlerViewModel::ProcessNewMessage(const Message& message) {
    if (!inbox.initialised || clock.Now() - message->CreatedAt.Get() > freshness) return;
    if (IsOnTour()) return;
    // Title, text and age are copied here and not bound, so a pop-up keeps the words it came with.
    const auto popup = std::make_shared<AssistantManagerNotificationUI>(message);
    popup->title = HelperStrings::PlainText(message->Title);
    popup->text = HelperStrings::PlainText(message->Description);
    popup->age = GetRelativeTime(texts, clock.Now() - message->CreatedAt.Get());
    popups.Add(popup);
    Close(popup).Detach();
}

// She doesn't interrupt herself: what she has written waits in the inbox.
bool AssistantManagerNotificationHandlerViewModel::IsOnTour() const {
    return navigator.GetTopModalID() == UIConstants::ModalViewID::TutorialModal;
}

Task<> AssistantManagerNotificationHandlerViewModel::Close(std::shared_ptr<AssistantManagerNotificationUI> popup) {
    // Time runs out after 4 seconds, but a tutorial opening meanwhile sends the pop-up away at
    // once.
    const double end = loop.Time() + patience.count();
    co_await loop.Until([&] { return loop.Time() >= end || IsOnTour(); });
    popup->leaving = true;
    // The pop-up stays listed for 300 ms after leaving is set, so that the view has time to fade
    // it out.
    co_await loop.Delay(fading);
    popups.Remove(popup.get());
}

void AssistantManagerNotificationHandlerViewModel::open(AssistantManagerNotificationUI* popup) {
    const auto held = popups.Find(popup);
    if (held && !std::exchange(held->opened, true)) clicks.HandleNotificationClick(*held->subject);
}
