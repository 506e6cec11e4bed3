// The packs that give the game's players other names and photos, as people publish them.
#pragma once

#include "GameServerSettings.h"
#include "ServerDataPacks.h"
#include "http/WebRequest.h"

// Addresses without a host are the game server's own.
struct DataPackSettings {
    QUrl service{"/datapacks/"};
    QUrl upload{"/api/uploadDatapack/"};
    QString userId = "GoalwardFootballManager00001";  // under which the service knows the game
};

class IDataPackService {
public:
    virtual ~IDataPackService() = default;
    // A page of packs from that place in the list on; nothing when the service can't be reached.
    virtual Task<std::optional<ServerTypes::DataPackMetaResponse>> SearchForDataPack(QString searchText,
                                                                                     int paginationStart) = 0;
    virtual Task<std::optional<ServerTypes::DataPackMetaResponse>> GetDataPack(int paginationStart) = 0;
    // Whether the pack was taken.
    virtual Task<bool> UploadDataPack(QString urlInput, QString nameInput) = 0;
};

class DataPackService : public IDataPackService, public TaskOwner {
public:
    DataPackService(WebRequest& web, const DataPackSettings& settings, const GameServerSettings& server)
        : web(web), settings(settings), server(server) {}
    Task<std::optional<ServerTypes::DataPackMetaResponse>> SearchForDataPack(QString searchText,
                                                                             int paginationStart) override;
    Task<std::optional<ServerTypes::DataPackMetaResponse>> GetDataPack(int paginationStart) override;
    Task<bool> UploadDataPack(QString urlInput, QString nameInput) override;

private:
    struct DataPackResponse {
        QString Message;
        int Code = 0;
        FIELDS(Message, Code)
    };
    Task<std::optional<ServerTypes::DataPackMetaResponse>> List(QString path, json::object query);

    WebRequest& web;
    const DataPackSettings& settings;
    const GameServerSettings& server;
};
