import Goalward.Facilities
import Goalward.Widgets
import "plots.js" as Plots

// The stadium as it is built now.
Arena {
    property FacilityPlot plot

    seats: Plots.level(plot, "Stadium_Capacity")
}
