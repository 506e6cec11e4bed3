// The club at a glance: its eleven, what it wears, and the ways to everything it runs.
#pragma once

#include "Formation.h"
#include "Navigator.h"
#include "ViewModels.h"
#include "economy/FinancesState.h"
#include "facilities/FacilitiesRepository.h"
#include "finances/IFinancesRepository.h"
#include "helpers/MonetaryFormatter.h"
#include "user/UserState.h"

// One of the club's rooms, and how things stand there.
class ClubRoom : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its screen")
    SHOWN(QString, icon)
    SHOWN(QString, name)
    SHOWN(QString, fact)

public:
    explicit ClubRoom(UIConstants::ScreenViewID opens) : opens(opens) {}

    const UIConstants::ScreenViewID opens;
};

// The states that the screen reads and the repositories that it asks, all by reference, so they
// have to outlive it. clubRepository isn't used for fetching here but for the ratings.
struct ClubHomeSources {
    const UserState& user;
    ClubState& clubs;
    const FacilitiesState& facilities;
    FinancesState& finances;
    IClubRepository& clubRepository;
    IFacilitiesRepository& facilitiesRepository;
    IFinancesRepository& financesRepository;
};

// Its bindings capture this and read the sources whenever they are evaluated, so sources, texts
// and money must outlive it. Until OnShown runs nothing is fetched, and the bindings show what the
// states already hold.
class ClubHomeScreenViewModel : public BaseScreenViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(Formation, formation)
    SHOWN(int, defence)
    SHOWN(int, midfield)
    SHOWN(int, attack)
    SHOWN(int, playerCount)
    SHOWN_ROWS(ClubRoom, rooms)

public:
    ClubHomeScreenViewModel(BaseScreenView& view, const ClubHomeSources& sources, Formation& formation,
                            Navigator& navigator, ILocalizer& texts, const MonetaryFormatter& money, MainLoop& loop,
                            const Clock& clock);

    // Completes without waiting for the data it asks for; the clock's loop goes on after it.
    Task<> OnShown();
    Q_INVOKABLE void openTactics() { navigator.ShowScreen(UIConstants::ScreenViewID::TacticsScreen).Detach(); }
    Q_INVOKABLE void openSquad() { navigator.ShowScreen(UIConstants::ScreenViewID::SquadScreen).Detach(); }
    Q_INVOKABLE void openProfile() {
        // The profile is opened for the player's own id.
        navigator.ShowScreen(UIConstants::ScreenViewID::ClubProfileScreen, on.user.GetUserId()).Detach();
    }
    // The target comes from the room itself, so a further entry in ShowRooms needs no change here.
    Q_INVOKABLE void open(ClubRoom* room) { navigator.ShowScreen(room->opens).Detach(); }

private:
    void ShowRooms();
    int Rating(PositionRatingArea area) const;
    QString BuildersFact() const;
    QString SponsorsFact() const;
    Task<> FollowTheClock();

    const ClubHomeSources& on;
    Formation& formation;
    Navigator& navigator;
    ILocalizer& texts;
    const MonetaryFormatter& money;
    MainLoop& loop;
    const Clock& clock;
    // Null while nothing is being upgraded, which BuildersFact and FollowTheClock test before they
    // read it.
    Reactive<std::shared_ptr<SubFacility>> site;  // where the builders are
    // Set only by FollowTheClock, so progress on the screen is as fresh as its last round: about a
    // second old, or up to a minute while a due upgrade is awaited.
    Reactive<Moment> now;
};
