// The catalogue of data packs, and the players that a pack names.
#pragma once

#include "json.h"

namespace ServerTypes {

struct DataPackMetaData {
    int PackID = 0;
    QString DataPackURL, DataPackName;
    int Rating = 0;
    template <class V> void Fields(V& v) {
        v("PackID", PackID), v("DataPackURL", DataPackURL), v("DataPackName", DataPackName), v("Rating", Rating);
    }
};

struct DataPackMetaResponse {
    std::vector<DataPackMetaData> datapacks;
    int total = 0;
    template <class V> void Fields(V& v) { v("datapacks", datapacks), v("total", total); }
};

struct HydratedDataPackPlayerdata {
    int ID = 0;
    QString Forename, Surname, ImageURL;
    template <class V> void Fields(V& v) {
        v("ID", ID), v("Forename", Forename), v("Surname", Surname), v("ImageURL", ImageURL);
    }
};

struct DataPackRootobject {
    std::optional<std::vector<HydratedDataPackPlayerdata>> PlayerData;  // packs may name clubs alone
    template <class V> void Fields(V& v) { v("PlayerData", PlayerData); }
};

}  // namespace ServerTypes
