/*
 * Holds the built-in left menu and the lookups on the global settings. Table places are turned
 * into colours by fixed ranges, and a screen's frame rate comes from its own entry or else from
 * the default. These lookups read the settings and change nothing.
 */
#include "settings/GlobalSettings.h"

#include <algorithm>

using enum UIConstants::ScreenViewID;

std::vector<LeftMenuRowSetup> GlobalSettingsScriptable::LeftMenu() {
    // A row with a screen opens it directly. The two rows with None carry sub-options instead:
    // transfers has three and competitions five.
    return {
        {ClubOverviewScreen, "screen-name-club-overview", "home"},
        {ClubHomeScreen, "screen-name-club-home", "shirt"},
        {SquadScreen, "squad", "squad"},
        {TacticsScreen, "tactics", "tactics"},
        {TrainingOverviewScreen_Options, "screen-name-training", "training"},
        {None,
         "transfers",
         "transfer",
         {{TransfersScreen, "auctions"},
          {ScoutingScreen, "screen-name-scouting"},
          {SpotlightScreen, "screen-name-spotlight"}}},
        {None,
         "competitions",
         "trophy",
         {{FixtureResultsScreen, "fixtures"},
          {LeagueScreen, "league"},
          {DomesticCupScreen, "domestic-cup"},
          {ChampionsCupScreen, "champions-cup"},
          {EventsScreen, "screen-name-events"}}},
        {FacilitiesOverviewScreen, "facilities", "stadium"},
        {FinancesScreen, "finances", "cash"},
        {ClubSponsorshipScreen, "screen-name-sponsorship", "contract"},
        {ObjectivesScreen, "screen-name-objectives", "target"},
        {AssistantManagerScreen, "screen-name-assistant-manager", "mail"},
        {NewsFeedScreen, "screen-name-news-feed", "news"},
        {ShopScreen, "shop", "shop"},
    };
}

std::vector<QString> GlobalSettingsScriptable::GetForcedModalsKeys() const {
    std::vector<QString> names;
    // The names come in the order of forcedModals, and duplicates would be kept.
    for (const auto modal : forcedModals) names.push_back(EnumName(modal));
    return names;
}

// Places 5 to 10, and whatever lies outside 1 to 16, get the default colour, which is transparent
// unless it is changed. First place has its own colour and not that of promotion.
QColor GlobalSettingsScriptable::ColorizeLeaguePosition(int leaguePos) const {
    if (leaguePos == 1) return standingsColours.championsColour;
    if (leaguePos == 2) return standingsColours.promotionColour;
    if (leaguePos == 3 || leaguePos == 4) return standingsColours.champsCupColour;
    if (leaguePos >= 11 && leaguePos <= 16) return standingsColours.relegationColour;
    return standingsColours.defaultColour;
}

// The ranges fit a group of four: the upper two go through and the lower two are marked as going
// down.
QColor GlobalSettingsScriptable::ColorizeGroupStandingsPosition(int pos) const {
    if (pos == 1 || pos == 2) return standingsColours.promotionColour;
    if (pos == 3 || pos == 4) return standingsColours.relegationColour;
    return standingsColours.defaultColour;
}

int GlobalSettingsScriptable::GetScreenFPSTarget(UIConstants::ScreenViewID screen) const {
    // The search stops at the first match, so a second entry for the same screen has no effect.
    const auto own = std::ranges::find(screenFPSSettings, screen, &ScreenFPSSelection::screenViewID);
    // The end check must come before own is read, since a screen without an entry has nothing to
    // point to. With the list empty and the default at _60, the result is 60.
    switch (own == screenFPSSettings.end() ? defaultFPS : own->selectedFPS) {
        case FPSSelection::_30:
            return 30;
        case FPSSelection::_120:
            return 120;
        default:
            return 60;  // also for _240
    }
}
