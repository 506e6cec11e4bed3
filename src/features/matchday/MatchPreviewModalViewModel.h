// What a manager wants to know before a match, in tabs. Matches of two other clubs have fewer of them.
#pragma once

#include "FixturePreviews.h"
#include "LoadingSpinner.h"
#include "TabbedScreenController.h"
#include "ViewModels.h"
#include "settings/FeatureSettings.h"

class MatchPreviewModalViewModel : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN_PART(FixturePreviewViewModel, fixture)
    SHOWN_PART(TabbedScreenController, tabs)
    SHOWN(bool, missing)  // the game doesn't know that match

public:
    MatchPreviewModalViewModel(BaseModalView& view, const FixtureServices& services, FixturePreviewViewModel& fixture,
                               LoadingSpinnerViewModel& spinner, const FeatureSettingsScriptable& features);

    Task<> OnShown(int fixtureId);
    Q_INVOKABLE void close() { on.navigator.CloseModal(view); }

    bool allowNormalTabLoading = true;  // false for who shows a tab of his choice

private:
    const FixtureServices& on;
    FixturePreviewViewModel& fixture;
    LoadingSpinnerViewModel& spinner;
    const FeatureSettingsScriptable& features;
    TabbedScreenController tabs;
};
