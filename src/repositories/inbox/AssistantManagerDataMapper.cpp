/*
 * Turns a transfer notification from the server into a message in the assistant manager's inbox.
 * Populate filters by code, reads the content, waits for the player and passes a note to
 * ConstructMessage, which copies it into a message and adds it to the state. Other callers can
 * hand ConstructMessage a note of their own.
 */
#include "inbox/AssistantManagerDataMapper.h"

#include "ServerMarket.h"
#include "players/Player.h"

Task<> AssistantManagerDataMapper::Populate(NotificationMessage notification) {
    // Both ends count: 301 and 304 pass, 300 and 305 end here before their content is parsed.
    if (notification.Code < 301 || notification.Code > 304) co_return;
    const auto content = FromJsonText<ServerTypes::TransferNotification>(notification.Content.toUtf8());
    // A time that can't be read throws here, before the player is asked for, and no message is
    // made.
    const Moment created = ParseMoment(notification.CreateTime).value();
    const QString wordingKey = wording.GetMessage(notification.Code, content.PlayerID, ToUnixSeconds(created));
    const auto player = co_await players.FindPlayer(content.PlayerID);
    // Without the player there is no surname for the text, so the notification is dropped quietly.
    if (!player) co_return;
    // The inbox takes it once, told or kept.
    ConstructMessage({.id = notification.Id.isEmpty() ? NewId() : notification.Id,
                      .title = texts.LocalizeAsync(wording.GetTitle(notification.Code)),
                      .description = texts.LocalizeAsync(
                          wordingKey, {{"PlayerName", player->Surname.Get()},
                                       {"Amount", money.GetValueText(static_cast<double>(content.Value))}}),
                      .playerID = content.PlayerID,
                      .creationTime = created,
                      .modal = UIConstants::ModalViewID::PlayerProfileModal,
                      .screenData = content.PlayerID});
}

void AssistantManagerDataMapper::ConstructMessage(const AssistantManagerNote& note) {
    auto message = std::make_shared<AssistantManagerMessage>();
    message->ID = note.id;
    message->Title = note.title;
    message->Description = note.description;
    message->Type = note.type;
    message->NavigatesToScreenID = note.screen;
    message->NavigatesToModalID = note.modal;
    message->screenData = note.screenData;
    message->Priority = note.priority;
    message->ReadAt = clock.Now();
    message->CreatedAt = note.creationTime;
    message->playerID = note.playerID;
    state.GetData().AddMessage(message);
}
