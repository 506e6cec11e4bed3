// Who came to the club and who left it, each tab with its own part of the story.
#pragma once

#include "TransfersInOutTable.h"
#include "ViewModels.h"

// What the history tabs share. A derived class settles two things: the kind, which it passes up,
// and the contents of the table, which its OnCreated asks for.
class HistoryTabViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(TransfersInOutTable, moves)
    Q_PROPERTY(Kind kind MEMBER kind CONSTANT)

public:
    // The kind doesn't filter the table, so it has to agree with what OnCreated asks for. In deal,
    // Out leads to the squad, while In and All lead to the market.
    enum Kind { In, Out, All };
    Q_ENUM(Kind)

    Task<> OnShown();
    // Where one deals: with the squad's own players, or on the market.
    Q_INVOKABLE void deal();

protected:
    HistoryTabViewModel(BaseTabView& view, TransfersInOutTable& moves, Navigator& navigator, Kind kind)
        : BaseTabViewModel(view), moves(moves), navigator(navigator), kind(kind) {}
    void OnClose() override;

    // Held by reference, so the table has to outlive the tab.
    TransfersInOutTable& moves;
    Navigator& navigator;
    const Kind kind;
};

class TransfersScreen_TransfersInViewModel : public HistoryTabViewModel {
    Q_OBJECT
    QML_ANONYMOUS

public:
    TransfersScreen_TransfersInViewModel(BaseTabView& view, TransfersInOutTable& moves, Navigator& navigator)
        : HistoryTabViewModel(view, moves, navigator, In) {}
    // Takes the departures out and names no columns, so the table's default ones apply.
    Task<> OnCreated() { return moves.CreateAsync({.ShowOut = false, .ShowSoldAtAuction = false}); }
};

class TransfersScreen_TransfersOutViewModel : public HistoryTabViewModel {
    Q_OBJECT
    QML_ANONYMOUS

public:
    TransfersScreen_TransfersOutViewModel(BaseTabView& view, TransfersInOutTable& moves, Navigator& navigator)
        : HistoryTabViewModel(view, moves, navigator, Out) {}
    // The mirror image of the tab above: here the arrivals are taken out.
    Task<> OnCreated() { return moves.CreateAsync({.ShowIn = false, .ShowSoldAtAuction = false}); }
};

class TransfersScreen_LeagueTransfersViewModel : public HistoryTabViewModel {
    Q_OBJECT
    QML_ANONYMOUS

public:
    TransfersScreen_LeagueTransfersViewModel(BaseTabView& view, TransfersInOutTable& moves, Navigator& navigator)
        : HistoryTabViewModel(view, moves, navigator, All) {}
    // Leaves both directions at the table's defaults and passes its own columns.
    Task<> OnCreated();
};

// Nothing happens here yet, and no tab leads here.
class TransfersScreen_ActivityViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")

public:
    explicit TransfersScreen_ActivityViewModel(BaseTabView& view) : BaseTabViewModel(view) {}
};
