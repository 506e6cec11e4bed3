.pragma library

// How the parts of the facilities look on the grounds: the sign on the roof, and the roof.
const houses = {
    Attacking_Training_Ground: ["target", "arch"],
    Midfield_Training_Ground: ["tactics", "arch"],
    Defensive_Training_Ground: ["flag", "arch"],
    Physical_Training_Ground: ["training", "saw"],
    Training_Capacity: ["squad", "gable"],
    Merchandise: ["shirt", "flat"],
    Hospitality: ["ticket", "gable"],
    TV_Revenue: ["play", "flat"],
    Sponsorship: ["cash", "flat"],
    Scouting_Assignment: ["calendar", "flat"],
    Scouting_Criteria: ["search", "arch"],
    Injury_Treatment: ["aid", "flat"],
    Injury_Prevention: ["injury", "gable"],
    Conditioning: ["energy", "arch"]
}
// How much of the street a facility takes.
const shares = { Stadium: 0.315, TrainingGround: 0.21, FinancialZone: 0.18, Scouting: 0.105, MedicalFacility: 0.16 }

function sign(part) { return houses[part.kind]?.[0] ?? "stadium" }
function roof(part) { return houses[part.kind]?.[1] ?? "flat" }
function share(plot) { return shares[plot.kind] ?? 0.1 }
function isStadium(plot) { return plot?.kind === "Stadium" }
