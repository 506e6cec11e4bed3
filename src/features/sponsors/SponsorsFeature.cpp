/*
 * Registers the sponsorship screen and the modal in which a sponsor is chosen, each under its view
 * ID and path.
 */
#include "SponsorsFeature.h"

#include "ClubSponsorshipScreenViewModel.h"
#include "SponsorshipModalViewModel.h"
#include "UIRegistry.h"

void RegisterSponsors(UIRegistry& registry) {
    registry.RegisterDependency<ClubSponsorshipScreenViewModel, Scoped<ClubSponsorshipSources>>(
        UIConstants::ScreenViewID::ClubSponsorshipScreen, "Sponsors/ClubSponsorshipScreen");
    // Registered with data because its OnShown takes the slot of the space.
    registry.RegisterModalDependencyWithData<SponsorshipModalViewModel>(UIConstants::ModalViewID::SponsorshipModal,
                                                                        "Sponsors/SponsorshipModal");
}
