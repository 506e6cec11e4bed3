/*
 * Derives the score, the scorers, the shoot-out kicks and the figures of a match and offers them
 * as bound properties. ShowTeams sets what depends on the two clubs, and Follow counts the events
 * at hand and subscribes to later ones. Recount starts from zero and counts without delay, while
 * Add takes a single new event and may wait for its highlight first. Both end in Count, so a
 * change to the rules of counting belongs there.
 */
#include "MatchBoard.h"

#include "log.h"

using enum ServerTypes::MatchEventCategory;
using Stats = MatchTeamData::MatchStats;

static constexpr int mostKicks = 5;
static constexpr std::chrono::seconds goalIsFresh{6};

MatchBoard::MatchBoard(MatchState& match, Looks& looks, const UserState& user, ILocalizer& texts, MainLoop& loop)
    : match(match.GetData()), looks(looks), user(user), texts(texts), loop(loop) {
    const auto& data = this->match;
    figures.setBinding([this] {
        return QVariantList{QVariant(Figures(this->match.HomeTeam)), QVariant(Figures(this->match.AwayTeam))};
    });
    possession.setBinding([this] {
        const auto share = [](const MatchTeamData& team) {
            const auto* percent = team.matchStats.Find(Stats::Possession);
            return percent ? percent->Get() : 0;
        };
        // The two figures need not add up to 100: 55 and 40 give 55 / 95, about 0.58. While both
        // are 0 the share is one half.
        const double ours = share(this->match.HomeTeam), all = ours + share(this->match.AwayTeam);
        return all > 0 ? ours / all : 0.5;
    });
    // Its kicks stay until the result is there.
    shootout.setBinding([&data] {
        const Status now = data.CurrentMatchStatus;
        return now == Status::PenaltyShootout || now == Status::FinishedPenalties ||
               ((now == Status::FullTime || now == Status::Done) && data.Fixture->Penalties);
    });
    own = -1;
    fresh = -1;
}

QVariantList MatchBoard::Figures(const MatchTeamData& team) const {
    QVariantList all;
    // The position in the list is the value of the MatchStats key, so a figure that is not there
    // still takes its place, as 0.
    for (int key = 0; key <= int(Stats::Saves); ++key) {
        const auto* figure = team.matchStats.Find(Stats(key));
        all << (figure ? figure->Get() : 0);
    }
    return all;
}

void MatchBoard::ShowTeams() {
    home.setBinding([this, id = match.HomeTeam.clubUid] { return looks.Club(id); });
    away.setBinding(
        [this, id = match.AwayTeam.clubUid, host = match.HomeTeam.clubUid] { return looks.Guest(id, host); });
    const QString club = user.GetUserId();
    own = club == match.HomeTeam.clubUid ? 0 : club == match.AwayTeam.clubUid ? 1 : -1;
    replay = match.Mode == MatchStateData::MatchMode::WatchHighlights;
    minute = int(match.CurrentMatchTimeInMins);
}

void MatchBoard::Follow() {
    // A second call must not leave the old subscriptions standing, or each new event would be
    // counted twice.
    following.Clear();
    named.clear();
    for (const auto& event : match.MatchEvents) Remember(event);
    Recount();
    following += match.MatchEvents.ObserveReset().Subscribe([this] {
        Log.Info("Match Events Reset");
        retold = loop.FrameCount();
        named.clear();
        Recount();
    });
    following += match.MatchEvents.ObserveAdd().Subscribe([this](int, const Event& event) {
        // Before the count, which may come seconds later, when the place in the line-up may belong
        // to a substitute.
        Remember(event);
        Add(event).Detach(counting);
    });
}

void MatchBoard::Recount() {
    // An event still waiting in Add is in the list too, and would be counted a second time after
    // its delay.
    counting.Clear();
    marking.Clear();
    for (auto* team : {&match.HomeTeam, &match.AwayTeam}) team->goals = team->penaltyShootoutScore = 0;
    // Anew, since a match that begins again was set back to no goals without a word.
    homeGoals.setBinding([this] { return match.HomeTeam.goals.Get(); });
    awayGoals.setBinding([this] { return match.AwayTeam.goals.Get(); });
    homePenalties.setBinding([this] { return match.HomeTeam.penaltyShootoutScore.Get(); });
    awayPenalties.setBinding([this] { return match.AwayTeam.penaltyShootoutScore.Get(); });
    for (int side : {0, 1}) {
        notes[side].clear();
        kicksOf[side].clear();
    }
    fresh = -1;
    // Note writes to entry 0 or 1, so both have to exist.
    scorers = QStringList{"", ""};
    kicks = QVariantList();
    const auto events = match.MatchEvents.list();
    for (const auto& event : events) Count(event);
}

// The score tells nothing before the highlight has. A replay shows nothing else.
Task<> MatchBoard::Add(Event event) {
    const bool isKick = event.cat >= CAT_EVENT_PENALTY_GOAL;
    if (isKick) ShowKicks();
    // Decided before the wait, because IsNews compares frames and the delay ends in a later one.
    const bool isFresh = IsGoal(event) && IsNews();
    // In open play an event counts at once. A kick, a replay or a pause holds it back: with a
    // highlight time of 5, the goal appears five seconds later.
    const double length = isKick || replay || match.IsPaused ? match.LatestHighlightTime.Get() : 0;
    if (length > 0) co_await loop.Delay(std::chrono::duration<double>(length));
    Count(event);
    if (!isFresh) co_return;
    // With two goals 4 seconds apart, the timer of the first would otherwise clear the mark of the
    // second after only 2 seconds.
    marking.Clear();
    MarkGoal(SideOf(event)).Detach(marking);
}

void MatchBoard::Count(const Event& event) {
    const int side = SideOf(event);
    auto& team = side ? match.AwayTeam : match.HomeTeam;
    if (IsGoal(event)) {
        team.goals = team.goals + 1;
        Note(event);
    }
    if (event.cat < CAT_EVENT_PENALTY_GOAL) return;
    const bool scored = event.cat == CAT_EVENT_PENALTY_GOAL;
    if (scored) team.penaltyShootoutScore = team.penaltyShootoutScore + 1;
    // The sixth kick pushes out the first. The shoot-out score goes on counting all of them.
    if (kicksOf[side].size() >= mostKicks) kicksOf[side].removeFirst();
    kicksOf[side] << scored;
    ShowKicks();
}

void MatchBoard::ShowKicks() { kicks = QVariantList{QVariant(kicksOf[0]), QVariant(kicksOf[1])}; }

void MatchBoard::Note(const Event& event) {
    const int side = SideOf(event);
    const auto player = PlayerOf(event);
    // The goal is in the score already; it only gets no name.
    if (!player) return;
    QString name = player->Surname;
    if (event.cat == CAT_EVENT_OWNGOAL) name = texts.LocalizeAsync("match-own-goal", "player", name);
    auto& list = notes[side];
    auto scorer = std::ranges::find(list, name, &Scorer::name);
    if (scorer == list.end()) scorer = list.insert(list.end(), Scorer{name, {}});
    scorer->minutes << QString::number(event.Time);
    QStringList all;
    for (const auto& one : list) all << Embedded(one.name) + " " + one.minutes.join(", ");
    QStringList both = scorers;
    both[side] = all.join(", ");
    scorers = both;
}

Task<> MatchBoard::MarkGoal(int side) {
    fresh = side;
    co_await loop.Delay(goalIsFresh);
    fresh = -1;
}

bool MatchBoard::IsGoal(const Event& event) { return event.cat == CAT_EVENT_GOAL || event.cat == CAT_EVENT_OWNGOAL; }

int MatchBoard::NameOf(const Event& event, std::size_t which) const {
    const auto& lineup = Team(event.SideOf(which)).squad.Lineup;
    const int place = which < event.Code.size() ? event.Code[which] : -1;
    return place >= 0 && place < lineup.Count() ? lineup[place]->PlayerInstanceId.Get() : 0;
}

std::shared_ptr<Player> MatchBoard::PlayerOf(const Event& event, std::size_t which) const {
    // The ids remembered at the time of the event come first, and today's line-up serves only for
    // an event that was not remembered. The player is then sought by id and not by place, and id 0
    // stands for nobody.
    const auto told = std::ranges::find(named, event, &Named::event);
    const int id = told == named.end() ? NameOf(event, which) : told->players.at(which);
    for (const auto& entry : Team(event.SideOf(which)).squad.Lineup)
        if (id && entry->PlayerInstanceId == id) return entry->Player;
    return nullptr;
}

QString MatchBoard::Name(Status status) {
    // The order has to follow MatchStatus, since the value is the index and nothing checks its
    // range.
    static const char* names[] = {
        "NotStarted", "CountdownToKickOff", "InProgress",        "HalfTime", "PlayingHighlight",
        "FullTime",   "PenaltyShootout",    "FinishedPenalties", "Done",     "TacticsPause"};
    return names[int(status)];
}
