// The start: gets everything ready behind a loading bar, from the first echo of the server to the player's club, and
// then opens the game, or the founding of a club for who has none.
#pragma once

#include "AppUpdateModal.h"
#include "FrontEndErrorModal.h"
#include "StartServices.h"
#include "shown.h"

class InitialEntryPoint : public QObject, public TaskOwner {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scene")

public:
    // What keeps the player from going on.
    enum Trouble { None, Maintenance, Update, Offline, Damaged, Failed, OpenAlready };
    Q_ENUM(Trouble)

private:
    SHOWN(QString, text)
    SHOWN(double, progress)
    SHOWN(Trouble, trouble)
    SHOWN(int, safeLeft)  // what the device takes from the window's sides
    SHOWN(int, safeRight)
    SHOWN_PART(FrontEndErrorModal, error)
    SHOWN_PART(AppUpdateModal, update)

public:
    explicit InitialEntryPoint(const StartServices& services) : on(services), update(services.settings) {}

    void Start();
    // The way on from a trouble: the start tries again, leads to the store, or begins a new world.
    Q_INVOKABLE void goOn();

    // The player can't go on.
    Events<Trouble> Ended;

private:
    class Step;
    struct Barred {
        Trouble why;
    };

    void Run();
    Task<> LoadInitialServices();
    Task<> LoadServices();
    Task<> SignInWithDevice();
    Task<> SignInWithProvider();
    Task<> GetFeatureFlags();
    Task<> CheckVersion();
    Task<> LoadCosmetics();
    Task<> LoadUserAndClub();
    Task<> LoadForExistingUser(QString clubId);
    void LoadForNewUser();
    Task<> FinishFounding();
    void LogStartingBalance();
    Task<> LoadRemoteAssets();
    Task<> LoadDefaultDataPack();
    Task<> OpenNextScene();
    Task<> TellLanguage();
    void UpdateLoadingUI(const char* key, double now);
    void ShowTrouble(Trouble why);
    void AskForNewWorld();

    const StartServices& on;
    FrontEndErrorModal error;
    AppUpdateModal update;
    Subscriptions connection;
    QString failureKey;  // what the player reads when the current step fails
    bool loadingNewUser = false;
};
