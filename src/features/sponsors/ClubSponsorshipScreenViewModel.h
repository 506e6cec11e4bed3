// The spaces that the club sells in its programme, and what its money does meanwhile.
#pragma once

#include "Looks.h"
#include "Navigator.h"
#include "Rows.h"
#include "Sponsor.h"
#include "ViewModels.h"
#include "economy/FinancesState.h"
#include "facilities/FacilitiesRepository.h"
#include "finances/IFinancesRepository.h"
#include "user/UserState.h"

struct ClubSponsorshipSources {
    const UserState& user;
    ClubState& clubs;
    IClubRepository& clubRepository;
    const SponsorState& sponsors;
    const FacilitiesState& facilities;
    IFacilitiesRepository& facilitiesRepository;
    const FinancesState& finances;
    IFinancesRepository& financesRepository;
};

class ClubSponsorshipScreenViewModel : public BaseScreenViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QVariantMap, club)
    SHOWN(QString, shirtName)      // of the sponsor in the first space
    SHOWN(QVariantList, carousel)  // the season's and the day's money: what came in, the balance, its period
    SHOWN_ROWS(Sponsor, sponsorsInUI)

public:
    ClubSponsorshipScreenViewModel(BaseScreenView& view, const ClubSponsorshipSources& sources, Looks& looks,
                                   Navigator& navigator, ILocalizer& texts, MainLoop& loop, const Clock& clock);

    Task<> OnShown();
    // An open space asks for a sponsor, a closed one opens if it can.
    Q_INVOKABLE void open(Sponsor* tapped);
    Q_INVOKABLE void end(Sponsor* tapped);

private:
    void SetupSponsors();
    std::shared_ptr<ClubSponsorData> DealIn(int slot) const;  // nothing while the space is closed
    FilledSponsor* SponsorIn(int slot) const;
    int CurrentLevel() const;
    QVariantMap Banner(const char* income, const char* period, const Transactions& total) const;
    Task<> FollowTheClock();

    const ClubSponsorshipSources& on;
    Navigator& navigator;
    ILocalizer& texts;
    MainLoop& loop;
    const Clock& clock;
    Reactive<Moment> now;
    std::vector<std::shared_ptr<FilledSponsor>> adverts;  // of all who might have a space
};
