// What a club wears. The player's own club can change into anything that he owns.
#pragma once

#include "Looks.h"
#include "Navigator.h"
#include "SelectorModalSetup.h"
#include "one_at_a_time.h"
#include "shown.h"
#include "user/IUserRepository.h"
#include "user/UserState.h"

class IAnalyticsHandler;

class ClubCosmetics : public QObject, public TaskOwner {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QVariantMap, badge)
    SHOWN(QVariantMap, homeKit)
    SHOWN(QVariantMap, awayKit)

public:
    ClubCosmetics(Looks& looks, const UserState& user, IUserRepository& users, const InventoryState& inventory,
                  Navigator& navigator, IAnalyticsHandler& analytics, ILocalizer& texts);

    // Binds all three looks to this club. The pending choices apply only if it is the user's own.
    void Show(const QString& clubId);
    // A badge has no counterpart, so nothing is barred in its picker.
    Q_INVOKABLE void changeBadge() { Choose(badgePiece, nullptr); }
    Q_INVOKABLE void changeHomeKit() { Choose(homeKitPiece, &awayKitPiece); }
    Q_INVOKABLE void changeAwayKit() { Choose(awayKitPiece, &homeKitPiece); }

private:
    // What differs between badge, home kit and away kit, so that one path of code serves all
    // three. Callbacks and running saves refer to a piece by its address, so it has to stay a
    // member and not be moved.
    struct Piece {
        const SelectorMode mode;
        // Names the field of User that holds the ID worn; it is read through the current user.
        Reactive<QString> User::* const worn;
        // The first goes into the analytics event, the second into the log when the picked index
        // is out of range.
        const char *const parameter, *const complaint;
        Reactive<QString> chosen = {};  // until the server has it
        // Kept for each piece, so that saving a badge doesn't make a kit's save count as outdated.
        Turns saves = {};
    };
    const InventoryItems& Owned(const Piece& piece) const;
    int WornIndex(const Piece& piece) const;
    void Choose(Piece& piece, const Piece* other);
    void SetSelected(Piece& piece, const InventoryItems& options, int index);
    Task<> Save(Piece* piece, QString itemId);

    Looks& looks;
    const UserState& user;
    IUserRepository& users;
    const InventoryState& inventory;
    Navigator& navigator;
    IAnalyticsHandler& analytics;
    ILocalizer& texts;
    // The values are given by position and must follow the order of the fields in Piece.
    Piece badgePiece{SelectorMode::BadgeSelection, &User::badgeId, "clubLogo",
                     "Club Badge selection is null in club creation"};
    Piece homeKitPiece{SelectorMode::HomeKitSelection, &User::homeKitId, "homeKit",
                       "Home Kit selection is null in club creation"};
    Piece awayKitPiece{SelectorMode::AwayKitSelection, &User::awayKitId, "awayKit",
                       "Away Kit selection is null in club creation"};
};
