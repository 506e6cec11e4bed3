// The club's grounds: five facilities, each with parts that rise level by level. The builders do one thing at a time.
#pragma once

#include "FacilityPlot.h"
#include "Fetching.h"
#include "Navigator.h"
#include "ViewModels.h"
#include "adverts/AdsController.h"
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
    SHOWN(SubFacilityRow*, chosen)    // its part that he came for, else the first
    SHOWN(SubFacilityRow*, building)  // what the builders are at
    SHOWN(bool, growing)              // something is being built, or could be where the player looks
    SHOWN(QString, saving)            // what an advert does for them
    SHOWN(bool, hurrying)             // a shortcut is on its way
    SHOWN_PART(Fetching, fetching)

public:
    FacilitiesOverviewScreenViewModel(BaseScreenView& view, Navigator& navigator, IFacilitiesRepository& repository,
                                      FacilitiesState& state, ILocalizer& texts, const MonetaryFormatter& money,
                                      MainLoop& loop, const Clock& clock, INotificationsService& notifications,
                                      IAnalyticsHandler& analytics, AdsController& adverts,
                                      LoadingSpinnerViewModel& spinner,
                                      const Broker<BackButtonOverrideEvent>& backButtonOverride);

    Task<> OnShown(FacilitiesOverviewParams params);
    Q_INVOKABLE void enter(FacilityPlot* plot);
    Q_INVOKABLE void upgrade(SubFacilityRow* part);
    Q_INVOKABLE void watchAdvert() { ShortenByAdvert().Detach(); }
    Q_INVOKABLE void finish() { FinishForGold().Detach(); }

private:
    void GoBack();
    Task<> Fetch();
    void EnterWanted();
    std::shared_ptr<SubFacilityRow> Find(const SubFacilityRow* part) const;
    Task<> Upgrade(std::shared_ptr<SubFacilityRow> part);
    Task<> ShortenByAdvert();
    Task<bool> Shorten(std::shared_ptr<SubFacilityRow> part);
    Task<> FinishForGold();
    Task<bool> Complete(std::shared_ptr<SubFacilityRow> part, int credits);
    Task<> TakeOver();
    EventParameters Names(const SubFacilityRow& part) const;
    void AnnounceEnd(const SubFacilityRow& part, NotificationIntent intent);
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
    AdsController& adverts;
    LoadingSpinnerViewModel& spinner;
    const Broker<BackButtonOverrideEvent>& backButtonOverride;
    bool cameForPart = false;         // from another page, to which the way back leads
    FacilitiesOverviewParams wanted;  // that part, until it is there
    Reactive<Moment> now;
    Fetching fetching{"The facilities", [this] { return Fetch(); }};
};
