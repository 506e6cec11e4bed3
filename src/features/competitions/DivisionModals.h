// The sheets about the divisions: the pyramid of them all, how one is played, and what its places pay.
#pragma once

#include "Looks.h"
#include "Navigator.h"
#include "OwnLeague.h"
#include "ViewModels.h"

class LeagueTablePyramidModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(int, division)  // of the player's club
    SHOWN(int, divisions)
    SHOWN(QVariantMap, club)
    SHOWN(QString, played)

public:
    LeagueTablePyramidModalViewModel(BaseModalView& view, Navigator& navigator, OwnLeague& league, Looks& looks,
                                     const UserState& user);

    Q_INVOKABLE void openRules(int division);
    Q_INVOKABLE void openPrizes(int division);
    Q_INVOKABLE void close() { navigator.CloseModal(view); }

private:
    Navigator& navigator;
};

class LeagueInfoModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, title)
    SHOWN(int, pointsForWin)
    SHOWN(int, pointsForDraw)
    SHOWN(int, clubs)
    SHOWN(int, matches)
    SHOWN(int, promoted)
    SHOWN(int, relegated)
    SHOWN(QVariantList, favourites)  // the three clubs at the top, or none

public:
    LeagueInfoModalViewModel(BaseModalView& view, Navigator& navigator, OwnLeague& league, Looks& looks);

    Task<> OnShown(int division);
    Q_INVOKABLE void close() { navigator.CloseModal(view); }

private:
    Navigator& navigator;
    Reactive<int> currentDivision = 10;
};

class LeaguePrizesModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, title)
    SHOWN(QVariantMap, badge)          // on the club's own money
    SHOWN(QList<QStringList>, prizes)  // for each place: cash, gold and boosts

public:
    LeaguePrizesModalViewModel(BaseModalView& view, Navigator& navigator, OwnLeague& league, Looks& looks,
                               const UserState& user);

    Task<> OnShown(int division);
    Q_INVOKABLE void close() { navigator.CloseModal(view); }

private:
    Navigator& navigator;
    Reactive<int> currentDivision = 10;
};
