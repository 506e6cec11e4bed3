// The game's named constants and the enumerations that states, server and screens share. Their names are data: the
// server, the wallet and the assets use them too.
#pragma once

#include "enum_names.h"

namespace GWDConstants {

// Being inline, each constant of this header has one definition in the whole program, however many
// files include it.
inline constexpr int MaxMessagesCap = 40;
inline constexpr int DaysForOneSeason = 10;

inline constexpr int DataPackFetchLimit = 20;
inline constexpr int PremiumDataPackID = 12005;
inline constexpr int DataPackNameSearchMinLength = 4;
inline constexpr int DefaultPackID = 11;
inline constexpr const char* DefaultPackName = "default_datapack";

// Flags and values of the live operations.
inline constexpr const char* FeaturesEnabled = "FeaturesEnabled";  // a map from feature name to on or off
// The text has no s after Feature, unlike the C++ name. The text is what a lookup has to use.
inline constexpr const char* FeaturesUIConfig = "FeatureUIConfig";
inline constexpr const char* FlagMinAppVersion = "MinAppVersion";
inline constexpr const char* MonetisationMinorBoostIncrease = "MonetisationMinorBoostIncrease";
inline constexpr const char* MonetisationMajorBoostIncrease = "MonetisationMajorBoostIncrease";

// Names of features.
inline constexpr const char* FeatureAuctions = "Auctions";
// The prefix Feature belongs to the C++ name alone; the feature itself is called Events.
inline constexpr const char* FeatureEvents = "Events";
inline constexpr const char* FeatureMaintenanceMode = "MaintenanceMode";
inline constexpr const char* FeatureTutorial = "Tutorial";
inline constexpr const char* FeatureDataPacks = "DataPacks";
// From here to FeedbackButtonEnabled the text and the C++ name are the same, unlike the names
// above.
inline constexpr const char* DevConsoleEnabled = "DevConsoleEnabled";
inline constexpr const char* DevConsoleStartOpen = "DevConsoleStartOpen";
inline constexpr const char* DevConsoleDebugButtons = "DevConsoleDebugButtons";
inline constexpr const char* DebugTabsEnabled = "DebugTabsEnabled";
inline constexpr const char* FeedbackButtonEnabled = "FeedbackButtonEnabled";

NAMED_ENUM(CompetitionType, int, League = 0, Euro = 1, Cup = 2, Event = 3);  // Euro is the champions cup
// Shares its numbers with CompetitionStatus but not its names, so the two agree only when
// converted by number.
NAMED_ENUM(FixtureStatus, int, Scheduled = 0, InProgress = 1, Completed = 2);
NAMED_ENUM(CompetitionStatus, int, ToPlay = 0, Playing = 1, Finished = 2);
// The boosts aren't one unbroken range: gold stands at 6, between boost_suspensions and
// boost_minor. Test for the single values, not for everything from 2 up.
NAMED_ENUM(CurrencyType, int, cash = 0, credits = 1, boost_fitness = 2, boost_morales = 3, boost_injuries = 4,
           boost_suspensions = 5, gold = 6, boost_minor = 7, boost_major = 8);
// Technical, physical and mental attributes have one group for outfield players and one for
// goalkeepers; SetPieces has no such pair.
NAMED_ENUM(AttributeGroupType, int, TechnicalOutfield = 0, TechnicalGk = 1, SetPieces = 2, PhysicalOutfield = 3,
           PhysicalGk = 4, MentalOutfield = 5, MentalGk = 6);
// NotSet is -1 because 0 is a real facility. A value that is merely zeroed therefore reads as
// Stadium, so set NotSet explicitly.
NAMED_ENUM(FacilityType, int, NotSet = -1, Stadium = 0, TrainingGround = 1, FinancialZone = 2, Scouting = 3,
           MedicalFacility = 4);
// Alphabetical up to 18, with Stadium_Capacity added behind as 19. Sorting it in would shift the
// numbers after it, so a new entry takes the next free number at the end.
NAMED_ENUM(SubFacilityType, int, NotSet = -1, Attacking_Training_Ground = 0, Conditioning = 1,
           Defensive_Training_Ground = 2, Floodlights = 3, Hospitality = 4, Injury_Prevention = 5, Injury_Treatment = 6,
           Merchandise = 7, Midfield_Training_Ground = 8, Physical_Training_Ground = 9, Pitch_Drainage = 10,
           Pitch_Quality = 11, Roof = 12, Scouting_Assignment = 13, Scouting_Criteria = 14, Sponsorship = 15,
           Training_Capacity = 16, TV_Revenue = 17, Under_Soil_Heating = 18, Stadium_Capacity = 19);
// Here 0 is the value for nothing, unlike the -1 of the facilities. Goalkeeping attributes run
// from 23 to 28 and set pieces from 29 to 31, so a new one placed among its kind would renumber
// those behind it.
NAMED_ENUM(PlayerAttributeType, int, NotDefined = 0, Control = 1, Crossing = 2, Dribbling = 3, Finishing = 4,
           LongPassing = 5, LongShots = 6, Marking = 7, Movement = 8, Passing = 9, Tackling = 10, AerialAbility = 11,
           Pace = 12, Stamina = 13, Strength = 14, WorkRate = 15, Aggression = 16, Composure = 17, Concentration = 18,
           Creativity = 19, Flair = 20, Leadership = 21, Positioning = 22, GK_CommandOfArea = 23, GK_Distribution = 24,
           GK_OneOnOnes = 25, GK_SavingPenalties = 26, GK_ShotStopping = 27, GK_Handling = 28, FreeKicks = 29,
           Corners = 30, Penalties = 31);
// Unplayed is -1 and Win is 0, so a result that is merely zeroed counts as a win. A match to come
// has to be given Unplayed explicitly.
NAMED_ENUM(FormResult, int, Unplayed = -1, Win = 0, Draw = 1, Loss = 2);

// The picture of a morale from 0 to 100.
QString GetMoraleSpriteIconName(float morale, bool newVariant);

}  // namespace GWDConstants
