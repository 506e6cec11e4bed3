// The data packs that players share, page by page. A tap on one renames the whole world.
#pragma once

#include "DataPackChoice.h"
#include "Fetching.h"
#include "PageHandler.h"
#include "ServerDataPacks.h"
#include "ViewModels.h"
#include "market/IBuyNowRepository.h"
#include "market/IScoutingRepository.h"
#include "market/ISpotlightRepository.h"
#include "user/UserState.h"

// Players on offer aren't in the state: they have their names from the lists that they came with.
struct OfferLists {
    IBuyNowRepository& buyNow;
    ISpotlightRepository& spotlight;
    IScoutingRepository& scouting;
    const UserState& user;
};

class DataPackModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QVariantList, packs)  // id, name, rating out of 5, premium, standard
    SHOWN(bool, canClose)
    SHOWN(bool, isSearchApplied)
    SHOWN(int, inUse)     // ids of packs
    SHOWN(int, applying)  // 0 for none
    SHOWN_PART(PageHandler, pages)
    SHOWN_PART(Fetching, fetching)

public:
    DataPackModalViewModel(BaseModalView& view, Navigator& navigator, IDataPackRepository& repository,
                           DataPackChoice& choice, GlobalSettingsScriptable& settings, IAnalyticsHandler& analytics,
                           const OfferLists& offers);

    Task<> OnShown(bool mayClose);
    Q_INVOKABLE void close();
    Q_INVOKABLE void search(const QString& text);
    Q_INVOKABLE void resetView();
    Q_INVOKABLE void select(int id);
    Q_INVOKABLE void offer();

private:
    // However it closes: the start doesn't wait for a choice any longer.
    void OnClose() override { settings.showDatapackModalOnLaunch = false; }
    Task<> FetchPacks();
    void DrawDataPacks(ServerTypes::DataPackMetaResponse page);
    Task<> SelectDataPack(ServerTypes::DataPackMetaData pack);
    void RenewOffers();

    Navigator& navigator;
    IDataPackRepository& repository;
    DataPackChoice& choice;
    GlobalSettingsScriptable& settings;
    IAnalyticsHandler& analytics;
    const OfferLists& offers;
    QString searched;  // empty for the full list
    std::vector<ServerTypes::DataPackMetaData> shownPacks;
    PageHandler pages{GWDConstants::DataPackFetchLimit};
    Fetching fetching{"The data packs", [this] { return FetchPacks(); }};
    Subscription turning, offering;
};
