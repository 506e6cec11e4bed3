/*
 * Turns new events of a match into lines for the commentary bar and shows the player each line is
 * about. An event waits for the end of the countdown and is then queued together with two
 * callbacks, through which the bar brings up the player's card and takes it away again. The card
 * is therefore filled when the bar calls, not when the event arrives.
 */
#include "MatchVoice.h"

#include "numbers.h"

using enum ServerTypes::MatchEventCategory;

void MatchVoice::Follow() {
    bar.Show(true);
    // Lines left over from an earlier start mustn't reach the bar. Assigning the subscription
    // below replaces the old one.
    telling.Clear();
    following = match.MatchEvents.ObserveAdd().Subscribe([this](int, const Event& event) {
        if (board.IsNews()) Tell(event).Detach(telling);
    });
}

// Nothing is said before the kick-off.
Task<> MatchVoice::Tell(Event event) {
    if (match.CountdownSeconds >= 1) co_await loop.Until([this] { return match.CountdownSeconds < 1; });
    auto codes = event.Code;
    // The bar gets at least two codes, with -1 for those the event lacks: {7} becomes {7, -1}.
    if (codes.size() < 2) codes.resize(2, -1);
    // The callback keeps its own copy of the event, because the bar may call it after this task
    // has ended.
    bar.QueueCommentaryForEvent(
        event.cat, event.TeamId == 0, codes, match.LatestHighlightTime, [this, event] { ShowPlayer(event); },
        [this] { HidePlayer(); });
}

void MatchVoice::ShowPlayer(const Event& event) {
    const auto man = board.PlayerOf(event);
    if (!man || event.cat == CAT_EVENT_HALFTIME || event.cat == CAT_EVENT_FULLTIME) return HidePlayer();
    // Before an own goal somebody else took the shot.
    const bool isOwnGoal = event.cat == CAT_EVENT_OWNGOAL && event.Code.size() > 1;
    // The bool serves as an index: 1 for an own goal with a second code, otherwise 0.
    QVariantMap shown = Man(*man, event.Code[isOwnGoal]);
    shown["side"] = event.SideOf(0);
    player = shown;
    shouldShowPlayerCard = true;
    const auto& others = board.Team(1 - MatchBoard::SideOf(event)).squad.Lineup;
    // The first place of the other line-up is the keeper's. With nobody there the map is empty.
    keeper = !others.IsEmpty() && others[0]->Player ? Man(*others[0]->Player, 0) : QVariantMap();
    when = texts.LocalizeAsync("match-minute", "minute", QString::number(event.Time));
    QStringList minutes;
    for (const auto& past : match.MatchEvents)
        if (past.cat == CAT_EVENT_GOAL && past.TeamId == event.TeamId && board.PlayerOf(past) == man)
            minutes << QString::number(past.Time);
    goals = minutes;
}

QVariantMap MatchVoice::Man(const Player& man, int place) const {
    QVariantMap record = looks.Face(man);
    // His own record tells how fit he came on, the line-up how fit he is by now.
    float fitness = man.GetFitness();
    // He is found by identity, not by name. A condition of 0 counts as unknown and leaves the
    // value from his record.
    for (const int side : {0, 1})
        for (const auto& entry : board.Team(side).squad.Lineup)
            if (entry->Player.get() == &man && entry->Condition > 0) fitness = entry->Condition;
    const auto condition = QString::number(RoundHalfEven(fitness));
    // Places count from 0 and shirts from 1, so place 9 wears number 10. Inserted entries replace
    // those of the same name from the face.
    record.insert({{"name", man.GetShortName()},
                   {"surname", man.Surname.Get()},
                   {"number", place + 1},
                   {"rating", man.Rating.Get()},
                   {"about", texts.LocalizeAsync("match-player-about",
                                                 {{"place", looks.Place(man.Position)}, {"condition", condition}})}});
    return record;
}
