// The screens of both cups. Their tabs are the same but for the groups, and learn from the screen which cup they show.
#pragma once

#include "OwnCups.h"
#include "TabbedScreenController.h"
#include "ViewModels.h"
#include "helpers/MonetaryFormatter.h"

class CupScreenViewModel : public BaseScreenViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(TabbedScreenController, tabs)
    SHOWN(QString, title)
    SHOWN(QString, note)  // how far the club is
    // For a club that doesn't take part: how it would.
    SHOWN(QString, firstSeasonTitle)
    SHOWN(QString, firstSeasonMessage)
    SHOWN(bool, rulesOpen)
    SHOWN(QVariantList, rules)   // each: figure, text
    SHOWN(QVariantList, prizes)  // of each round: amount, round, and its share of the highest one

public:
    struct Services {
        const OwnCups& cups;
        const MonetaryFormatter& money;
        const Broker<ToggleRulesModalEvent>& toggleRules;
    };

    Q_INVOKABLE void openRules() { ToggleRules(true); }
    Q_INVOKABLE void closeRules() { ToggleRules(false); }

protected:
    struct Rule {
        QString figure;
        const char* key;
    };
    CupScreenViewModel(BaseScreenView& view, const Services& services, OwnCups::Type type, const char* titleKey,
                       const std::vector<TabbedScreenController::Tab>& tabs, std::vector<Rule> rules, int rounds);
    void ShowTabs(bool autoSelectFirstTab);
    void OnClose() override { ToggleRules(false); }  // a note above them may lead elsewhere

    const Services& on;

private:
    void ToggleRules(bool open);
    QVariantList Prizes(int rounds) const;

    const OwnCups::Type type;

protected:
    TabbedScreenController tabs;
};

class DomesticCupScreenViewModel : public CupScreenViewModel {
    Q_OBJECT

public:
    DomesticCupScreenViewModel(BaseScreenView& view, const Services& services);
    Task<> OnShown();
};

class ChampionsCupScreenViewModel : public CupScreenViewModel {
    Q_OBJECT

public:
    ChampionsCupScreenViewModel(BaseScreenView& view, const Services& services);
    Task<> OnShown();

private:
    void SelectFirstTab();
};
