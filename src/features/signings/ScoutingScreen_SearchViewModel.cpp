/*
 * Keeps the manager's search, shows it as lists and phrases, and sends the scouts out with it. The
 * picking methods and reset only change the selections; the bindings set in the constructor derive
 * the nations, their number and the wording from them. A search passes its checks, turns the
 * selections into a payload, waits for the answer and a short delay, and then either tells of a
 * failure in a toast or moves to the report tab. One flag covers that whole stretch, so searches
 * don't overlap.
 */
#include "ScoutingScreen_SearchViewModel.h"

#include "ServerMarket.h"
#include "helpers/PlayerPosition.h"
#include "log.h"
#include "one_at_a_time.h"

using GWDConstants::Nationality;
using namespace std::chrono_literals;

// The widest age and rating ranges, which reset puts back.
static constexpr int youngest = 16, oldest = 40, weakest = 60, strongest = 99;

// The rank is the place in this list: English gets 0 and Croatian 10. For a nation that isn't
// listed, find returns the end, so all of those share rank 11 and sort behind the listed ones.
static int RankOf(Nationality nationality) {
    static constexpr Nationality first[] = {Nationality::English,   Nationality::Spanish,    Nationality::French,
                                            Nationality::German,    Nationality::Italian,    Nationality::Dutch,
                                            Nationality::Brazilian, Nationality::Portuguese, Nationality::Argentinian,
                                            Nationality::Belgian,   Nationality::Croatian};
    return int(std::ranges::find(first, nationality) - std::begin(first));
}

ScoutingScreen_SearchViewModel::ScoutingScreen_SearchViewModel(BaseTabView& view, const ScoutingState& state,
                                                               IScoutingRepository& scouting,
                                                               const CountryFlagResolver& flags, Navigator& navigator,
                                                               IAnalyticsHandler& analytics, ILocalizer& texts,
                                                               MainLoop& loop)
    : BaseTabViewModel(view),
      state(state),
      scouting(scouting),
      navigator(navigator),
      analytics(analytics),
      texts(texts),
      loop(loop) {
    // Unknown is left out because its id stands for "all nations" in Nations and pickNation.
    for (const auto id : EnumValues<Nationality>()) {
        if (id == Nationality::Unknown) continue;
        const QString code = Helpers::NationalityToCountryCode(id);
        nationalityOptions.push_back({id, code, flags.Get(code)});
    }
    // Sorted by rank first, then by the enum's name. The name decides only among the nations that
    // share rank 11, and it isn't the translated one.
    std::ranges::sort(nationalityOptions, {}, [](const ScoutingNationality& nation) {
        return std::pair(RankOf(nation.id), EnumName(nation.id));
    });
    nations.setBinding([this] { return Nations(); });
    nationsChosen.setBinding([this] { return int(selectedNationalities.Get().size()); });
    wanted.setBinding([this] { return Wanted(); });
    reset();
}

// Every showing begins with a blank search. The parameters are kept because ShowSearchResults
// needs their tabs controller later.
Task<> ScoutingScreen_SearchViewModel::OnShown(ScoutingScreenParams params) {
    screenParams = std::move(params);
    reset();
    co_return;
}

void ScoutingScreen_SearchViewModel::reset() {
    selectedPositions = QStringList();
    selectedNationalities = std::vector<ScoutingNationality>();
    minAge = youngest;
    maxAge = oldest;
    minRating = weakest;
    maxRating = strongest;
}

void ScoutingScreen_SearchViewModel::pickPosition(const QString& code) {
    // Works as a switch: removeOne returns false when the code wasn't chosen, and then it is
    // appended. With A and B chosen, picking A leaves B, and picking A again gives B, A. The
    // change is made on a copy and assigned whole, so the property changes once.
    QStringList chosen = selectedPositions;
    if (!chosen.removeOne(code)) chosen << code;
    selectedPositions = chosen;
}

// The last one that is chosen stays, until another one is or all are.
void ScoutingScreen_SearchViewModel::pickNation(int id) {
    auto chosen = selectedNationalities.Get();
    // An iterator into the copy, so it is valid only until that copy changes. Each branch below
    // makes at most one change and uses it no further.
    const auto known = std::ranges::find(chosen, Nationality(id), &ScoutingNationality::id);
    const auto picked = std::ranges::find(nationalityOptions, Nationality(id), &ScoutingNationality::id);
    // An id that isn't among the options clears the choice. The first entry of Nations relies on
    // this: it carries Unknown, which the constructor left out.
    if (picked == nationalityOptions.end())
        chosen.clear();
    else if (known == chosen.end())
        chosen.push_back(*picked);
    else if (chosen.size() > 1)
        chosen.erase(known);
    selectedNationalities = chosen;
}

// Who is chosen moves to the front.
QVariantList ScoutingScreen_SearchViewModel::Nations() const {
    const auto& chosen = selectedNationalities.Get();
    const auto isChosen = [&](const ScoutingNationality& nation) {
        return std::ranges::count(chosen, nation.id, &ScoutingNationality::id) > 0;
    };
    // A copy, so that nationalityOptions keeps its own order. The stable partition keeps that
    // order within both groups: from A, B, C, D with D and then B chosen comes B, D, A, C.
    auto ordered = nationalityOptions;
    std::ranges::stable_partition(ordered, isChosen);
    // The entry for all nations counts as chosen exactly when no single nation is.
    QVariantList shown{QVariantMap{{"id", int(Nationality::Unknown)},
                                   {"code", texts.LocalizeAsync("assistant-manager-all")},
                                   {"flag", QVariantList()},
                                   {"chosen", chosen.empty()}}};
    for (const auto& nation : ordered)
        shown << QVariantMap{
            {"id", int(nation.id)}, {"code", nation.code}, {"flag", nation.flag}, {"chosen", isChosen(nation)}};
    return shown;
}

QStringList ScoutingScreen_SearchViewModel::Wanted() const {
    // Gives four phrases in a fixed order: positions, ages, ratings, countries. A position's text
    // is looked up by its code in lower case, so "GK" becomes "pos-gk". Without positions or
    // countries a general phrase takes their place.
    QStringList places, codes;
    for (const auto& code : selectedPositions.value()) places << texts.LocalizeAsync("pos-" + code.toLower());
    for (const auto& nation : selectedNationalities.Get()) codes << nation.code;
    return {
        places.isEmpty() ? texts.LocalizeAsync("scouting-which-position") : places.join(", "),
        texts.LocalizeAsync("scouting-ages", TextArguments{{"from", minAge.value()}, {"to", maxAge.value()}}),
        texts.LocalizeAsync("scouting-ratings", TextArguments{{"from", minRating.value()}, {"to", maxRating.value()}}),
        codes.isEmpty() ? texts.LocalizeAsync("scouting-from-anywhere")
                        : texts.LocalizeAsync("scouting-from", "countries", codes.join(", "))};
}

ServerTypes::SendScoutsPayload ScoutingScreen_SearchViewModel::GeneratePayload() const {
    // The values are matched to the payload's fields by order alone: two lists, filled below, then
    // the age and rating limits. If no nation is chosen, its list goes out empty.
    ServerTypes::SendScoutsPayload payload{{}, {}, minAge, maxAge, minRating, maxRating};
    for (const auto& nation : selectedNationalities.Get()) payload.Nationalities.push_back(nation.code);
    for (const auto& code : selectedPositions.value())
        payload.Positions.push_back(int(Helpers::StringToPosition(code)));
    return payload;
}

Task<> ScoutingScreen_SearchViewModel::ShowSearchResults() {
    // A second tap during a search is dropped. The two checks after this one come before the flag
    // is raised, so a refused search never shows progress.
    if (showProgress) co_return;
    if (!state.GetData().CanScout)
        co_return navigator.Toast(texts.LocalizeAsync("scouting-scouting-expired-wait-next-window"));
    if (selectedPositions.value().isEmpty())
        co_return navigator.Toast(texts.LocalizeAsync("scouting-at-least-number-position-selected", "Number", 1));
    // Lives until the coroutine ends, through the request, the delay and each early return.
    const Raised flag(showProgress);
    // Stays null when sending throws, which keeps a failed request apart from one that found
    // nobody. The two get different toasts.
    const IScoutingRepository::Results* found = nullptr;
    try {
        found = co_await scouting.SendScouts(GeneratePayload());
    } catch (const std::exception& error) {
        Log.Error(QString("The scouts can't be sent: ") + error.what());
    }
    if (found) analytics.LogEvent("scoutingRun", "scoutingRun", "true");
    // Read before the delay because the results belong to the repository and may change in those
    // three seconds. Afterwards only the pointer itself is tested, not what it points to.
    const bool anybody = found && !found->empty();
    co_await loop.Delay(3s);  // they look around for a while
    if (!found) co_return navigator.Toast(texts.LocalizeAsync("scouting-not-sent"));
    if (!anybody) co_return navigator.Toast(texts.LocalizeAsync("scouting-no-players-found"));
    // Unless the manager has gone elsewhere.
    if (IsSeen().value() && screenParams.tabsController)
        screenParams.tabsController->SelectTab(UIConstants::TabViewID::ScoutingScreen_Report);
}
