// The bench proposes a change: for an injured player at once, and after an hour for one who is spent or plays badly.
#pragma once

#include "MatchBoard.h"
#include "TacticsBackEnds.h"

class QuickSubs : public QObject, public TaskOwner {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to a tab")
    SHOWN(bool, offered)
    SHOWN(QString, reason)
    SHOWN(QVariantMap, off)  // as for ChangeOffer
    SHOWN(QVariantMap, on)
    SHOWN(double, remaining)  // seconds
    SHOWN(bool, busy)

public:
    QuickSubs(MatchTacticsHandler& handler, MatchState& match, const MatchBoard& board, Looks& looks, ILocalizer& texts,
              MainLoop& loop)
        : handler(handler), match(match.GetData()), board(board), looks(looks), texts(texts), loop(loop) {}

    // While its tab is open.
    void Follow();
    void Stop();
    Q_INVOKABLE void accept() { Apply().Detach(); }
    Q_INVOKABLE void decline() { offered = false; }

private:
    using Player = std::shared_ptr<TacticsHandlerPlayer>;
    using Players = ITacticsHandler::Players;
    Task<> AttemptInjuryQuickSub(ServerTypes::Matchevent event);
    Task<> AttemptOtherQuickSub();
    bool TakeTimeStamp();
    float MatchRating(const Player& player) const;
    void FindAndDisplayQuickSub(const Players& players, const Player& off, const char* why);
    void Offer(const Player& leaving, const Player& coming, const char* why);
    QVariantMap Man(const Player& player) const;
    void CountDown();
    Task<> Apply();

    MatchTacticsHandler& handler;
    MatchStateData& match;
    const MatchBoard& board;
    Looks& looks;
    ILocalizer& texts;
    MainLoop& loop;
    std::vector<int> checkedTimeStamps;  // minutes at which the starters have been looked at
    Player playerOff, playerOn;
    Subscriptions following;
    TaskBag attempts;
    double nextLook = 0;
};
