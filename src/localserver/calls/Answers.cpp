/*
 * Creates the table in which AnswerOnce keeps one answer per user and item.
 */
#include "calls/Answers.h"

void AddAnswers(Calls& calls) {
    calls.Table(
        "CREATE TABLE IF NOT EXISTS purchases (user TEXT NOT NULL REFERENCES users (id) ON DELETE CASCADE, "
        "item TEXT NOT NULL, id TEXT NOT NULL, answer TEXT NOT NULL, PRIMARY KEY (user, item)) WITHOUT ROWID");
}
