// The news feed on the wire.
#pragma once

#include "json.h"

namespace ServerTypes {

// The numbers start at 0 and have no unset state, so a 0 here may mean that no value was given.
struct NewsItemMetaData {
    QString ClubID;
    int PlayerID = 0;
    qint64 TransferValue = 0;
    QString userId;
    template <class V> void Fields(V& v) {
        v("clubId", ClubID), v("playerId", PlayerID), v("transferValue", TransferValue), v("userId", userId);
    }
};
struct NewsItemContent {
    QString Message;
    std::optional<NewsItemMetaData> MetaData;
    template <class V> void Fields(V& v) { v("message", Message), v("metadata", MetaData); }
};
// Content and the MetaData inside it are both optional. Test them in that order before reading a
// transfer value.
struct NewsItem {
    QString UserID;  // whose news it is
    qint64 TimeStamp = 0;
    int Category = 0;
    std::optional<NewsItemContent> Content;
    template <class V> void Fields(V& v) {
        v("userID", UserID), v("ts", TimeStamp), v("cat", Category), v("content", Content);
    }
};

}  // namespace ServerTypes
