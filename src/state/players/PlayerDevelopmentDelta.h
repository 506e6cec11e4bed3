// How one fixture changed a player.
#pragma once

#include "ServerPlayers.h"
#include "reactive.h"

struct PlayerDevelopmentDelta {
    Reactive<int> ID = 0, PlayerID = 0;
    Reactive<float> InitialRating = 0, Rating = 0;
    Reactive<std::shared_ptr<ServerTypes::Delta>> AffectedAttributesDelta;
    // The visitor gets each field by reference with its name, so one list serves for reading and
    // for writing; a field that isn't listed stays invisible to it.
    template <class V> void Fields(V& v) {
        v("ID", ID), v("PlayerID", PlayerID), v("InitialRating", InitialRating), v("Rating", Rating),
            v("AffectedAttributesDelta", AffectedAttributesDelta);
    }
};
