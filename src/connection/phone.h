// What a phone gives the game: web requests, notifications, adverts, pictures, sound and what is known of the device.
#pragma once

class Scope;

// The advert network, IClubActions and IMatchActions come from the floors above. Two objects belong to a scene's own
// scope: the match's MatchDayAudioController, and the game's entry point DeviceDataManager.
void RegisterPhone(Scope& root);
