// Random sources. The same seed gives the same draws on every machine.
#pragma once

#include <QString>
#include <random>

class RandomSource {
public:
    RandomSource() : engine(std::random_device()()) {}
    explicit RandomSource(quint64 seed) : engine(seed) {}

    // From low up to, but not including, high. An empty range gives low.
    int Int(int low, int high) {
        if (high <= low) return low;
        return static_cast<int>(low + static_cast<qint64>(engine() % static_cast<quint64>(qint64(high) - low)));
    }
    // Both ends included.
    double Real(double low = 0, double high = 1) {
        return low + (high - low) * (static_cast<double>(engine() >> 11) / static_cast<double>((quint64(1) << 53) - 1));
    }
    float Float(float low = 0, float high = 1) { return static_cast<float>(Real(low, high)); }
    bool Chance(double probability) { return Real() < probability; }
    // Bell-shaped around the middle.
    double Normal(double middle, double spread) {
        double sum = 0;
        for (int i = 0; i < 12; ++i) sum += Real();
        return middle + (sum - 6) * spread;
    }
    template <class List> const auto& Pick(const List& list) { return list[Int(0, static_cast<int>(std::size(list)))]; }
    template <class List> void Shuffle(List& list) {
        for (int i = static_cast<int>(std::size(list)) - 1; i > 0; --i) std::swap(list[i], list[Int(0, i + 1)]);
    }

private:
    std::mt19937_64 engine;
};

// A new id in the usual form: 36 characters, lower-case.
QString NewId();
// The number that such an id stands for, the same everywhere. Fails with std::invalid_argument for a text that is no
// id.
int GuidHash(const QString& id);
