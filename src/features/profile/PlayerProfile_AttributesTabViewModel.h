// All that a player can do, in groups.
#pragma once

#include "AttributeGroupViewModel.h"
#include "BaseProfileTabViewModel.h"

// Finds the player through its base class and turns him into rows of attribute groups, each of
// which shares ownership of his record.
class PlayerProfile_AttributesTabViewModel : public BaseProfileTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_ROWS(AttributeGroupViewModel, groups)

public:
    PlayerProfile_AttributesTabViewModel(BaseTabView& view, IPlayerRepository& players, ILocalizer& texts)
        : BaseProfileTabViewModel(view, players, texts) {}

    Task<> OnShown(PlayerProfileParams params);
};
