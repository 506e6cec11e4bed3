// The settings built into the game. What the server or the run changes lives until the next start.
#pragma once

#include "ViewIds.h"
#include "moment.h"

#include <QColor>

struct LeftMenuSubOption {
    UIConstants::ScreenViewID viewID = UIConstants::ScreenViewID::None;
    QString translationKey;
};
struct LeftMenuRowSetup {
    UIConstants::ScreenViewID screenViewID = UIConstants::ScreenViewID::None;  // none: a heading that opens its rows
    QString translationKey, spriteRef;
    std::vector<LeftMenuSubOption> subOptions = {};
};

// Of places in league and group tables: more ink for more honour, and the referee's yellow for who may go down. Pages
// mark them in inks of their own, see PlaceCell.
struct StandingsColours {
    QColor championsColour = 0x0c0f0e, promotionColour = 0x0f5843, champsCupColour = 0x6aa390,
           relegationColour = 0xffc61a, defaultColour = Qt::transparent;
};

enum class FPSSelection { _30, _60, _120, _240 };
struct ScreenFPSSelection {
    UIConstants::ScreenViewID screenViewID = UIConstants::ScreenViewID::None;
    FPSSelection selectedFPS = FPSSelection::_30;
};

struct GlobalSettingsScriptable {
    std::vector<QString> RemoteAssetLabelKeys;  // groups of remote assets that the start loads
    std::vector<LeftMenuRowSetup> defaultLeftMenuItems = LeftMenu();
    QString environment = "PROD";
    QString initialScene = "InitialScene", loadingScene = "LoadingScene", clubCreationScene = "ClubCreationScene",
            gameScene = "GameScene", matchScene = "MatchScene", resetScene = "ResetScene";
    Moment lastPausedTime = noMoment;
    float resetAfterMinutes = 10;  // in the background
    FPSSelection defaultFPS = FPSSelection::_60;
    std::vector<ScreenFPSSelection> screenFPSSettings;  // the first one of a screen counts
    // They stay open when the player taps beside them.
    std::vector<UIConstants::ModalViewID> forcedModals = {
        UIConstants::ModalViewID::TermsModal,        UIConstants::ModalViewID::ErrorModal,
        UIConstants::ModalViewID::EndOfSeasonModal,  UIConstants::ModalViewID::EndOfMatchModal,
        UIConstants::ModalViewID::ReconnectionModal, UIConstants::ModalViewID::ClaimRewardsModal,
        UIConstants::ModalViewID::SecureActionModal, UIConstants::ModalViewID::AdvertModal,
        UIConstants::ModalViewID::DailyRewardsModal};
    int fixtureTickerIntervalMs = 10000;
    QString appStoreLink, googlePlayLink;
    QString termsOfUseLink = "https://goalward.example/terms", privacyPolicyLink = "https://goalward.example/privacy";
    QString communityLink = "https://goalward.example/community";  // the supporters' chat
    bool showDatapackModalOnLaunch = false, dataPackLoaded = false, showDebugPlayerImages = false;
    StandingsColours standingsColours;
    QString creditsLink = "qrc:/pages/credits.html";
    QString supportAddress = "support@goalward.example", dataRequestAddress = "data@goalward.example";

    static std::vector<LeftMenuRowSetup> LeftMenu();
    std::vector<QString> GetForcedModalsKeys() const;
    QColor ColorizeLeaguePosition(int leaguePos) const;
    QColor ColorizeGroupStandingsPosition(int pos) const;
    int GetScreenFPSTarget(UIConstants::ScreenViewID screen) const;
};
