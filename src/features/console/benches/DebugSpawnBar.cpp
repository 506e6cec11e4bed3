/*
 * Offers the views that have a preloaded page and opens them by name. The constructor fills the
 * three lists, and the show methods turn a chosen name back into its enum value for the navigator.
 * Tabs go into the bar's own container.
 */
#include "DebugSpawnBar.h"

template <class ID> static QStringList Available(const PreloadedAssetLoader& pages) {
    QStringList names;
    // An enum value without a page under its name is left out, so testers aren't offered it.
    for (const ID id : EnumValues<ID>())
        if (pages.Has(EnumName(id))) names << EnumName(id);
    return names;
}

DebugSpawnBar::DebugSpawnBar(BaseScreenView& view, Navigator& navigator, const PreloadedAssetLoader& pages)
    : navigator(navigator), sheetContainer(view) {
    availableScreens = Available<UIConstants::ScreenViewID>(pages);
    availableModals = Available<UIConstants::ModalViewID>(pages);
    availableTabs = Available<UIConstants::TabViewID>(pages);
}

void DebugSpawnBar::showDebugScreen(const QString& name) {
    // A name that isn't in the enum opens nothing.
    if (const auto id = ParseEnum<UIConstants::ScreenViewID>(name)) navigator.ShowScreen(*id).Detach();
}

void DebugSpawnBar::showDebugModal(const QString& name) {
    if (const auto id = ParseEnum<UIConstants::ModalViewID>(name)) navigator.ShowModal(*id).Detach();
}

void DebugSpawnBar::showDebugTab(const QString& name) {
    const auto id = ParseEnum<UIConstants::TabViewID>(name);
    if (!id) return;
    navigator.ShowTab(sheetContainer, *id);
    hasTab = true;
}

void DebugSpawnBar::closeTab() {
    navigator.DisposeAllTabsInContainer(sheetContainer);
    hasTab = false;
}
