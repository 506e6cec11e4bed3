// A football player as the game knows him.
#pragma once

#include "fields.h"
#include "players/PlayerAttributes.h"
#include "players/PlayerHistory.h"
#include "players/PlayerStatus.h"
#include "reactive_map.h"

// Declared only, since a player holds these through shared pointers.
struct PlayerDevelopmentDelta;

NAMED_ENUM(PlayerAvailability, int, Active = 0, Playing = 1, Retired = 2, TransferListed = 3);
enum class PlayerType { Youth, Legendary, Peak };

// An expiry of noMoment means that no end is named, and Player::IsOutOfContract then takes the
// contract as still running.
struct Contract {
    int MaxRenewContractLengthInDays = 30;
    Reactive<int> Id, Wage;
    Reactive<bool> WagesPaid;
    Reactive<Moment> ContractExpiresAt = noMoment, ContractStartedAt = noMoment;

    FIELDS(MaxRenewContractLengthInDays, Id, Wage, WagesPaid, ContractExpiresAt, ContractStartedAt)
};

// The data are mostly Reactive values, and the methods below are short questions about them. Those
// that depend on time take the moment as an argument, so one caller can ask several questions
// about the same instant.
struct Player {
    Reactive<int> Id, GameWorldId;
    Reactive<int> PlayerInstanceId;  // by which the server, line-ups, roles and listings name him
    Reactive<Moment> CreatedAt = noMoment, UpdatedAt = noMoment;
    Reactive<int> InceptionType;               // the kind of his card, from 1 to 6
    Reactive<std::optional<QString>> OwnerId;  // the manager's user id
    Reactive<bool> ListedAuction;
    // IsRetired doesn't look at this; it goes by RetirementDate alone.
    Reactive<PlayerAvailability> Status;
    // The member hides the type of the same name, hence the leading colons. While it is empty, he
    // is out of contract at any moment.
    ReactiveOptional<::Contract> Contract;
    Reactive<Moment> RetirementDate = noMoment;
    Reactive<int> AdvPosition, Age;
    Reactive<int> MultiPosition;  // PlayerPosition flags of all positions that he can play
    Reactive<float> PlayerPotential;
    Reactive<int> DevelopmentRate;
    // IsGK asks about this one alone, so a goalkeeper's flag in MultiPosition doesn't count there.
    Reactive<int> Position;  // the PlayerPosition flag of his main position
    Reactive<float> Rating;
    Reactive<int> Value;
    PlayerAttributes Attributes;
    Reactive<int> DataPackPlayerId, PlayerDataId;
    Reactive<QString> CountryID, DOB;
    Reactive<int> FacialHair, Foot;
    Reactive<QString> Forename;
    Reactive<int> HairColour, HairStyle, Height;
    Reactive<QString> PhotoFileName;
    Reactive<int> SkinColour;
    Reactive<QString> Surname;
    Reactive<int> Weight;
    Reactive<Moment> FitnessFullRecovery = noMoment;
    PlayerStatuses Statuses;
    PlayerHistory History;
    ReactiveSerialisableDictionary<QString, std::shared_ptr<PlayerDevelopmentDelta>> FixtureDevelopmentDelta;

    QString GetFullName() const;                                      // Kevin Stone
    QString GetShortName() const;                                     // K. Stone
    QString GetShortenedFullName() const;                             // K.Stone
    QString GetShortenedFullNameWithLimit(int characterLimit) const;  // K.Ston..

    bool IsGK() const;
    // The stored flag decides. The expiry isn't compared with the time, so a ban counts until the
    // flag is cleared, even after its date.
    bool IsSuspended() const { return Statuses.Status.Suspension.IsSuspended; }
    bool IsBanned() const { return IsSuspended(); }
    bool IsInjured() const { return Statuses.Status.Injury.IsInjured; }
    // noMoment stands both for no contract and for one without an end. IsOutOfContract tells the
    // two apart.
    Moment GetContractEnd() const { return Contract ? Contract->ContractExpiresAt.Get() : noMoment; }
    bool IsOutOfContract(Moment now) const;  // not with a contract that names no end
    // An injury doesn't count as absence here; ask IsInjured for that.
    bool IsAbsent(Moment now) const { return IsSuspended() || IsOutOfContract(now); }
    bool IsRetiring(Moment date) const;  // by that date; never without a date of retirement
    bool IsRetired(Moment now) const { return IsRetiring(now); }
    bool isOwned() const { return OwnerId.Get().has_value(); }
    // Reaching it exactly is enough: a rating of 80 with a potential of 80 gives true.
    bool HasReachedPotential() const { return Rating >= PlayerPotential; }

    float GetFitness() const { return Statuses.Status.Fitness; }
    float GetMorale() const { return Statuses.Status.Morale; }
    Moment GetInjuryExpiration() const { return Statuses.Status.Injury.Expiry; }
    Moment GetSuspensionExpiration() const { return Statuses.Status.Suspension.SuspensionExpiryDateTime; }
    float GetAttributeGroupingRating(GWDConstants::AttributeGroupType type, bool includeRemainder) const {
        return Attributes.GetGroupingRating(type, includeRemainder);
    }

    void AddInjury();
    void RemoveInjury();
    void RemoveSuspension(Moment now);
    // One entry for each fixture: a later one replaces it.
    void AddDevelopmentHistory(const QString& fixtureId, std::shared_ptr<PlayerDevelopmentDelta> history);
    void ClearDevelopmentHistory() { FixtureDevelopmentDelta.Clear(); }

    // The list is kept by hand, so a new member has to be added here too, or whatever walks the
    // fields will pass it by.
    FIELDS(Id, GameWorldId, PlayerInstanceId, CreatedAt, UpdatedAt, InceptionType, OwnerId, ListedAuction, Status,
           Contract, RetirementDate, AdvPosition, Age, MultiPosition, PlayerPotential, DevelopmentRate, Position,
           Rating, Value, Attributes, DataPackPlayerId, PlayerDataId, CountryID, DOB, FacialHair, Foot, Forename,
           HairColour, HairStyle, Height, PhotoFileName, SkinColour, Surname, Weight, FitnessFullRecovery, Statuses,
           History, FixtureDevelopmentDelta)
};

// Injuries and bans as the server lists them.
struct InjuriesMetaData {
    // PlayerInstanceId corresponds to the member of that name in Player, not to Player's Id.
    Reactive<int> Id, PlayerInstanceId;
    Reactive<Moment> CreatedAt = noMoment, ExpiresAt = noMoment;
    Reactive<int> InjuryType, InjurySubtype;
};
// Like an injury's entry, but without a type.
struct BanMetaData {
    Reactive<int> Id, PlayerInstanceId;
    Reactive<Moment> CreatedAt = noMoment, ExpiresAt = noMoment;
};
