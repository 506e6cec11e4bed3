// What a phone gives the game: web requests, notifications, adverts, pictures, sound and what is known of the device.
#pragma once

class Scope;

// The advert network and IClubActions come from the floors above.
void RegisterPhone(Scope& root);
