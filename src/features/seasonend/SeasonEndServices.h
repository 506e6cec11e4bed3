// What the pages about a finished season read.
#pragma once

#include "Looks.h"
#include "Navigator.h"
#include "fixtures/FixtureState.h"
#include "helpers/MonetaryFormatter.h"
#include "leagues/ILeagueRepository.h"
#include "leagues/ITournamentRepository.h"

struct SeasonEndServices {
    ClubState& clubs;
    IClubRepository& clubRepository;
    const FixtureState& fixtures;
    ILeagueRepository& leagues;
    ITournamentRepository& cups;
    Looks& looks;
    ILocalizer& texts;
    const MonetaryFormatter& money;
    Navigator& navigator;

    void Toast(const char* key) const {
        navigator.ShowModal(UIConstants::ModalViewID::ToastModal, texts.LocalizeAsync(key)).Detach();
    }
};
