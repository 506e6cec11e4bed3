/*
 * Fills the modal shown after a match. OnShown takes result, score and reward from its parameters,
 * while the occasion and the best player come from the match state. Texts and clubs are bindings
 * and can change while the modal is open; the best player is picked once.
 */
#include "EndOfMatchModalViewModel.h"

#include "helpers/HelperTexts.h"
#include "log.h"
#include "numbers.h"

using GWDConstants::CompetitionType;

Task<> EndOfMatchModalViewModel::OnShown(EndOfMatchModalParams params) {
    if (params.homeID.isEmpty()) {
        Log.Error("Invalid parameter");
        co_return;
    }
    // The order must match the values of the result enum, which serves as index here and reaches
    // the view as a number.
    static const char* names[] = {"draw", "win", "loss"};
    result = int(params.Result);
    QString key = QString("end-of-match-result-") + names[result];
    // A win in a shootout gives "end-of-match-result-win-pens"; a draw keeps its plain key.
    if (params.PenaltyShootout && params.Result != EndOfMatchModalResult::Draw) key += "-pens";
    matchResultText.setBinding([this, key] { return texts.LocalizeAsync(key); });
    matchScoreText = params.scoreText;
    if (params.IsEvent)
        matchRewardText.setBinding([this, points = params.PointsWon] {
            return texts.LocalizeAsync("end-of-match-result-reward", "points", QString::number(points));
        });
    home.setBinding([this, id = params.homeID] { return looks.Club(id); });
    away.setBinding([this, id = params.awayID, host = params.homeID] { return looks.Guest(id, host); });
    occasion.setBinding([this] { return Occasion(); });
    best = Best();
}

QString EndOfMatchModalViewModel::Occasion() const {
    const auto type = match.Fixture->FixtureCompetitionType.Get();
    const QString competition = HelperStrings::CompetitionText(texts, type);
    if (type != CompetitionType::League) {
        const auto own = clubs.GetUsersClub();
        // A round is named only if the user's own club plays in this match, since it is looked up
        // by that club. Otherwise the competition's name has to do.
        if (type == CompetitionType::Event || !own || !match.Fixture->HasClub(own->ClubID)) return competition;
        // League and Event are dealt with above, so whatever isn't Cup is taken for the champions
        // cup.
        const int id = type == CompetitionType::Cup ? own->competitions.DomesticCup.CupID
                                                    : own->competitions.ChampionsCup.ChampionsCupID;
        const QString round = texts.LocalizeAsync(cups.GetClubCurrentRoundLocalizationString(own->ClubID, id));
        return texts.LocalizeAsync("match-cup-round", {{"competition", competition}, {"round", round}});
    }
    int matchday = 0;
    for (const auto& one : fixtures.GetFixturesFromComp(type)) {
        // Adds 1 for each fixture of the home club, this match included because the break comes
        // after the count. If two of its fixtures come before this one, the matchday is 3. That
        // relies on the fixtures being listed in order of play.
        matchday += one->HasClub(match.Fixture->HomeID);
        if (one->ID == match.Fixture->ID) break;
    }
    return texts.LocalizeAsync("match-matchday", {{"competition", competition}, {"number", matchday}});
}

QVariantMap EndOfMatchModalViewModel::Best() const {
    const MatchLineupPlayer* found = nullptr;
    int side = 0;
    // The home side goes first and only a higher mark replaces the man found, so with 8.2 on both
    // sides the home player stays. A rating of 0 never counts, and if nobody has more, the result
    // is an empty map.
    for (int team : {0, 1})
        for (const auto& entry : (team ? match.AwayTeam : match.HomeTeam).squad.Lineup)
            if (entry->Player && entry->Rating > (found ? found->Rating.Get() : 0)) {
                found = entry.get();
                side = team;
            }
    if (!found) return {};
    QVariantMap man = looks.Face(*found->Player);
    man.insert({{"name", found->Player->Surname.Get()}, {"mark", FixedText(found->Rating, 1)}, {"side", side}});
    return man;
}
