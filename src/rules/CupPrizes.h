// What the winner of a knock-out match is paid, by the game's server and in its words.
#pragma once

// Each round pays more than the last, and clubs of higher divisions earn more. Both count from 1, which is the highest
// division.
constexpr int CupPrize(int round, int division) { return 40'000 * round * (11 - division); }
