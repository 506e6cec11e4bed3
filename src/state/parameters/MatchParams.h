// What the tabs of a match's preview and of its report are opened with.
#pragma once

#include "parameters/ViewData.h"

class TabbedScreenController;

struct MatchPreviewTabParams {
    using Opens =
        Views<UIConstants::TabViewID::MatchPreview_Overview, UIConstants::TabViewID::MatchPreview_Report,
              UIConstants::TabViewID::MatchPreview_ReportNonUser, UIConstants::TabViewID::MatchPreview_LastFixture,
              UIConstants::TabViewID::MatchPreview_Preparation, UIConstants::TabViewID::MatchPreview_Debug>;
    int FixtureID = 0;
    TabbedScreenController* TabController = nullptr;  // through which a tab leads to another
};

struct MatchReportTabParams {
    using Opens = Views<UIConstants::TabViewID::MatchReport_Info, UIConstants::TabViewID::MatchReport_Summary,
                        UIConstants::TabViewID::MatchReport_Stats, UIConstants::TabViewID::MatchReport_Lineups,
                        UIConstants::TabViewID::MatchReport_Rewards, UIConstants::TabViewID::MatchReport_Debug>;
    int FixtureID = 0;
};
