// The commentary of a live match, and the player whom its line is about.
#pragma once

#include "CommentaryBarComponent.h"
#include "MatchBoard.h"

class MatchVoice : public QObject, public TaskOwner {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to a screen")
    SHOWN_PART(CommentaryBarComponent, bar)
    SHOWN(bool, shouldShowPlayerCard)  // the line is about somebody
    SHOWN(QVariantMap, player)         // his face, with name, about, rating and side
    SHOWN(QVariantMap, keeper)         // of the other side
    SHOWN(QString, when)               // "67th minute"
    SHOWN(QStringList, goals)          // the minutes in which he has scored, with this one

public:
    MatchVoice(CommentaryBarComponent& bar, MatchBoard& board, MatchState& match, Looks& looks, ILocalizer& texts,
               MainLoop& loop)
        : bar(bar), board(board), match(match.GetData()), looks(looks), texts(texts), loop(loop) {}

    void Follow();
    void HidePlayer() { shouldShowPlayerCard = false; }

private:
    using Event = ServerTypes::Matchevent;
    Task<> Tell(Event event);
    void ShowPlayer(const Event& event);
    QVariantMap Man(const Player& man, int place) const;

    CommentaryBarComponent& bar;
    MatchBoard& board;
    MatchStateData& match;
    Looks& looks;
    ILocalizer& texts;
    MainLoop& loop;
    Subscription following;
    TaskBag telling;
};
