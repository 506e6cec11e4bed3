// Whether a player gets better: his average of each season, and the way to train him.
#pragma once

#include "BaseProfileTabViewModel.h"
#include "Navigator.h"

class PlayerProfile_DevelopmentTabViewModel : public BaseProfileTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QVariantList, ratings)  // the oldest season first
    SHOWN(QStringList, ages)      // at which he had them

public:
    PlayerProfile_DevelopmentTabViewModel(BaseTabView& view, IPlayerRepository& players, Navigator& navigator,
                                          ILocalizer& texts);

    Task<> OnShown(PlayerProfileParams params);
    Q_INVOKABLE void train();

private:
    void ShowSeasons(const Player& player, const Seasons& history) override;

    Navigator& navigator;
    int playerId = 0;
};
