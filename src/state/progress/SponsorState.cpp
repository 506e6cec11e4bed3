/*
 * Builds the sponsor catalogue and answers questions about it and about signed deals. The
 * constructor turns each row of a constant table into a reactive record with an initial payout, a
 * bonus payout and a perk, and lookups by ID then search those records. Two free functions work
 * without the state: one counts the days that a signed deal still runs, the other turns such a
 * count into text.
 */
#include "progress/SponsorState.h"

#include "clubs/ClubData.h"
#include "core/lists.h"
#include "log.h"

namespace {

// One row of the table in plain types, so that the table can be a compile-time constant. The four
// floats are shares, and a negative one is the drawback that comes with the perk: the heavy balls
// give 0.10 to development and take 0.05 from fitness.
struct Deal {
    SponsorType type;
    const char* name;
    int days, payout, bonus;
    const char *perk, *perkDescription;
    float upgradeTime, upgradeCost, development, fitness;
};

// A longer deal pays less a season, and what helps the club most pays least.
constexpr Deal catalogue[] = {
    {SponsorType::ConstructionStadium, "Harrowmere Stands", 20, 60000, 15000, "sponsor-perk-night-shift",
     "They build while the town sleeps, and charge for it.", 0.10f, -0.05f, 0, 0},
    {SponsorType::ConstructionTrainingGrounds, "Greenacre Turf", 20, 55000, 15000, "sponsor-perk-fresh-grass",
     "New pitches every summer.", 0.05f, 0, 0.05f, 0},
    {SponsorType::ConstructionScoutingAndAnalytics, "Lantern Figures", 10, 70000, 10000, "sponsor-perk-second-look",
     "Every player on two reports.", 0, 0.05f, 0.05f, 0},
    {SponsorType::ConstructionMedical, "Wimbrel Clinics", 20, 50000, 15000, "sponsor-perk-own-ward",
     "A bed is always free for the squad.", 0, 0.05f, 0, 0.10f},
    {SponsorType::ConstructionFinancial, "Penny & Oak", 30, 45000, 25000, "sponsor-perk-patient-money",
     "Loans at the best rate in town.", 0, 0.15f, 0, 0},
    {SponsorType::SportsWear, "Fennel Knitwear", 10, 90000, 20000, "sponsor-perk-warm-shirts",
     "Nobody shivers on the bench.", 0, 0, 0, 0.05f},
    {SponsorType::SportsEquipment, "Corrie Leather", 10, 80000, 20000, "sponsor-perk-heavy-balls",
     "Hard work for the legs, a good school for the feet.", 0, 0, 0.10f, -0.05f},
    {SponsorType::SportsDrinks, "Bright Well", 10, 75000, 10000, "sponsor-perk-half-time-fizz",
     "Sweet, cold and quick.", 0, 0, 0, 0.10f},
    {SponsorType::MedicalEquipment, "Tamsin Braces", 20, 55000, 10000, "sponsor-perk-steady-knees",
     "Careful steps, slower progress.", 0, 0, -0.05f, 0.15f},
    {SponsorType::Pharmaceuticals, "Old Mill Remedies", 30, 40000, 20000, "sponsor-perk-mill-balm",
     "Smells of camphor, works overnight.", 0, 0, 0.05f, 0.10f},
};

std::shared_ptr<SponsorPayout> Payout(const char* description, int amount) {
    const auto payout = std::make_shared<SponsorPayout>();
    payout->Description = QString(description);
    payout->Amount = amount;
    // The field holds a plain number, hence the cast. Payouts built here are always in cash.
    payout->CurrencyType = static_cast<int>(GWDConstants::CurrencyType::cash);
    return payout;
}

// The caller chooses the ID, as the table has none. Logo and asset stay at their defaults.
std::shared_ptr<SponsorData> Sponsor(int id, const Deal& deal) {
    const auto perk = std::make_shared<SponsorPerk>();
    perk->Name = QString(deal.perk);
    perk->Description = QString(deal.perkDescription);
    perk->ReducedUpgradeTime = deal.upgradeTime;
    perk->ReducedUpgradeCost = deal.upgradeCost;
    perk->DevelopmentRate = deal.development;
    perk->FitnessRecovery = deal.fitness;

    const auto sponsor = std::make_shared<SponsorData>();
    sponsor->ID = id;
    sponsor->Name = QString(deal.name);
    sponsor->Type = deal.type;
    sponsor->SeasonDuration = deal.days;
    sponsor->InitialPayout.Add(Payout("sponsor-paid-each-season", deal.payout));
    sponsor->BonusPayout.Add(Payout("sponsor-bonus-top-three", deal.bonus));
    sponsor->Perks.push_back(perk);
    return sponsor;
}

}  // namespace

SponsorState::SponsorState() {
    // ResetData empties the sponsors and only this constructor fills them, so a reset at launch
    // would leave GetSponsorByID with nothing to find.
    resetOnGameLaunch = false;
    data.LevelsToGetSponsor.AddRange(std::vector{1, 3, 5, 7, 9});
    // IDs follow the order of the table: the first row gets 1, the tenth gets 10. A row put in the
    // middle shifts the IDs after it, and a stored ID would then mean another sponsor.
    int id = 1;
    for (const Deal& deal : catalogue) data.Sponsors.Add(Sponsor(id++, deal));
}

std::shared_ptr<SponsorData> SponsorState::GetSponsorByID(int id) const {
    const auto found = lists::FirstWith(data.Sponsors, &SponsorData::ID, id);
    // A miss is only logged and the null goes on to the caller, who has to check for it.
    if (!found)
        EngineLog.Info(QString("<color=lime>Could not find sponsor with ID %1 in SponsorState</color>").arg(id));
    return found;
}

int DaysLeft(const ClubSponsorData& deal, const Clock& clock, Moment now) {
    // A negative duration counts as 0. This also keeps the bounds below in order, which std::clamp
    // requires.
    const int length = std::max(0, deal.SponsorDuration.Get());
    // A day that has begun still counts: 20 days with 3.25 gone leave 16.75, which becomes 17. The
    // clamp gives 0 after the end and the full length if the deal starts later than now.
    return static_cast<int>(
        std::clamp<double>(std::ceil(length - clock.InDays(now - deal.CreatedAt.Get())), 0, length));
}

QString TimeLeftText(int days, ILocalizer& texts) {
    // A count of 0 gets this text too, not only 1.
    return days > 1 ? texts.LocalizeAsync("sponsor-days-remaining", "number", days)
                    : texts.LocalizeAsync("sponsor-last-day");
}
