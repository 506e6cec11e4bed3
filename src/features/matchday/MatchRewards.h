// What a match was worth to the player's club: experience, money, and what every player took home.
#pragma once

#include "Fetching.h"
#include "MatchTabs.h"
#include "Rows.h"
#include "facilities/FacilitiesRepository.h"
#include "facilities/FacilitiesState.h"
#include "finances/IFinancesRepository.h"
#include "helpers/MonetaryFormatter.h"
#include "parameters/MatchParams.h"
#include "parameters/ModalParams.h"
#include "progress/SeasonPassState.h"

// One source of the takings, and the part of the grounds behind it.
class FacilityFinancesRow : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to a tab")
    SHOWN(QString, name)
    SHOWN(QString, level)
    SHOWN(QString, amount)
    SHOWN(double, share)  // of the total

public:
    // Both values are fixed here, while the shown texts and numbers are filled in afterwards by
    // SetupFinances.
    FacilityFinancesRow(GWDConstants::FacilityType facility, GWDConstants::SubFacilityType part)
        : facility(facility), part(part) {}
    // Together with part this is the row's target: openFacility hands both to the facilities
    // screen.
    const GWDConstants::FacilityType facility;
    const GWDConstants::SubFacilityType part;
};

// One player's rating before and after the match. LoadDevelopment sets both numbers once, while
// name and place are bound to the player.
class PlayerDevelopmentRow : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to a tab")
    SHOWN(QString, name)
    SHOWN(QString, place)
    SHOWN(double, before)  // ratings
    SHOWN(double, after)
};

// Joins three independent results for one fixture: experience with the season pass, finances, and
// development. Each has its own setup method, and all of them rely on the fixture that Open
// stores.
class MatchReport_RewardsTabViewModel : public MatchTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QVariantMap, club)
    SHOWN(int, experience)
    SHOWN(QString, result)
    SHOWN(int, passLevel)
    SHOWN(QString, passText)
    SHOWN(double, passShare)
    SHOWN(bool, atHome)
    SHOWN(QString, total)
    SHOWN_ROWS(FacilityFinancesRow, income)  // none after an away match
    SHOWN_ROWS(PlayerDevelopmentRow, learned)
    SHOWN_PART(Fetching, development)

public:
    // Everything but the base's arguments is kept by reference, so these services and states must
    // outlive the tab.
    MatchReport_RewardsTabViewModel(BaseTabView& view, const FixtureServices& services, IFinancesRepository& finances,
                                    IFacilitiesRepository& facilities, const FacilitiesState& grounds,
                                    IPlayerRepository& players, const PlayerState& playerState,
                                    const SeasonPassState& pass, const MonetaryFormatter& money)
        : MatchTabViewModel(view, services),
          finances(finances),
          facilities(facilities),
          grounds(grounds),
          players(players),
          playerState(playerState),
          pass(pass),
          money(money) {}

    Task<> OnShown(MatchReportTabParams params);
    Q_INVOKABLE void openSeasonPass();
    Q_INVOKABLE void openFacility(FacilityFinancesRow* row);

private:
    // Needs the fixture, and binds to the season pass so that level, text and bar move along with
    // it.
    void SetupXP();
    // Does nothing without match finances. It reads grounds, so OnShown tries to fetch the
    // facilities first.
    void SetupFinances();
    Task<> LoadDevelopment();

    IFinancesRepository& finances;
    // Asked to fetch, while grounds is the state from which the rows are then read.
    IFacilitiesRepository& facilities;
    const FacilitiesState& grounds;
    IPlayerRepository& players;
    const PlayerState& playerState;
    // The bindings of SetupXP keep a reference to its data, not a copy.
    const SeasonPassState& pass;
    const MonetaryFormatter& money;
    // The function captures this and runs LoadDevelopment, which reads fixture, so it may be
    // started only after Open has succeeded.
    Fetching development{"What the players learned", [this] { return LoadDevelopment(); }};
};
