// The seats of a stand and who sits there, painted as one picture: a thousand items of their own would slow the start.
#pragma once

#include <QQuickPaintedItem>

class Seats : public QQuickPaintedItem {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double row MEMBER row NOTIFY changed)      // from one seat to the next
    Q_PROPERTY(double crowd MEMBER crowd NOTIFY changed)  // share of the seats that are taken
    Q_PROPERTY(bool opened MEMBER opened NOTIFY changed)  // the first one has a seat of his own
    Q_PROPERTY(QColor empty MEMBER empty NOTIFY changed)
    Q_PROPERTY(QColor bright MEMBER bright NOTIFY changed)  // what the crowd wears
    Q_PROPERTY(QColor plain MEMBER plain NOTIFY changed)

public:
    explicit Seats(QQuickItem* parent = nullptr);
    void paint(QPainter* painter) override;

signals:
    void changed();

private:
    double row = 0, crowd = 0;
    bool opened = false;
    QColor empty, bright, plain;
};
