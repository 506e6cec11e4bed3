// The game's own random numbers: the same seed gives the same choices on every device, so a replayed match shows the
// same highlights and says the same lines. Each draw moves the sequence on by one.
#pragma once

#include "log.h"

#include <QPointF>
#include <vector>

class cRand {
public:
    explicit cRand(int seed) : seed(seed) {}

    int getSeed() const { return seed; }
    void setSeed(int next) { seed = next; }

    int Next();                                // from 0 to 2147483646
    int Int(int max) { return Next() % max; }  // below max
    float Float();                             // from 0 to 0.999998
    int Toss(float chance = 0.5f) { return Float() < chance ? 1 : -1; }
    float minMax(float min, float max) { return (max - min) * Float() + min; }
    float bellCurve(int n);  // around 0, the mean of n draws
    QPointF randInTriangle(QPointF a, QPointF b, QPointF c);

    // One of the elements; a default one of an empty list.
    template <class T> T list(const std::vector<T>& elements) {
        if (!elements.empty()) return elements[Next() % elements.size()];
        EngineLog.Debug("Zero length list in rand.list()?");
        return T();
    }

private:
    int seed;
    int frig = 0;  // where the sequence goes on after a 0, which would repeat for ever
};
