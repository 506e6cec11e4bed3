/*
 * Shows a club's sponsor spaces with their state and time left, beside banners of its income, and
 * lets the player open, fill or end them. Each space is a row whose bindings look up the club's
 * deal by slot number, so the rows follow the data and aren't rebuilt. While the screen is shown,
 * a loop moves the current time on and asks for the facilities again once the stadium's building
 * time is over. Taps are checked against the rows before they lead to a dialog or a change in the
 * club.
 */
#include "ClubSponsorshipScreenViewModel.h"

#include "Replies.h"
#include "log.h"
#include "numbers.h"
#include "parameters/ModalParams.h"

using UIConstants::ModalViewID;
using namespace std::chrono_literals;
using std::chrono::seconds;

ClubSponsorshipScreenViewModel::ClubSponsorshipScreenViewModel(BaseScreenView& view,
                                                               const ClubSponsorshipSources& sources, Looks& looks,
                                                               Navigator& navigator, ILocalizer& texts, MainLoop& loop,
                                                               const Clock& clock)
    : BaseScreenViewModel(view),
      on(sources),
      navigator(navigator),
      texts(texts),
      loop(loop),
      clock(clock),
      now(clock.Now()) {
    // These objects own what SponsorIn hands out as bare pointers, so the list has to stay as it
    // is while rows and bindings use them.
    for (const auto& sponsor : on.sponsors.GetData().Sponsors)
        adverts.push_back(std::make_shared<FilledSponsor>(sponsor, texts));
    SetupSponsors();
    club.setBinding([this, &looks] { return looks.Club(on.user.GetUserId()); });
    // The shirt bears the sponsor of the first space, or no name when that has none.
    shirtName.setBinding([this] {
        const auto* sponsor = SponsorIn(0);
        return sponsor ? sponsor->name.value() : QString();
    });
    carousel.setBinding([this] {
        const auto& books = on.finances.GetData();
        return QVariantList{Banner("total-income", "per-season", books.SeasonalTransactions.Total),
                            Banner("daily-total-income", "per-day", books.DailyTransactions.Total)};
    });
}

void ClubSponsorshipScreenViewModel::SetupSponsors() {
    const auto& levels = on.sponsors.GetData().LevelsToGetSponsor;
    std::vector<std::shared_ptr<Sponsor>> rows;
    // There is one row for each required level, and the index doubles as the slot number by which
    // the club's deals are found.
    for (int slot = 0; slot < levels.Count(); ++slot) {
        const auto row = std::make_shared<Sponsor>(slot);
        row->level = levels[slot];
        // The level is copied into the binding, which lives on after this loop.
        row->canUpgrade.setBinding([this, needed = levels[slot]] { return CurrentLevel() >= needed; });
        // No deal at all means Locked, a deal without a sponsor Choose, and a deal with one
        // Filled.
        row->status.setBinding([this, slot] {
            const auto deal = DealIn(slot);
            return !deal ? Sponsor::Locked : deal->HasSponsor() ? Sponsor::Filled : Sponsor::Choose;
        });
        row->sponsor.setBinding([this, slot] { return SponsorIn(slot); });
        // Reading now makes the text follow the ticks of FollowTheClock.
        row->time.setBinding([this, slot] {
            const auto deal = DealIn(slot);
            return deal ? TimeLeftText(DaysLeft(*deal, clock, now.value()), texts) : QString();
        });
        rows.push_back(row);
    }
    sponsorsInUI.Show(std::move(rows));
}

std::shared_ptr<ClubSponsorData> ClubSponsorshipScreenViewModel::DealIn(int slot) const {
    const auto own = on.clubs.GetClubByID(on.user.GetUserId());
    // Find gives a pointer to the stored shared pointer, or null. An unknown club and a slot
    // without a deal both end as null, which the status shows as Locked.
    const auto* deal = own ? own->ClubSponsors.Find(slot) : nullptr;
    return deal ? *deal : nullptr;
}

FilledSponsor* ClubSponsorshipScreenViewModel::SponsorIn(int slot) const {
    const auto deal = DealIn(slot);
    for (const auto& advert : adverts)
        if (deal && advert->subject->ID == deal->SponsorID) return advert.get();
    // Also reached when a deal names a sponsor that isn't in the list. The row can then be Filled
    // and still have no sponsor, which is why end checks for it.
    return nullptr;
}

// What the club's grounds begin with: its stadium.
int ClubSponsorshipScreenViewModel::CurrentLevel() const {
    const auto first = on.facilities.GetSubFacilityByIndex(0, 0);
    // Without a stadium the level is 0. A space that needs level 3 can't be opened at 2, but can
    // at 3.
    return first ? first->CurrentLevel.Get() : 0;
}

QVariantMap ClubSponsorshipScreenViewModel::Banner(const char* income, const char* period,
                                                   const Transactions& total) const {
    // Income is what came in, balance what remains: with 1500 in and 400 out they are 1500 and
    // 1100.
    return {{"income", texts.LocalizeAsync(income, "amount", GroupedText(total.In))},
            {"balance", GroupedText(total.In - total.Out)},
            {"period", texts.LocalizeAsync(period)}};
}

Task<> ClubSponsorshipScreenViewModel::OnShown() {
    // Both requests are detached, so the screen appears with the data at hand and the bindings
    // catch up.
    on.facilitiesRepository.GetFacilities().Detach();
    on.financesRepository.GetFinances().Detach();
    // The loop has no end of its own, so it is tied to the tasks of this showing.
    FollowTheClock().Detach(view.showingTasks);
    if (const auto own = on.clubs.GetClubByID(on.user.GetUserId()))
        view.AddDisposable(own->ClubSponsors.ObserveCountChanged([](int count) {
            Log.Info(QString("<color=lime>this.usersClub.ClubSponsors count changed %1</color>").arg(count));
        }));
    co_return;
}

// A stadium that is finished while the player looks on opens its space. Where the phone's clock runs ahead, the server
// is asked ever more rarely.
Task<> ClubSponsorshipScreenViewModel::FollowTheClock() {
    // The wait stands in the loop's last part, so the first pass runs at once. While the building
    // is due the pauses are 2, 4, 8, 16, 32 and then 60 seconds; as soon as it isn't, they return
    // to 1. The time shown moves on at the same pace.
    for (seconds pause = 1s;; co_await loop.Delay(pause)) {
        // Set before the check below, which compares the building's end with it.
        now = clock.Now();
        const auto stadium = on.facilities.GetSubFacilityByIndex(0, 0);
        const bool isDue = stadium && stadium->BuildingInProgress && stadium->BuildingEndTime.Get() <= now.value();
        // Awaited and not detached, so the next pause begins only after the answer and requests
        // don't pile up.
        if (isDue) co_await LogFailure(on.facilitiesRepository.GetFacilities());
        pause = isDue ? std::min(2 * pause, seconds(1min)) : 1s;
    }
}

void ClubSponsorshipScreenViewModel::open(Sponsor* tapped) {
    // The pointer comes from QML and is used only if it belongs to one of the rows.
    const auto space = sponsorsInUI.Find(tapped);
    if (!space) return;
    // An open space without a sponsor leads to the choice of one. A locked one is signed with a
    // null sponsor if the stadium's level suffices. A filled one does nothing here; end deals with
    // it.
    if (space->status == Sponsor::Choose)
        navigator.ShowModal(ModalViewID::SponsorshipModal, space->SlotID).Detach();
    else if (space->status == Sponsor::Locked && space->canUpgrade)
        on.clubRepository.SignSponsor(on.user.GetUserId(), nullptr, space->SlotID);
}

void ClubSponsorshipScreenViewModel::end(Sponsor* tapped) {
    const auto space = sponsorsInUI.Find(tapped);
    if (!space || space->status != Sponsor::Filled) return;
    // The name is only for the question, so an empty one doesn't keep the player from ending the
    // deal.
    const QString name = space->sponsor ? space->sponsor->name.value() : QString();
    CustomModalParams question;
    question.Title = texts.LocalizeAsync("sponsor-end-deal-question", "sponsor", name);
    question.Message = texts.LocalizeAsync("sponsor-end-deal-message");
    question.ConfirmButtonText = texts.LocalizeAsync("sponsor-end-deal");
    question.CancelButtonText = texts.LocalizeAsync("sponsor-keep-deal");
    question.Icon = "contract";
    question.IsFinal = true;
    // Club id and slot are copied and the repository is captured directly, so the answer needs
    // neither this view model nor the row, and it applies to the space that was asked about.
    question.OnConfirm = [&clubs = on.clubRepository, id = on.user.GetUserId(), slot = space->SlotID] {
        clubs.RemoveSponsor(id, slot);
    };
    navigator.ShowModal(ModalViewID::CustomModal, question).Detach();
}
