// One auction in a table, with its live cells.
#pragma once

#include "Looks.h"
#include "TableData.h"
#include "TransfersCells.h"

struct AuctionRow : TableRowData {
    AuctionRow(std::shared_ptr<AuctionListing> of, std::shared_ptr<Player> he, const AuctionCellServices& services)
        : listing(std::move(of)), player(std::move(he)), value(listing, services), status(listing, services) {
        id = listing->ListingID;
    }
    // Somebody looks at it, or no longer does.
    void Enter() { value.Enter(), status.Enter(); }
    void Exit() { value.Exit(), status.Exit(); }

    const std::shared_ptr<AuctionListing> listing;
    const std::shared_ptr<Player> player;
    TransfersValueCell value;
    TransfersStatusCell status;
};
