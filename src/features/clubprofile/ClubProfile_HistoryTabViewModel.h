// The manager's record with the player's own club: titles, goals, streaks and visitors.
#pragma once

#include "Fetching.h"
#include "ViewModels.h"
#include "clubs/ClubState.h"
#include "clubs/IClubRepository.h"
#include "facilities/FacilitiesRepository.h"
#include "localizer.h"
#include "statistics/IClubStatsRepository.h"

// Derives its figures from the club and facilities state and keeps nothing of its own but the club
// id. Attendance is text because it is grouped for reading, and the other figures stay numbers.
class ClubProfile_HistoryTabViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(bool, known)
    SHOWN(int, leagueTitles)
    SHOWN(int, domesticCups)
    SHOWN(int, championsCups)  // -1 for a club that has won none and doesn't play there
    SHOWN(int, goalsScored)
    SHOWN(int, goalsConceded)
    SHOWN(int, biggestWin)
    SHOWN(int, biggestLoss)
    SHOWN(int, longestWinningStreak)
    SHOWN(int, longestLosingStreak)
    SHOWN(QString, highestAttendance)
    SHOWN(QString, averageAttendance)
    SHOWN_PART(Fetching, fetching)

public:
    ClubProfile_HistoryTabViewModel(BaseTabView& view, ClubState& clubs, const FacilitiesState& facilities,
                                    IFacilitiesRepository& facilitiesRepository, IClubRepository& repository,
                                    IClubStatsRepository& clubStats);
    Task<> OnShown(QString id);

private:
    // Looked up afresh on each use and not stored, so a changed id leads to the new club. The
    // result can be null.
    std::shared_ptr<ClubData> Club() const { return clubs.GetClubByID(clubId); }
    // Takes a pointer to the field, so one method with one set of null checks serves all the
    // figures.
    int Figure(Reactive<int> ClubManagerStats::* figure) const;
    Task<> Fetch();

    ClubState& clubs;
    const FacilitiesState& facilities;
    IFacilitiesRepository& facilitiesRepository;
    IClubRepository& repository;
    IClubStatsRepository& clubStats;
    // Reactive, so the bindings that look up the club follow when another one is shown.
    Reactive<QString> clubId;
    Fetching fetching{"The club's history", [this] { return Fetch(); }};
};
