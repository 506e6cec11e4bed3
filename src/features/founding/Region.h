// Where the device says that it is at home.
#pragma once

#include <QString>

// The country as three letters; empty where the device names none.
QString RegionOfDevice();
