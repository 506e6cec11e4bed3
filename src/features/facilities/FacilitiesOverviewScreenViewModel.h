// The page of the club's facilities: the stadium, and all that can be built around it.
#pragma once

#include "SubFacilityRow.h"
#include "ViewModels.h"
#include "facilities/FacilitiesRepository.h"
#include "notifications/NotificationsService.h"

class FacilitiesOverviewScreenViewModel : public BaseScreenViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, cash)
    SHOWN(QString, credits)
    SHOWN(SubFacilityRow*, stadium)
    SHOWN(QList<SubFacilityRow*>, rows)  // all others
    SHOWN(bool, building)                // the builders do one thing at a time
    SHOWN(bool, loading)
    SHOWN(bool, failed)

public:
    FacilitiesOverviewScreenViewModel(BaseScreenView& view, IFacilitiesRepository& facilities, FacilitiesState& state,
                                      UserState& user, ILocalizer& texts, MainLoop& loop, const Clock& clock,
                                      INotificationsService& notifications, IAnalyticsHandler& analytics);

    Task<> OnShown();
    Q_INVOKABLE void upgrade(SubFacilityRow* row);
    Q_INVOKABLE void load() { Load().Detach(); }

private:
    Task<> Load();
    Task<> Upgrade(std::shared_ptr<SubFacilityRow> row);
    void AnnounceEnd(const SubFacility& subFacility);
    Task<> FollowTheClock();
    bool IsAnythingDue() const;
    void ShowRows();

    IFacilitiesRepository& facilities;
    FacilitiesState& state;
    ILocalizer& texts;
    MainLoop& loop;
    const Clock& clock;
    INotificationsService& notifications;
    IAnalyticsHandler& analytics;
    QProperty<Moment> now;
    QProperty<bool> upgrading;
    std::vector<std::shared_ptr<SubFacilityRow>> ownRows;
};
