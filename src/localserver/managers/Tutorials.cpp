/*
 * Keeps one number per user, the step reached in the tour, and answers the calls that list, update
 * and reset it. Both changing calls go through Write and then ListTutorials, so the client gets
 * back the state as stored. A user without a row counts as step 0.
 */
#include "managers/Tutorials.h"

#include "MetaGame.h"

static constexpr char onboarding[] = "Onboarding";
static constexpr int steps = 4;  // the stages of the tour

static void Write(Call& call, const QString& id, int step) {
    if (id != onboarding) throw Refusal(404, "there is no such tutorial");
    call.world.db.Run("INSERT OR REPLACE INTO tutorials (user, step) VALUES (?, ?)", call.user, step);
}

static MetaGame::Tutorials ListTutorials(Call& call) {
    const int step = call.world.db.Value<int>("SELECT step FROM tutorials WHERE user = ?", call.user).value_or(0);
    // Step 0 is not_started, 1 to 3 are in_progress and 4 is completed.
    const char* state = step == 0 ? "not_started" : step < steps ? "in_progress" : "completed";
    return {{{onboarding, {onboarding, state, step}}}};
}

static MetaGame::Tutorials UpdateTutorial(Call& call, const MetaGame::TutorialUpdate& update) {
    // Steps out of range are pulled in rather than refused: 9 is stored as 4, -1 as 0.
    Write(call, update.Id, std::clamp(update.Step, 0, steps));
    return ListTutorials(call);
}

static MetaGame::Tutorials ResetTutorials(Call& call, const MetaGame::ByIds& tutorials) {
    for (const auto& id : tutorials.Ids) Write(call, id, 0);
    return ListTutorials(call);
}

void AddTutorials(Calls& calls) {
    calls.Table(
        "CREATE TABLE IF NOT EXISTS tutorials (user TEXT PRIMARY KEY REFERENCES users (id) ON DELETE CASCADE, "
        "step INTEGER NOT NULL)");
    calls.Add("POST /meta/tutorials/list", ListTutorials);
    calls.Add("POST /meta/tutorials/update", UpdateTutorial);
    calls.Add("POST /meta/tutorials/reset", ResetTutorials);
}
