/*
 * Derives what the club's home screen shows from shared state: three ratings, the number of
 * players, and four rooms with a fact each. The constructor sets up the bindings and the rooms.
 * OnShown then asks for facilities and finances and starts FollowTheClock, which moves now and
 * fetches again when an upgrade is due. Both that loop and BuildersFact work on site, the upgrade
 * under way.
 */
#include "ClubHomeScreenViewModel.h"

#include "Replies.h"
#include "helpers/HelperNumbers.h"

using namespace std::chrono;
using UIConstants::ScreenViewID;

ClubHomeScreenViewModel::ClubHomeScreenViewModel(BaseScreenView& view, const ClubHomeSources& sources,
                                                 Formation& formation, Navigator& navigator, ILocalizer& texts,
                                                 const MonetaryFormatter& money, MainLoop& loop, const Clock& clock)
    : BaseScreenViewModel(view),
      on(sources),
      formation(formation),
      navigator(navigator),
      texts(texts),
      money(money),
      loop(loop),
      clock(clock) {
    defence.setBinding([this] { return Rating(PositionRatingArea::Defence); });
    midfield.setBinding([this] { return Rating(PositionRatingArea::Midfield); });
    attack.setBinding([this] { return Rating(PositionRatingArea::Attack); });
    playerCount.setBinding([this] {
        const auto club = on.clubs.GetClubByID(on.user.GetUserId());
        // 0 as long as the club isn't known.
        return club ? club->AllPlayers.Count() : 0;
    });
    site.setBinding([this] {
        std::shared_ptr<SubFacility> last;
        // If several upgrades are running, the last one in the list is shown; with none, site is
        // null.
        for (const auto& facility : on.facilities.GetData().Facilities)
            if (const auto running = on.facilities.CheckForUpgradeInProgress(facility->FacilityType))
                last = running->subFacility;
        return last;
    });
    ShowRooms();
}

// Nobody plays there: that counts as 0.
int ClubHomeScreenViewModel::Rating(PositionRatingArea area) const {
    const float rating = on.clubRepository.GetOverallPositionRatingForLineup(area, on.user.GetUserId());
    // NaN has to be caught first, as its conversion to int is undefined.
    return std::isnan(rating) ? 0 : static_cast<int>(RoundHalfEven(rating));
}

void ClubHomeScreenViewModel::ShowRooms() {
    struct Room {
        ScreenViewID opens;
        const char *icon, *name;
        std::function<QString()> fact;
    };
    const Room all[] = {
        {ScreenViewID::FacilitiesOverviewScreen, "stadium", "facilities", [this] { return BuildersFact(); }},
        {ScreenViewID::FinancesScreen, "cash", "finances",
         [this] {
             // In of 500 and Out of 800 give -300, so the amount can be negative.
             const auto& today = on.finances.GetData().DailyTransactions.Total;
             return texts.LocalizeAsync("amount-today", "amount", money.GetBalanceText(today.In - today.Out));
         }},
        {ScreenViewID::ClubSponsorshipScreen, "contract", "screen-name-sponsorship", [this] { return SponsorsFact(); }},
        {ScreenViewID::TrainingOverviewScreen_Options, "training", "screen-name-training",
         [this] { return texts.LocalizeAsync("training-for-all"); }}};
    std::vector<std::shared_ptr<ClubRoom>> rows;
    for (const auto& [opens, icon, name, fact] : all) {
        rows.push_back(std::make_shared<ClubRoom>(opens));
        rows.back()->icon = icon;
        rows.back()->name.setBinding([this, name] { return texts.LocalizeAsync(name); });
        // fact and name are captured by value, because the array they come from is gone when the
        // bindings are evaluated later.
        rows.back()->fact.setBinding([fact] { return fact(); });
    }
    rooms.Show(std::move(rows));
}

QString ClubHomeScreenViewModel::BuildersFact() const {
    if (!site.value()) return texts.LocalizeAsync("start-upgrade");
    // now moves with each round of FollowTheClock, so the text keeps up while the screen is shown.
    // A share of 0.256 becomes 25.6 before it is turned into text.
    const double built = HelperFloats::PassedShare(site->BuildingStartTime, site->BuildingEndTime, now);
    return texts.LocalizeAsync(
        "part-built", {{"part", texts.LocalizeAsync(site->NameKey)}, {"share", FixedText(100 * built, 1) + "%"}});
}

QString ClubHomeScreenViewModel::SponsorsFact() const {
    const auto club = on.clubs.GetClubByID(on.user.GetUserId());
    int contracts = 0;
    // HasSponsor adds 1 or 0: three slots of which two have a sponsor give 2. Without a club the
    // number stays 0.
    if (club)
        for (const auto& [slot, contract] : club->ClubSponsors) contracts += contract->HasSponsor();
    return texts.LocalizeAsync("number-of-contracts", "number", contracts);
}

Task<> ClubHomeScreenViewModel::OnShown() {
    formation.Create(on.user.GetUserId());
    // Both fetches are detached, so neither waits for the other and the screen doesn't wait for
    // them.
    on.facilitiesRepository.GetFacilities().Detach();
    on.financesRepository.GetFinances().Detach();
    // The loop never ends by itself, so it is handed to the view's showing tasks instead of
    // running free.
    FollowTheClock().Detach(view.showingTasks);
    co_return;
}

// What is finished while the player looks on is fetched from the server, which is asked ever more rarely where the
// phone's clock runs ahead.
Task<> ClubHomeScreenViewModel::FollowTheClock() {
    // The wait stands in the loop's last part, so the first round sets now at once.
    for (seconds pause = 1s;; co_await loop.Delay(pause)) {
        now = clock.Now();
        const bool isDue = site.value() && site->BuildingEndTime.Get() <= now.value();
        // The loop waits for the answer, so its own requests never overlap.
        if (isDue) co_await LogFailure(on.facilitiesRepository.GetFacilities());
        // While an upgrade stays due, the pauses are 2, 4, 8, 16, 32 and then 60 seconds; a round
        // with nothing due sets them back to 1. isDue dates from before the fetch, so even a fetch
        // that brings the finished state is followed by the longer pause once.
        pause = isDue ? std::min(2 * pause, seconds(1min)) : 1s;
    }
}
