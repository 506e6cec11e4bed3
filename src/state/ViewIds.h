// Every screen, modal and tab by its number. Their pages are registered under these names, which the log and the
// analytics use too.
#pragma once

#include "enum_names.h"

namespace UIConstants {

// A view's identifier is both the key that its page is loaded by and the text that ViewID parses,
// so an entry and its page have to be renamed together; otherwise ViewID falls back to None. None
// is -1 because 0 is a real screen: a value initialised to zero means TestScreen, not "no screen".
// The numbers are written out and have gaps, such as 5 and 13, so adding or moving an entry shifts
// no other.
NAMED_ENUM(ScreenViewID, int, None = -1, TestScreen = 0, TestScreen2 = 1, APITestScreen = 2, ClubCreationScreen = 3,
           ClubOverviewScreen = 4, SquadScreen = 6, TacticsScreen = 7, FixtureResultsScreen = 8, LeagueScreen = 9,
           TransfersScreen = 10, DomesticCupScreen = 11, ClubProfileScreen = 12, FinancesScreen = 14,
           FacilitiesOverviewScreen = 15, ChampionsCupScreen = 16, AssistantManagerScreen = 17, TeamTrainingScreen = 18,
           IndividualTrainingScreen = 19, ClubSponsorshipScreen = 20, ClubHomeScreen = 22, CompetitionOverview = 23,
           ClubCreationManagerNameScreen = 26, ClubCreationClubNameScreen = 27, ClubCreationLogoSelectScreen = 28,
           ClubCreationHomeKitSelectScreen = 29, ClubCreationSummaryScreen = 30,
           ClubCreationTermsAndConditionsScreen = 31, NewsFeedScreen = 33, ObjectivesScreen = 34, ShopScreen = 35,
           AchievementsScreen = 36, EventLeaderboardScreen = 37, TransfersOverviewScreen = 38, MatchDayScreen = 39,
           TrainingOverviewScreen_Options = 40, EventsScreen = 41, ScoutingScreen = 42, SpotlightScreen = 43);

// The order of the list isn't the order of the numbers: ReconnectionModal is 3 but stands between
// 32 and 33. Look through the whole list before giving out a number; the highest is 40. Numbers
// are unique only within their own enum, so a bare 3 could be this modal or ClubCreationScreen,
// and has to travel with its type. As with screens, 0 is a real entry and None is -1.
NAMED_ENUM(ModalViewID, int, None = -1, TestModal = 0, TestModal2 = 1, TabbedModal = 2, ClubKitPickerModal = 4,
           ClubLogoPickerModal = 5, ToastModal = 6, TutorialModal = 7, TermsModal = 8, ErrorModal = 10,
           EndOfSeasonReportModal = 13, FiltersModal = 15, SettingsModal = 16, SponsorshipModal = 17,
           LeagueTablePyramidModal = 18, LeagueInfoModal = 19, LeaguePrizesModal = 20, TacticsModal = 21,
           ShopPurchaseModal = 22, InsufficientCurrencyModal = 23, PlayerProfileModal = 24, BoostModal = 25,
           MatchReportModal = 26, MatchPreviewModal = 27, EndOfSeasonModal = 28, ConfirmationModal = 29,
           EndOfMatchModal = 30, DailyRewardsModal = 31, OnboardingTutorialModal = 32, ReconnectionModal = 3,
           ClaimRewardsModal = 33, PushNotificationModal = 34, DataPackCreateModal = 35, DataPackInfoModal = 36,
           DataPackModal = 37, CustomModal = 38, SecureActionModal = 39, AdvertModal = 40);

// Here None is 0, unlike the -1 of screens and modals, so a value initialised to zero does mean
// "no tab", and a test for -1 finds nothing. The numbers go by hundreds, one hundred to a name
// prefix: PlayerProfile_Development is 305, in the same block as PlayerProfile_Profile at 300. A
// new ScoutingScreen tab would thus follow 1801 with 1802. Blocks may have gaps, such as 1403 and
// 1405, and the hundreds 600 and 1200 are unused.
NAMED_ENUM(TabViewID, int, None = 0, MatchPreview_Overview = 100, MatchPreview_Report = 101,
           MatchPreview_ReportNonUser = 102, MatchPreview_LastFixture = 103, MatchPreview_Debug = 104,
           MatchPreview_Preparation = 105, MatchReport_Info = 200, MatchReport_Summary = 201, MatchReport_Stats = 202,
           MatchReport_Lineups = 203, MatchReport_Debug = 204, MatchReport_Rewards = 205, PlayerProfile_Profile = 300,
           PlayerProfile_Attributes = 301, PlayerProfile_Stats = 302, PlayerProfile_Contracts = 303,
           PlayerProfile_Transfers = 304, PlayerProfile_Development = 305, LeagueScreen_LeagueTable = 400,
           LeagueScreen_LeagueStats = 401, ClubProfile_Information = 500, ClubProfile_Inventory = 501,
           ClubProfile_TrophyCabinet = 502, ClubProfile_Records = 503, ClubProfile_Squad = 504, ClubProfile_Clan = 505,
           ClubProfile_History = 506, ClubProfile_Achievements = 507, GenericCupLadder = 700, GenericPlayerStats = 701,
           GenericFixturesTab = 702, SquadScreen_Stats = 800, SquadScreen_FullSquad = 801, SquadScreen_Attributes = 802,
           SquadScreen_Squad = 803, ChampionsCup_GroupStages = 900, TeamTrainingScreen_Drills = 1000,
           TeamTrainingScreen_Report = 1001, Settings_GameSettings = 1100, Settings_OtherSettings = 1101,
           Settings_Data = 1102, Settings_Debug = 1103, Settings_Account = 1104, EndOfSeason_Summary = 1300,
           EndOfSeason_League = 1301, EndOfSeason_Players = 1302, EndOfSeason_ChampionsCup = 1303,
           EndOfSeason_DomesticCup = 1304, TransfersScreen_Auction = 1401, TransfersScreen_BuyNow = 1402,
           TransfersScreen_Activity = 1404, TransfersScreen_Selling = 1406, TransfersScreen_TransfersIn = 1407,
           TransfersScreen_TransfersOut = 1408, TransfersScreen_LeagueTransfers = 1409,
           MatchDayScreen_MatchStats = 1500, MatchDayScreen_Overview = 1501, MatchDayScreen_Ratings = 1502,
           MatchDayScreen_Tactics = 1503, MatchDayScreen_Results = 1504, MatchDayScreen_Timeline = 1505,
           ShopScreen_ClubItems = 1600, ShopScreen_Currencies = 1601, ShopScreen_Offers = 1602,
           ShopScreen_SeasonPass = 1603, IndividualTrainingScreen_Drills = 1700, IndividualTrainingScreen_Report = 1701,
           ScoutingScreen_Search = 1800, ScoutingScreen_Report = 1801);

// How good the connection is.
NAMED_ENUM(ConnectionType, int, NoConnection = 0, BadConnection = 1, ModerateConnection = 2, DecentConnection = 3,
           GoodConnection = 4);

}  // namespace UIConstants
