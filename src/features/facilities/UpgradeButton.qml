import Goalward.Facilities
import Goalward.Screens
import Goalward.Widgets

ActionButton {
    property SubFacilityRow row

    kind: "quiet"
    enabled: row !== null && !row.building && !row.complete
    busy: row?.busy ?? false
    text: !row ? "" : row.complete ? Texts.of("facility-complete") : row.building ? Texts.of("facility-building") : Texts.of("upgrade")
}
