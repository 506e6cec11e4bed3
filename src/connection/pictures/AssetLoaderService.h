// Pictures from the web, such as players' photos. They are kept in memory and, under the data folder, from one start to
// the next.
#pragma once

#include "enum_names.h"
#include "files.h"
#include "http/Downloads.h"
#include "main_loop.h"
#include "players/PlayerState.h"
#include "preferences.h"

#include <QCache>
#include <QImage>
#include <QThreadPool>

class PageEngine;

NAMED_ENUM(ImageType, int, Player, Club, Cup, League, ContiComp, Generic, CreatedClub);

class AssetLoaderService : public TaskOwner {
public:
    AssetLoaderService(MainLoop& loop, const DataFolder& folder, const Preferences& preferences, Downloads& downloads,
                       const PlayerState& players, PageEngine& pages);
    ~AssetLoaderService();

    // What a page's Image shows: the picture as soon as it is there. A page that closes before ends its transfer.
    // Nothing, and so the page's own stand-in, for a thing without a picture.
    QString PictureUrl(int id, ImageType type, const QString& address = {}) const;

    // Nothing when it can't be had; the log tells why. Without an address a player's own photo is meant.
    Task<QImage> LoadImage(int id, ImageType type, QString address = {});

    static constexpr qint64 memory = 60 << 20;  // bytes of pixels, which with all around them stay below 64 MB

private:
    QString GetFilenameByType(int id, ImageType type) const;
    // Empty for what isn't kept on disk.
    QString GetImageFilePath(int id, ImageType type, const QString& address) const;
    Task<QImage> Fetch(int id, ImageType type, QString address);
    // Decoding takes long enough to be seen, so it is done beside the main loop.
    Answer<QImage> Decode(std::function<QImage()> decode);

    MainLoop& loop;
    const DataFolder& folder;
    const Preferences& preferences;
    Downloads& downloads;
    const PlayerState& players;
    PageEngine& pages;
    QCache<QString, QImage> cache{memory};                               // by address
    QThreadPool workers;                                                 // waits for its work when it goes
    const std::shared_ptr<AssetLoaderService> self{this, [](auto*) {}};  // tells the pages' engine whether this lives
};
