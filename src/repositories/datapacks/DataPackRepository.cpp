/*
 * Lists, downloads, loads and caches packs, and keeps the player's choice in the preferences.
 * CheckDataPack reads that choice, tries the cached file and downloads when that isn't enough. A
 * downloaded document is loaded first, then cached, and only then recorded as the choice. Loading
 * changes the shared PlayerState, whose counts then tell whether the pack is out of date.
 */
#include "datapacks/DataPackRepository.h"

#include "cancellation.h"
#include "log.h"

#include <QDir>

using namespace std::chrono_literals;
using ServerTypes::DataPackMetaData;

static constexpr auto DownloadTimeout = 15s;
// 64 << 20 is 64 * 1,048,576 = 67,108,864.
static constexpr qint64 largestPack = 64 << 20;  // bytes
static constexpr char DataPackCachePath[] = "DataPacks", chosenId[] = "datapackID", chosenUrl[] = "dataPackUrl";

DataPackRepository::DataPackRepository(IDataPackService& service, PlayerState& players,
                                       GlobalSettingsScriptable& settings, Downloads& downloads,
                                       const DataFolder& folder, Preferences& preferences, Navigator& navigator,
                                       ILocalizer& texts, MainLoop& loop)
    : service(service),
      players(players),
      mapper(players),
      settings(settings),
      downloads(downloads),
      folder(folder),
      preferences(preferences),
      navigator(navigator),
      texts(texts),
      loop(loop) {}

// The task is awaited inside the try, so a failure while fetching is logged with its page start
// and still reaches the caller.
Task<IDataPackRepository::Page> DataPackRepository::Fetched(Task<Page> page, int paginationStart) {
    try {
        co_return co_await std::move(page);
    } catch (const std::exception&) {
        Log.Error(QString("failed to fetch datapack%1.").arg(paginationStart));
        throw;
    }
}

Task<> DataPackRepository::UploadDataPack(QString urlInput, QString nameInput) {
    try {
        // A plain "no" from the service ends in a toast, while an exception skips the toast, is
        // logged and passes on.
        const bool taken = co_await service.UploadDataPack(urlInput, nameInput);
        navigator.Toast(texts.LocalizeAsync(taken ? "data-packs-upload-successful" : "data-packs-upload-failed"));
    } catch (const std::exception&) {
        Log.Error("failed to upload datapack" + nameInput + ".");
        throw;
    }
}

Task<QByteArray> DataPackRepository::Download(QString address) {
    TaskBag transfer;  // ends it when the time is up
    auto document = downloads.Get(address, largestPack);
    document.Detach(transfer);
    co_return co_await WithMe(Within(&loop, DownloadTimeout, document));
}

// Only a pack that can be read is kept and chosen.
Task<bool> DataPackRepository::DownloadDataPackAsync(int packId, QString packURL,
                                                     std::function<void()> failureDelegate) {
    // Null means success. The check below asks isNull, not isEmpty, so that an exception with an
    // empty message still counts as a failure.
    QString failure;
    try {
        const QByteArray document = co_await Download(packURL);
        if (document.isEmpty())
            failure = "the file is empty";
        else if (!LoadDataPack(document))
            failure = "the file is no data pack";
        else
            CacheDownloadedDataPack(packId, document);
    } catch (const std::exception& error) {
        failure = error.what();
    }
    if (!failure.isNull()) {
        EngineLog.Warn("Data pack download failed: " + failure);
        if (failureDelegate) failureDelegate();
        co_return false;
    }
    // Reached only once the pack is loaded, so a failed download leaves the earlier choice as it
    // was. A failed write to the cache doesn't stop it.
    preferences.Set(chosenId, packId);
    preferences.Set(chosenUrl, packURL);
    preferences.Save();
    settings.showDatapackModalOnLaunch = false;
    co_return true;
}

// It goes on naming those whom a pack that is chosen later lacks.
void DataPackRepository::LoadDefaultDataPack() {
    // Loading fills PlayerDataPackData, which is then copied. If the built-in pack can't be read,
    // the static data keeps its former content.
    if (LoadDataPack(ReadFile(QString(":/%1.json").arg(GWDConstants::DefaultPackName))))
        players.StaticPlayerDataPackData = players.PlayerDataPackData;
}

void DataPackRepository::ChooseDefaultDataPack() {
    LoadDefaultDataPack();
    preferences.Set(chosenId, GWDConstants::DefaultPackID);
    // The built-in pack has no address. CheckDataPack tests for its id before it asks for one.
    preferences.Delete(chosenUrl);
    preferences.Save();
}

int DataPackRepository::ChosenDataPack() const { return preferences.GetInt(chosenId, GWDConstants::DefaultPackID); }

Task<bool> DataPackRepository::CheckDataPack() {
    // The fallback is -1 here, unlike in ChosenDataPack, to tell a player who never chose from one
    // who chose the built-in pack.
    const int id = preferences.GetInt(chosenId, -1);
    if (id == GWDConstants::DefaultPackID) {
        LoadDefaultDataPack();
        co_return true;
    }
    const QString url = preferences.GetText(chosenUrl);
    if (id == -1 || url.isEmpty()) {
        Log.Info("datapack id -1");
        Log.Info("datapack url: " + url);
        co_return false;
    }
    const auto yesNo = [](bool answer) { return answer ? "True" : "False"; };
    // The cache must be tried first, because loading sets the player count that the second check
    // compares. With 480 players loaded against 500 static ones the pack is out of date and is
    // downloaded again, though the cached one loaded.
    const bool isLoaded = AttemptToLoadFromCache(id), isOutOfDate = IsDataPackOutOfDate();
    Log.Info(QString("datapack%1 loaded from cache success %2").arg(id).arg(yesNo(isLoaded)));
    Log.Info(QString("datapack out of date ") + yesNo(isOutOfDate));
    if (isLoaded && !isOutOfDate) co_return true;
    co_return co_await DownloadDataPackAsync(id, url, [this, id] { OnDownloadFailed(id); });
}

Task<> DataPackRepository::HideDebugImages() {
    players.WipePhotofileNames();
    // The cached file goes too, so the pack chosen below is fetched anew.
    ClearDataPacksCache();
    const auto page = co_await GetDataPack(0);
    if (!page) throw std::runtime_error("the data packs can't be listed");
    // Among equal ratings the first pack wins. The result points into `page`, which has to live
    // until the last use of `best`, across the download.
    const auto best = std::ranges::max_element(page->datapacks, {}, &DataPackMetaData::Rating);
    if (best == page->datapacks.end()) {
        LoadDefaultDataPack();
        co_return Log.Debug("Selected Default Data Pack");
    }
    co_await DownloadDataPackAsync(best->PackID, best->DataPackURL, {});
    Log.Debug(QString("Selected Data Pack: %1 (ID: %2, Rating: %3)")
                  .arg(best->DataPackName, QString::number(best->PackID), QString::number(best->Rating)));
}

QString DataPackRepository::GetPackFilePath(int packId) const {
    // Pack 12 lies in DataPacks/12.json within the data folder.
    return folder.File(QString("%1/%2.json").arg(DataPackCachePath).arg(packId));
}

bool DataPackRepository::AttemptToLoadFromCache(int packId) {
    const QString path = GetPackFilePath(packId);
    // A missing file is an ordinary case and gives no warning, unlike one that can't be read.
    if (!QFile::exists(path)) return false;
    try {
        return LoadDataPack(ReadFile(path));
    } catch (const FileError& error) {
        Log.Warn(QString("Failed to load data pack from cache: ") + error.what());
        return false;
    }
}

// Without its file the pack is downloaded again at the next start.
void DataPackRepository::CacheDownloadedDataPack(int packId, const QByteArray& document) {
    // Clearing first keeps the files of earlier packs from piling up, since each id has its own
    // file name.
    ClearDataPacksCache();
    try {
        ReplaceFile(GetPackFilePath(packId), document);
    } catch (const FileError& error) {
        Log.Warn(QString("Failed to save data pack to disk: ") + error.what());
    }
}

void DataPackRepository::ClearDataPacksCache() {
    // QFile::remove takes a file or a link but fails on a real folder, which is then removed with
    // its content. A folder that doesn't exist counts as removed and gives no warning.
    const QString path = folder.File(DataPackCachePath);
    // A link goes alone: what it leads to isn't ours.
    if (!QFile::remove(path) && !QDir(path).removeRecursively()) Log.Warn("Failed to clear data packs: " + path);
}

// Only CheckDataPack passes this on as its failure delegate. The flag stays set until a later
// download succeeds and clears it.
void DataPackRepository::OnDownloadFailed(int packId) {
    navigator.Toast(QString("%1: %2").arg(texts.LocalizeAsync("error")).arg(packId));
    settings.showDatapackModalOnLaunch = true;
}
