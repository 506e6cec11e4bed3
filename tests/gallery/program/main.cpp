// Shows every widget in a window, in the colours of any club.
#include "PageEngine.h"
#include "TextTable.h"

#include <QGuiApplication>
#include <QQuickView>

int main(int argc, char** argv) {
    QGuiApplication app(argc, argv);
    TextTable texts;
    PageEngine engine(texts);
    QQuickView window(&engine, nullptr);
    QSurfaceFormat format = window.format();
    format.setSamples(4);
    window.setFormat(format);
    window.setResizeMode(QQuickView::SizeRootObjectToView);
    window.resize(1280, 720);
    window.setSource(QUrl("qrc:/Goalward/Gallery/Gallery.qml"));
    window.show();
    return app.exec();
}
