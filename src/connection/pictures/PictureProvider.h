// Hands the pictures of an AssetLoaderService to pages, whose engine asks for them on a thread of its own.
#pragma once

#include "AssetLoaderService.h"

#include <QQuickAsyncImageProvider>

class PictureProvider : public QQuickAsyncImageProvider {
public:
    static constexpr char name[] = "pictures";
    static QString Url(int id, ::ImageType type, const QString& address);

    PictureProvider(MainLoop& loop, std::weak_ptr<AssetLoaderService> loader) : loop(loop), loader(std::move(loader)) {}
    QQuickImageResponse* requestImageResponse(const QString& picture, const QSize& size) override;

private:
    MainLoop& loop;
    const std::weak_ptr<AssetLoaderService> loader;
};
