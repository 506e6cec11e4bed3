/*
 * Puts the wizard together in the root scope: the brokers, the shared objects, and then a page for
 * each question and the terms modal. Founding is registered as a single, since the answers given
 * on one page are read on the others.
 */
#include "FoundingFeature.h"

#include "ChoiceSteps.h"
#include "FoundingStage.h"
#include "NameSteps.h"
#include "SignStep.h"
#include "TermsModalViewModel.h"
#include "UIRegistry.h"

using UIConstants::ModalViewID;
using UIConstants::ScreenViewID;

void RegisterFounding(Scope& root) {
    // The signing step publishes ClubCreatedEvent through FoundingOffices, and the terms modal
    // publishes RegisterOnTermsAcceptedEvent.
    RegisterBrokers<ClubCreatedEvent, RegisterOnTermsAcceptedEvent>(root);
    root.Single<Founding>();
    root.Single<FoundingStage>();
    root.Single<FoundingOffices>();
    // The registry is taken from the scope and not added here, so root must be able to supply it.
    auto& registry = root.Get<UIRegistry>();
    // The order of these calls doesn't set the order of the questions: FoundingStep::Go counts
    // along the screen ids.
    registry.RegisterDependency<ClubCreationManagerNameScreenViewModel>(ScreenViewID::ClubCreationManagerNameScreen,
                                                                        "Founding/ManagerNamePage");
    registry.RegisterDependency<ClubCreationClubNameScreenViewModel>(ScreenViewID::ClubCreationClubNameScreen,
                                                                     "Founding/ClubNamePage");
    registry.RegisterDependency<ClubCreationLogoSelectScreenViewModel>(ScreenViewID::ClubCreationLogoSelectScreen,
                                                                       "Founding/BadgePage");
    registry.RegisterDependency<ClubCreationHomeKitSelectScreenViewModel>(ScreenViewID::ClubCreationHomeKitSelectScreen,
                                                                          "Founding/ShirtPage");
    registry.RegisterDependency<ClubCreationSummaryScreenViewModel>(ScreenViewID::ClubCreationSummaryScreen,
                                                                    "Founding/SummaryPage");
    registry.RegisterDependency<ClubCreationTermsAndConditionsScreenViewModel>(
        ScreenViewID::ClubCreationTermsAndConditionsScreen, "Founding/SignPage");
    registry.RegisterModalDependencyWithData<TermsModalViewModel>(ModalViewID::TermsModal, "Founding/TermsModal");
}
