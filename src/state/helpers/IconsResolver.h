// Which stamp of the icon font stands for what.
#pragma once

#include "core/GWDConstants.h"

namespace IconsResolver {

inline QString GetCurrencySprite(GWDConstants::CurrencyType type) {
    switch (type) {
        case GWDConstants::CurrencyType::cash:
            return "cash";
        case GWDConstants::CurrencyType::boost_minor:
            return "energy";
        case GWDConstants::CurrencyType::boost_major:
            return "aid";
        default:
            return "credits";
    }
}

}  // namespace IconsResolver
