import Goalward.Facilities
import Goalward.Screens
import Goalward.Widgets

ActionButton {
    property SubFacilityRow row
    property bool free: true    // the builders are

    kind: "quiet"
    enabled: free && row !== null && !row.complete
    busy: row?.busy ?? false
    text: !row ? "" : row.complete ? Texts.of("facility-complete") : row.building ? Texts.of("facility-building") : Texts.of("upgrade")
}
