// A club's identity card. On the player's own club all of it can be changed.
#pragma once

#include "ClubCosmetics.h"
#include "Fetching.h"
#include "ILiveOpsClient.h"
#include "InputBox.h"
#include "ViewModels.h"
#include "facilities/FacilitiesRepository.h"
#include "gameworld/IGameWorldRepository.h"
#include "statistics/IClubStatsRepository.h"

// Holds references only, so everything named here must outlive it. The view model below keeps a
// reference to this struct and not a copy, so the struct itself must live as long as the tab and
// can't be a temporary.
struct ClubInformationSources {
    const UserState& users;
    ClubState& clubs;
    const FacilitiesState& facilities;
    IClubRepository& clubRepository;
    IUserRepository& userRepository;
    IGameWorldRepository& gameWorld;
    IClubStatsRepository& clubStats;
    IFacilitiesRepository& facilitiesRepository;
    ILiveOpsClient& liveOps;
    const CountryFlagResolver& flags;
    const Clock& clock;
};

class ClubProfile_InformationTabViewModel : public BaseTabViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(bool, own)
    SHOWN(QString, clubName)
    SHOWN(QString, managerName)  // none of a computer's club
    SHOWN(QVariant, flag)
    SHOWN(QString, founded)
    SHOWN(QString, stadiumName)
    SHOWN(QString, stadiumCapacity)
    SHOWN(double, stadiumLevel)  // how far it is built, from 0 to 10; negative where nobody knows
    SHOWN(QString, leagueLevel)
    SHOWN(int, wins)
    SHOWN(int, draws)
    SHOWN(int, losses)
    SHOWN(QString, winPercentage)
    SHOWN_PART(ClubCosmetics, cosmetics)
    SHOWN_PART(InputBox, clubNameInputBox)
    SHOWN_PART(InputBox, stadiumNameInputBox)
    SHOWN_PART(Fetching, fetching)

public:
    ClubProfile_InformationTabViewModel(BaseTabView& view, const ClubInformationSources& sources,
                                        ClubCosmetics& cosmetics, Navigator& navigator, IAnalyticsHandler& analytics,
                                        ILocalizer& texts);

    Task<> OnShown(QString id);
    void OnClose() override;
    // The box opens with the name as it is shown now, so the player edits it instead of typing it
    // anew.
    Q_INVOKABLE void editClubName() { clubNameInputBox.ShowWithText(clubName); }
    Q_INVOKABLE void editStadiumName() { stadiumNameInputBox.ShowWithText(stadiumName); }
    Q_INVOKABLE void viewStadium();

private:
    // Looks the club up at each call, so after clubId changes no pointer to the former club is
    // left in use.
    std::shared_ptr<ClubData> Club() const { return on.clubs.GetClubByID(clubId); }
    void ShowFacts();
    void ShowStadium();
    void ShowRecord();
    void SetupInputBoxes();
    Task<> Fetch();
    // The name is taken by value here and in the two savers below: a coroutine keeps its own copy
    // of such a parameter, while a reference could dangle once it has waited.
    Task<> SaveClubName(QString name);
    Task<> SaveStadiumName(QString name);
    Task<bool> Save(InputBox* box, QString name, QString field, Task<> saving);

    const ClubInformationSources& on;
    ClubCosmetics& cosmetics;
    Navigator& navigator;
    IAnalyticsHandler& analytics;
    ILocalizer& texts;
    Reactive<QString> clubId;
    Reactive<std::shared_ptr<User>> manager;  // nobody until he is known
    InputBox clubNameInputBox, stadiumNameInputBox;
    // Declared after the two input boxes, so it is destroyed before them.
    Subscriptions boxes;
    // The lambda holds this object's address. As the last member it is destroyed first, while all
    // that Fetch may use still exists.
    Fetching fetching{"The club", [this] { return Fetch(); }};
};
