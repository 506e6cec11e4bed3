// How a player is today: his season in figures, what keeps him from playing, and where he can play.
#pragma once

#include "BaseProfileTabViewModel.h"
#include "Looks.h"
#include "ProfileBoosts.h"

class PlayerProfile_ProfileTabViewModel : public BaseProfileTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QVariantList, figures)  // of the latest season
    SHOWN(QVariantList, places)   // for a PlacesPitch
    SHOWN_PART(ProfileBoosts, boosts)

public:
    PlayerProfile_ProfileTabViewModel(BaseTabView& view, IPlayerRepository& players, ProfileBoosts& boosts,
                                      Looks& looks, IClubRepository& clubs, ILocalizer& texts)
        : BaseProfileTabViewModel(view, players, texts), boosts(boosts), looks(looks), clubs(clubs) {}

    Task<> OnShown(PlayerProfileParams params);

private:
    void ShowSeasons(const Player&, const Seasons& seasons) override;

    ProfileBoosts& boosts;
    Looks& looks;
    IClubRepository& clubs;
    Reactive<bool> owned;
};
