#include "datapacks/DataPackDataMapper.h"

#include "log.h"

std::optional<DataPackDataMapper::Players> DataPackDataMapper::Populate(const QByteArray& document) {
    try {
        auto entries = FromJsonText<ServerTypes::DataPackRootobject>(document).PlayerData;
        if (!entries) throw JsonError("it has no PlayerData");
        PlayerState::DataPack pack;
        pack.reserve(entries->size());
        for (const auto& entry : *entries)
            if (!pack.emplace(entry.ID, entry).second)
                throw JsonError("it has two players with the ID " + std::to_string(entry.ID));
        players.PlayerDataPackData = std::move(pack);
        players.currentDataPackPlayerCount = static_cast<int>(entries->size());
        players.ApplyNewDataToCurrentPlayers();
        EngineLog.Info("data pack mapping complete");
        return entries;
    } catch (const JsonError& error) {
        EngineLog.Error(QString("failed to parse data pack data ") + error.what());
        return std::nullopt;
    }
}
