import Goalward.Facilities
import Goalward.Widgets
import "plots.js" as Plots

// A part of a facility as the house that it has grown into.
Tower {
    required property SubFacilityRow part

    level: part.level
    roof: Plots.roof(part)
    sign: Plots.sign(part)
}
