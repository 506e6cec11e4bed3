#include "helpers/cRand.h"

// The minimal standard generator, 16807 * seed modulo 2^31 - 1, split so that no step leaves 32 bits.
int cRand::Next() {
    constexpr int multiplier = 16807, modulus = 2147483647;
    constexpr int quotient = modulus / multiplier, remainder = modulus % multiplier;
    const int high = seed / quotient, low = seed % quotient;
    seed = multiplier * low - remainder * high;
    if (seed < 0)
        seed += modulus;
    else if (seed == 0)
        seed = frig++;
    return seed;
}

float cRand::Float() { return static_cast<float>(Next() % 999999) / 1000000.f; }

float cRand::bellCurve(int n) {
    float sum = 0;
    for (int i = 0; i < n; ++i) sum += Float();
    return sum / static_cast<float>(n) - 0.5f;
}

QPointF cRand::randInTriangle(QPointF a, QPointF b, QPointF c) {
    float u = Float(), v = Float();
    if (u + v > 1) {  // the other half of the parallelogram
        u = 1 - u;
        v = 1 - v;
    }
    return u * a + v * b + (1 - u - v) * c;
}
