// Packs that give the game's players other names and photos.
#pragma once

#include "task.h"

#include <QByteArray>
#include <QString>
#include <optional>

namespace ServerTypes {
struct DataPackMetaResponse;
}

class IDataPackRepository {
public:
    // A page of published packs; nothing when the service can't be reached.
    using Page = std::optional<ServerTypes::DataPackMetaResponse>;

    virtual ~IDataPackRepository() = default;
    virtual Task<Page> SearchForDataPack(QString searchText, int paginationStart) = 0;
    virtual Task<Page> GetDataPack(int paginationStart) = 0;
    // Tells the player how it went.
    virtual Task<> UploadDataPack(QString urlInput, QString nameInput) = 0;
    // True when the pack is in place and will be after the next start too. Never fails.
    virtual Task<bool> DownloadDataPackAsync(int packId, QString packURL, std::function<void()> failureDelegate) = 0;
    virtual bool LoadDataPack(const QByteArray& document) = 0;
    virtual void LoadDefaultDataPack() = 0;  // the one that comes with the game
    // The same by the player's own choice, which the next starts keep to.
    virtual void ChooseDefaultDataPack() = 0;
    // The id of the pack that he chose last; the built-in one's while he hasn't.
    virtual int ChosenDataPack() const = 0;
    // Puts the chosen pack in place, from this device or anew. False when there is none.
    virtual Task<bool> CheckDataPack() = 0;

    // Developers' aid: numbered pictures instead of photos.
    virtual Task<> ShowDebugImages(QString id) = 0;
    virtual Task<> HideDebugImages() = 0;
};
