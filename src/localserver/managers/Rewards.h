// What players are paid for something: money, boosts and items.
#pragma once

#include "MetaGame.h"
#include "calls/Calls.h"

// The game has a type of this name too, and one program may hold both.
inline namespace LocalWorld {
struct Prize {
    OrderedMap<QString, qint64> currencies;
    std::vector<QString> items = {};
};
}  // namespace LocalWorld

MetaGame::AvailableRewards Offer(const Prize& prize);
// Whoever never got the answer asks again under the same id, and has been paid or has paid already. Only the last
// answer for each thing is kept.
template <class Reply>
Reply AnswerOnce(Call& call, const QString& thing, const QString& requestId, const std::function<Reply()>& answer) {
    auto& db = call.world.db;
    if (const auto known = db.Value<Reply>("SELECT answer FROM purchases WHERE user = ? AND item = ? AND id = ?",
                                           call.user, thing, requestId))
        return *known;
    const Reply reply = answer();
    if (!requestId.isEmpty())
        db.Run("INSERT OR REPLACE INTO purchases (user, item, id, answer) VALUES (?, ?, ?, ?)", call.user, thing,
               requestId, reply);
    return reply;
}

MetaGame::Reward Granted(const Prize& prize);  // what the player is told of it
MetaGame::Reward Give(World& world, const QString& user, const Prize& prize);
