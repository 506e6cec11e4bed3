/*
 * Shows one group of the champions cup at a time. The chosen index is the shared state: the table
 * looks up its group through it, and choose stores it and rebuilds the matches. The groups come
 * from the cup the game already holds; if there are none when the tab is shown, they are fetched
 * and the club's own group is chosen.
 */
#include "GroupStages.h"

#include "log.h"

static constexpr auto cupType = GWDConstants::CompetitionType::Euro;

GroupStageFixtureUI::GroupStageFixtureUI(std::shared_ptr<Fixture> shown, const OwnCups& cups)
    : subject(std::move(shown)) {
    data.setBinding([this, &cups] { return cups.Describe(*subject); });
    following = data.Subscribe([this, &cups](const TournamentFixtureData& now) {
        RefreshUI(now, cups.on.texts, cups.on.clock);
        // Has to follow RefreshUI, so that no goals remain on a match that isn't finished.
        if (now.status != TournamentMatchStatus::Finished) goals = QList<int>();
    });
}

// Two lead on, two are out.
static Standings::Zone GroupZone(int place, int) { return place <= 2 ? Standings::Zone::Up : Standings::Zone::Down; }

ChampionsCup_GroupStagesViewModel::ChampionsCup_GroupStagesViewModel(BaseTabView& tabView, const OwnCups& cups,
                                                                     const LeagueState& leagues, Standings& standings)
    : BaseTabViewModel(tabView), cups(cups), standings(standings) {
    club = cups.on.user.GetUserId();
    groups.setBinding([this] {
        QStringList letters;
        const auto cup = this->cups.Cup(cupType);
        // At most 8 groups are listed, which gives the text keys from "group-a" to "group-h".
        const int count = cup ? std::min(8, cup->GroupStageLeaguesIds.Count()) : 0;
        for (int i = 0; i < count; ++i)
            letters << this->cups.on.texts.LocalizeAsync(QString("group-") + QChar('a' + i));
        return letters;
    });
    ownGroup.setBinding([this] {
        const auto cup = this->cups.Cup(cupType);
        const auto& entry = this->cups.Entries().ChampionsCup;
        // The result is -1 without a cup, without a group, or when the club's group isn't among
        // those of the cup.
        if (!cup || entry.GroupID == 0) return -1;
        const auto& ids = cup->GroupStageLeaguesIds.list();
        const auto own = std::ranges::find(ids, entry.GroupID.Get());
        return own == ids.end() ? -1 : static_cast<int>(own - ids.begin());
    });
    // A club without a group starts at the first one, as -1 becomes 0.
    chosen = std::max(0, ownGroup.value());
    standings.Follow(
        [this, &leagues] {
            // An index without a group gives the id 0; if no league is found for the id, the table
            // gets no rows.
            const auto* group = leagues.GetData().Leagues.Find(GroupAt(chosen));
            return group ? (*group)->LeagueStandings.list() : Standings::Rows();
        },
        GroupZone);
}

int ChampionsCup_GroupStagesViewModel::GroupAt(int index) const {
    const auto cup = cups.Cup(cupType);
    return cup && index < cup->GroupStageLeaguesIds.Count() ? cup->GroupStageLeaguesIds[index] : 0;
}

Task<> ChampionsCup_GroupStagesViewModel::OnShown() {
    if (!cups.Cup(cupType)) Log.Error("Users club '" + cups.on.user.GetUserId() + "' isn't in Champions Cup.");
    choose(chosen);
    if (groups.value().isEmpty()) fetching.again();
    co_return;
}

// The game may have started without them, or have been cut off from the server.
Task<> ChampionsCup_GroupStagesViewModel::Fetch() {
    // Remembered before the request, because afterwards the groups may be there. If there were
    // none, the choice moves to the club's own group; otherwise the player's choice stays.
    const bool first = groups.value().isEmpty();
    const auto [cup, knockout] = cups.Entries().GetShownChampionsCup();
    co_await cups.repository.GetChampionsCupLadder(cup, knockout);
    if (groups.value().isEmpty()) throw std::runtime_error("the server knows none");
    choose(first ? std::max(0, ownGroup.value()) : chosen.value());
}

void ChampionsCup_GroupStagesViewModel::choose(int group) {
    chosen = group;
    const auto cup = cups.Cup(cupType);
    const auto* ids = cup ? cup->GroupStageFixtureIds.Find(GroupAt(group)) : nullptr;
    std::vector<std::shared_ptr<GroupStageFixturePairing>> pairings;
    // Two neighbouring ids share one date, so 5 ids give pairs of 2, 2 and 1. Ids without a known
    // match are left out, and a pair without any is dropped.
    for (std::size_t i = 0; ids && i < ids->size(); i += 2) {
        FixtureState::Fixtures pair;
        for (std::size_t k = i; k < std::min(i + 2, ids->size()); ++k)
            if (const auto match = cups.on.fixtures.GetFixtureByID((*ids)[k])) pair.push_back(match);
        if (pair.empty()) continue;
        const auto pairing = std::make_shared<GroupStageFixturePairing>();
        // The date is that of the first known match of the pair, which the binding keeps alive
        // with its own pointer.
        pairing->date.setBinding([this, first = pair[0]] { return cups.DayText(*first); });
        pairing->ties.Show(pair,
                           [this](const auto& match) { return std::make_shared<GroupStageFixtureUI>(match, cups); });
        pairings.push_back(pairing);
    }
    fixturePairings.Show(std::move(pairings));
}
