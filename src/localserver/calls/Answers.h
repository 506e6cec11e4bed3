// Answers that may get lost on their way to the game, which then asks again.
#pragma once

#include "calls/Calls.h"

void AddAnswers(Calls& calls);

// Whoever asks again under the same id has paid, or has been paid, already. Only the last answer for each thing is
// kept.
template <class Answer>
auto AnswerOnce(Call& call, const QString& thing, const QString& requestId, const Answer& answer) {
    using Reply = decltype(answer());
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
