/*
 * Stores each report as a new row with its sender and time; the reports go when their user's row
 * is deleted.
 */
#include "managers/Feedback.h"

static void Take(Call& call, const Wire::FeedbackReport& report) {
    call.world.db.Run("INSERT INTO feedback (user, time, report) VALUES (?, ?, ?)", call.user, call.world.now, report);
}

void AddFeedback(Calls& calls) {
    calls.Table(
        "CREATE TABLE IF NOT EXISTS feedback (user TEXT NOT NULL REFERENCES users (id) ON DELETE CASCADE, "
        "time INTEGER NOT NULL, report TEXT NOT NULL)");
    calls.Add("POST /feedback", Take);
}
