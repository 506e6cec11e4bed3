/*
 * Makes messages for developers to try the two boxes with. A message starts as a Sample, either a
 * fixed one from the table of its message type or one put together from a given type and priority.
 * Create then turns the Sample into a full message with an id and a time.
 */
#include "inbox/AssistantManagerState.h"
#include "inbox/NewsFeedState.h"
#include "random.h"

namespace {

template <class Message>
struct Sample {
    const char *title, *description;
    typename MessageGenerator<Message>::Type type;
    typename MessageGenerator<Message>::Priority priority;
};

// Has no values of its own, so a message type without a specialisation doesn't compile once its
// samples are used.
template <class Message>
constexpr std::array<Sample<Message>, 3> samples;

template <>
constexpr std::array<Sample<AssistantManagerMessage>, 3> samples<AssistantManagerMessage> = {{
    {"Work started on Facility.", "Go to facilities to speed up process.", AssistantManagerMessageType::Facilities,
     AssistantManagerMessagePriority::Low},
    {"Player(s) retiring end of season.", "Make sure you find a suitable replacement.",
     AssistantManagerMessageType::Squad, AssistantManagerMessagePriority::High},
    {"Player bought.", "Find your new player in your squad.", AssistantManagerMessageType::Transfers,
     AssistantManagerMessagePriority::Medium},
}};

// Finished sentences, with no $PLAYERNAME$ or $USERNAME$ left to fill in.
template <>
constexpr std::array<Sample<NewsFeedMessage>, 3> samples<NewsFeedMessage> = {{
    {"New leaders", "Aldermoor Rovers have climbed to the top of their league.", NewsFeedMessageType::Competitions,
     NewsFeedMessagePriority::Low},
    {"On the market", "Dunmarsh Town have put Ivo Kestrel up for auction.", NewsFeedMessageType::Transfers,
     NewsFeedMessagePriority::High},
    {"Room for more", "Fernhaven United have opened a new stand.", NewsFeedMessageType::Facilities,
     NewsFeedMessagePriority::Low},
}};

template <class Message>
std::shared_ptr<Message> Create(const Sample<Message>& sample, Moment now) {
    const auto message = std::make_shared<Message>();
    // Needs to be new each time: the assistant manager's inbox would drop the second copy of a
    // sample if it came with the same id.
    message->ID = NewId();
    message->Title = QString(sample.title);
    message->Description = QString(sample.description);
    message->Type = sample.type;
    message->Priority = sample.priority;
    // ReadAt is filled although Read keeps its default, so go by Read to tell whether a message
    // was read. A CreatedAt later than SeenUntil lets the message count as unread.
    message->ReadAt = message->CreatedAt = now;
    return message;
}

}  // namespace

template <class Message>
typename MessageGenerator<Message>::Type MessageGenerator<Message>::GetRandomMessageType() {
    return RandomSource().Pick(EnumValues<Type>());
}

template <class Message>
std::shared_ptr<Message> MessageGenerator<Message>::CreateRandomMessage(Type type, Priority priority, Moment now) {
    // The wording is the same each time; type and priority are what differ.
    return Create(Sample<Message>{"Test message.", "This is a test message.", type, priority}, now);
}

template <class Message>
std::shared_ptr<Message> MessageGenerator<Message>::CreateSampleMessage(Moment now) {
    return Create(RandomSource().Pick(samples<Message>), now);
}

template struct MessageGenerator<AssistantManagerMessage>;
template struct MessageGenerator<NewsFeedMessage>;
