/*
 * Finds a picture by its address in up to three places: in memory, in a file under the data
 * folder, and on the web. LoadImage() looks in memory and leaves the rest to Fetch(), which tries
 * the file, then downloads and keeps the result. Decoding and saving run on worker threads, while
 * the cache is used from the main loop, where Decode() delivers its results. PictureUrl() makes
 * addresses for pages, which come back through PictureProvider as calls of LoadImage().
 */
#include "AssetLoaderService.h"

#include "PageEngine.h"
#include "PictureProvider.h"
#include "cancellation.h"
#include "log.h"

#include <QBuffer>
#include <QImageReader>
#include <QPainter>

namespace {

// A kept file names the address that it came from: a new data pack may give the same player another photo.
constexpr char addressKey[] = "Address";
constexpr int largestSide = 1024;     // no page shows more
constexpr char testPhoto[] = "GWD_";  // and its number

QImage Read(QImageReader& reader) {
    // Whatever its name, a picture may be drawn by a text, which can show this device's files or never end.
    if (const auto format = reader.format(); format != "png" && format != "jpeg") return {};
    // The size is set before reading, so the picture comes out small at once: 2048 x 1536 becomes
    // 1024 x 768, and 800 x 600 stays as it is. An unknown size is negative and passes unscaled.
    const QSize size = reader.size();
    if (std::max(size.width(), size.height()) > largestSide)
        reader.setScaledSize(size.scaled(largestSide, largestSide, Qt::KeepAspectRatio));
    QImage image = reader.read();
    // Either format takes 4 bytes a pixel, which bounds what one picture can cost in the cache.
    image.convertTo(image.hasAlphaChannel() ? QImage::Format_ARGB32_Premultiplied : QImage::Format_RGB32);
    return image;
}

QImage ReadFrom(const QString& path, const QString& address) {
    QImageReader reader(path);
    const QImage image = Read(reader);
    if (image.isNull()) Log.Error("Could not load image - " + path + " " + reader.errorString());
    // A file kept for another address counts as missing, so Fetch() downloads the new picture and
    // writes over it. An unreadable file has no text and ends the same way.
    return image.text(addressKey) == address ? image : QImage();
}

QImage Decoded(QByteArray file, const QString& address) {
    QBuffer buffer(&file);
    QImageReader reader(&buffer);
    QImage image = Read(reader);
    if (image.isNull())
        Log.Info(address + " is no picture: " + reader.errorString());
    else
        image.setText(addressKey, address);
    // The address travels inside the image, and Save() writes it into the PNG, where ReadFrom()
    // looks for it.
    return image;
}

QImage Numbered(const QString& number) {
    QImage image(128, 128, QImage::Format_RGB32);
    // Neighbouring numbers get colours far apart: 1 has the hue 47, 2 has 94, and 8 has 376 - 360
    // = 16. As 47 and 360 share no divisor, hues repeat only after 360 numbers.
    image.fill(QColor::fromHsv(number.toInt() * 47 % 360, 120, 220));
    QPainter painter(&image);
    QFont font = painter.font();
    font.setPixelSize(72);
    painter.setFont(font);
    painter.drawText(image.rect(), Qt::AlignCenter, number);
    return image;
}

// Runs on a worker thread, where an exception that got out would end the program, so failures stop
// at the log. The PNG is made in memory first, so a failed encoding never touches the file on
// disk.
void Save(const QImage& image, const QString& path) {
    QByteArray file;
    QBuffer buffer(&file);
    try {
        if (!image.save(&buffer, "png")) throw FileError("it can't be written as PNG");
        ReplaceFile(path, file);
        Log.Info("Image Saved - " + path);
    } catch (const std::exception& error) {
        Log.Info("Could not save image - " + path + " " + error.what());
    }
}

// Player gives "Images/0/Players/" and ContiComp "Images/0/ContiComp/", without the plural. The
// empty answer for Generic means that such pictures aren't kept.
QString FolderOf(ImageType type) {
    if (type == ImageType::Generic) return {};
    if (type == ImageType::CreatedClub) return "CreatedClubBadges/";
    return "Images/0/" + EnumName(type) + (type == ImageType::ContiComp ? "/" : "s/");
}

}  // namespace

AssetLoaderService::AssetLoaderService(MainLoop& loop, const DataFolder& folder, const Preferences& preferences,
                                       Downloads& downloads, const PlayerState& players, PageEngine& pages)
    : loop(loop), folder(folder), preferences(preferences), downloads(downloads), players(players), pages(pages) {
    workers.setMaxThreadCount(2);
    // The provider gets a weak pointer, so a request that comes late can notice that the loader is
    // gone.
    pages.addImageProvider(PictureProvider::name, new PictureProvider(loop, self));
}

AssetLoaderService::~AssetLoaderService() { pages.removeImageProvider(PictureProvider::name); }

QString AssetLoaderService::GetFilenameByType(int id, ImageType type) const {
    if (type != ImageType::Player) return {};
    const auto player = players.GetPlayerByID(id);
    if (player) return player->PhotoFileName;
    Log.Error(QString("ImageController.GetFilenameByType error caught for id: %1, imageType: %2")
                  .arg(id)
                  .arg(EnumName(type)));
    return {};
}

// The id names the file, so there has to be one; -1 stands for none. Player 12 has "12.png", or
// "12-lic.png" when the address contains "/lic/", so the two photos don't overwrite each other.
QString AssetLoaderService::GetImageFilePath(int id, ImageType type, const QString& address) const {
    const QString kind = FolderOf(type);
    if (kind.isEmpty() || id == -1 || !address.endsWith(".png")) return {};
    return folder.File(kind + QString::number(id) + (address.contains("/lic/") ? "-lic.png" : ".png"));
}

QString AssetLoaderService::PictureUrl(int id, ImageType type, const QString& address) const {
    const QString wanted = address.isEmpty() && id != -1 ? GetFilenameByType(id, type) : address;
    return wanted.isEmpty() ? QString() : PictureProvider::Url(id, type, wanted);
}

// The address is the cache's key, so it is looked up first when missing. The preference is asked
// before the cache: with the value 1 not even a known picture is given. A failure ends as an empty
// image.
Task<QImage> AssetLoaderService::LoadImage(int id, ImageType type, QString address) {
    if (address.isEmpty()) address = GetFilenameByType(id, type);
    if (address.isEmpty() || preferences.GetInt("IMAGES") == 1) co_return QImage();
    if (const QImage* known = cache.object(address)) co_return *known;
    QImage image;
    try {
        image = co_await WithMe(Fetch(id, type, address));
    } catch (const std::exception& error) {
        Log.Warn("Error Loading Image of type :" + EnumName(type));
        Log.Info(error.what());
    }
    // The cache owns the copy, which shares its pixels with the result. The cost is in bytes: the
    // largest picture takes 1024 x 1024 x 4, or 4 MB, so 15 of them fill the 60 MB. Failures
    // aren't kept, so the next request tries again.
    if (!image.isNull()) cache.insert(address, new QImage(image), image.sizeInBytes());
    co_return image;
}

Task<QImage> AssetLoaderService::Fetch(int id, ImageType type, QString address) {
    if (address.startsWith(testPhoto)) co_return Numbered(address.mid(int(strlen(testPhoto))));
    const QString path = GetImageFilePath(id, type, address);
    if (!path.isEmpty() && QFile::exists(path)) {
        const QImage kept = co_await Decode([path, address] { return ReadFrom(path, address); });
        if (!kept.isNull()) co_return kept;
    }
    // Any other address ends here without a request to the web.
    const bool isPicture = address.endsWith(".png") || address.endsWith(".jpg") || address.endsWith(".jpeg");
    // The badge of a club that was founded here is on this device or nowhere.
    if (!isPicture || type == ImageType::CreatedClub) co_return QImage();
    const QByteArray file = co_await WithMe(downloads.Get(address, Downloads::largestPicture));
    const QImage image = co_await Decode([file, address] { return Decoded(file, address); });
    // Nobody waits for the saving: the picture is returned while a worker writes it. The path is
    // empty for what isn't kept, such as a ".jpg".
    if (!image.isNull() && !path.isEmpty()) workers.start([image, path] { Save(image, path); });
    co_return image;
}

Answer<QImage> AssetLoaderService::Decode(std::function<QImage()> decode) {
    const Answer<QImage> decoded;
    workers.start([this, decode = std::move(decode), decoded] {
        // decode() runs here on the worker, as the capture is evaluated before Post() is called.
        // Only giving the answer is left to the main loop, so whoever awaits it isn't resumed on a
        // worker.
        loop.Post([image = decode(), decoded] { decoded.Give(image); });
    });
    return decoded;
}
