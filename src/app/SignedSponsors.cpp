/*
 * Looks once a second for the user's club. When it is another object than the one held, its deals
 * are read from the preferences, and a binding then writes changes back under that club's key. In
 * the same round, deals with no days left or with an unknown sponsor are removed.
 */
#include "SignedSponsors.h"

#include "log.h"

Task<> SignedSponsors::Follow() {
    while (true) {
        if (auto own = clubs.GetClubByID(user.GetUserId()); own && own != club) Remember(std::move(own));
        if (club) EndWhatIsOver();
        co_await loop.Delay(std::chrono::seconds(1));
    }
}

void SignedSponsors::Remember(std::shared_ptr<ClubData> own) {
    // Dropped first, or the old subscription would save the new club's deals under the old club's
    // key.
    writing.reset();
    club = std::move(own);
    const QString key = "sponsors-" + club->ClubID.Get();
    if (preferences.Has(key)) {
        try {
            club->ClubSponsors = FromJsonText<decltype(club->ClubSponsors)>(preferences.GetText(key).toUtf8());
        } catch (const JsonError& error) {
            Log.Error(QString("The sponsors can't be read: %1").arg(error.what()));
        }
    }
    deals.setBinding([this] { return QString::fromUtf8(ToJsonText(club->ClubSponsors)); });
    writing = deals.Subscribe([this, key](const QString& text) {
        // Nothing stored counts as {}, so a club without deals leaves no entry behind.
        if (preferences.GetText(key, "{}") == text) return;
        preferences.Set(key, text);
        preferences.Save();
    });
}

void SignedSponsors::EndWhatIsOver() {
    for (const auto& [slot, deal] : OrderedMap(club->ClubSponsors.list()))
        if (deal->HasSponsor() &&
            (DaysLeft(*deal, clock, clock.Now()) == 0 || !sponsors.GetSponsorByID(deal->SponsorID)))
            clubs.RemoveSponsor(club->ClubID, slot);
}
