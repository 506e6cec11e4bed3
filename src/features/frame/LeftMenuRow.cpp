/*
 * Sets the fixed traits of a menu line and binds its text and visibility.
 */
#include "LeftMenuRow.h"

LeftMenuRow::LeftMenuRow(UIConstants::ScreenViewID screen, const QString& translationKey, ILocalizer& texts,
                         LeftMenuRow* parentRow)
    : viewID(screen), parentRow(parentRow) {
    isSubRow = parentRow != nullptr;
    isGroup = screen == UIConstants::ScreenViewID::None;
    // A group has no screen to be named after, so it takes its translation key.
    name = isGroup ? translationKey : EnumName(screen);
    text.setBinding([&texts, translationKey] { return texts.LocalizeAsync(translationKey); });
    // A sub-line shows only while its parent is expanded.
    shown.setBinding([this] { return !this->parentRow || this->parentRow->expanded; });
}
