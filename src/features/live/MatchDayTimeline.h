// What has happened in a live match, as marks along its ninety minutes.
#pragma once

#include "MatchBoard.h"

class MatchDayTimeline : public QObject, public TaskOwner {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to a tab")
    SHOWN(QVariantList, events)  // minute, side, kind, who, more, and his face
    SHOWN(QVariantList, stands)  // the score (home, away) from a minute on

public:
    MatchDayTimeline(MatchState& match, const MatchBoard& board, Looks& looks, ILocalizer& texts, MainLoop& loop)
        : match(match.GetData()), board(board), looks(looks), texts(texts), loop(loop) {}

    void InitializeTimeline();
    void Dispose();

private:
    using Event = ServerTypes::Matchevent;
    void ClearAndShowEvents();
    Task<> RenderEvent(Event event, bool forced);
    void AddStand(const Event& goal);

    MatchStateData& match;
    const MatchBoard& board;
    Looks& looks;
    ILocalizer& texts;
    MainLoop& loop;
    Subscriptions disposables;
    TaskBag rendering;
};
