// The scouts' desk: how many players they find and how long they are away, the search and their report.
#pragma once

#include "CountdownTimer.h"
#include "Navigator.h"
#include "TabbedScreenController.h"
#include "ViewModels.h"
#include "facilities/FacilitiesRepository.h"
#include "localizer.h"
#include "market/IScoutingRepository.h"
#include "market/ScoutingState.h"
#include "messages/ScreenMessages.h"
#include "parameters/ModalParams.h"

// What is shown as ready, criteria and assignment is bound once in the constructor, so the methods
// don't assign it: they change the state or fetch anew, and the bindings follow.
class ScoutingScreenViewModel : public BaseScreenViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(TabbedScreenController, tabs)
    SHOWN_PART(CountdownTimer, timer)  // until the scouts are back
    SHOWN(bool, ready)                 // they can leave
    SHOWN(QVariantMap, criteria)       // for a FacilityMark: text, about, level, most
    SHOWN(QVariantMap, assignment)

public:
    ScoutingScreenViewModel(BaseScreenView& view, Navigator& navigator, ScoutingState& state,
                            const FacilitiesState& facilities, IScoutingRepository& scouting,
                            IFacilitiesRepository& facilitiesRepository,
                            const Broker<BackButtonOverrideEvent>& backButton, ILocalizer& texts, MainLoop& loop,
                            const Clock& clock);
    Task<> OnCreated();
    // Subscribes through the view at each showing, whereas OnCreated just fetches the results.
    Task<> OnShown(ScoutingScreenParams params);

    Q_INVOKABLE void openCriteria() { Open(GWDConstants::SubFacilityType::Scouting_Criteria); }
    Q_INVOKABLE void openAssignment() { Open(GWDConstants::SubFacilityType::Scouting_Assignment); }

private:
    using PartType = GWDConstants::SubFacilityType;
    // Gives the map for either mark; the type decides the wording.
    QVariantMap Mark(PartType type) const;
    void Open(PartType type);
    void ShowTabs(UIConstants::TabViewID wanted);
    void ShowTime(Moment end);
    Task<> Welcome();
    // Called from the subscription and also after the report's tab has appeared, so it must bear
    // being called repeatedly with the same answer.
    void AllowReport(bool exists);
    Task<> ResetIfTooLong();

    Navigator& navigator;
    // Not const, unlike the facilities, because Welcome sets the cooldown in it.
    ScoutingState& state;
    const FacilitiesState& facilities;
    IScoutingRepository& scouting;
    IFacilitiesRepository& facilitiesRepository;
    const Broker<BackButtonOverrideEvent>& backButton;
    ILocalizer& texts;
    // The timer is given the same clock, so the countdown and the comparisons in ShowTime and
    // ResetIfTooLong agree on the time.
    const Clock& clock;
    // The search tab receives its address and that of its container, so it must stay in place
    // while that tab is in use.
    TabbedScreenController tabs;
    CountdownTimer timer;
};
