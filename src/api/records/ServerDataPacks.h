// The catalogue of data packs, and the players that a pack names.
#pragma once

#include "fields.h"
#include "json.h"

namespace ServerTypes {

struct DataPackMetaData {
    int PackID = 0;
    QString DataPackURL, DataPackName;
    int Rating = 0;
    FIELDS(PackID, DataPackURL, DataPackName, Rating)
};

struct DataPackMetaResponse {
    std::vector<DataPackMetaData> datapacks;
    int total = 0;
    FIELDS(datapacks, total)
};

struct HydratedDataPackPlayerdata {
    int ID = 0;
    QString Forename, Surname, ImageURL;
    FIELDS(ID, Forename, Surname, ImageURL)
};

struct DataPackRootobject {
    std::optional<std::vector<HydratedDataPackPlayerdata>> PlayerData;  // packs may name clubs alone
    FIELDS(PlayerData)
};

}  // namespace ServerTypes
