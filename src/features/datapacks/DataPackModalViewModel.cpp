/*
 * Runs the list of shared packs: turning pages, searching, choosing one and renewing what shows
 * old names afterwards. A page turn, a search, its reset and a newly offered pack all end in
 * fetching.again, and the fetch reads the page index and searched afresh. DrawDataPacks keeps the
 * answer in shownPacks, where select looks up the id that was tapped before DataPackChoice puts
 * the pack in place.
 */
#include "DataPackModalViewModel.h"

#include "Replies.h"

using GWDConstants::DataPackNameSearchMinLength;
using UIConstants::ModalViewID;

DataPackModalViewModel::DataPackModalViewModel(BaseModalView& view, Navigator& navigator,
                                               IDataPackRepository& repository, DataPackChoice& choice,
                                               GlobalSettingsScriptable& settings, IAnalyticsHandler& analytics,
                                               const OfferLists& offers)
    : BaseModalViewModel(view),
      navigator(navigator),
      repository(repository),
      choice(choice),
      settings(settings),
      analytics(analytics),
      offers(offers),
      turning(pages.OnPageChanged.Subscribe([this] { fetching.again(); })),
      offering(choice.Offered.Subscribe([this] { fetching.again(); })) {
    canClose = true;
    inUse = repository.ChosenDataPack();
}

Task<> DataPackModalViewModel::OnShown(bool mayClose) {
    canClose = mayClose;
    co_await fetching.Run();
}

void DataPackModalViewModel::close() {
    // While a pack is being put in place the player can't leave this way; SelectDataPack closes
    // the modal itself at its end.
    if (!canClose || applying) return;
    analytics.LogEvent("startDataPack", "selected", "default");
    navigator.CloseModal(view);
}

void DataPackModalViewModel::search(const QString& text) {
    // Text that is too short leaves the former search and its page as they were.
    if (text.size() < DataPackNameSearchMinLength)
        return choice
            .Toast("club-creation-input-needs-to-be-more-characters", {{"MinCharacters", DataPackNameSearchMinLength}})
            .Detach();
    // Must be set before ResetPages, which raises OnPageChanged: the fetch that follows reads
    // searched.
    searched = text;
    isSearchApplied = true;
    pages.ResetPages();
}

void DataPackModalViewModel::resetView() {
    searched.clear();
    isSearchApplied = false;
    pages.ResetPages();
}

void DataPackModalViewModel::offer() { navigator.ShowModal(ModalViewID::DataPackCreateModal).Detach(); }

// The player may have turned on, or searched, while a page was on its way: only what he wants now is shown.
Task<> DataPackModalViewModel::FetchPacks() {
    for (;;) {
        const int start = pages.CurrentItemIndex();
        const QString text = searched;
        auto request = text.isEmpty() ? repository.GetDataPack(start) : repository.SearchForDataPack(text, start);
        const auto page = co_await request;
        // An answer to an outdated question is dropped, even an empty one, and the loop asks again
        // with the present page and text.
        if (start != pages.CurrentItemIndex() || text != searched) continue;
        if (!page) {
            // Without a list there may be nothing to choose, so the player gets a way out even
            // where OnShown was told to allow none.
            canClose = true;  // with the names that there are
            throw std::runtime_error("the service can't be reached");
        }
        co_return DrawDataPacks(*page);
    }
}

void DataPackModalViewModel::DrawDataPacks(ServerTypes::DataPackMetaResponse page) {
    pages.SetTotalItems(page.total);
    shownPacks = std::move(page.datapacks);
    // The built-in pack is added to every page, also to a search that finds nothing. It isn't part
    // of the total, so it doesn't change the number of pages.
    shownPacks.push_back({GWDConstants::DefaultPackID, "", GWDConstants::DefaultPackName, 1});
    QVariantList rows;
    for (const auto& pack : shownPacks)
        rows << QVariantMap{{"id", pack.PackID},
                            {"name", pack.DataPackName},
                            {"rating", pack.Rating},
                            {"premium", pack.PackID == GWDConstants::PremiumDataPackID},
                            {"standard", pack.PackID == GWDConstants::DefaultPackID}};
    packs = rows;
}

void DataPackModalViewModel::select(int id) {
    // An id that isn't among the rows drawn last is ignored, and so is a tap while another pack is
    // being put in place.
    const auto pack = std::ranges::find(shownPacks, id, &ServerTypes::DataPackMetaData::PackID);
    if (!applying && pack != shownPacks.end()) SelectDataPack(*pack).Detach();
}

// Works on its own copy of the pack, because a fetch may replace shownPacks during the wait.
Task<> DataPackModalViewModel::SelectDataPack(ServerTypes::DataPackMetaData pack) {
    applying = pack.PackID;
    co_await choice.SelectDataPack(pack.PackID, pack.DataPackURL, pack.DataPackName);
    applying = 0;
    inUse = repository.ChosenDataPack();
    RenewOffers();
    navigator.CloseModal(view);
}

// Nobody waits for the three requests, so the modal can close before they are answered.
void DataPackModalViewModel::RenewOffers() {
    const QString club = offers.user.GetUserId();
    offers.buyNow.GetPlayers(club).Detach();
    offers.spotlight.GetPlayers(club).Detach();
    LogFailure(offers.scouting.GetScoutingResults()).Detach();
}
