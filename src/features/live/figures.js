.pragma library

// A team's figures in the order in which the game counts them.
const names = [
    "goals", "shots", "on-target", "possession", "passes", "fouls", "yellow-cards", "red-cards", "corners", "tackles",
    "saves"
]

// One of them for both sides.
function both(sides, name) { return sides.map(side => side[names.indexOf(name)]) }
