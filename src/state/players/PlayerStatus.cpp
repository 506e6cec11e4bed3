/*
 * Reckons how long an absence still lasts, puts that into words, and writes injuries and
 * suspensions with their flag last. RemainingText counts full hours from a day upwards and begun
 * hours below that.
 */
#include "players/PlayerStatus.h"

using namespace std::chrono;

// Rounds up: 10 minutes left give 1, exactly two hours give 2, and a moment that has passed gives
// 0.
int HoursLeft(Moment until, Moment now) { return std::max(0, static_cast<int>(ceil<hours>(until - now).count())); }

QString RemainingText(ILocalizer& localizer, Moment until, Moment now) {
    if (until == noMoment) return "-";  // nobody has told yet
    // Rounds down, unlike HoursLeft: 53:40 left are 53 hours, shown as 2 days and 5 hours.
    const auto left = duration_cast<hours>(until - now).count();
    if (const auto days = left / 24; days >= 1)
        return localizer.LocalizeAsync(
            days == 1 ? "boost-component-boost-injury-time-day" : "boost-component-boost-injury-time-days",
            {{"days", static_cast<int>(days)}, {"hours", static_cast<int>(left % 24)}});
    // Below 24 full hours the begun hour counts, so 23:10 gives 24 hours. One and 0 take the
    // singular text.
    const int begun = HoursLeft(until, now);
    return begun > 1 ? localizer.LocalizeAsync("boost-component-boost-injury-time-hours", "hours", begun)
                     : localizer.LocalizeAsync("boost-component-boost-injury-time-hour", "hour", begun);
}

void Injury::Set(bool injured, ::InjurySeverity severity, InjuryTypes type, Moment expiry) {
    InjurySeverity = severity;
    InjuryType = type;
    Expiry = expiry;
    IsInjured = injured;
}

QString Injury::GetInjuryTypeLocKey() const {
    switch (InjuryType) {
        case InjuryTypes::MinorCut:
            return "injury-minor-cut";
        case InjuryTypes::MinorContusion:
            return "injury-minor-contusion";
        case InjuryTypes::ShoulderDislocation:
            return "injury-shoulder-dislocation";
        case InjuryTypes::NeckStrain:
            return "injury-neck-strain";
        case InjuryTypes::TornTendon:
            return "injury-torn-tendon";
        case InjuryTypes::SimpleFracture:
            return "injury-simple-fracture";
        case InjuryTypes::AclTear:
            return "injury-acl-tear";
        case InjuryTypes::CompoundFracture:
            return "injury-compound-fracture";
        case InjuryTypes::AchillesRupture:
            return "injury-achilles-rupture";
        // None and numbers without a name in the enum get an empty key.
        default:
            return "";
    }
}

void Suspension::Set(bool suspended, Moment created, Moment expiry) {
    SuspensionCreateDateTime = created;
    SuspensionExpiryDateTime = expiry;
    IsSuspended = suspended;
}
