// The data of a knockout cup, from the first round to the final, for a CupLadder to draw. It knows nothing of states or
// the server: the screen hands it plain records.
#pragma once

#include "Rows.h"
#include "localizer.h"
#include "moment.h"

#include <QtQml>
#include <array>
#include <functional>

enum class TournamentSize { _4, _8, _16, _32, _64, _128, _256, _512 };
enum class TournamentMatchStatus { ToPlay, Playing, Finished };

// One tie.
struct TournamentFixtureData {
    int tournamentFixtureID = 0;         // its place in the tournament
    int roundID = -1, fixtureID = -1;    // the match has no id until it is drawn
    int parentAId = -1, parentBId = -1;  // the places whose winners meet here
    QString team1ID, team2ID;            // empty while they aren't known
    QString team1Name, team2Name;
    std::array<int, 2> score{}, penaltiesScore{};
    bool penalties = false;
    TournamentMatchStatus status = TournamentMatchStatus::ToPlay;
    Moment fixtureDateTime = noMoment;
    std::function<QVariant(const QString& clubId)> OnSetBadgeCallback;  // what a ClubBadge shows for the club
    QString usersClubID;

    bool HasUsersClub() const { return team1ID == usersClubID || team2ID == usersClubID; }
    // A level score counts for the second.
    bool FirstIsWinner() const { return penalties ? penaltiesScore[0] > penaltiesScore[1] : score[0] > score[1]; }
    QString GetWinnersClubID() const { return FirstIsWinner() ? team1ID : team2ID; }
    QString GetWinnerName() const { return FirstIsWinner() ? team1Name : team2Name; }
    bool DidUserWin() const { return !usersClubID.isEmpty() && GetWinnersClubID() == usersClubID; }
};

struct TournamentRoundData {
    int roundID = -1;
    QString roundName;
    std::vector<TournamentFixtureData> fixtureData;  // from top to bottom
};
using TournamentRounds = OrderedMap<int, TournamentRoundData>;  // from 1, the first round, to the final

// By the number of clubs that are left; no text for a round without a name of its own.
QString CupRoundText(ILocalizer& texts, int clubs);

// What a CupTie shows.
class TournamentFixtureElement : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to a ladder")
    SHOWN(int, id)
    SHOWN(QVariant, home)
    SHOWN(QVariant, away)
    SHOWN(bool, played)  // or being played
    SHOWN(int, won)      // 0 home, 1 away, -1 before the end and after a draw
    SHOWN(QList<int>, goals)
    SHOWN(QList<int>, shots)  // of a shoot-out
    SHOWN(QString, date)
    SHOWN(QString, when)

public:
    void RefreshUI(const TournamentFixtureData& data, ILocalizer& texts, const Clock& clock);
};

class TournamentRoundElement : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to a ladder")
    SHOWN(QString, name)
    SHOWN(QString, day)
    SHOWN_ROWS(TournamentFixtureElement, ties)
};

class TournamentBuilder : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("held by a view model")
    SHOWN_ROWS(TournamentRoundElement, rounds)
    SHOWN(QString, own)  // the player's club
    SHOWN(QString, winner)
    SHOWN(QString, trophy)  // an icon
    SHOWN(bool, swipingAllowed)
    SHOWN(bool, snapsToClub)

public:
    TournamentBuilder(ILocalizer& texts, const Clock& clock);

    std::function<void(int fixtureId)> onMatchClick;
    std::function<void(const QString& clubId)> onTeamClick;

    // A whole ladder of empty places, filled with what there is. Data that doesn't fit is logged and builds nothing.
    void Build(TournamentSize size, const TournamentRounds& passedData = {});
    bool IsBuildingComplete() const { return !rounds.IsEmpty(); }
    // Into the ladder as it stands.
    void RefreshDataAndDisplay(const TournamentRounds& newData);
    void UpdateFixture(int id, const TournamentFixtureData& data);
    const TournamentFixtureData* GetFixtureDataByID(int id) const;

    // Brings the round to the left edge, counted from 0, and the tie of the player's club or else the top into view.
    void SnapToSpecificIndex(int index, bool scrollOnTheY);
    void SetSwipingAllowed(bool allowed) { swipingAllowed = allowed; }
    void SetTrophyImageSprite(const QString& icon) { trophy = icon; }

    Q_INVOKABLE void tap(int fixtureId) {
        if (onMatchClick) onMatchClick(fixtureId);
    }
    Q_INVOKABLE void tapClub(const QString& clubId) {
        if (onTeamClick) onTeamClick(clubId);
    }
    // The round that was asked for, once; -1 for none. It may have been asked for before the ladder was drawn.
    Q_INVOKABLE int takeSnap() { return std::exchange(snapIndex, -1); }

signals:
    void snapAsked();

private:
    struct Place {
        int round;
        std::size_t index;
    };
    bool UpdateTournamentData(const TournamentRounds& passed);
    void Show(int round, std::size_t index);
    void ShowDay(int round);
    std::optional<Place> Find(int fixtureId) const;
    QString Title(const TournamentRoundData& round) const;

    ILocalizer& texts;
    const Clock& clock;
    TournamentRounds data;
    int snapIndex = -1;
};
