import Goalward.Facilities
import Goalward.Widgets

// The stadium as it is built now.
Arena {
    property FacilityPlot plot

    seats: plot?.parts.find(part => part.kind === "Stadium_Capacity")?.level ?? 0
}
