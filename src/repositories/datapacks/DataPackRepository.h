/*
 * Joins the pack service, the downloads, the preferences and the cache folder behind one
 * interface. Packs from the network, the cache and the game itself all pass through LoadDataPack
 * to the mapper, which fills the same PlayerState that this class reads. Apart from the mapper the
 * members are references, so what the constructor is given must outlive the repository.
 */
#pragma once

#include "Navigator.h"
#include "datapacks/DataPackDataMapper.h"
#include "datapacks/DataPackService.h"
#include "datapacks/IDataPackRepository.h"
#include "http/Downloads.h"
#include "settings/GlobalSettings.h"

// The chosen pack is remembered by its id and address. Its file lies in the data folder, alone.
class DataPackRepository : public IDataPackRepository, public TaskOwner {
public:
    DataPackRepository(IDataPackService& service, PlayerState& players, GlobalSettingsScriptable& settings,
                       Downloads& downloads, const DataFolder& folder, Preferences& preferences, Navigator& navigator,
                       ILocalizer& texts, MainLoop& loop);

    // The service starts the request. Fetched only awaits it and uses the page start for its log
    // line.
    Task<Page> SearchForDataPack(QString searchText, int paginationStart) override {
        return Fetched(service.SearchForDataPack(searchText, paginationStart), paginationStart);
    }
    Task<Page> GetDataPack(int paginationStart) override {
        return Fetched(service.GetDataPack(paginationStart), paginationStart);
    }
    Task<> UploadDataPack(QString urlInput, QString nameInput) override;
    Task<bool> DownloadDataPackAsync(int packId, QString packURL, std::function<void()> failureDelegate) override;
    // True means that the pack was read and is already applied to the players.
    bool LoadDataPack(const QByteArray& document) override { return mapper.Populate(document).has_value(); }
    void LoadDefaultDataPack() override;
    void ChooseDefaultDataPack() override;
    int ChosenDataPack() const override;
    Task<bool> CheckDataPack() override;
    Task<> ShowDebugImages(QString id) override { return players.ApplyDebugImagesToPlayers(id); }
    Task<> HideDebugImages() override;

private:
    Task<Page> Fetched(Task<Page> page, int paginationStart);
    Task<QByteArray> Download(QString address);
    QString GetPackFilePath(int packId) const;
    bool AttemptToLoadFromCache(int packId);
    void CacheDownloadedDataPack(int packId, const QByteArray& document);
    void ClearDataPacksCache();
    // Tells something about the pack loaded last, so load before asking. Equal counts are up to
    // date; one player fewer is not.
    bool IsDataPackOutOfDate() const { return players.currentDataPackPlayerCount < players.staticDataPackPlayerCount; }
    void OnDownloadFailed(int packId);

    IDataPackService& service;
    PlayerState& players;
    DataPackDataMapper mapper;
    GlobalSettingsScriptable& settings;
    Downloads& downloads;
    const DataFolder& folder;
    Preferences& preferences;
    Navigator& navigator;
    ILocalizer& texts;
    MainLoop& loop;
};
