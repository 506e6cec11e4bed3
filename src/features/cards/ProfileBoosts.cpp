/*
 * Fills four strips with a player's fitness, morale, injury and suspension. The constructor
 * creates the strips once. Setup then points them at a player and hands each to the method for its
 * kind, which binds its name, value, share and care. The bindings read the player when they are
 * evaluated. The action text is bound last and is worked out from the strip's own share and care.
 */
#include "ProfileBoosts.h"

#include "helpers/HelperNumbers.h"

using UIConstants::ModalViewID;

void ProfileBoostComponent::boost() {
    navigator.ShowModal(ModalViewID::BoostModal, BoostModalParams{type, playerId}).Detach();
}

ProfileBoosts::ProfileBoosts(Navigator& navigator, ILocalizer& texts, const Clock& clock) : texts(texts), clock(clock) {
    std::vector<std::shared_ptr<ProfileBoostComponent>> all;
    for (const auto type : {ProfileBoostType::Condition, ProfileBoostType::Morale, ProfileBoostType::Injuries,
                            ProfileBoostType::Suspension})
        all.push_back(std::make_shared<ProfileBoostComponent>(type, navigator));
    strips.Show(std::move(all));
}

void ProfileBoosts::Setup(std::shared_ptr<Player> player, bool isPlayerOwned) {
    for (const auto& strip : strips) {
        strip->playerId = player->PlayerInstanceId;
        // Rests on the order of the enum: Condition and Morale have to stand before Injuries and
        // Suspension. A new type placed ahead of Morale would be taken for a shape here.
        const bool isShape = strip->type <= ProfileBoostType::Morale;
        strip->icon = isShape ? "energy" : "aid";
        if (isShape)
            SetupShape(*strip, player);
        else if (strip->type == ProfileBoostType::Injuries)
            SetupInjury(*strip, player);
        else
            SetupSuspension(*strip, player);
        // Captures the strip itself by reference, not the shared pointer, so that a strip doesn't
        // keep itself alive through its own binding. Ownership is copied, so a change of it needs
        // another Setup.
        strip->action.setBinding([this, isPlayerOwned, isShape, &strip = *strip] {
            // A shape can be boosted as soon as it is below 100, even where care is 0: 99 gives a
            // share of 0.99. An injury has a share of 1 while it lasts, so there care decides.
            const bool helps = isShape ? strip.share < 1 : strip.care > 0;
            return isPlayerOwned && helps ? texts.LocalizeAsync("boost-component-boost") : QString();
        });
    }
}

void ProfileBoosts::SetupShape(ProfileBoostComponent& strip, std::shared_ptr<Player> player) {
    const bool isMorale = strip.type == ProfileBoostType::Morale;
    // Reads the player anew at each call, and holds him by shared pointer for as long as the
    // bindings exist.
    const auto shape = [player, isMorale] { return isMorale ? player->GetMorale() : player->GetFitness(); };
    strip.name.setBinding([this, isMorale] { return texts.LocalizeAsync(isMorale ? "morale" : "condition"); });
    strip.value.setBinding(
        [this, shape, isMorale] { return isMorale ? GetMoraleText(texts, shape()) : ShortText(shape(), 1) + "%"; });
    strip.share.setBinding([shape] { return shape() / 100.0; });
    strip.care.setBinding([shape] { return CareFor(shape()); });
}

// Both limits belong to the worse side: 50 gives 2, 50.5 and 75 give 1, 76 gives 0.
int ProfileBoosts::CareFor(float shape) { return shape <= 50 ? 2 : shape <= 75 ? 1 : 0; }

QString ProfileBoosts::GetMoraleText(ILocalizer& texts, float morale) {
    // The first band whose end isn't passed wins, so the ends must rise. 75 is still low, 75.5 is
    // good, and anything above 100 falls through to N/A. The first two ends match the limits in
    // CareFor.
    static constexpr std::pair<float, const char*> bands[] = {
        {50, "very-low"}, {75, "low"}, {88, "good"}, {100, "excellent"}};
    for (const auto& [end, name] : bands)
        if (morale <= end) return texts.LocalizeAsync(QString("boost-component-boost-morale-") + name);
    return "N/A";
}

QString ProfileBoosts::GetInjuryText(ILocalizer& texts, const Injury& injury) {
    const QString key = injury.GetInjuryTypeLocKey();
    return texts.LocalizeAsync(key.isEmpty() ? "tactics-injury" : key);
}

QString ProfileBoosts::TimeLeft(Moment until) const {
    // Read once, so that the rounding and the text reckon from the same moment.
    const Moment now = clock.Now();
    return RemainingText(texts, HelperFloats::OnUsualDays(now, until, clock), now);
}

void ProfileBoosts::SetupInjury(ProfileBoostComponent& strip, std::shared_ptr<Player> player) {
    // Points into the player. The bindings capture player too, though they don't read it, because
    // that keeps this pointer valid.
    const auto* injury = &player->Statuses.Status.Injury;
    strip.name.setBinding([this, player, injury] {
        return injury->IsInjured
                   ? texts.LocalizeAsync("boost-component-boost-injury-desc", "type", GetInjuryText(texts, *injury))
                   : texts.LocalizeAsync("tactics-injury");
    });
    strip.value.setBinding([this, player, injury] {
        return injury->IsInjured ? TimeLeft(injury->Expiry) : texts.LocalizeAsync("boost-component-boost-not-injured");
    });
    // Either full or empty; the time left shows only in the value.
    strip.share.setBinding([player, injury] { return injury->IsInjured ? 1.0 : 0.0; });
    strip.care.setBinding([player, injury] { return injury->IsInjured ? 2 : 0; });
}

void ProfileBoosts::SetupSuspension(ProfileBoostComponent& strip, std::shared_ptr<Player> player) {
    const auto* ban = &player->Statuses.Status.Suspension;
    strip.name.setBinding([this] { return texts.LocalizeAsync("suspension"); });
    strip.value.setBinding([this, player, ban] {
        return ban->IsSuspended ? TimeLeft(ban->SuspensionExpiryDateTime)
                                : texts.LocalizeAsync("boost-component-boost-not-suspended");
    });
    // Unlike an injury, a ban has a known start, so its share is reckoned from start, end and the
    // current time.
    strip.share.setBinding([this, player, ban] {
        return ban->IsSuspended ? HelperFloats::PassedShare(ban->SuspensionCreateDateTime,
                                                            ban->SuspensionExpiryDateTime, clock.Now())
                                : 0.0;
    });
    strip.care.setBinding([player, ban] { return ban->IsSuspended ? 2 : 0; });
}
