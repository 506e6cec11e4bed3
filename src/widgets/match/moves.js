.pragma library
// The moves that the commentary speaks of: where somebody had the ball, ending with the ball itself, seen by a side that
// plays from left to right. In midfield they keep clear of the lower edge, where the possession stands.
const moves = {
    "left-wing": [[0.22, 0.3], [0.46, 0.3], [0.78, 0.16], [0.88, 0.48]],
    "right-wing": [[0.24, 0.72], [0.5, 0.7], [0.8, 0.84], [0.88, 0.52]],
    "through": [[0.3, 0.5], [0.52, 0.4], [0.74, 0.56], [0.9, 0.5]],
    "counter": [[0.12, 0.5], [0.34, 0.3], [0.7, 0.38], [0.88, 0.46]],
    "corner": [[0.98, 0.04], [0.9, 0.42], [0.96, 0.5]],
    "long-shot": [[0.4, 0.6], [0.64, 0.5], [0.96, 0.46]],
    "penalty": [[0.82, 0.5], [0.89, 0.5]],
    "in": [[0.86, 0.5], [0.98, 0.5]],
    "keeper": [[0.84, 0.5], [0.95, 0.44]]
}

// "away-corner" runs the other way.
function steps(clip) {
    const away = isAway(clip)
    return (moves[clip.replace(/^(home|away)-/, "")] || []).map(s => away ? [1 - s[0], 1 - s[1]] : s)
}
function isAway(clip) { return clip.startsWith("away-") }
