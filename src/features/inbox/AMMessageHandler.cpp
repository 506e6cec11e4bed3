/*
 * Writes the assistant manager's messages, from two sources. Notifications and game events become
 * single messages as they arrive, through Tell, TellOfAuction or the mapper. The state of the
 * squad is watched by a binding, worrying, and WriteWorries turns it into one standing message for
 * each kind of worry, which is amended as players come and go. Start sets all of this going and
 * Dispose ends it; the preferences remember between starts who was named and since when.
 */
#include "AMMessageHandler.h"

#include "ServerMarket.h"
#include "clubs/ClubData.h"
#include "log.h"
#include "one_at_a_time.h"
#include "parameters/ModalParams.h"

using Type = AssistantManagerMessageType;
using UIConstants::ModalViewID;
using UIConstants::ScreenViewID;

namespace {

constexpr int soon = 10;       // days
constexpr float little = 30;   // of fitness or morale
constexpr int mostNames = 10;  // in one message

bool ContractEnds(const ::Player& player, Moment by) {
    // A player without an end of contract never counts, while one whose contract has already ended
    // does.
    const Moment end = player.GetContractEnd();
    return end != noMoment && end <= by;
}

}  // namespace

// The id names the standing message and is part of the key in the preferences, so changing it
// loses what was remembered. The key is the middle of the names of the texts.
struct AMMessageHandler::Worry {
    const char *id, *key;
    bool (*isTrue)(const ::Player& player, Moment soon);
};

// The position in this table is also the index into the lists of LookAtTheSquad and into named, so
// all three must keep the same order.
const AMMessageHandler::Worry AMMessageHandler::worries[] = {
    {"Injured", "injured-players", [](const ::Player& player, Moment) { return player.IsInjured(); }},
    {"Retiring", "retiring-players", [](const ::Player& player, Moment by) { return player.IsRetiring(by); }},
    {"Contract", "contract-expiring", ContractEnds},
    {"Fitness", "low-fitness", [](const ::Player& player, Moment) { return player.GetFitness() <= little; }},
    {"Morale", "low-morale", [](const ::Player& player, Moment) { return player.GetMorale() <= little; }},
};

AMMessageHandler::AMMessageHandler(AssistantManagerState& inbox, AssistantManagerDataMapper& mapper,
                                   const PlayerState& players, const AuctionState& auctions, ClubState& clubs,
                                   const UserState& user, const MonetaryFormatter& money, ILocalizer& texts,
                                   const AMMessageSources& sources, Preferences& preferences, MainLoop& loop,
                                   const Clock& clock)
    : inbox(inbox.GetData()),
      mapper(mapper),
      players(players),
      auctions(auctions),
      clubs(clubs),
      user(user),
      money(money),
      texts(texts),
      sources(sources),
      preferences(preferences),
      loop(loop),
      clock(clock) {}

void AMMessageHandler::Start() {
    listening += sources.notifications.Subscribe([this](const auto& message) { DetermineNotification(message); });
    listening += sources.generic.Subscribe([this](const auto& said) { Tell(said.Title, said.Message, Type::Generic); });
    listening += sources.matchStarting.Subscribe([this](const auto&) {
        Tell(texts.LocalizeAsync("assistant-manager-match-starting-title"),
             texts.LocalizeAsync("assistant-manager-match-starting-message"), Type::Match);
    });
    listening += sources.objectiveCompleted.Subscribe([this](const auto& done) {
        mapper.ConstructMessage({.title = done.Title,
                                 .description = done.Message,
                                 .creationTime = clock.Now(),
                                 .type = Type::Achievement,
                                 .screen = done.IsAchievement ? ScreenViewID::ClubProfileScreen : ScreenViewID::None});
    });
    // Bound before the subscription below, which reports each change of the result.
    worrying.setBinding([this] { return LookAtTheSquad(); });
    listening += worrying.Subscribe([this](const auto&) { WriteWorries().Detach(); });
    // The inbox comes without them whenever it is filled anew.
    listening += inbox.initialised.Subscribe([this](bool filled) {
        if (filled) WriteWorries().Detach();
    });
}

void AMMessageHandler::Dispose() {
    // The subscriptions go first: otherwise emptying worrying would set off WriteWorries, which
    // takes an empty list as a reason to delete messages and memory.
    listening.Dispose();
    worrying = std::vector<Players>();
    StopTasks();
}

std::vector<AMMessageHandler::Players> AMMessageHandler::LookAtTheSquad() const {
    // Has one list for each worry even when the club isn't known, which WriteWorries relies on
    // when it uses the same index for both.
    std::vector<Players> found(std::size(worries));
    const auto club = clubs.GetClubByID(user.GetUserId());
    if (!club) return found;
    const Moment by = clock.In(soon);
    for (const int id : club->AllPlayers) {
        const auto* known = players.GetData().Players.Find(id);
        // A player whose data isn't there yet is passed over. One who is known may land in several
        // lists, for instance injured and low in morale.
        if (!known) continue;
        for (std::size_t i = 0; i < found.size(); ++i)
            if (worries[i].isTrue(**known, by)) found[i].emplace_back(id, (*known)->Surname.Get());
    }
    return found;
}

// Once for all that changes within a frame: after a match that is the whole squad.
Task<> AMMessageHandler::WriteWorries() {
    // A call during the wait can return at once, because the one that is waiting reads worrying
    // only after the frame has ended and so sees the later changes as well.
    if (writing) co_return;
    const Raised flag(writing);
    co_await loop.EndOfFrame();
    // Nothing is lost by leaving here: the subscription to initialised calls again once the inbox
    // is filled.
    if (!inbox.initialised) co_return;
    const auto& now = worrying.value();
    named.resize(now.size());
    for (std::size_t i = 0; i < now.size(); ++i) {
        // Those who are still concerned keep their places and new ones join at the end, so the
        // text doesn't reshuffle: A, B, C followed by C, D, A gives A, C, D.
        std::erase_if(named[i], [&](const Player& player) { return !std::ranges::count(now[i], player); });
        for (const auto& player : now[i])
            if (!std::ranges::count(named[i], player)) named[i].push_back(player);
        Write(worries[i], named[i]);
    }
}

void AMMessageHandler::Write(const Worry& worry, const Players& players) {
    const auto standing = inbox.GetMessageByID(worry.id);
    const QString about = QString("worry-%1-%2").arg(worry.id, user.GetUserId());
    if (players.empty()) {
        // Forgets the time and the names as well, so that the same worry counts as news when it
        // returns.
        preferences.Delete(about);
        if (standing) inbox.RemoveMessage(standing);
        return;
    }
    // Each scene and each start fill the inbox anew. That is no news, unless somebody has joined those she has told of:
    // this device remembers since when they are all there, and who.
    const QStringList told = preferences.GetText(about).split(' ');
    // The stored text is a time followed by player IDs, parted by spaces. From "500 7 9", players
    // 7 and 12 give the present time with "7 12", as 12 is new; player 7 alone gives "500 7",
    // since leaving is no news. An empty text still splits into one empty part, so told[0] exists,
    // and each player then counts as new.
    QStringList names, now{told[0]};
    for (const auto& [id, surname] : players) {
        names << surname;
        now << QString::number(id);
        if (!told.mid(1).contains(now.last())) now[0] = QString::number(clock.Now().time_since_epoch().count());
    }
    preferences.Set(about, now.join(' '));
    // Of 12 names the first 10 are written and the closing dots stand for the rest.
    const bool all = names.size() <= mostNames;
    const QString key = QString("assistant-manager-generic-") + worry.key;
    const QString text =
        texts.LocalizeAsync(key + "-message") + "\n(" + names.mid(0, mostNames).join(", ") + (all ? ")." : "...).");
    const Moment since(Span(now[0].toLongLong()));
    // The message that is there is changed in place, so its other fields stay as they are.
    if (standing) {
        standing->Description = text;
        standing->CreatedAt = since;  // or it would be news with the next start to who has read it
    } else {
        mapper.ConstructMessage({.id = worry.id,
                                 .title = texts.LocalizeAsync(key + "-title"),
                                 .description = text,
                                 .creationTime = since,
                                 .type = Type::Squad,
                                 .priority = AssistantManagerMessagePriority::ForcedTop});
    }
}

void AMMessageHandler::Tell(const QString& title, const QString& text, Type type) {
    mapper.ConstructMessage({.title = title, .description = text, .creationTime = clock.Now(), .type = type});
}

void AMMessageHandler::DetermineNotification(const NotificationMessage& notification) {
    // The codes handled here get texts of their own, and all others are left to the mapper.
    switch (notification.Code) {
        case 201:
        case 202:
        case 204:
            return TellOfAuction(notification);
        case 205:
            return Tell(TitleOf(notification), texts.LocalizeAsync("assistant-manager-player-listed"), Type::Transfers);
        default:
            mapper.Populate(notification).Detach();
    }
}

// The server's own words, unless it names a text that stands in the player's language.
QString AMMessageHandler::TitleOf(const NotificationMessage& notification) const {
    const bool isKey = notification.Subject.startsWith("assistant-manager-");
    return isKey ? texts.LocalizeAsync(notification.Subject) : notification.Subject;
}

void AMMessageHandler::TellOfAuction(const NotificationMessage& notification) {
    ServerTypes::AuctionNotification news;
    try {
        news = FromJsonText<ServerTypes::AuctionNotification>(notification.Content.toUtf8());
    } catch (const JsonError& error) {
        return Log.Error(QString("News of an auction can't be read: %1").arg(error.what()));
    }
    const auto listing = auctions.GetListingByID(news.ListingID);
    // If the listing isn't known the player is 0, and a won auction is then told without a profile
    // to open.
    AssistantManagerNote note{.title = TitleOf(notification),
                              .description = {},
                              .playerID = listing ? listing->PlayerId() : 0,
                              .creationTime = clock.Now()};
    if (notification.Code == 204) {
        note.description = texts.LocalizeAsync("assistant-manager-auction-won");
        if (note.playerID > 0) {
            note.modal = ModalViewID::PlayerProfileModal;
            note.screenData = note.playerID;
        }
    } else if (news.Bid && !(listing && listing->IsWatched)) {  // he sees it, and the note would cover the answer
        note.description = texts.LocalizeAsync("assistant-manager-current-bid", "Amount",
                                               money.GetValueText(static_cast<double>(news.Bid->BidValue)));
        note.screen = ScreenViewID::TransfersScreen;
        note.screenData = TransfersScreenParams{UIConstants::TabViewID::TransfersScreen_Auction};
    } else {
        // A bid on a watched listing, or news without a bid, writes no message. A listing that
        // isn't known counts as not watched.
        return;
    }
    mapper.ConstructMessage(note);
}
