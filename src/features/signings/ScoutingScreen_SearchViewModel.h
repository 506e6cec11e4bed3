// Whom the scouts are to look for.
#pragma once

#include "Navigator.h"
#include "TabbedScreenController.h"
#include "ViewModels.h"
#include "analytics.h"
#include "helpers/Nationality.h"
#include "icons/CountryFlagResolver.h"
#include "localizer.h"
#include "main_loop.h"
#include "market/IScoutingRepository.h"
#include "market/ScoutingState.h"
#include "parameters/ModalParams.h"

class ScoutingScreen_SearchViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QStringList, selectedPositions)  // their codes, in the order in which they were chosen
    SHOWN(QVariantList, nations)           // each with id, code, flag and chosen; the first one means all
    SHOWN(int, nationsChosen)              // none of them: from anywhere
    SHOWN(int, minAge)
    SHOWN(int, maxAge)
    SHOWN(int, minRating)
    SHOWN(int, maxRating)
    SHOWN(QStringList, wanted)  // the same in words
    SHOWN(bool, showProgress)

public:
    ScoutingScreen_SearchViewModel(BaseTabView& view, const ScoutingState& state, IScoutingRepository& scouting,
                                   const CountryFlagResolver& flags, Navigator& navigator, IAnalyticsHandler& analytics,
                                   ILocalizer& texts, MainLoop& loop);
    Task<> OnShown(ScoutingScreenParams params);

    Q_INVOKABLE void pickPosition(const QString& code);
    Q_INVOKABLE void pickNation(int id);
    Q_INVOKABLE void reset();
    Q_INVOKABLE void search() { ShowSearchResults().Detach(); }

private:
    struct ScoutingNationality {
        GWDConstants::Nationality id;
        QString code;
        QVariantList flag;
        bool operator==(const ScoutingNationality& other) const { return id == other.id; }
    };
    QVariantList Nations() const;
    QStringList Wanted() const;
    ServerTypes::SendScoutsPayload GeneratePayload() const;
    Task<> ShowSearchResults();

    const ScoutingState& state;
    IScoutingRepository& scouting;
    Navigator& navigator;
    IAnalyticsHandler& analytics;
    ILocalizer& texts;
    MainLoop& loop;
    std::vector<ScoutingNationality> nationalityOptions;               // those first whom most managers look for
    Reactive<std::vector<ScoutingNationality>> selectedNationalities;  // in the order in which they were chosen
    ScoutingScreenParams screenParams;
};
