/*
 * Parses the document and fills a separate pack before it touches the shared player state, so
 * broken JSON, a missing PlayerData or a repeated ID leaves that state alone. On success the pack
 * and its count are replaced first and then applied to the current players. The caller gets the
 * parsed entries back.
 */
#include "datapacks/DataPackDataMapper.h"

#include "log.h"

// Some editors begin a file with a mark of its encoding.
static QByteArray WithoutMark(const QByteArray& document) {
    static constexpr char mark[] = "\xEF\xBB\xBF";
    // sizeof counts the closing zero too: 4 - 1 skips the three bytes of the mark.
    return document.startsWith(mark) ? document.mid(sizeof mark - 1) : document;
}

std::optional<DataPackDataMapper::Players> DataPackDataMapper::Populate(const QByteArray& document) {
    try {
        auto entries = FromJsonText<ServerTypes::DataPackRootobject>(WithoutMark(document)).PlayerData;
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
