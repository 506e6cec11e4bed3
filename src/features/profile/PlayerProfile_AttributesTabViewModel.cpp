/*
 * Waits for the player and builds one group of attributes for each type that GroupsOf names for
 * him, then shows them together.
 */
#include "PlayerProfile_AttributesTabViewModel.h"

Task<> PlayerProfile_AttributesTabViewModel::OnShown(PlayerProfileParams params) {
    const auto player = co_await Find(params);
    if (!player) co_return;
    std::vector<std::shared_ptr<AttributeGroupViewModel>> all;
    for (const auto type : AttributeGroupViewModel::GroupsOf(*player))
        all.push_back(std::make_shared<AttributeGroupViewModel>(texts, type, player));
    groups.Show(std::move(all));
    ready = true;
}
