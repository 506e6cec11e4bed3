// Draws a page file into build/test/pictures within a second, without a build:
//   goalward_draw PAGE.qml [--size 900x420]... [--club '#c8202f #ffffff'] [--set name=value]... [--as NAME]
#include "DrawnInside.h"
#include "PageEngine.h"
#include "TextTable.h"
#include "pictures.h"

#include <QCommandLineParser>
#include <QGuiApplication>
#include <QQmlComponent>
#include <QQuickView>

// The software renderer keeps the pictures of its last frame, which isn't worth a report here.
extern "C" int __lsan_is_turned_off() { return 1; }

int main(int argc, char** argv) {
    qputenv("QT_QPA_PLATFORM", "offscreen");
    qputenv("QT_QUICK_BACKEND", "software");
    QGuiApplication app(argc, argv);
    QCommandLineParser words;
    words.addOptions(
        {{"size", "", "WxH", "1280x720"}, {"club", "", "colours"}, {"set", "", "name=value"}, {"as", "", "name"}});
    words.process(app);
    const QFileInfo page(words.positionalArguments().value(0));

    TextTable texts;
    PageEngine engine(texts);
    QQmlComponent colours(&engine);
    colours.setData(
        "import QtQuick\nimport Goalward.Widgets\n"
        "Item { required property var club; Component.onCompleted: if (club.length > 1) {"
        " Theme.clubFirst = club[0]; Theme.clubSecond = club[1] } }",
        {});
    delete colours.createWithInitialProperties({{"club", words.value("club").split(' ')}});

    QVariantMap properties;
    for (const auto& one : words.values("set")) {
        const QString value = one.section('=', 1);
        properties[one.section('=', 0, 0)] =
            value == "true" || value == "false" ? QVariant(value == "true") : QVariant(value);
    }
    QQuickView window(&engine, nullptr);
    const DrawnInside inside(window);
    window.setResizeMode(QQuickView::SizeRootObjectToView);
    window.setInitialProperties(properties);
    window.setSource(QUrl::fromLocalFile(page.absoluteFilePath()));
    if (window.status() == QQuickView::Error) return 1;  // it has said why
    for (const auto& size : words.values("size"))
        SavePicture(window, words.isSet("as") ? words.value("as") : page.completeBaseName(),
                    {size.section('x', 0, 0).toInt(), size.section('x', 1).toInt()});
}
