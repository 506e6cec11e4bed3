#include "LeftMenuRow.h"

LeftMenuRow::LeftMenuRow(UIConstants::ScreenViewID screen, const QString& translationKey, ILocalizer& texts)
    : viewID(screen) {
    isGroup = screen == UIConstants::ScreenViewID::None;
    name = isGroup ? translationKey : EnumName(screen);
    text.setBinding([&texts, translationKey] { return texts.LocalizeAsync(translationKey); });
    shown.setBinding([this] { return !parentRow || parentRow->expanded; });
}
