// The last step: a signature founds the club. Names and faces for the world's players come with it.
#pragma once

#include "DataPackChoice.h"
#include "FoundingStep.h"
#include "LoadingSpinner.h"
#include "analytics/TrackingConsent.h"
#include "clubs/IClubRepository.h"
#include "gameworld/IGameWorldRepository.h"
#include "messages/ClubMessages.h"
#include "user/IUserRepository.h"

// Whom the signature reaches.
struct FoundingOffices {
    IGameWorldRepository& world;
    IClubRepository& clubs;
    IUserRepository& users;
    IDataPackRepository& packs;
    DataPackChoice& dataPacks;
    TrackingConsent& tracking;
    const Broker<ClubCreatedEvent>& clubCreated;
};

class ClubCreationTermsAndConditionsScreenViewModel : public FoundingStep {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(bool, highestDataPack)  // or the one that comes with the game
    SHOWN(bool, founded)          // there is no way back

public:
    ClubCreationTermsAndConditionsScreenViewModel(BaseScreenView& view, Navigator& navigator, Founding& founding,
                                                  const FoundingOffices& offices, const UserState& user,
                                                  const GlobalSettingsScriptable& settings,
                                                  LoadingSpinnerViewModel& spinner, IAnalyticsHandler& analytics);

    void back() override;
    Q_INVOKABLE void openTermsOfUseUrl();
    Q_INVOKABLE void openPrivacyPolicyUrl();

private:
    Task<> Next() override;
    Task<> Register();
    Task<bool> HasClub(QString id);
    Task<> FoundClub();
    Task<> SelectStartingPack();
    void Tell(const std::exception_ptr& failure, const char* kind);

    const FoundingOffices& offices;
    const UserState& user;
    const GlobalSettingsScriptable& settings;
    LoadingSpinnerViewModel& spinner;
    IAnalyticsHandler& analytics;
    bool hasTried = false, termsSaved = false;
};
