// Tables: they follow from the results alone.
#pragma once

#include <QString>
#include <vector>

struct Result {
    int home, away;  // clubs
    int homeGoals, awayGoals;
};

struct Standing {
    int club;
    int won = 0, drawn = 0, lost = 0, scored = 0, conceded = 0;
    QString form{};  // the last five games, W, D or L, the latest at the end

    int Played() const { return won + drawn + lost; }
    int Points() const { return 3 * won + drawn; }
    void Count(int scoredNow, int concededNow);
};

// The best first; who is equal in everything stays in the order given.
std::vector<Standing> Rank(const std::vector<int>& clubs, const std::vector<Result>& results);
// What a club did in the results.
Standing StandingOf(int club, const std::vector<Result>& results);
// Always five letters: "-" for games to come.
QString FormText(const Standing& standing);
