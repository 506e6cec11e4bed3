/*
 * Turns a formation and a function from slot to player id into men on a pitch and a bench.
 * RenderTeam makes new men on each call, and Follow binds each to his slot, so that he changes
 * with the player, the formation or the id. RenderTeamWithMarks and RenderLive go through
 * RenderTeam first and add marks and conditions afterwards, for new men start without them. All
 * count slots alike: the eleven come first, from 0 to 10, and the bench goes on from 11.
 */
#include "PitchUIComponent.h"

#include "FormationData.h"
#include "PositionHelpers.h"
#include "numbers.h"

namespace {

// The constant is the index of the last starter, so their number is one more.
constexpr int eleven = ClubData::STARTING_LINEUP_INDEX + 1;

// In parts of the pitch, his own goal at the left.
QPointF SpotOf(Helpers::PlayerPosition position) {
    using enum Helpers::PlayerPosition;
    // The first line that the position plays on gives x: for a left defender x is 0.21 and y 0.13.
    static constexpr std::pair<Helpers::PlayerPosition, double> lines[] = {{GK, 0.06},  {Def, 0.21}, {DM, 0.36},
                                                                           {Mid, 0.51}, {AM, 0.66},  {Fwd, 0.86}};
    const auto line = std::ranges::find_if(lines, [&](const auto& l) { return Helpers::Plays(l.first, position); });
    return {line->second, Helpers::Plays(Left, position) ? 0.13 : Helpers::Plays(Right, position) ? 0.87 : 0.5};
}

}  // namespace

void PitchUIComponent::RenderTeam(std::function<QString()> formationName, std::function<int(int slot)> playerId,
                                  int substitutes) {
    formation.setBinding([formationName = std::move(formationName)] { return formationName(); });
    std::vector<std::shared_ptr<PitchPlayerUI>> starters, reserves;
    for (int slot = 0; slot < eleven + substitutes; ++slot) {
        const auto man = std::make_shared<PitchPlayerUI>();
        Follow(*man, slot, playerId);
        (slot < eleven ? starters : reserves).push_back(man);
    }
    men.Show(std::move(starters));
    bench.Show(std::move(reserves));
}

void PitchUIComponent::Follow(PitchPlayerUI& man, int slot, const std::function<int(int slot)>& playerId) {
    // playerId is copied into the bindings, for they outlive the call.
    const auto he = [this, slot, playerId] { return looks.FindPlayer(playerId(slot)); };
    man.number = slot + 1;
    // -1 stands for no value; callers replace mark and condition once the men exist.
    man.mark = -1;
    man.grade = -1;
    man.condition = -1;
    man.name.setBinding([he] {
        const auto player = he();
        return player ? player->Surname.Get() : QString();
    });
    man.place.setBinding([this, he] {
        const auto player = he();
        return player ? looks.Place(player->Position) : QString();
    });
    man.rating.setBinding([he] {
        const auto player = he();
        return player ? double(player->Rating) : -1.0;
    });
    man.stats.setBinding([this, he] {
        const auto player = additionalStats ? he() : nullptr;
        if (!player) return QString();
        // Ratings are cut and the others rounded: 78.9, 91.2 and 64.7 read "78-91-65".
        return QString("%1-%2-%3")
            .arg(std::floor(player->Rating))  // as it reads beside his shirt
            .arg(RoundHalfEven(player->GetFitness()))
            .arg(RoundHalfEven(player->GetMorale()));
    });
    man.trouble.setBinding([he]() -> QString {
        const auto player = he();
        return !player ? "" : player->IsSuspended() ? "suspended" : player->IsInjured() ? "injury" : "";
    });
    // The bench has no cell in the formation.
    if (slot >= eleven) return;
    const auto cell = [this, slot] {
        return FormationData::g_formations[FormationData::GetFormationIdOrDefault(formation)][slot].pos;
    };
    // The grid counts columns from the other flank: of seven, its column 1 becomes 5.
    man.column.setBinding([cell] { return FormationData::GRID_NUM_COLS - 1 - cell()[0]; });
    man.row.setBinding([cell] { return cell()[1]; });
}

void PitchUIComponent::RenderTeamWithMarks(const QString& formationName, std::vector<int> playerIds,
                                           std::vector<float> marks) {
    // A list of 18 gives 7 substitutes; with only 9, slots 9 and 10 get -1 and stay empty.
    const int substitutes = std::max(0, int(playerIds.size()) - eleven);
    RenderTeam([formationName] { return formationName; },
               [playerIds](int slot) { return slot < int(playerIds.size()) ? playerIds[slot] : -1; }, substitutes);
    std::size_t slot = 0;
    for (const auto* part : {&men, &bench})
        for (const auto& man : *part) {
            // A missing mark or a 0 leaves the -1 from Follow.
            if (slot < marks.size() && marks[slot] > 0) man->mark = marks[slot];
            ++slot;
        }
}

// The bindings keep a reference to squad, which must live as long as they do. Slots past the end
// of its lineup count as nobody.
void PitchUIComponent::RenderLive(const MatchSquad& squad) {
    const auto at = [&squad](int slot) {
        return slot < squad.Lineup.Count() ? squad.Lineup[slot] : std::shared_ptr<MatchLineupPlayer>();
    };
    RenderTeam([&squad] { return squad.Formation.Get(); },
               [at](int slot) {
                   const auto his = at(slot);
                   return his ? his->PlayerInstanceId.Get() : -1;
               },
               ClubData::SUBS_LINEUP_INDEX - ClubData::STARTING_LINEUP_INDEX);
    int slot = 0;
    for (const auto* part : {&men, &bench})
        for (const auto& man : *part) {
            man->mark.setBinding([at, slot] {
                const auto his = at(slot);
                return his && his->Rating > 0 ? double(his->Rating) : -1.0;
            });
            // Substitutes keep the condition -1 from Follow.
            if (slot < eleven)
                man->condition.setBinding([at, slot] {
                    const auto his = at(slot);
                    return his ? RoundHalfEven(his->Condition) : -1.0;
                });
            ++slot;
        }
}

// Only the eleven are searched, so -1 or the slot of a substitute clears the highlight.
void PitchUIComponent::HighlightPlayer(int slot) {
    int index = 0;
    for (const auto& man : men) man->highlighted = index++ == slot;
}

QVariantList EligiblePositions(const Looks& looks, const Player& player) {
    QVariantList places;
    for (const auto position : PositionConstants::GetPlayersEligiblePositions(player.MultiPosition)) {
        const QPointF spot = SpotOf(position);
        places << QVariantMap{{"name", looks.Place(int(position))},
                              {"x", spot.x()},
                              {"y", spot.y()},
                              {"best", int(position) == player.Position}};
    }
    return places;
}
