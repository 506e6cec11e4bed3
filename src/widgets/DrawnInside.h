// Keeps drawings inside their lists where the processor paints. Qt's painter cuts off whatever crosses the edge of a
// list, but a Shape that lies beyond it is painted in full, over the bars and titles around.
#pragma once

#include <QQuickWindow>

class DrawnInside {
public:
    explicit DrawnInside(QQuickWindow& window);
};
