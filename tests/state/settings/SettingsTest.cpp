/*
 * Checks the settings and what is worked out from them: the player's switches, the day of the
 * season, features, colours, frame rates and names of art. The switches go through a real file in
 * a temporary folder, written by one state and read by the next. The other slots work on objects
 * in memory. Where observers matter, a subscription records what they were told, and when.
 */
#include "core/StateFiles.h"
#include "settings/ApplicationSettingsState.h"
#include "settings/AttributeColors.h"
#include "settings/FeatureSettings.h"
#include "settings/GlobalSettings.h"
#include "settings/MetaState.h"
#include "testing.h"

using UIConstants::ScreenViewID;

class SettingsTest : public QObject {
    Q_OBJECT

private slots:
    void thePlayersSwitchesSurviveARestart() {
        const LogRecorder log;
        const QTemporaryDir home;
        const DataFolder folder{home.path()};
        {
            // The first state is gone before the second is made, so the second can know the
            // switches from the file alone.
            ApplicationSettingsState first(folder);
            auto& switches = first.GetData();
            QVERIFY(switches.MusicEnabled && switches.SfxEnabled && !switches.GlobalAuctionVibrationsEnabled);
            switches.MusicEnabled = false;
            switches.Saving = switches.ShowPlayerExpireRetireDebugButtons = true;
            first.Save();
        }
        // The order of the keys and the wrapping in a value object are part of the format, so this
        // compares the start of the file as text.
        QVERIFY(
            ReadFile(folder.File("GameSettings"))
                .startsWith(R"({"Saving":{"value":true},"MusicEnabled":{"value":false},"SfxEnabled":{"value":true})"));
        ApplicationSettingsState next(folder);
        // It starts as true, so it turns false here only if subscribing tells the present value at
        // once.
        bool music = true;
        const auto listening = next.GetData().MusicEnabled.Subscribe([&](bool on) { music = on; });
        QVERIFY(!music);
        // Saving stands in the file as true, yet a new state begins with it off.
        QVERIFY(!next.GetData().Saving && !next.GetData().ShowPlayerExpireRetireDebugButtons);
        next.GetData().MusicEnabled = true;
        // A reset goes back to what the file holds: the unsaved true is lost and observers hear
        // false.
        next.ResetData();
        QVERIFY(!music);

        // Text that breaks off can't be parsed, and the reset then falls back to the defaults,
        // with music on.
        ReplaceFile(folder.File("GameSettings"), "{\"MusicEnabled\":");
        next.ResetData();
        QVERIFY(music);
    }
    void theTotalOfDaysIsThereWhenTheDayChanges() {
        MetaState meta;
        QStringList shown;
        // The observer reads the total while it is told the day. The total therefore has to be set
        // first, or the last entry would read 3/0.
        const auto watching = meta.GetData().SeasonCurrentDay.Subscribe(
            [&](int day) { shown << QString("%1/%2").arg(day).arg(meta.GetData().SeasonTotalDays); });
        meta.ResetData();
        meta.SetSeasonDay(3, 15);
        QCOMPARE(shown, (QStringList{"10/20", "0/0", "3/15"}));
        QCOMPARE(meta.GetAttributeDevelopment(40, TrainingIntensityType::High), 60.f);
        QCOMPARE(meta.GetBonusAttributeDevelopment(40, TrainingDrillMultiplierType::DoubleTraining), 80.f);
    }
    void featuresAreOffUntilSwitchedOn() {
        FeatureSettingsScriptable features;
        // FeatureEnabled says that a feature is on, HasFeature that it is known. Toggling an
        // unknown one adds it switched on, and switching it off keeps it known.
        QVERIFY(!features.FeatureEnabled("Events") && !features.HasFeature("Events"));
        features.ToggleFeatureEnabled("Events");
        QVERIFY(features.FeatureEnabled("Events"));
        features.ToggleFeatureEnabled("Events");
        QVERIFY(!features.FeatureEnabled("Events") && features.HasFeature("Events"));
        QCOMPARE(MonetisationSettingsScriptable().GetValue("boost"), std::nullopt);
    }
    void rowsAndFrames() {
        GlobalSettingsScriptable settings;
        const auto& colours = settings.standingsColours;
        // Places 10 and 17 lie just outside the band for relegation and show where it ends.
        for (const int place : {11, 16}) QCOMPARE(settings.ColorizeLeaguePosition(place), colours.relegationColour);
        for (const int place : {0, 5, 10, 17}) QCOMPARE(settings.ColorizeLeaguePosition(place), colours.defaultColour);
        QCOMPARE(settings.ColorizeGroupStandingsPosition(2), colours.promotionColour);
        QCOMPARE(settings.ColorizeGroupStandingsPosition(3), colours.relegationColour);

        settings.defaultFPS = FPSSelection::_30;
        settings.screenFPSSettings = {{ScreenViewID::ShopScreen, FPSSelection::_240},
                                      {ScreenViewID::ShopScreen, FPSSelection::_120}};
        // The shop gets 60, which is neither of its two entries nor the default of 30; a screen
        // without an entry gets the default.
        QCOMPARE(settings.GetScreenFPSTarget(ScreenViewID::ShopScreen), 60);
        QCOMPARE(settings.GetScreenFPSTarget(ScreenViewID::SquadScreen), 30);
        settings.forcedModals = {UIConstants::ModalViewID::ShopPurchaseModal};
        QCOMPARE(settings.GetForcedModalsKeys(), std::vector<QString>{"ShopPurchaseModal"});
    }
    void ratingsHaveTheirArt() {
        const AttributeColorsSO colours;
        // The upper limit belongs to the lower band: 50 is still red and 88 still yellow.
        const std::pair<float, QColor> bands[] = {
            {50, colours.red}, {50.5f, colours.orange}, {88, colours.yellow}, {88.01f, colours.green}};
        for (const auto& [rating, colour] : bands) QCOMPARE(colours.GetColourForRating(rating), colour);

        using Art = AttributeColorsSO;
        QCOMPARE(Art::GetPlayerCardBackingFromRating(95, 1), "playercard_special");
        QCOMPARE(Art::GetPlayerStarsBackingFromRating(95, 1), "unfilled-stars-gold");
        QCOMPARE(Art::GetPlayerStarsForegroundFromRating(69, 4), "filled-stars-bronze");
        QCOMPARE(Art::GetPlayerNamePlateFromRating(10, 5), "playercard_purple-name-plate");
        // A second argument of 7 gives a null string, though the same rating has a name with 1.
        QVERIFY(Art::GetPlayerCardBackingFromRating(95, 7).isNull());
        QCOMPARE(GWDConstants::GetMoraleSpriteIconName(50.5f, true), "gwd-morale-3");
        QCOMPARE(GWDConstants::GetMoraleSpriteIconName(101, false), "UI_Morale_0");
    }
};
TEST_CLASS(SettingsTest);
#include "SettingsTest.moc"
