// The squad screen's tabs: the same players, each time with other columns.
#pragma once

#include "SquadTable.h"
#include "ViewModels.h"
#include "messages/ClubMessages.h"

// What the tabs have in common: entering the table when shown and leaving it when closed. A
// derived tab calls CreateAsync from its own OnCreated, since the columns differ from tab to tab.
class SquadTabViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(SquadTable, squad)

public:
    Task<> OnShown(SquadScreen_TabParams params);

protected:
    // Protected, because this class sets up no table of its own and is meant to be derived from.
    SquadTabViewModel(BaseTabView& view, SquadTable& squad) : BaseTabViewModel(view), squad(squad) {}
    void OnClose() override;

    // A reference to a table made elsewhere, which has to outlive the tab. Derived tabs reach it
    // directly to set it up, filter it or mark its rows.
    SquadTable& squad;
};

class SquadScreen_FullSquadViewModel : public SquadTabViewModel {
    Q_OBJECT
    QML_ANONYMOUS

public:
    // The broker is just kept here; the subscription is made in OnShown.
    SquadScreen_FullSquadViewModel(BaseTabView& view, SquadTable& squad, const Broker<ApplySquadFiltersEvent>& filters)
        : SquadTabViewModel(view, squad), filters(filters) {}
    // Empty parameters give the default columns, with substitutes and reserves shown, but no
    // dragging and no separators.
    Task<> OnCreated() { return squad.CreateAsync({}); }
    Task<> OnShown(SquadScreen_TabParams params);

private:
    const Broker<ApplySquadFiltersEvent>& filters;
};

class SquadScreen_AttributesViewModel : public SquadTabViewModel {
    Q_OBJECT
    QML_ANONYMOUS

public:
    SquadScreen_AttributesViewModel(BaseTabView& view, SquadTable& squad) : SquadTabViewModel(view, squad) {}
    Task<> OnCreated();
};

class SquadScreen_StatsViewModel : public SquadTabViewModel {
    Q_OBJECT
    QML_ANONYMOUS

public:
    SquadScreen_StatsViewModel(BaseTabView& view, SquadTable& squad) : SquadTabViewModel(view, squad) {}
    Task<> OnCreated();
};

// The team sheet, on which the line-up can be changed, with the squad in figures.
class SquadScreen_SquadViewModel : public SquadScreen_FullSquadViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, summary)
    SHOWN(bool, highlighted)  // the whole table, or its ratings
    SHOWN(bool, ratingsHighlighted)

public:
    // Players, money and texts serve the summary alone; the table and the filters go on to the
    // base classes.
    SquadScreen_SquadViewModel(BaseTabView& view, SquadTable& squad, const Broker<ApplySquadFiltersEvent>& filters,
                               const PlayerState& players, const MonetaryFormatter& money, ILocalizer& texts)
        : SquadScreen_FullSquadViewModel(view, squad, filters), players(players), money(money), texts(texts) {}
    Task<> OnCreated();

    // What a tutorial points at.
    void HighlightGeneralTable() { highlighted = true; }
    void DeHighlightGeneralTable() { highlighted = false; }
    void HighlightWorstPlayers();
    void DeHighlightWorstPlayers();
    // Separate from the highlight of the whole table, so either can be on without the other.
    void HighlightRatings(bool highlight) { ratingsHighlighted = highlight; }

private:
    QString Summary() const;

    const PlayerState& players;
    const MonetaryFormatter& money;
    ILocalizer& texts;
    // Holding it keeps newly filled rows being marked, and resetting it ends that. Highlighting
    // again replaces the earlier subscription.
    Subscription worstPlayers;
};
