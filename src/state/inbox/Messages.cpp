// The rules of single messages and of both states, and made-up messages.
#include "core/lists.h"
#include "inbox/AssistantManagerState.h"
#include "inbox/NewsFeedState.h"
#include "random.h"

namespace {

template <class Message>
struct Generator {
    using Type = decltype(Message().Type.Get());
    using Priority = decltype(Message().Priority.Get());
    struct Sample {
        const char *title, *description;
        Type type;
        Priority priority;
    };

    static Type RandomType() { return RandomSource().Pick(EnumValues<Type>()); }

    static std::shared_ptr<Message> Create(const Sample& sample, Moment now) {
        const auto message = std::make_shared<Message>();
        message->ID = NewId();
        message->Title = QString(sample.title);
        message->Description = QString(sample.description);
        message->Type = sample.type;
        message->Priority = sample.priority;
        message->ReadAt = message->CreatedAt = now;
        return message;
    }
    static std::shared_ptr<Message> Create(Type type, Priority priority, Moment now) {
        return Create({"Test message.", "This is a test message.", type, priority}, now);
    }
};

template <class Message>
QString TextOf(const Message& message) {
    return QString("ID: %1\nType: %2\nTitle: %3\nDesc: %4\nPriority: %5\nRead: %6\nReadAt: %7\nCreatedAt: %8\n")
        .arg(message.ID.Get(), EnumName(message.Type.Get()), message.Title.Get(), message.Description.Get(),
             EnumName(message.Priority.Get()), message.Read ? "True" : "False", ToIsoText(message.ReadAt),
             ToIsoText(message.CreatedAt));
}

}  // namespace

QString AssistantManagerMessage::ToString() const { return TextOf(*this); }

QString NewsFeedMessage::ToString() const {
    return TextOf(*this) + QString("PlayerID: %1\nClubId: %2\n").arg(PlayerID).arg(ClubID.Get());
}

void AssistantManagerStateData::Reset() {
    initialised = false;
    MessageBox::Reset();
}

std::shared_ptr<AssistantManagerMessage> AssistantManagerStateData::GetMessageByID(const QString& id) const {
    return lists::FirstWith(Messages, &AssistantManagerMessage::ID, id);
}

void AssistantManagerState::GenerateMessage(Moment now) {
    using enum AssistantManagerMessagePriority;
    data.AddMessageToTop(AssistantManagerDataGenerator::CreateRandomMessage(Medium, now));
}

void AssistantManagerState::GenerateSampleMessage(Moment now) {
    data.AddMessageToTop(AssistantManagerDataGenerator::CreateSampleMessage(now));
}

std::vector<std::shared_ptr<NewsFeedMessage>> NewsFeedState::GetNewsByType(NewsFeedMessageType type) const {
    auto news = GetNews();
    std::erase_if(news, [&](const auto& message) { return message->Type != type; });
    return news;
}

namespace AssistantManagerDataGenerator {

using Generate = Generator<AssistantManagerMessage>;

AssistantManagerMessageType GetRandomMessageType() { return Generate::RandomType(); }

std::shared_ptr<AssistantManagerMessage> CreateRandomMessage(AssistantManagerMessagePriority priority, Moment now) {
    return CreateRandomMessage(GetRandomMessageType(), priority, now);
}

std::shared_ptr<AssistantManagerMessage> CreateRandomMessage(AssistantManagerMessageType type,
                                                             AssistantManagerMessagePriority priority, Moment now) {
    return Generate::Create(type, priority, now);
}

std::shared_ptr<AssistantManagerMessage> CreateSampleMessage(Moment now) {
    using Type = AssistantManagerMessageType;
    using Priority = AssistantManagerMessagePriority;
    static constexpr Generate::Sample samples[] = {
        {"Work started on Facility.", "Go to facilities to speed up process.", Type::Facilities, Priority::Low},
        {"Player(s) retiring end of season.", "Make sure you find a suitable replacement.", Type::Squad, Priority::High},
        {"Player bought.", "Find your new player in your squad.", Type::Transfers, Priority::Medium},
    };
    return Generate::Create(RandomSource().Pick(samples), now);
}

}  // namespace AssistantManagerDataGenerator

namespace NewsFeedDataGenerator {

using Generate = Generator<NewsFeedMessage>;

NewsFeedMessageType GetRandomMessageType() { return Generate::RandomType(); }

std::shared_ptr<NewsFeedMessage> CreateRandomMessage(NewsFeedMessagePriority priority, Moment now) {
    return CreateRandomMessage(GetRandomMessageType(), priority, now);
}

std::shared_ptr<NewsFeedMessage> CreateRandomMessage(NewsFeedMessageType type, NewsFeedMessagePriority priority,
                                                     Moment now) {
    return Generate::Create(type, priority, now);
}

std::shared_ptr<NewsFeedMessage> CreateSampleMessage(Moment now) {
    using Type = NewsFeedMessageType;
    using Priority = NewsFeedMessagePriority;
    static constexpr Generate::Sample samples[] = {
        {"New leaders", "Aldermoor Rovers have climbed to the top of their league.", Type::Competitions, Priority::Low},
        {"On the market", "Dunmarsh Town have put Ivo Kestrel up for auction.", Type::Transfers, Priority::High},
        {"Room for more", "Fernhaven United have opened a new stand.", Type::Facilities, Priority::Low},
    };
    return Generate::Create(RandomSource().Pick(samples), now);
}

}  // namespace NewsFeedDataGenerator
