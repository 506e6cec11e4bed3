// Takes the player to a match.
#pragma once

#include "IClubActions.h"
#include "Navigator.h"

class MatchActions : public IMatchActions, public TaskOwner {
public:
    MatchActions(Navigator& navigator, ILocalizer& texts) : navigator(navigator), texts(texts) {}
    // There is no match to watch yet: the player is told so.
    Task<bool> JoinMatch(int) override {
        co_await navigator.ShowModal(UIConstants::ModalViewID::ToastModal, texts.LocalizeAsync("match-not-open"));
        co_return false;
    }

private:
    Navigator& navigator;
    ILocalizer& texts;
};
