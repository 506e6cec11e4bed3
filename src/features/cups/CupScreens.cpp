/*
 * Shows the two cups' screens with title, rules, prizes and tabs. The shared base binds the texts
 * and works out the prizes, while each cup supplies its tabs, rules and number of rounds. ShowTabs
 * starts the tabs when a screen is shown. The domestic cup opens its first tab, whereas the
 * Champions Cup first checks that the club takes part, then picks the tab for the current stage.
 */
#include "CupScreens.h"

#include "CupPrizes.h"

using UIConstants::TabViewID;
using Type = OwnCups::Type;

CupScreenViewModel::CupScreenViewModel(BaseScreenView& view, const Services& services, Type type, const char* titleKey,
                                       const std::vector<TabbedScreenController::Tab>& tabs, std::vector<Rule> rules,
                                       int rounds)
    : BaseScreenViewModel(view), on(services), type(type), tabs(view, tabs) {
    title.setBinding([this, titleKey] { return on.cups.on.texts.LocalizeAsync(titleKey); });
    // this-> reaches the member, as the parameter has the same name. The binding keeps its own
    // copy of the rules, because it can be evaluated again long after the constructor has
    // returned.
    this->rules.setBinding([this, rules = std::move(rules)] {
        QVariantList all;
        for (const auto& [figure, key] : rules)
            all << QVariantMap{{"figure", figure}, {"text", on.cups.on.texts.LocalizeAsync(key)}};
        return all;
    });
    prizes.setBinding([this, rounds] { return Prizes(rounds); });
}

void CupScreenViewModel::ShowTabs(bool autoSelectFirstTab) {
    note.setBinding([this] { return on.cups.StandText(type); });
    tabs.Initialize(
        [this](TabViewID id, TabbedScreenController::Action appearance, const std::any&) {
            // The group stage belongs to one cup and needs no parameter. The other tabs are used
            // by both cups and are told by type which one to show.
            const bool isOfOneCup = id == TabViewID::ChampionsCup_GroupStages;
            on.cups.on.navigator.ShowTab(tabs.container, id, isOfOneCup ? std::any() : std::any(type),
                                         std::move(appearance));
        },
        on.cups.on.navigator, autoSelectFirstTab);
}

// What lies below it must not move meanwhile.
void CupScreenViewModel::ToggleRules(bool open) {
    on.toggleRules.Publish({open});
    rulesOpen = open;
}

QVariantList CupScreenViewModel::Prizes(int rounds) const {
    QVariantList all;
    // Keeps the division at 1 or above, even if the record holds 0.
    const int division = std::max(1, on.cups.Entries().DomesticLeague.Division.Get());
    // rounds - round is the number of rounds still to come, 0 for the final. With 5 rounds, 2 << 4
    // = 32 clubs play in the first and 2 << 0 = 2 in the last. The share is measured against the
    // final's prize, so the final has 1.
    for (int round = 1; round <= rounds; ++round)
        all << QVariantMap{{"amount", on.money.GetAmountText(CupPrize(rounds - round, division))},
                           {"round", CupRoundText(on.cups.on.texts, 2 << (rounds - round))},
                           {"share", CupPrize(rounds - round, division) / double(CupPrize(0, division))}};
    return all;
}

// The 5 rounds passed last must agree with the rules' figures: 32 clubs halve to 16, 8, 4 and 2.
DomesticCupScreenViewModel::DomesticCupScreenViewModel(BaseScreenView& view, const Services& services)
    : CupScreenViewModel(
          view, services, Type::Cup, "domestic-cup",
          {{TabViewID::GenericCupLadder, "cup-ladder", true},
           {TabViewID::GenericFixturesTab, "fixtures", true},
           {TabViewID::GenericPlayerStats, "leaders", true}},
          {{"32", "cup-rule-clubs"}, {"5", "cup-rule-rounds"}, {"1", "cup-rule-tie"}, {"90", "cup-rule-penalties"}},
          5) {}

Task<> DomesticCupScreenViewModel::OnShown() {
    ShowTabs(true);
    co_return;
}

// The 4 rounds are those of the knockout: 8 groups with 2 going through make 16 clubs, and 2 << 3
// = 16.
ChampionsCupScreenViewModel::ChampionsCupScreenViewModel(BaseScreenView& view, const Services& services)
    : CupScreenViewModel(
          view, services, Type::Euro, "champions-cup",
          {{TabViewID::ChampionsCup_GroupStages, "cup-groups", true},
           {TabViewID::GenericCupLadder, "cup-knockout", true},
           {TabViewID::GenericFixturesTab, "fixtures", true},
           {TabViewID::GenericPlayerStats, "leaders", true}},
          {{"8", "cup-rule-groups"}, {"2", "cup-rule-through"}, {"1", "cup-rule-tie"}, {"90", "cup-rule-penalties"}},
          4) {}

// A club may have won its place since the screen was last shown.
Task<> ChampionsCupScreenViewModel::OnShown() {
    if (on.cups.Entries().IsInChampionsCup()) {
        // Assigning a value also removes the bindings that an earlier showing may have set, so the
        // message can't come back.
        firstSeasonTitle = firstSeasonMessage = QString();
        // Started without a tab of its own choice, since SelectFirstTab decides; the tabs must be
        // initialized before one is selected.
        ShowTabs(false);
        SelectFirstTab();
        co_return;
    }
    auto& texts = on.cups.on.texts;
    firstSeasonTitle.setBinding([&texts] { return texts.LocalizeAsync("champions-cup"); });
    firstSeasonMessage.setBinding(
        [&texts] { return texts.LocalizeAsync("competitions-champs-cup-first-season-message"); });
}

// The club's record only knows the stage at which the game was opened.
void ChampionsCupScreenViewModel::SelectFirstTab() {
    const auto cup = on.cups.Cup(Type::Euro);
    // The cup may be absent, which counts as not drawn. Knockout fixtures reveal a draw made while
    // the game is running, which CurrentStage wouldn't show yet.
    const bool isDrawn = cup && !cup->KnockoutRoundFixtures.IsEmpty();
    const bool isKnockout = on.cups.Entries().ChampionsCup.CurrentStage == 2 || isDrawn;
    tabs.SelectTab(isKnockout ? TabViewID::GenericCupLadder : TabViewID::ChampionsCup_GroupStages);
}
