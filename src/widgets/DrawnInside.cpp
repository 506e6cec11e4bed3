#include "DrawnInside.h"

#include <QQuickItem>
#include <QSGRendererInterface>

namespace {

// A drawing may leave a little of its item empty, and lies beyond the edge before the item does.
bool IsSeen(const QRectF& item, const QRectF& open) {
    const auto empty = [](double length) { return std::min(0.15 * length, 30.0); };
    const QRectF seen = item & open;
    return item.isEmpty() || (seen.width() > empty(item.width()) && seen.height() > empty(item.height()));
}

void ShowWhatIsSeen(QQuickItem& item, QRectF open) {
    if (!item.isVisible()) return;
    if (item.clip()) open &= item.mapRectToScene(item.clipRect());
    if (item.flags() & QQuickItem::ItemHasContents && item.inherits("QQuickShape"))
        item.setOpacity(IsSeen(item.mapRectToScene(item.boundingRect()), open) ? 1 : 0);
    for (auto* child : item.childItems()) ShowWhatIsSeen(*child, open);
}

}  // namespace

DrawnInside::DrawnInside(QQuickWindow& window) {
    // By then everything has its place in the frame.
    QObject::connect(
        &window, &QQuickWindow::beforeSynchronizing, &window,
        [&window] {
            if (window.rendererInterface()->graphicsApi() == QSGRendererInterface::Software)
                ShowWhatIsSeen(*window.contentItem(), QRectF({}, window.size()));
        },
        Qt::DirectConnection);
}
