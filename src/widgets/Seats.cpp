/*
 * Paints staggered lines of round seats, and paints them again when a property changes. A seat's
 * luck follows from its line and number alone, so that repaints agree.
 */
#include "Seats.h"

#include <QPainter>
#include <cmath>

static constexpr int lines = 11;

// Where somebody sits doesn't change when more come in.
static double Luck(int line, int seat) {
    // The fraction of the enlarged sine looks random, from 0 up to 1, yet is the same at each
    // call.
    const double n = std::sin(line * 127.1 + seat * 311.7) * 43758.5453;
    return n - std::floor(n);
}

Seats::Seats(QQuickItem* parent) : QQuickPaintedItem(parent) {
    setAntialiasing(true);
    connect(this, &Seats::changed, this, [this] { update(); });
}

void Seats::paint(QPainter* painter) {
    // With a step of 0 the inner loop would never end.
    if (row < 1) return;
    painter->setPen(Qt::NoPen);
    const double size = 2 * std::round(row * 0.32);
    for (int line = 0; line < lines; ++line)
        for (int seat = 0; seat * row < width(); ++seat) {
            const double chance = Luck(line, seat);
            const bool first = line == 3 && seat == 4 && opened;
            // The digits behind the second decimal choose the colour: in a crowd of 0.5, a chance
            // of 0.1234 gives 0.34 and is bright, 0.1274 gives 0.74 and is plain. A growing crowd
            // recolours nobody.
            const bool isBright = first || (chance < crowd && std::fmod(chance * 100, 1) < 0.4);
            painter->setBrush(isBright ? bright : chance < crowd ? plain : empty);
            painter->drawEllipse(QRectF(std::round((seat + (line % 2 ? 0.42 : -0.08)) * row),
                                        std::round((line + 0.18) * row), size, size));
        }
}
