// The icons of currencies and other things, as names of stamps in the icon font.
#pragma once

#include "core/GWDConstants.h"

class IconsResolver {
public:
    // For the names that the server and the settings use. A stamp's own name stays as it is.
    static QString Get(const QString& iconName);
    static QString GetCurrencySprite(GWDConstants::CurrencyType currency);
    static QString GetGoldIcon() { return Get("ui_gold"); }
    // A tag for an icon inside a text.
    static QString GetInlineSpriteText(GWDConstants::CurrencyType currency);
};
