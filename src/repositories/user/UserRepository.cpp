/*
 * Keeps the records of the signed-in player and of other managers in the user state, and passes
 * their looks on to their clubs. Accounts asked for within one frame are gathered into a shared
 * lookup, sent as one request and written through Populate and PopulateUserState. Cosmetics have
 * their own requests, with a set of ids that stops a second one for the same user while the first
 * is running. Balances follow the wallet through a subscription made in the constructor.
 */
#include "user/UserRepository.h"

#include "ServerError.h"

UserRepository::UserRepository(IUserService& service, UserState& state, ClubState& clubs,
                               const InventoryState& inventory, IEconomySystem& economy, const Clock& clock,
                               MainLoop& loop)
    : service(service),
      state(state),
      clubs(clubs),
      inventory(inventory),
      economy(economy),
      clock(clock),
      loop(loop),
      wallet(economy.Changed.Subscribe([&economy, &state] {
          for (const auto& [currency, amount] : economy.GetWallet())
              state.GetCurrentUser()->AddCurrency(currency, amount);
      })) {}

std::shared_ptr<User> UserRepository::PopulateUserState(const ServerTypes::User& from) {
    // With true, the record is used here without a check for null; calls with false check first,
    // because they don't want a record made for an id that the state doesn't know.
    const auto user = state.GetUserById(from.userId, true);
    user->userId = from.userId;
    user->name = from.name;
    user->displayName = from.displayName;
    user->email = from.email;
    user->authID = from.authId;
    user->nationality = from.nationality;
    user->language = from.language;
    user->locale = from.locale;
    user->createTime = from.createTime;
    user->badgeId = from.badgeId;
    user->homeKitId = from.homeKitId;
    user->awayKitId = from.awayKitId;
    // Accounts don't tell what the signed-in player agreed to, nor what the others have bought.
    if (user == state.GetCurrentUser())
        user->premiumBattlePassOwner = from.premiumBattlePassOwner;
    else
        user->acceptedTerms = from.acceptedTerms;
    // An account on the server means a person. LookUp sets the opposite for ids that an answer
    // leaves out.
    user->isBot = false;
    user->lastLoaded = clock.Now();
    return user;
}

Task<std::optional<QString>> UserRepository::SaveUsername(QString userId, QString username, QString displayName,
                                                          QString avatarUrl, QString langTag, QString location,
                                                          QString timezone) {
    // Lives until the coroutine ends, so it spans the request and is also released when that
    // throws.
    const SavingNow saving(state.GetData());
    const auto reply =
        co_await service.SaveUsername(userId, username, displayName, avatarUrl, langTag, location, timezone);
    // The local name changes after the server's "ok", so a refused name doesn't show up here. No
    // reply at all is logged as a lost connection and handed back as nothing.
    if (reply == "ok")
        state.GetCurrentUser()->name = username;
    else
        Log.Error(reply.value_or("the game server can't be reached"));
    co_return reply;
}

// The server goes first: if it fails, the error is passed on and the local data stays, so the
// player can try again.
Task<> UserRepository::Delete() {
    try {
        co_await service.Delete();
    } catch (const std::exception& error) {
        Log.Error(error.what());
        throw;
    }
    state.GetData().ClearAllButAuthAndID();
    Log.Info("User deleted via API, and locally.");
}

Task<> UserRepository::WipeCurrentUser() {
    clubs.ResetData();
    state.GetData().ClearAll();
    co_return;
}

// Joins the lookup that is being gathered or starts one. An id asked for twice is sent once, and
// both callers get the same record. With 250 different ids in one frame, the hundredth closes the
// first lookup and the next id opens another, which gives requests of 100, 100 and 50.
Task<std::shared_ptr<User>> UserRepository::GetUserFromGameServer(QString userID) {
    static constexpr int mostInOneRequest = 100;
    if (userID.isEmpty()) throw std::invalid_argument("no user has an empty id");
    if (!nextLookup) {
        nextLookup = std::make_shared<Lookup>();
        nextLookup->request = LookUp(nextLookup);
    }
    // A copy of its own, because nextLookup is let go when the lookup is full or the frame ends,
    // while this caller still waits for the answer.
    const auto lookup = nextLookup;
    if (!std::ranges::count(lookup->ids, userID)) lookup->ids.push_back(userID);
    if (lookup->ids.size() == mostInOneRequest) nextLookup.reset();
    co_await *lookup->request;
    // An id that the answer left out gives a null record, and so does a request that failed with a
    // ServerError.
    co_return lookup->found.value(userID);
}

Task<> UserRepository::LookUp(std::shared_ptr<Lookup> lookup) {
    // Waiting here lets the other callers of this frame add their ids before the list is sent.
    co_await loop.EndOfFrame();
    // A full lookup has already been let go, and nextLookup may by now be a later one that still
    // gathers ids; that one must stay.
    if (nextLookup == lookup) nextLookup.reset();
    std::optional<Wire::Users> accounts;
    try {
        accounts = co_await service.GetUsersFromGameServer(lookup->ids);
    } catch (const ServerError&) {
        // The service has logged it.
    }
    if (!accounts) co_return;
    for (const auto& account : accounts->List) lookup->found.insert(account.Id, Populate(account));
    // Only this answer makes a club the computer's: a lost request says nothing about its manager.
    for (const auto& id : lookup->ids)
        if (const auto user = state.GetUserById(id, false); user && !lookup->found.contains(id)) user->isBot = true;
}

// Unreadable looks don't cost the player his account: chosen keeps its defaults, the error is
// logged and the rest is filled in as usual.
std::shared_ptr<User> UserRepository::Populate(const Wire::User& account) {
    ServerTypes::UserMetaData chosen;
    try {
        if (!account.Metadata.isEmpty()) chosen = FromJsonText<ServerTypes::UserMetaData>(account.Metadata.toUtf8());
    } catch (const JsonError& error) {
        Log.Error(QString("Error: the looks of user %1 can't be read: %2").arg(account.Id, error.what()));
    }
    ServerTypes::User from;
    from.userId = from.authId = account.Id;
    from.name = account.Username;
    from.displayName = account.DisplayName;
    from.createTime = account.CreateTime;
    from.language = account.LangTag;
    from.badgeId = chosen.badgeId;
    from.homeKitId = chosen.homeKitId;
    from.awayKitId = chosen.awayKitId;
    from.premiumBattlePassOwner = chosen.premiumBattlePass;
    clubs.UpdateClubCosmetics(account.Id, chosen.clubName, account.Username, chosen.badgeId, chosen.homeKitId,
                              chosen.awayKitId);
    return PopulateUserState(from);
}

Task<> UserRepository::SetUserCosmetics(QString userId, QString homeKitId, QString awayKitId, QString badgeId) {
    const QString reply = co_await service.SetUserCosmetics(homeKitId, awayKitId, badgeId);
    // Changes the local records just for the signed-in player and after a "success"; another reply
    // ends here without an error.
    if (reply != "success" || userId != state.GetUserId()) co_return;
    const auto user = state.GetCurrentUser();
    const auto club = clubs.GetClubByUserID(userId);
    // Sets the same choice on the user and on his club, so the two don't drift apart. Given just a
    // badge id, it changes both badges and leaves the kits alone. The club may be missing.
    const auto choose = [&](const QString& id, Reactive<QString> User::* his, Reactive<QString> ClubData::* its) {
        if (id.isEmpty()) return;
        (*user).*his = id;
        if (club) (*club).*its = id;
    };
    choose(homeKitId, &User::homeKitId, &ClubData::HomeKitId);
    choose(awayKitId, &User::awayKitId, &ClubData::AwayKitId);
    choose(badgeId, &User::badgeId, &ClubData::BadgeId);
}

// Whoever asks for what is on its way already sees it through the user's record.
Task<> UserRepository::GetUserCosmetics(QString userId) {
    const QString id = userId.isEmpty() ? state.GetUserId() : userId;
    if (cosmeticRequests.contains(id)) co_return;
    // The record must exist before the request: LoadCosmetics writes to a record that is already
    // there, and those who come in the meantime watch it.
    state.GetUserById(id, true);
    cosmeticRequests.insert(id);
    // The failure is held back until the id is out of the set. Left in it, the id would make later
    // calls return at once and its cosmetics could no longer be loaded.
    std::exception_ptr failure;
    try {
        co_await LoadCosmetics(id);
    } catch (...) {
        failure = std::current_exception();
    }
    cosmeticRequests.remove(id);
    Log.Debug("[UserRepository.GetUserCosmetics] Removed " + id + " from requests after getting cosmetics.");
    if (failure) std::rethrow_exception(failure);
}

Task<> UserRepository::LoadCosmetics(QString userId) {
    const auto reply = co_await service.GetUserCosmetics(userId);
    if (!reply || !reply->metadata) throw std::runtime_error("the server sent no cosmetics");
    // Looked up after the wait, since the state may have been cleared in the meantime; then there
    // is nothing left to fill.
    const auto user = state.GetUserById(userId, false);
    if (!user) co_return;
    user->homeKitId = reply->metadata->homeKitId;
    user->awayKitId = reply->metadata->awayKitId;
    user->badgeId = reply->metadata->badgeId;
}

// A club without a person behind it gets "Badge1", and so does a badge that the inventory doesn't
// find. The club's id doubles as its manager's user id. When a request for him is already on its
// way, the badge known at that moment is used.
Task<QString> UserRepository::GetBadgeSpriteName(std::shared_ptr<ClubData> clubData) {
    if (!clubData || clubData->IsBot) co_return "Badge1";
    const QString id = clubData->ClubID;
    co_await GetUserCosmetics(id);
    const auto badge = inventory.GetItemFromUsersInventoryById(state.GetUserById(id, true)->badgeId);
    co_return badge ? badge->spriteName.Get() : "Badge1";
}

// Not a coroutine: the answer is noted at once, and the service's own task goes back to the
// caller, who learns of a failure by awaiting it.
Task<> UserRepository::SaveTermsAndConditions(bool acceptedTerms, QString advertisingId, bool marketingAccepted) {
    state.GetCurrentUser()->acceptedTerms = acceptedTerms;
    return service.SaveTermsAndConditions(acceptedTerms, advertisingId, marketingAccepted);
}

// The wallet's news set the balances.
Task<> UserRepository::Grant(Task<> gift) {
    // The wallet is read after the gift has arrived, so the new balance includes it. A gift that
    // fails skips the refresh.
    co_await std::move(gift);
    co_await economy.RefreshWallet();
}
