/*
 * Shows how far one boost, or as many as it takes, would bring a player, and spends them. OnShown
 * finds the player and hands over to ShowShape for condition and morale or to ShowAbsence for
 * injuries and bans; these two fill the same shown properties, mostly with bindings, so the page
 * follows the player's record. useBoost and useAllBoosts both end in PerformBoost, which lets one
 * run at a time and leaves the choice of the repository call to Apply. fullBoostCost is both shown
 * and used as the amount when all are spent.
 */
#include "BoostModalViewModel.h"

#include "ProfileBoosts.h"
#include "helpers/HelperNumbers.h"
#include "one_at_a_time.h"

using GWDConstants::CurrencyType;
using namespace std::chrono_literals;

namespace {

// What one boost does unless the live operations say otherwise: a share of the scale, and hours.
constexpr float usualMinorImpact = 0.1f, usualMajorImpact = 24;

}  // namespace

BoostModalViewModel::BoostModalViewModel(BaseModalView& view, Navigator& navigator, IPlayerRepository& repository,
                                         const PlayerState& players, const UserState& user,
                                         const IMonetisationService& monetisation, IAnalyticsHandler& analytics,
                                         Looks& looks, ILocalizer& texts, MainLoop& loop, const Clock& clock)
    : BaseModalViewModel(view),
      navigator(navigator),
      repository(repository),
      players(players),
      user(user),
      monetisation(monetisation),
      analytics(analytics),
      looks(looks),
      texts(texts),
      loop(loop),
      clock(clock) {}

Task<> BoostModalViewModel::OnShown(BoostModalParams params) {
    type = params.BoostType;
    player = players.GetPlayerByID(params.PlayerId);
    // Without a player nothing is bound, and PerformBoost returns at once because player stays
    // null.
    if (!player) {
        navigator.Toast(texts.LocalizeAsync("boosts-error-finding-player"));
        co_return;
    }
    face.setBinding([this] { return looks.Face(*player); });
    // Rests on the enum's order: types up to Morale take minor boosts, those after it major ones.
    const bool isShape = type <= ProfileBoostType::Morale;
    icon = isShape ? "energy" : "aid";
    owned.setBinding([this, isShape] {
        const auto kind = isShape ? CurrencyType::boost_minor : CurrencyType::boost_major;
        return texts.LocalizeAsync("boosts-owned", "number", GroupedText(user.GetCurrencyAmount(kind)));
    });
    if (isShape)
        ShowShape(type == ProfileBoostType::Morale);
    else
        ShowAbsence(type == ProfileBoostType::Suspension);
}

void BoostModalViewModel::ShowShape(bool isMorale) {
    const auto shape = [this, isMorale] { return isMorale ? player->GetMorale() : player->GetFitness(); };
    // In points of a hundred: the usual 0.1 gives 10. It is read once, so oneBoost keeps the
    // figure from the moment the modal was shown, while the bindings below follow his shape.
    const float impact = 100 * monetisation.GetMinorBoostImpact(usualMinorImpact);
    title.setBinding([this, isMorale] {
        return texts.LocalizeAsync(isMorale ? "boost-component-boost-morale-title" : "boost-component-boost-condition");
    });
    info.setBinding([this, isMorale, shape] {
        if (!isMorale && shape() >= 100) return QString();  // his legs aren't tired any more
        return isMorale ? texts.LocalizeAsync("boost-component-boost-morale-info", "moraleValue",
                                              ProfileBoosts::GetMoraleText(texts, shape()))
                        : texts.LocalizeAsync("boost-component-boost-condition-info", "conditionValue",
                                              ShortText(shape(), 1));
    });
    status.setBinding([shape] { return FixedText(shape(), 1) + "%"; });
    // Kept within 0 and 1 for the ring, whatever the record holds.
    share.setBinding([shape] { return std::clamp(shape() / 100.0, 0.0, 1.0); });
    // Follows share: at 63% with an impact of 10 it is 0.73, and from 90% on it stays at 1.
    afterOne.setBinding([this, impact] { return std::min(1.0, share + impact / 100); });
    care.setBinding([shape] { return ProfileBoosts::CareFor(shape()); });
    fullBoostCost.setBinding(
        [this, shape] { return monetisation.CalculateFullMinorBoostCost(shape(), 100, usualMinorImpact); });
    oneBoost = "+" + ShortText(impact, 1) + "%";
    // Rounded down: at 63.4% the missing 36.6 are shown as +36%.
    allBoosts.setBinding([shape] { return QString("+%1%").arg(HelperFloats::FloorToInt(100 - shape())); });
}

void BoostModalViewModel::ShowAbsence(bool isBan) {
    // A reference into the record that player holds; the bindings below use it for as long as they
    // live, so player must not let go of the record before they are replaced.
    const auto& his = player->Statuses.Status;
    // The bindings ask this anew, so the page turns to its other texts when a boost ends the
    // absence.
    const auto isOut = [&his, isBan] { return isBan ? his.Suspension.IsSuspended.Get() : his.Injury.IsInjured.Get(); };
    const auto end = [this, isBan] {
        return HelperFloats::OnUsualDays(
            clock.Now(), isBan ? player->GetSuspensionExpiration() : player->GetInjuryExpiration(), clock);
    };
    title.setBinding([this, isBan] {
        return texts.LocalizeAsync(isBan ? "boost-component-boost-suspension-title"
                                         : "boost-component-boost-injury-title");
    });
    info.setBinding([this, &his, isBan, isOut]() -> QString {
        if (!isBan)
            return isOut() ? texts.LocalizeAsync("boost-component-boost-injury-info", "type",
                                                 ProfileBoosts::GetInjuryText(texts, his.Injury))
                           : QString();
        if (!isOut()) return texts.LocalizeAsync("boost-component-boost-not-suspended-modal");
        // The text tells the length of the whole ban, from its creation to its end; status below
        // counts from now.
        const Moment begin = his.Suspension.SuspensionCreateDateTime;
        const Moment end = HelperFloats::OnUsualDays(begin, his.Suspension.SuspensionExpiryDateTime, clock);
        return texts.LocalizeAsync("boost-component-boost-suspended-modal", "number", RemainingText(texts, end, begin));
    });
    // A boost that wasn't enough leaves him out for a shorter time.
    status.setBinding([this, isBan, isOut, end] {
        if (!isOut())
            return texts.LocalizeAsync(isBan ? "boost-component-boost-not-suspended"
                                             : "boost-component-boost-not-injured");
        const QString left = RemainingText(texts, end(), clock.Now());
        return isBan ? texts.LocalizeAsync("boost-component-boost-suspension-length", "number", left) : left;
    });
    // An absence has no degrees, so the ring is full or empty, and one boost doesn't move it.
    share.setBinding([isOut] { return isOut() ? 1.0 : 0.0; });
    afterOne.setBinding([this] { return share.value(); });
    care.setBinding([isOut] { return isOut() ? 2 : 0; });
    fullBoostCost.setBinding([this, isOut, end] {
        // The end date is of use only while he is out; otherwise there is nothing to shorten and
        // the cost is 0.
        return isOut() ? monetisation.CalculateFullMajorBoostCost(end(), clock.Now(), usualMajorImpact) : 0;
    });
    oneBoost.setBinding([this] {
        return texts.LocalizeAsync(
            "boosts-sooner", "time",
            texts.LocalizeAsync("facilities-upgrade-hours", "number",
                                ShortText(monetisation.GetMajorBoostImpact(usualMajorImpact), 1)));
    });
    allBoosts.setBinding([this, end] { return texts.LocalizeAsync("boosts-sooner", "time", RemainingTime(end())); });
}

QString BoostModalViewModel::RemainingTime(Moment until) const {
    const auto left = until - clock.Now();
    // 47 hours are one full day and are told in hours; 2 days and 23 hours are told as 2 days.
    const int days = static_cast<int>(std::chrono::floor<std::chrono::days>(left).count());
    if (days >= 2) return texts.LocalizeAsync("number-of-days-days", "number", days);
    const int hours = HoursLeft(until, clock.Now());
    return texts.LocalizeAsync(hours < 1 ? "facilities-upgrade-hour" : "facilities-upgrade-hours", "number", hours);
}

// Not a coroutine itself: it makes the call that fits the type and hands its task to the caller. A
// type that isn't named here counts as a suspension.
Task<bool> BoostModalViewModel::Apply(int amount) {
    const int id = player->PlayerInstanceId;
    switch (type) {
        case ProfileBoostType::Condition:
            return repository.ApplyFitnessBoost(id, amount);
        case ProfileBoostType::Morale:
            return repository.ApplyMoraleBoost(id, amount);
        case ProfileBoostType::Injuries:
            return repository.ApplyInjuryBoost(id, amount);
        default:
            return repository.ApplySuspensionBoost(id, amount);
    }
}

Task<> BoostModalViewModel::PerformBoost(int amount, ProfileBoostUse use) {
    // A press during a running boost is dropped, not queued.
    if (isPerformingBoost || !player) co_return;
    // Lives until the coroutine ends, so the flag also covers the wait at the bottom.
    const Raised busy(isPerformingBoost);
    const bool helped = co_await Apply(amount);
    if (!helped) navigator.Toast(texts.LocalizeAsync("boosts-failed-to-apply-boost"));
    analytics.LogEvent("inGamePurchase", "",
                       EventParameters{{"purchaseName", "Boost Player"},
                                       {"minorBoost", "0"},
                                       {"majorBoost", "0"},
                                       {"cashValue", "0"},
                                       {"goldValue", "0"},
                                       {"placement", "BoostModal"},
                                       {"boostType", EnumName(type)},
                                       {"boostAmount", QString::number(amount)},
                                       {"boostUse", EnumName(use)}});
    // The server may be faster than a double click, which means one boost.
    if (helped) co_await loop.Delay(500ms);
}
