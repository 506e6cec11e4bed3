// The rules of single messages, and of the two boxes that hold them.
#include "core/lists.h"
#include "inbox/AssistantManagerState.h"
#include "inbox/NewsFeedState.h"

// Uses only fields from BoxMessage, so it serves both kinds of message.
template <class Message>
static QString TextOf(const Message& message) {
    // All values go in with one call to arg, which replaces the markers in a single pass. A title
    // that contains "%1" therefore comes out unchanged.
    return QString("ID: %1\nType: %2\nTitle: %3\nDesc: %4\nPriority: %5\nRead: %6\nReadAt: %7\nCreatedAt: %8\n")
        .arg(message.ID.Get(), EnumName(message.Type.Get()), message.Title.Get(), message.Description.Get(),
             EnumName(message.Priority.Get()), message.Read ? "True" : "False", ToIsoText(message.ReadAt),
             ToIsoText(message.CreatedAt));
}

QString AssistantManagerMessage::ToString() const { return TextOf(*this); }

QString NewsFeedMessage::ToString() const {
    return TextOf(*this) + QString("PlayerID: %1\nClubId: %2\n").arg(PlayerID.Get()).arg(ClubID.Get());
}

// The flag is lowered first, so observers woken by the falling counters already find the box not
// loaded.
void AssistantManagerStateData::Reset() {
    initialised = false;
    MessageBox::Reset();
}

// Null if no message has this id, which is what ContainsMessageWithID tests for.
std::shared_ptr<AssistantManagerMessage> AssistantManagerStateData::GetMessageByID(const QString& id) const {
    return lists::FirstWith(Messages, &AssistantManagerMessage::ID, id);
}

void AssistantManagerState::GenerateMessage(Moment now) {
    data.AddMessageToTop(
        AssistantManagerDataGenerator::CreateRandomMessage(AssistantManagerMessagePriority::Medium, now));
}

void AssistantManagerState::GenerateSampleMessage(Moment now) {
    data.AddMessageToTop(AssistantManagerDataGenerator::CreateSampleMessage(now));
}

std::vector<std::shared_ptr<NewsFeedMessage>> NewsFeedState::GetNewsByType(NewsFeedMessageType type) const {
    // A copy, so the erasing leaves the state's list alone. The messages themselves are still
    // shared with it.
    auto news = GetNews();
    std::erase_if(news, [&](const auto& message) { return message->Type != type; });
    return news;
}
