/*
 * Shows the objective of one chosen kind as a card with rows for its parts, and sends the claims
 * for their rewards. The choice in current decides Type and so Parent; title and deadline follow
 * through bindings, while card, countdown and rows are renewed by ShowObjectiveByType. That runs
 * on a change of kind, at the start of a fetch and when the repository reports new objectives.
 * Time reaches the deadline through now, which OnShown sets and the ticks renew.
 */
#include "ObjectivesScreenViewModel.h"

#include "analytics.h"
#include "log.h"
#include "one_at_a_time.h"

using namespace std::chrono_literals;

namespace {

// Those to claim come first, the claimed ones last.
int PlaceOf(const std::shared_ptr<SubObjective>& part) { return part->IsUnclaimed() ? 0 : part->Completed ? 2 : 1; }

// A type without a case of its own, Once among them, gets the starting title.
const char* TitleOf(ObjectiveType type) {
    switch (type) {
        case ObjectiveType::Daily:
            return "objectives-daily-objectives";
        case ObjectiveType::Weekly:
            return "objectives-weekly-objectives";
        case ObjectiveType::Seasonal:
            return "objectives-seasonal-objectives";
        default:
            return "objectives-starting-objectives";
    }
}

}  // namespace

ObjectiveKind::ObjectiveKind(ObjectiveType type, const QString& name, const ObjectivesState& state)
    : type(type), name(name) {
    // The binding keeps state by reference, so state has to outlive the kind.
    count.setBinding([&state, type] { return state.CountRewards(type); });
}

ObjectivesScreenViewModel::ObjectivesScreenViewModel(BaseScreenView& view, Navigator& navigator,
                                                     IObjectivesRepository& repository, const ObjectivesState& state,
                                                     ILocalizer& texts, const MonetaryFormatter& money,
                                                     IAnalyticsHandler& analytics, MainLoop& loop, const Clock& clock,
                                                     const Broker<TickSecondEvent>& second)
    : BaseScreenViewModel(view),
      navigator(navigator),
      repository(repository),
      state(state),
      texts(texts),
      money(money),
      analytics(analytics),
      clock(clock),
      second(second),
      countdown(loop, clock, texts) {
    const auto kind = [&state](ObjectiveType type, const char* name) {
        return std::make_shared<ObjectiveKind>(type, name, state);
    };
    // The kinds go in before the bindings below, because Type() looks up current among them. Their
    // order is also the order in which OnShown searches for a waiting reward.
    kinds.Show({kind(ObjectiveType::Daily, "objectives-today"), kind(ObjectiveType::Weekly, "objectives-this-week"),
                kind(ObjectiveType::Seasonal, "objectives-this-season"),
                kind(ObjectiveType::Once, "objectives-first-steps")});
    title.setBinding([this] { return this->texts.LocalizeAsync(TitleOf(Type())); });
    // What follows comes with the server's next answer.
    overdue = countdown.OnCountdownFinished.Subscribe([this] { fetching.again(); });
    FollowDeadline();
}

// Both bindings take the time from now and not from the clock, so they are worked out again as now
// moves. With 30 hours left, 30h / 24h is cut down to 1 and the text gets 1 as its number; with 20
// hours left isDueSoon is true and the text is empty.
void ObjectivesScreenViewModel::FollowDeadline() {
    const auto left = [this] {
        const auto parent = Parent();
        return parent && parent->ObjectiveType != ObjectiveType::Once
                   ? std::optional(parent->EndDate.DateTime.Get() - now.value())
                   : std::nullopt;
    };
    // No deadline counts as 24h, which isn't below 24h, so such an objective is never due soon.
    // One whose end has passed has a negative time left and is due soon too.
    isDueSoon.setBinding([left] { return left().value_or(24h) < 24h; });
    deadline.setBinding([this, left]() -> QString {
        if (!Parent() || isDueSoon) return "";
        if (!left()) return texts.LocalizeAsync("objectives-no-deadline");
        return texts.LocalizeAsync("objectives-alt-deadline", "number", static_cast<int>(*left() / 24h));
    });
}

Task<> ObjectivesScreenViewModel::OnShown() {
    // Set at once, so that the deadline doesn't wait for the first tick.
    now = clock.Now();
    view.CreateSubscription(second, [this](const TickSecondEvent&) { now = clock.Now(); });
    view.CreateSubscription(repository.OnObjectivesPopulated, [this] { ShowObjectiveByType(); });
    // Whoever is called here for a reward sees it.
    const auto pays = std::ranges::find_if(kinds, [](const auto& kind) { return kind->count > 0; });
    // The distance is a position among the kinds: if only the weekly count is above 0, current
    // becomes 1. If nothing waits, current stays as it was.
    if (pays != kinds.end()) current = int(std::distance(kinds.begin(), pays));
    fetching.again();
    co_return;
}

// What the state already holds is shown before the request goes out. Newer data reaches the page
// through the OnObjectivesPopulated subscription made in OnShown, not from here.
Task<> ObjectivesScreenViewModel::Fetch() {
    ShowObjectiveByType();
    co_await repository.Refresh();
    LogMissingParent();
}

void ObjectivesScreenViewModel::LogMissingParent() const {
    if (!Parent()) Log.Error("Parent Objective of type " + EnumName(Type()) + " is null");
}

// The position isn't checked by Type(), so it has to lie from 0 to 3, in the order in which the
// constructor lists the kinds.
void ObjectivesScreenViewModel::show(int kind) {
    current = kind;
    ShowObjectiveByType();
    // During a fetch the objective may simply not have come yet; Fetch makes the same check once
    // its refresh is through.
    if (!fetching.loading) LogMissingParent();
}

std::shared_ptr<Objective> ObjectivesScreenViewModel::Parent() const {
    // If several objectives have the type, the first one counts.
    for (const auto& objective : state.GetData().Objectives)
        if (objective->ObjectiveType == Type()) return objective;
    return nullptr;
}

void ObjectivesScreenViewModel::ShowObjectiveByType() {
    const auto parent = Parent();
    // Compared by pointer: as long as the state holds the same object, the card stays, and its
    // claiming flag with it.
    if (!card || card->objective != parent) {
        // The page lets go of the old one before it goes.
        const auto next = parent ? std::make_shared<ObjectiveMessageRow>(parent, texts, money) : nullptr;
        whole = next.get();
        card = next;
    }
    if (parent && parent->EndDate.DateTime.Get() > clock.Now()) {
        countdown.StartCountdown(parent->EndDate.DateTime);
    } else {
        // Stops what an earlier objective may have started, when this one is over or there is
        // none.
        countdown.Pause();
        countdown.SetTimer(0);
    }
    ShowSubObjectives();
}

void ObjectivesScreenViewModel::ShowSubObjectives() {
    const auto parent = Parent();
    if (!parent) return parts.Clear();
    // The card is then the only row, so claim and claimWhole reach the same object and its
    // claiming flag holds back the second of two taps.
    if (parent->SubObjectives.IsEmpty()) return parts.Show({card});  // one claim for both
    auto ordered = parent->SubObjectives.list();
    // Works on a copy, so the objective keeps its own order. Parts with the places 1, 2, 0 come
    // out as 0, 1, 2, and parts with the same place stay in the order they had.
    std::ranges::stable_sort(ordered, {}, PlaceOf);
    parts.Show(ordered,
               [&](const auto& part) { return std::make_shared<ObjectiveMessageRow>(parent, part, texts, money); });
}

void ObjectivesScreenViewModel::claimWhole() {
    if (card) Claim(card).Detach();
}

void ObjectivesScreenViewModel::claim(ObjectiveMessageRow* part) {
    // The page passes a bare pointer; Find turns it into the shared one that Claim needs. A row
    // that is no longer among the parts is ignored.
    if (const auto row = parts.Find(part)) Claim(row).Detach();
}

// The row is taken by value, so it lives until the claim has ended, even if the rows are replaced
// meanwhile.
Task<> ObjectivesScreenViewModel::Claim(std::shared_ptr<ObjectiveMessageRow> row) {
    if (row->claiming) co_return;
    // Lives until the coroutine ends, on whichever way out, so claiming covers the whole request.
    const Raised flag(row->claiming);
    const auto objective = row->objective;
    const auto part = row->part;
    try {
        if (!part) {
            co_await repository.ClaimObjective(objective->ID);
            co_return;
        }
        // Only parts of a daily objective are logged, and before the request, so the event counts
        // attempts and not successes.
        if (objective->ObjectiveType == ObjectiveType::Daily) LogClaim(*part);
        co_await repository.ClaimSubObjective(objective->ID, part->ID);
    } catch (const std::exception&) {
        Log.Error("A reward was not claimed: " + Describe(std::current_exception()));
        navigator.Toast(texts.LocalizeAsync("you-have-unclaimed-rewards"));
    }
}

void ObjectivesScreenViewModel::LogClaim(const SubObjective& part) const {
    QStringList rewards;
    // A reward of 0 or less leaves an empty entry: amounts of 50 and 0 give 50 with its currency's
    // name, then a comma with nothing behind it.
    for (const auto& reward : part.Reward)
        rewards << (reward->CurrencyAmount > 0
                        ? QString("%1 %2").arg(reward->CurrencyAmount.Get()).arg(EnumName(reward->CurrencyType.Get()))
                        : QString());
    analytics.LogEvent(
        "objectiveClaimDaily", "",
        EventParameters{{"objectiveName", part.Description.Get()}, {"objectiveReward", rewards.join(", ")}});
}
