// Groups of pictures and sounds that the start fetches, by their labels.
#pragma once

#include "task.h"

#include <QString>
#include <vector>

class IRemoteAssets {
public:
    virtual ~IRemoteAssets() = default;
    virtual Task<> Initialize() = 0;
    virtual void ClearCache() = 0;
    virtual Task<qint64> GetDownloadSize(std::vector<QString> labels) = 0;  // in bytes
    // Tells how far it is, from 0 to 1.
    virtual Task<> Download(QString label, std::function<void(double)> progress) = 0;
};

// All that this game shows ships with it.
class ShippedAssets : public IRemoteAssets {
public:
    Task<> Initialize() override { co_return; }
    void ClearCache() override {}
    Task<qint64> GetDownloadSize(std::vector<QString>) override { co_return 0; }
    Task<> Download(QString, std::function<void(double)>) override { co_return; }
};
