/*
 * Turns one inbox message into what a list row shows. Title, text, age and face are bindings, so
 * they follow the message while the row lives; icon, card level and whether a click leads anywhere
 * are worked out once, in the constructor. The row shares ownership of its message, and its age is
 * measured against a moment that is owned outside the row.
 */
#include "AssistantManagerMessageRow.h"

#include "RelativeTime.h"
#include "helpers/HelperTexts.h"
#include "notifications/NotificationClickHandler.h"

using Type = AssistantManagerMessageType;

namespace {

// The ID is looked up first, so a message about injuries gets "injury" whatever its type. An ID
// not in the first table falls back to the icon of its type, and a type not in the second one to
// "mail".
const char* IconOf(const AssistantManagerMessage& message) {
    static const QHash<QString, const char*> worries{{"Injured", "injury"},
                                                     {"Retiring", "clock"},
                                                     {"Contract", "contract"},
                                                     {"Fitness", "energy"},
                                                     {"Morale", "off"}};
    static const QHash<Type, const char*> icons{{Type::Facilities, "stadium"}, {Type::Finances, "cash"},
                                                {Type::Squad, "squad"},        {Type::Transfers, "transfer"},
                                                {Type::Achievement, "target"}, {Type::Match, "whistle"}};
    return worries.value(message.ID, icons.value(message.Type, "mail"));
}

}  // namespace

AssistantManagerMessageRow::AssistantManagerMessageRow(std::shared_ptr<AssistantManagerMessage> about,
                                                       const Reactive<Moment>& now, Looks& looks, ILocalizer& texts)
    : subject(std::move(about)) {
    const auto& message = *subject;
    title.setBinding([&] { return HelperStrings::PlainText(message.Title); });
    text.setBinding([&] { return HelperStrings::PlainText(message.Description); });
    age.setBinding([&] { return GetRelativeTime(texts, now.value() - message.CreatedAt.Get()); });
    icon = QString(IconOf(message));
    face.setBinding([&] {
        const auto player = looks.FindPlayer(message.playerID);
        return player ? QVariant(looks.Face(*player)) : QVariant::fromValue(nullptr);
    });
    const bool pinned = message.Priority == AssistantManagerMessagePriority::ForcedTop;
    // Whatever isn't pinned gets 0, even with the ID "Injured"; pinned, that ID gives 2 and the
    // others 1.
    level = pinned ? message.ID.Get() == "Injured" ? 2 : 1 : 0;
    leads = NotificationClickHandler::Leads(message);
}
