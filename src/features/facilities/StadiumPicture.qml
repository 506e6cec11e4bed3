import Goalward.Facilities
import Goalward.Widgets
import "plots.js" as Plots

// The stadium as it is built now.
Arena {
    property FacilityPlot plot

    seats: Plots.level(plot, "Stadium_Capacity")
    roof: Plots.level(plot, "Roof")
    lights: Plots.level(plot, "Floodlights")
    grass: Plots.level(plot, "Pitch_Quality")
    drains: Plots.level(plot, "Pitch_Drainage")
    heating: Plots.level(plot, "Under_Soil_Heating")
}
