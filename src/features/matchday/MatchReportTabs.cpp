/*
 * Fills the tabs of a match report. Each OnShown opens the fixture and goes no further without a
 * report. What is fixed once the match is over, such as events and figures, is worked out once and
 * assigned as a whole. What may still arrive or change, such as the man of the match, club names,
 * ratings and the league table, is bound, so that the view follows the state.
 */
#include "MatchReportTabs.h"

#include "EventStamp.h"
#include "helpers/HelperTexts.h"
#include "numbers.h"

using enum ServerTypes::MatchEventCategory;

// Chances of the ninety minutes are left to the figures.
static bool IsReported(ServerTypes::MatchEventCategory category) {
    // An event without a stamp has nothing to be shown with, so it is dropped as well.
    return !StampOf(category).isEmpty() && category != CAT_EVENT_SAVED && category != CAT_EVENT_MISSED1;
}

Task<> MatchReport_SummaryTabViewModel::OnShown(MatchReportTabParams params) {
    if (!Open(params.FixtureID)) co_return;
    co_await on.fixtureRepository.GetMatchReportData(fixture->ID, false);
    if (!HasReport()) co_return;
    events = Events();

    // The man of the match is loaded by himself and may come later.
    const auto match = fixture->Match.Get();
    // The bindings share ownership of the match, so it stays alive for as long as they ask about
    // it.
    hasBest.setBinding([match] { return bool(match->MomPlayer); });
    best.Show([match] { return match->MomPlayer.Get(); });
    // For whom he played: by now he may have left.
    best.about.setBinding([this, match] {
        const auto player = match->MomPlayer.Get();
        // He counts as a guest only when the away team of this match lists him. Otherwise the home
        // club is named, also while no player is known and hasBest is false.
        const bool isGuest = player && match->AwayTeam->Players.Find(player->PlayerInstanceId);
        return on.texts.LocalizeAsync("match-man-of-the-match", "club",
                                      (isGuest ? away : home).value()["name"].toString());
    });
    bestMark.setBinding([match] { return ShortText(match->MomRating, 1); });
    // The rating is multiplied by ten for the view: 7.8 becomes 78.
    bestRating.setBinding([match] { return 10.0 * match->MomRating.Get(); });

    // How the side set out that the player's club faced, or the hosts.
    const bool facesGuests = fixture->HomeID.Get() == on.user.GetUserId();
    // A user at home sees the guests. One who played away, or not at all, sees the hosts.
    formationClub.setBinding([this, facesGuests] { return facesGuests ? away.value() : home.value(); });
    const auto faced = (facesGuests ? match->AwayTeam : match->HomeTeam).Get();
    // A change of the man of the match draws the formation again with him marked, or with -1 when
    // there is none. The subscription is handed to the tab view, so that it doesn't end with this
    // call.
    tabView.AddDisposable(match->MomPlayer.Subscribe([this, faced](const std::shared_ptr<Player>& player) {
        ShowFormation(formation, *faced, player ? player->PlayerInstanceId.Get() : -1);
    }));
}

QVariantList MatchReport_SummaryTabViewModel::Events() const {
    const Match& match = *fixture->Match.Get();
    // Events name players by their place in the line-up and not by id, so both line-ups are worked
    // out once before the loop.
    const std::vector<int> lineups[] = {LineupOf(*match.HomeTeam.Get()), LineupOf(*match.AwayTeam.Get())};
    QVariantList shown;
    for (const auto& event : match.MatchOverview->MatchReport.matchevent) {
        if (!IsReported(event.cat)) continue;
        const int side = event.TeamId == 0 ? 0 : 1;
        // Turns one of the event's codes into a name. If Code holds 4 and 9, name(0) takes the id
        // at index 4 of the line-up and looks it up in that side's team. The side is asked for
        // each code, as it needn't be the event's own. A missing code, a place outside the line-up
        // or an unknown player gives "-".
        const auto name = [&](std::size_t code) -> QString {
            const int his = event.SideOf(code);
            const auto& lineup = lineups[his];
            const int place = code < event.Code.size() ? event.Code[code] : -1;
            if (place < 0 || place >= int(lineup.size())) return "-";
            const auto* player = (his ? match.AwayTeam : match.HomeTeam)->Players.Find(lineup[place]);
            return player && *player ? (*player)->GetShortenedFullName() : "-";
        };
        // Relies on the order of the enum: categories from the penalty goal upwards count as the
        // shoot-out and are shown without a minute.
        const bool inShootOut = event.cat >= CAT_EVENT_PENALTY_GOAL;
        QString other;
        // No one is credited when the second name is unknown or the same as the scorer's.
        if (event.cat == CAT_EVENT_GOAL && name(1) != "-" && name(1) != name(0))
            other = on.texts.LocalizeAsync("match-set-up-by", "player", name(1));
        if (event.cat == CAT_EVENT_OWNGOAL) other = on.texts.LocalizeAsync("match-event-own-goal");
        // The first code is the man who came on, the second the one he replaced.
        if (event.cat == CAT_EVENT_SUBMADE && name(1) != "-")
            other = on.texts.LocalizeAsync("match-came-for", "player", name(1));
        shown << QVariantMap{{"minute", inShootOut ? QString() : QString::number(event.Time)},
                             {"side", side},
                             {"kind", StampOf(event.cat)},
                             {"who", name(0) + (event.cat == CAT_EVENT_PENALTY_GOAL ? "(P)" : "")},
                             {"other", other}};
    }
    return shown;
}

Task<> MatchReport_StatsTabViewModel::OnShown(MatchReportTabParams params) {
    if (!Open(params.FixtureID) || !HasReport()) co_return;
    const auto& teams = fixture->Match->MatchOverview->TeamStats;
    // Both sides are needed for a comparison. With fewer, stats keeps the value it had.
    if (teams.size() < 2) co_return;
    QVariantMap shown;
    // Takes the figure as a pointer to member, so one line serves each statistic. Shots of 12 and
    // 7 become the pair 12, 7 in the order of TeamStats.
    const auto add = [&](const char* name, float ServerTypes::TeamStat::* figure) {
        shown[name] = QVariantList{teams[0].*figure, teams[1].*figure};
    };
    using ServerTypes::TeamStat;
    add("possession", &TeamStat::pos);
    add("shots", &TeamStat::shots);
    add("on-target", &TeamStat::ontarget);
    add("corners", &TeamStat::corners);
    add("passes", &TeamStat::passes);
    add("tackles", &TeamStat::TackleSuccess);
    add("saves", &TeamStat::SaveSuccess);
    // Assigned once at the end, so the view never sees a half-filled map.
    stats = shown;
}

Task<> MatchReport_LineupsTabViewModel::OnShown(MatchReportTabParams params) {
    // The flag is false for the line-ups of this match; the preview passes true to get those of
    // the previous ones.
    if (Open(params.FixtureID) && HasReport()) lineups.OnShow({fixture, false});
    // Makes this a coroutine, without which it would have to return a task of its own.
    co_return;
}

Task<> MatchReport_InfoTabViewModel::OnShown(MatchReportTabParams params) {
    if (!Open(params.FixtureID) || !HasReport()) co_return;
    // The bindings are set before anything is awaited, so these details don't wait for the league.
    date.setBinding([this] {
        return HelperStrings::DayText(on.texts, on.clock.ToLocal(fixture->DateTime), DateFormat::LongOrdinal);
    });
    competition.setBinding(
        [this] { return HelperStrings::CompetitionText(on.texts, fixture->FixtureCompetitionType); });
    // The home club's own stadium name comes first. The fixture's is used when the club isn't
    // known or has no name for it.
    stadium.setBinding([this] {
        const auto club = on.clubs.GetClubByID(fixture->HomeID);
        return club && !club->StadiumName.Get().isEmpty()
                   ? HelperStrings::StadiumText(on.texts, club->Name, club->StadiumName)
                   : fixture->Stadium.Get();
    });
    // An attendance of 0 is shown as a dash.
    attendance.setBinding([this] { return fixture->Attendance > 0 ? GroupedText(fixture->Attendance) : "–"; });
    ratings.setBinding([this] {
        QVariantMap shown;
        const auto hosts = on.clubs.GetClubByID(fixture->HomeID), guests = on.clubs.GetClubByID(fixture->AwayID);
        // The map stays empty until both clubs are known, so no line is ever shown with one side
        // only.
        if (!hosts || !guests) return shown;
        for (const auto& [line, average] : {std::pair{"defence", &Statistics::DefenseAverageRating},
                                            {"midfield", &Statistics::MidfieldAverageRating},
                                            {"attack", &Statistics::ForwardAverageRating}})
            shown[line] =
                QVariantList{RoundHalfEven(hosts->Statistics.*average), RoundHalfEven(guests->Statistics.*average)};
        return shown;
    });
    if (fixture->FixtureCompetitionType != GWDConstants::CompetitionType::League) co_return;
    // The table is that of the home club's domestic league, and without an answer the tab does
    // without one.
    const auto club = co_await on.gameWorld.GetClubCompetitions(fixture->HomeID);
    if (!club) co_return;
    const int league = club->competitions.DomesticLeague.LeagueID;
    // Awaited for its effect on the state, from which Table reads the standings.
    co_await leagues.GetLeagueStandings(league);
    table.setBinding([this, league] { return Table(league); });
}

QVariantList MatchReport_InfoTabViewModel::Table(int leagueId) const {
    const auto* league = state.GetData().Leagues.Find(leagueId);
    if (!league) return {};
    auto clubs = (*league)->LeagueStandings.list();
    // Clubs that share a position keep the order in which the standings list them.
    std::ranges::stable_sort(clubs, {}, [](const auto& club) { return club->Position.Get(); });
    QVariantList rows;
    for (const auto& club : clubs)
        rows << QVariantMap{{"place", club->Position.Get()},
                            {"club", on.looks.Club(club->ClubID)},
                            {"played", club->Played.Get()},
                            {"points", club->Points.Get()},
                            {"marked", fixture->HasClub(club->ClubID)}};
    return rows;
}
