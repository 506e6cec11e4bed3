#include "PictureProvider.h"

#include "cancellation.h"

#include <QQuickTextureFactory>

namespace {

class Response : public QQuickImageResponse {
public:
    Response(MainLoop& loop, const QSize& size) : loop(loop), size(size) {}

    // On the main thread, once: the engine takes and deletes the response then.
    void Finish(const QImage& picture) {
        const auto finish = [this, picture] {
            image = Fit(picture);
            emit finished();
        };
        // Queued to the thread that the response was made on: the image is set there before
        // finished() tells the engine to fetch it.
        QMetaObject::invokeMethod(this, finish, Qt::QueuedConnection);
    }
    QQuickTextureFactory* textureFactory() const override {
        return QQuickTextureFactory::textureFactoryForImage(image);
    }
    QString errorString() const override { return image.isNull() ? "there is no picture" : QString(); }
    void cancel() override {
        // The tasks belong to the main loop, so they are ended there. The bag is captured instead
        // of this, because the response may be deleted before the loop gets to it.
        loop.Post([work = work] { work->Clear(); });
    }

    const std::shared_ptr<TaskBag> work = std::make_shared<TaskBag>();

private:
    // A size of 0 is free.
    QImage Fit(const QImage& picture) const {
        // Pictures are only ever made smaller. For a size of 200 x 0, one of 1024 x 768 is fitted
        // into 200 x 768 and becomes 200 x 150.
        if (picture.isNull()) return picture;
        const int width = size.width() > 0 ? size.width() : picture.width();
        const int height = size.height() > 0 ? size.height() : picture.height();
        if (width >= picture.width() && height >= picture.height()) return picture;
        return picture.scaled(width, height, Qt::KeepAspectRatio, Qt::SmoothTransformation);
    }
    MainLoop& loop;
    const QSize size;
    QImage image;
};

// Also a cancelled response has to be finished.
struct Finishing {
    // Lives in the coroutine's frame, so its destructor runs on success, on an exception and when
    // the task is ended. Unless a picture came, the image is empty and errorString() reports that.
    Response* response;
    QImage image = {};
    ~Finishing() { response->Finish(image); }
};
Task<> Provide(Response* response, Task<QImage> picture) {
    Finishing finishing{response};
    finishing.image = co_await WithMe(std::move(picture));
}

}  // namespace

QString PictureProvider::Url(int id, ::ImageType type, const QString& address) {
    // An address has slashes of its own, which would upset the split below; this alphabet has
    // none.
    const auto encoded = address.toUtf8().toBase64(QByteArray::Base64UrlEncoding | QByteArray::OmitTrailingEquals);
    return QString("image://%1/%2/%3/%4").arg(name, EnumName(type)).arg(id).arg(encoded);
}

QQuickImageResponse* PictureProvider::requestImageResponse(const QString& picture, const QSize& size) {
    auto* response = new Response(loop, size);
    // Captures no this, since the provider may be gone when the loop runs it.
    loop.Post([response, picture, work = response->work, weak = loader] {
        const auto loader = weak.lock();
        if (!loader) return response->Finish({});
        // Such as "Player", "12" and the encoded address. Missing parts become Generic, 0 and an
        // empty address, for which LoadImage() gives nothing.
        const QStringList parts = picture.split('/');
        const auto type = ParseEnum<::ImageType>(parts.value(0)).value_or(::ImageType::Generic);
        const auto address = QByteArray::fromBase64(parts.value(2).toUtf8(), QByteArray::Base64UrlEncoding);
        Provide(response, loader->LoadImage(parts.value(1).toInt(), type, QString::fromUtf8(address))).Detach(*work);
    });
    return response;
}
