// What all pages of a live match show of it: both clubs, the score as the player has seen it happen, and the figures.
// Lists have the hosts first.
#pragma once

#include "Looks.h"
#include "match/MatchState.h"
#include "user/UserState.h"

class MatchBoard : public QObject, public TaskOwner {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QVariantMap, home)
    SHOWN(QVariantMap, away)
    SHOWN(int, own)      // the player's side: 0 home, 1 away, -1 when he only watches
    SHOWN(bool, replay)  // highlights of a match that is over
    SHOWN(int, minute)
    SHOWN(int, homeGoals)
    SHOWN(int, awayGoals)
    SHOWN(QStringList, scorers)  // "Stone 23, 58" for each side
    SHOWN(int, fresh)            // whose goal has just been counted, -1 for none
    SHOWN(bool, shootout)
    SHOWN(int, homePenalties)
    SHOWN(int, awayPenalties)
    SHOWN(QVariantList, kicks)    // in a shoot-out, the last five of each side: true for a goal
    SHOWN(QVariantList, figures)  // by MatchStats, for each side
    SHOWN(double, possession)     // the hosts' share, from 0 to 1

public:
    using Status = MatchStateData::MatchStatus;
    using Event = ServerTypes::Matchevent;

    MatchBoard(MatchState& match, Looks& looks, const UserState& user, ILocalizer& texts, MainLoop& loop);

    // Both teams have come, or have come again.
    void ShowTeams();
    // Counts all events so far, and every one that comes.
    void Follow();
    void Recount();
    // Both sides' marks stand there before the first kick.
    void ShowKicks();

    // False for an event that is told again, or for the first time to somebody who came late.
    bool IsNews() const { return match.StateUpToDate && retold != loop.FrameCount(); }
    static QString Name(Status status);
    static bool IsGoal(const Event& event);
    static int SideOf(const Event& event) { return event.TeamId == 0 ? 0 : 1; }
    const MatchTeamData& Team(int side) const { return side ? match.AwayTeam : match.HomeTeam; }
    // Whom the event names first, or as the further one; nobody where it names nobody.
    std::shared_ptr<Player> PlayerOf(const Event& event, std::size_t which = 0) const;

private:
    struct Scorer {
        QString name;
        QStringList minutes;
    };
    struct Named {
        Event event;
        std::array<int, 2> players;
    };
    int NameOf(const Event& event, std::size_t which) const;  // by today's line-up
    void Remember(const Event& event) { named.push_back({event, {NameOf(event, 0), NameOf(event, 1)}}); }
    Task<> Add(Event event);
    void Count(const Event& event);
    void Note(const Event& event);
    Task<> MarkGoal(int side);
    QVariantList Figures(const MatchTeamData& team) const;

    MatchStateData& match;
    Looks& looks;
    const UserState& user;
    ILocalizer& texts;
    MainLoop& loop;
    std::vector<Named> named;  // when the event was told: a substitution gives the place to somebody else
    std::vector<Scorer> notes[2];
    QVariantList kicksOf[2];
    Subscriptions following;
    TaskBag counting, marking;
    int retold = -1;  // the frame in which all events were told again
};
