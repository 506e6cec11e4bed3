// The flags of countries, by the three letters that the server knows them by.
#pragma once

#include "ordered_map.h"

#include <QVariantList>

class CountryFlagResolver {
public:
    CountryFlagResolver();

    // What a Flag shows: its layout and colours. An unknown country shows England's, and "gbr" as well.
    QVariantList Get(const QString& countryId) const;

private:
    OrderedMap<QString, QVariantList> flags;
};
