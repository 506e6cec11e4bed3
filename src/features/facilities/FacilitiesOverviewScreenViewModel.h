// The club's grounds: five facilities, each with parts that rise level by level. The builders do one thing at a time.
#pragma once

#include "FacilityPlot.h"
#include "Fetching.h"
#include "Navigator.h"
#include "ViewModels.h"
#include "facilities/FacilitiesRepository.h"
#include "notifications/NotificationsService.h"
#include "parameters/ModalParams.h"

class FacilitiesOverviewScreenViewModel : public BaseScreenViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, seats)
    SHOWN_ROWS(FacilityPlot, facilities)
    SHOWN(FacilityPlot*, open)        // the facility that the player looks at; none for the whole grounds
    SHOWN(SubFacilityRow*, building)  // what the builders are at
    SHOWN_PART(Fetching, fetching)

public:
    FacilitiesOverviewScreenViewModel(BaseScreenView& view, Navigator& navigator, IFacilitiesRepository& repository,
                                      FacilitiesState& state, ILocalizer& texts, const MonetaryFormatter& money,
                                      MainLoop& loop, const Clock& clock, INotificationsService& notifications,
                                      IAnalyticsHandler& analytics,
                                      const Broker<BackButtonOverrideEvent>& backButtonOverride);

    Task<> OnShown(FacilitiesOverviewParams params);
    Q_INVOKABLE void upgrade(SubFacilityRow* part);

private:
    void GoBack();
    Task<> Fetch();
    Task<> Upgrade(std::shared_ptr<SubFacilityRow> part);
    void AnnounceEnd(const SubFacilityRow& part);
    Task<> FollowTheClock();

    Navigator& navigator;
    IFacilitiesRepository& repository;
    FacilitiesState& state;
    ILocalizer& texts;
    const MonetaryFormatter& money;
    MainLoop& loop;
    const Clock& clock;
    INotificationsService& notifications;
    IAnalyticsHandler& analytics;
    const Broker<BackButtonOverrideEvent>& backButtonOverride;
    Reactive<Moment> now;
    Fetching fetching{"The facilities", [this] { return Fetch(); }};
};
