// How a match ended, once the server has called it done.
#pragma once

#include "Looks.h"
#include "Navigator.h"
#include "ViewModels.h"
#include "clubs/IClubRepository.h"
#include "fixtures/FixtureState.h"
#include "leagues/ITournamentRepository.h"
#include "match/MatchState.h"
#include "parameters/ModalParams.h"

class EndOfMatchModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(int, result)  // 0 a draw, 1 won, 2 lost
    SHOWN(QString, matchResultText)
    SHOWN(QString, matchScoreText)
    SHOWN(QString, matchRewardText)  // empty but for an event
    SHOWN(QString, occasion)         // "League, matchday 12", "Domestic cup: Winner"
    SHOWN(QVariantMap, home)
    SHOWN(QVariantMap, away)
    SHOWN(QVariantMap, best)  // on the pitch: his face, with name, mark and side

public:
    EndOfMatchModalViewModel(BaseModalView& view, Navigator& navigator, Looks& looks, const MatchState& match,
                             const FixtureState& fixtures, IClubRepository& clubs, ITournamentRepository& cups,
                             ILocalizer& texts)
        : BaseModalViewModel(view),
          navigator(navigator),
          looks(looks),
          match(match.GetData()),
          fixtures(fixtures),
          clubs(clubs),
          cups(cups),
          texts(texts) {}

    Task<> OnShown(EndOfMatchModalParams params);
    Q_INVOKABLE void close() { navigator.CloseSpecificModal(UIConstants::ModalViewID::EndOfMatchModal); }

private:
    QVariantMap Best() const;
    QString Occasion() const;

    Navigator& navigator;
    Looks& looks;
    const MatchStateData& match;
    const FixtureState& fixtures;
    IClubRepository& clubs;
    ITournamentRepository& cups;
    ILocalizer& texts;
};
