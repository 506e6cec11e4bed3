import Goalward.Screens
import Goalward.Signings

// Whom the scouts found. The one the assistant would sign stands on the cover, until he is signed and the next one
// follows.
OffersView {
    required property ScoutingScreen_ReportViewModel viewModel

    offers: viewModel.offers
    head: Texts.of("am-report-sign-player")
    failed: Texts.of("scouting-not-fetched")
    missing: Texts.of("scouting-no-players-found")
    hint: Texts.of("scouting-empty-hint")
    icon: "search"
}
