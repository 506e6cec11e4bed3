// Messages about the player's club, its players and its matches.
#pragma once

#include "json.h"
#include "parameters/SquadParams.h"

struct ClubCreatedEvent {};
struct RegisterOnTermsAcceptedEvent {};
struct ClubBadgeChangedEvent {
    QString symbolAssetID;
};
struct SeasonEndedEvent {};

// For the assistant manager's inbox.
struct AMGenericMessage {
    QString Title, Message;
};
struct ObjectiveCompletedEvent {
    QString Title, Message;
    bool IsAchievement = false;  // one pays in the club's profile, all others among the objectives
};

struct ApplySquadFiltersEvent {
    SquadFilterParams filterParams;
};
struct UpdateSquadEvent {
    bool ShowModal = false;
};
struct PlayerAuctionListedEvent {
    int PlayerID = 0;
};
struct PlayerBoostAppliedEvent {};
struct PlayerBoughtEvent {
    QString ClubID;
    int PlayerID = 0;
};
struct PlayerSoldEvent {
    QString ClubID;
    int PlayerID = 0;
};

struct TacticsFormationChangeEvent {
    quint8 newFormationID = 0;
};
// Places in the line-up; -1 is off it.
struct TacticsPlayerSwapEvent {
    int playerSource = 0, lineUpSource = 0, playerDestination = 0, lineUpDestination = 0;
};

struct UsersClubMatchStarting {};
struct UsersClubMatchCompleted {
    QString message;  // to show
};
struct MatchDayAnimationEvent {
    QString animationClip;
};
struct MatchStatsUpdatedEvent {
    json::value statsString;
};
