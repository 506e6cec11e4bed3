/*
 * Turns a sponsor's record into the texts, icon and perk lists of its advertisement. The
 * constructor sets the icon and the filter flag once and gives the other properties bindings that
 * read the record. Two constant tables supply the translation keys: one is indexed by the
 * sponsor's type, the other pairs a perk figure with a wording for gain and one for loss.
 */
#include "FilledSponsor.h"

#include "helpers/HelperTexts.h"
#include "numbers.h"

namespace {

struct Trade {
    const char *name, *icon;
};
// In the order of SponsorType.
constexpr Trade trades[] = {
    {"sponsor-type-construction-stadium", "stadium"}, {"sponsor-type-construction-training-grounds", "training"},
    {"sponsor-type-construction-scouting", "search"}, {"sponsor-type-construction-medical", "aid"},
    {"sponsor-type-construction-financial", "cash"},  {"sponsor-type-sportswear", "shirt"},
    {"sponsor-type-sports-equipment", "ball"},        {"sponsor-type-sports-drinks", "energy"},
    {"sponsor-type-medical-equipment", "injury"},     {"sponsor-type-pharmaceuticals", "charge-sun"}};

struct Effect {
    // A pointer to the member, so that one loop can read these figures from whichever perk it is
    // given.
    Reactive<float> SponsorPerk::* share;
    const char *better, *worse;
};
constexpr Effect effects[] = {
    {&SponsorPerk::ReducedUpgradeTime, "sponsor-effect-quicker-building", "sponsor-effect-slower-building"},
    {&SponsorPerk::ReducedUpgradeCost, "sponsor-effect-cheaper-building", "sponsor-effect-dearer-building"},
    {&SponsorPerk::DevelopmentRate, "sponsor-effect-quicker-learning", "sponsor-effect-slower-learning"},
    {&SponsorPerk::FitnessRecovery, "sponsor-effect-faster-recovery", "sponsor-effect-slower-recovery"}};

QVariantMap Describe(const SponsorPerk& perk, ILocalizer& texts) {
    QVariantList lines;
    for (const auto& [field, better, worse] : effects) {
        const float share = perk.*field;
        if (share == 0) continue;
        // The wording carries the sign, so the number goes without it: a share of -0.15 gives the
        // worse text with 15.
        const int percent = static_cast<int>(RoundHalfEven(std::abs(share) * 100.0));
        const QVariantList line{texts.LocalizeAsync(share > 0 ? better : worse, "share", percent), share > 0};
        // Wrapped in a QVariant the line stays one element; a bare QVariantList would be appended
        // value by value.
        lines << QVariant(line);
    }
    return {{"name", texts.LocalizeAsync(perk.Name)}, {"effects", lines}};
}

}  // namespace

FilledSponsor::FilledSponsor(std::shared_ptr<SponsorData> shown, ILocalizer& texts) : subject(std::move(shown)) {
    // The bindings outlive this constructor. They refer to the record itself, which subject keeps
    // alive, and to texts, which must last as long as this object.
    const SponsorData& sponsor = *subject;
    // The type goes straight in as the index, so a new sponsor type needs its entry in the table
    // first.
    const Trade& its = trades[static_cast<std::size_t>(sponsor.Type)];
    icon = its.icon;
    passes = true;
    name.setBinding([&] { return sponsor.Name.Get(); });
    trade.setBinding([&texts, &its] { return texts.LocalizeAsync(its.name); });
    days.setBinding([&] { return HelperStrings::DaysText(texts, sponsor.SeasonDuration); });
    pay.setBinding([&sponsor] {
        int sum = 0;
        for (const auto& payout : sponsor.InitialPayout) sum += payout->Amount;
        return GroupedText(sum);
    });
    bonus.setBinding([&sponsor, &texts] {
        QStringList lines;
        for (const auto& payout : sponsor.BonusPayout)
            lines << texts.LocalizeAsync(payout->Description, "amount", GroupedText(payout->Amount));
        return lines.join(", ");
    });
    perks.setBinding([&] {
        QVariantList all;
        for (const auto& perk : sponsor.Perks) all << Describe(*perk, texts);
        return all;
    });
}
