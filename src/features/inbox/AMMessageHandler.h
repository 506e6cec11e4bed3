// What the assistant manager writes to the inbox. About each of her worries with the squad there is one standing
// message, which names the players and goes when the last of them is well; whatever happens to the club is told once.
#pragma once

#include "clubs/ClubState.h"
#include "inbox/AssistantManagerDataMapper.h"
#include "main_loop.h"
#include "market/AuctionState.h"
#include "messages/ClubMessages.h"
#include "players/PlayerState.h"
#include "preferences.h"
#include "user/UserState.h"

// Who tells her what.
struct AMMessageSources {
    const Broker<NotificationMessage>& notifications;
    const Broker<AMGenericMessage>& generic;
    const Broker<UsersClubMatchStarting>& matchStarting;
    const Broker<ObjectiveCompletedEvent>& objectiveCompleted;
};

class AMMessageHandler : public TaskOwner {
public:
    AMMessageHandler(AssistantManagerState& inbox, AssistantManagerDataMapper& mapper, const PlayerState& players,
                     const AuctionState& auctions, ClubState& clubs, const UserState& user,
                     const MonetaryFormatter& money, ILocalizer& texts, const AMMessageSources& sources,
                     Preferences& preferences, MainLoop& loop, const Clock& clock);

    void Start();
    void Dispose();

private:
    struct Worry;
    using Player = std::pair<int, QString>;  // his id and surname
    using Players = std::vector<Player>;
    static const Worry worries[];

    std::vector<Players> LookAtTheSquad() const;
    Task<> WriteWorries();
    void Write(const Worry& worry, const Players& players);
    void Tell(const QString& title, const QString& text, AssistantManagerMessageType type);
    void DetermineNotification(const NotificationMessage& notification);
    QString TitleOf(const NotificationMessage& notification) const;
    void TellOfAuction(const NotificationMessage& notification);

    AssistantManagerStateData& inbox;
    AssistantManagerDataMapper& mapper;
    const PlayerState& players;
    const AuctionState& auctions;
    ClubState& clubs;
    const UserState& user;
    const MonetaryFormatter& money;
    ILocalizer& texts;
    const AMMessageSources& sources;
    Preferences& preferences;
    MainLoop& loop;
    const Clock& clock;
    Reactive<std::vector<Players>> worrying;  // for each worry
    std::vector<Players> named;               // the same, in the order in which they began to worry her
    Reactive<bool> writing;
    Subscriptions listening;
};
