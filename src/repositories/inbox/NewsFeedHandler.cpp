/*
 * Takes live news from the event stream into the feed, and later puts real names in place of the
 * placeholders that the mapper left in the texts. News of a new manager also renews the league's
 * table, fixtures and cups. FindNewManagers finds such changes without news, by comparing the
 * table with the known fixtures. Resolving runs once per message at a time, and its callers share
 * the task.
 */
#include "inbox/NewsFeedHandler.h"

namespace {

// The optional tells an event without news from one with it; PopulateNewsItem throws for the
// former.
struct NewsFeedEvent {
    std::optional<ServerTypes::NewsItem> message;
    template <class V> void Fields(V& v) { v("message", message); }
};

void Replace(NewsFeedMessage& message, const char* placeholder, const QString& name) {
    for (auto* text : {&message.Title, &message.Description})
        *text = QString(text->Get()).replace(placeholder, Embedded(name));
}

}  // namespace

void NewsFeedHandler::Subscribe() {
    // A second subscription would put every piece of news into the feed twice.
    if (subscription) return;
    subscription = stream.Subscribe([this](const StreamEvent& event) {
        if (event.IsNewsFeedEvent()) PopulateNewsItem(event.State).Detach();
    });
}

// A task, so that what can't be read goes to the log and nobody else misses the event.
Task<> NewsFeedHandler::PopulateNewsItem(QString payload) {
    const auto event = FromJsonText<NewsFeedEvent>(payload.toUtf8());
    if (!event.message) throw std::runtime_error("there is no news in the event");
    const auto message = mapper.Populate(*event.message);
    if (!message) co_return;
    feed.GetData().AddMessageToTop(message);
    // The mapper sets a user id for new managers alone, so transfers end here without reloading
    // anything.
    if (!message->UserID.Get().isEmpty()) co_await RenewCompetitions();
}

// The table that the game knows may have been renewed since, as after each match in the league.
Task<bool> NewsFeedHandler::FindNewManagers() {
    const auto own = clubs.GetClubByID(users.GetUserId());
    if (!own) co_return false;
    const auto table = co_await leagues.GetLeagueStandings(own->competitions.DomesticLeague.LeagueID);
    // A club in the table without a single known match must be new. With A, B, C and D in the
    // table and matches of A, B, C and X, D fails the test and everything is renewed. An empty
    // table passes and yields false.
    const auto plays = [matches = fixtures.GetAllFixtures()](const auto& row) {
        return std::ranges::any_of(matches, [&](const auto& match) { return match->HasClub(row->ClubID); });
    };
    if (!table || std::ranges::all_of(*table, plays)) co_return false;
    co_await RenewCompetitions();
    co_return true;
}

// A club has its manager's id. Under the old one the tables and the matches to come lead to nobody.
Task<> NewsFeedHandler::RenewCompetitions() {
    const auto own = clubs.GetClubByID(users.GetUserId());
    if (!own) co_return;
    const auto& competitions = own->competitions;
    const int league = competitions.DomesticLeague.LeagueID;
    co_await leagues.GetLeagueStandings(league);
    co_await leagues.GetLeagueFixtures(league, false);
    // A cup id of zero means that the club plays in none, and the request is left out. The same
    // goes for the champions cup below.
    if (const int cup = competitions.DomesticCup.CupID) co_await tournaments.GetCupLadder(cup);
    const auto [champions, knockout] = competitions.GetShownChampionsCup();
    if (champions) co_await tournaments.GetChampionsCupLadder(champions, knockout);
}

Task<> NewsFeedHandler::ResolveNewsFeedMessage(std::shared_ptr<NewsFeedMessage> message) {
    // Finished tasks go first, failed ones included. A message whose names couldn't be loaded
    // therefore gets a new attempt instead of the old failure.
    std::erase_if(resolving, [](const auto& entry) { return entry.second.IsDone(); });
    if (const auto running = resolving.find(message); running != resolving.end()) return running->second;
    return resolving.emplace(message, FillInNames(message)).first->second;
}

Task<> NewsFeedHandler::FillInNames(std::shared_ptr<NewsFeedMessage> message) {
    if (message->Resolved) co_return;
    const auto names = [&](const char* placeholder) {
        return message->Title.Get().contains(placeholder) || message->Description.Get().contains(placeholder);
    };
    // Each placeholder is looked for again just before its turn. If a later name fails, those
    // already filled in are gone from the text, and the next attempt asks for the missing ones
    // alone.
    if (names("$PLAYERNAME$")) Replace(*message, "$PLAYERNAME$", co_await NameOfPlayer(message->PlayerID));
    if (names("$CLUBNAME$")) Replace(*message, "$CLUBNAME$", co_await NameOfClub(message->ClubID));
    if (names("$USERNAME$")) Replace(*message, "$USERNAME$", co_await NameOfUser(message->UserID, message->ClubID));
    // Reached when no name failed, so a failure leaves the message open for another attempt.
    message->Resolved = true;
}

// He is loaded in any case: his club has just changed.
Task<QString> NewsFeedHandler::NameOfPlayer(int id) {
    const auto known = players.GetPlayerByID(id);
    const auto loaded = co_await playerRepository.GetPlayer(id, "vanilla", false);
    // Either source will do: a player known before still gives his name when the load yields
    // nothing.
    if (!known && !loaded) throw std::runtime_error("the player in the news can't be loaded");
    co_return (known ? known : loaded)->GetFullName();
}

Task<QString> NewsFeedHandler::NameOfClub(QString id) {
    const QString known = clubs.GetName(id);
    if (!known.isEmpty()) co_return known;
    co_return co_await clubRepository.GetName(id);
}

Task<QString> NewsFeedHandler::NameOfUser(QString id, QString clubId) {
    const auto user = users.GetUserById(id, true);
    // A user whose name isn't known yet has an empty one; then the club is asked for its manager's
    // name.
    if (!user->name.Get().isEmpty()) co_return user->name;
    co_return co_await clubRepository.GetManagerName(clubId);
}
