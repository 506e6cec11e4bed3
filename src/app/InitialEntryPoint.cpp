/*
 * Signs the player in, loads flags, club and assets behind the loading bar, and then opens the
 * game or the founding of a club. Each try begins with LoadInitialServices, which turns what its
 * steps throw into a Trouble, and goOn picks the way on from there. Steps with words of their own
 * set failureKey beforehand, so that the player reads what went wrong. The order matters: the
 * sessions come before the flags, and the flags before whatever asks for a feature.
 */
#include "InitialEntryPoint.h"

#include "FailureText.h"
#include "GameServerSystem.h"
#include "Replies.h"
#include "http/HTTPExceptions.h"
#include "log.h"
#include "parameters/ModalParams.h"

using GWDConstants::CurrencyType;
using UIConstants::ModalViewID;

// One step as the analytics see it.
class InitialEntryPoint::Step {
public:
    // Start is logged as soon as the object is made, so it has to stand right before the work that
    // it tells of.
    Step(IAnalyticsHandler& analytics, const char* name) : analytics(analytics), name(name) { Tell("Start"); }
    // A copy would log a second ending for the same step.
    Step(const Step&) = delete;
    // A step that an exception leaves is logged as failed, unless its ending was told before: with
    // 0 exceptions in flight at its beginning and 1 now, this one is just passing through. A step
    // left by a plain return without Complete logs no ending.
    ~Step() {
        if (!ended && std::uncaught_exceptions() > failures) Fail();
    }
    void Complete() { End("Completed"); }
    void Fail() { End("Failed"); }

private:
    void End(const char* how) {
        ended = true;
        Tell(how);
    }
    void Tell(const char* how) const { analytics.LogEvent("LoadingStep", name, QString(how)); }
    IAnalyticsHandler& analytics;
    // Only the pointer is kept, so the text must outlive the step, as a literal does.
    const char* const name;
    // A count instead of a yes or no, so that a step made while another exception is on its way
    // isn't taken for failed.
    const int failures = std::uncaught_exceptions();
    bool ended = false;
};

void InitialEntryPoint::Start() {
    const SafeArea safe = on.phone.facts.GetSafeArea();
    safeLeft = safe.left;
    safeRight = safe.right;
    on.navigator.SetCurrentLifetimeScope(on.scenes.GetScenesLifetimeScope(on.settings.loadingScene));
    Run();
}

void InitialEntryPoint::Run() {
    // Run is called again after a trouble. Were the old subscriptions kept, each loss of the
    // connection would be handled twice.
    connection.Clear();
    // While the start is loading it tells of a lost connection itself; LoadServices turns this on
    // again near its end.
    on.phone.connection.opensModal = false;
    connection += on.phone.connectionLost.Subscribe([this](auto&) {
        Log.Error("Initial services loading stopped due to no internet connection, awaiting reconnect...");
        // The load is stopped before the message shows, so that it can't go on behind it.
        StopTasks();
        error.ShowErrorMessage(on.texts.LocalizeAsync("initial-entry-loading-error-no-connection"));
        ShowTrouble(Offline);
    });
    connection += on.phone.connectionFound.Subscribe([this](auto&) {
        Log.Info("Initial services loading restarted due to regaining internet connection");
        // Whatever still runs is stopped first, so that two loads never go on side by side. The
        // subscriptions stay as they are, which is why this doesn't go through Run.
        StopTasks();
        LoadInitialServices().Detach();
    });
    LoadInitialServices().Detach();
}

// Nothing happens for None and Offline: once the connection is found again, its subscription
// starts the load without the player.
void InitialEntryPoint::goOn() {
    if (trouble == Update) return update.onClick();
    if (trouble == Damaged) return AskForNewWorld();
    if (trouble == Maintenance || trouble == Failed) Run();
    if (trouble == OpenAlready) QCoreApplication::quit();
}

Task<> InitialEntryPoint::LoadInitialServices() {
    trouble = None;
    error.Close();
    // Stands for failures that come before a step has set words of its own.
    failureKey = "initial-entry-error-message";
    // AlreadyOpen and DamagedWorld are exceptions of the standard kind too, so their catches must
    // stand before the general one, or both would end as Failed. Barred has no such base and would
    // pass the general one by.
    try {
        co_await LoadServices();
        co_await OpenNextScene();
    } catch (const Barred& barred) {
        ShowTrouble(barred.why);
    } catch (const IServerHost::AlreadyOpen&) {
        Log.Error("The game is open already, with the same data folder. This one ends.");
        ShowTrouble(OpenAlready);
    } catch (const IServerHost::DamagedWorld& why) {
        Log.Error(why.what());
        ShowTrouble(Damaged);
    } catch (const std::exception& why) {
        Log.Error("The start failed: " + Describe(std::current_exception()));
        const QString reason = FailureText(why, on.texts);
        error.ShowErrorMessage(on.texts.LocalizeAsync(failureKey, "error", reason), [this] { goOn(); });
        ShowTrouble(Failed);
    }
}

void InitialEntryPoint::AskForNewWorld() {
    ConfirmationModalParams question;
    question.titleText = on.texts.LocalizeAsync("start-new-world-question");
    question.confirmationMessage = on.texts.LocalizeAsync("start-new-world-hint");
    // The world is replaced only after the player has confirmed, and before Run, so that the new
    // try reaches the new one.
    question.onConfirm = [this] {
        on.navigator.CloseAllModals();
        on.servers.host.BeginNewWorld();
        Run();
    };
    on.navigator.ShowModal(ModalViewID::ConfirmationModal, question).Detach();
}

Task<> InitialEntryPoint::LoadServices() {
    UpdateLoadingUI("initial-entry-loading-user", 0.05);
    co_await on.servers.host.Reach();
    on.phone.connection.StartInternetStatusUpdate();
    failureKey = "initial-entry-anon-creation-failed";
    co_await SignInWithDevice();

    failureKey = "initial-entry-loading-systems-failed";
    UpdateLoadingUI("initial-entry-loading-systems", 0.1);
    Step platform(on.phone.analytics, "PlatformServices");
    co_await on.servers.systems.Initialize();
    on.phone.analytics.Initialize();
    platform.Complete();

    failureKey = "initial-entry-authentication-failed";
    UpdateLoadingUI("initial-entry-loading-providers", 0.15);
    Step authentication(on.phone.analytics, "AuthDevice");
    co_await SignInWithProvider();
    authentication.Complete();
    Step attribution(on.phone.analytics, "AttributionService");
    on.phone.tracking.Start();
    attribution.Complete();

    failureKey = "initial-entry-error-message";
    UpdateLoadingUI("initial-entry-loading-config", 0.25);
    // Has to come before the questions for features, here for the maintenance and later for the
    // data pack.
    co_await GetFeatureFlags();
    on.console.AddTools();
    if (on.features.FeatureEnabled(GWDConstants::FeatureMaintenanceMode)) {
        Log.Error("Maintenance Mode Enabled");
        // Thrown and not returned, so that LoadInitialServices doesn't go on to OpenNextScene.
        throw Barred{Maintenance};
    }
    on.console.Show();
    co_await CheckVersion();
    Step monetisation(on.phone.analytics, "GetMonetisationValues");
    co_await on.servers.monetisation.InitialiseValues();
    monetisation.Complete();
    // This try may follow one that broke off halfway, so what that one left is dropped before the
    // club is loaded.
    on.club.states.ResetAllStateData();
    co_await LogFailure(on.servers.economy.RefreshWallet());  // the balances went with the rest

    UpdateLoadingUI("initial-entry-loading-inventory", 0.3);
    // The task is kept and awaited only at the end, so the cosmetics load beside the
    // notifications, the profile and the assets. LoadCosmetics logs its own failures, so they
    // don't end the start.
    auto cosmetics = LoadCosmetics();
    UpdateLoadingUI("initial-entry-loading-notifications", 0.5);
    Step notifications(on.phone.analytics, "InitialiseNotifications");
    co_await on.phone.notifications.InitializeNotifications();
    notifications.Complete();

    failureKey = "initial-entry-loading-failed-error";
    UpdateLoadingUI("initial-entry-loading-user-profile", 0.6);
    co_await LoadUserAndClub();

    failureKey = "initial-entry-error-assets";
    UpdateLoadingUI("initial-entry-loading-assets", 0.8);
    Step assets(on.phone.analytics, "LoadRemoteAssets");
    co_await LoadRemoteAssets();
    assets.Complete();

    failureKey = "initial-entry-error-message";
    UpdateLoadingUI("initial-entry-loading-settings", 0.9);
    Step systems(on.phone.analytics, "ClientSystems");
    on.phone.device.UpdateDeviceData();
    on.phone.audio.Initialize();
    systems.Complete();
    on.phone.adverts.SetupAds();
    // From here on a lost connection no longer stops the load.
    connection.Clear();
    on.phone.connection.opensModal = true;
    UpdateLoadingUI("initial-entry-loading-datapack", 0.9);
    co_await LoadDefaultDataPack();
    // The first screen shows the club in its colours.
    co_await cosmetics;
}

// With this device's own id, for which the server makes an account at the first start.
Task<> InitialEntryPoint::SignInWithDevice() {
    Step step(on.phone.analytics, "AuthAnonymous");
    on.servers.device.Keep();
    auto& gameServer = on.servers.gameServer;
    // The leading colons choose the free function; without them the name would mean this very
    // method.
    const auto session = co_await ::SignInWithDevice(gameServer.Client(), on.servers.store, true);
    gameServer.SetSession(session);
    co_await gameServer.Refresh();
    // Saved here only once Refresh has come back without throwing.
    on.servers.store.Save(session);
    step.Complete();
}

// The phone's games platform may know the player from another device: the game goes on with the account found there.
Task<> InitialEntryPoint::SignInWithProvider() {
    const auto session = co_await on.servers.authenticator.Authorizer(&on.servers.gameServer);
    // No session is no exception by itself, so it is made one here, with words more exact than
    // those LoadServices has set.
    if (!session) {
        failureKey = "initial-entry-loading-error-pending-changes";
        throw std::runtime_error("the games platform gave no session");
    }
    // The server's client, the store and the user each hold who is signed in. They are set
    // together, so that all three name the account found by the platform and not the device's.
    on.servers.gameServer.SetSession(*session);
    on.servers.store.Save(*session);
    on.club.user.GetCurrentUser()->SetAuthCredentials(session->UserId(), session->Token());
}

// Without them the game goes on with those that it has.
Task<> InitialEntryPoint::GetFeatureFlags() {
    auto& liveOps = on.servers.liveOps;
    try {
        // Made inside the try, so that an exception passes the step on its way to the catch and it
        // is logged as failed.
        Step step(on.phone.analytics, "FeatureFlags");
        co_await liveOps.Authenticate({{"platform", "Android"},
                                       {"language", on.texts.SelectedLocale()},
                                       {"version", QCoreApplication::applicationVersion()}},
                                      {{"isProduction", "true"}});
        if (const auto flag = co_await liveOps.GetFlag(GWDConstants::FeaturesEnabled)) {
            Log.Debug(flag->Name + " " + flag->Value);
            // The value is a JSON object of names with true or false, such as {"chat": true}. What
            // was added before a later failure stays.
            for (const auto& [name, enabled] : FromJsonText<OrderedMap<QString, bool>>(flag->Value.toUtf8()))
                on.features.AddFeature(name, enabled);
        }
        if (const auto flag = co_await liveOps.GetFlag(GWDConstants::FeaturesUIConfig))
            on.overview = FromJsonText<FeatureUIConfigScriptable>(flag->Value.toUtf8());
        // Taken before the question goes out, so that the time the answer needs isn't mistaken for
        // a clock that is wrong.
        const Moment asked = on.clock.Now();
        for (const auto& flag : co_await liveOps.GetFlags({"SecondsOfDay", "MillisecondsNow"})) {
            // Text that is no number gives 0, and the checks for more than 0 then leave the clock
            // as it was.
            const qint64 count = flag.Value.toLongLong();
            if (count > 0 && flag.Name == "SecondsOfDay") on.clock.day = std::chrono::seconds(count);
            // Asked at second 100 and answered at 103, a time from 99 to 104 changes nothing,
            // while 98 or 105 sets the clock.
            if (count > 0 && flag.Name == "MillisecondsNow") on.clock.Heed(Moment(Span(count)), asked);
        }
        step.Complete();
    } catch (const std::exception& why) {
        Log.Error(QString("Failed to Get Feature Flags! : %1").arg(why.what()));
    }
}

// Only a version that is too old bars the way. One that can't be told is a connection that failed.
Task<> InitialEntryPoint::CheckVersion() {
    Step step(on.phone.analytics, "AppUpdateCheck");
    // UpdateRequired becomes a Barred and ends as Update. Other exceptions pass through and end as
    // Failed. Either way the step is logged as failed while it is left.
    try {
        co_await on.servers.updates.AppUpdateRequired(GWDConstants::FlagMinAppVersion);
    } catch (const UpdateRequired& why) {
        Log.Error(QString("This version may not play: %1").arg(why.what()));
        throw Barred{Update};
    }
    step.Complete();
}

Task<> InitialEntryPoint::LoadCosmetics() {
    try {
        Step step(on.phone.analytics, "GetCosmetics");
        co_await on.club.inventory.Refresh();
        co_await on.club.users.GetUserCosmetics(on.servers.gameServer.CurrentSession().UserId());
        step.Complete();
    } catch (const std::exception& why) {
        Log.Error(why.what());
    }
}

Task<> InitialEntryPoint::LoadUserAndClub() {
    // Stays null without a user id, and when the server finds no club. Both lead to the founding
    // of one.
    IClubRepository::Club club;
    if (on.club.user.HasUserId()) {
        Step step(on.phone.analytics, "GetClub");
        // The step stands outside this try, so a player without a club still counts as completed,
        // while another exception leaves the method and marks it failed.
        try {
            club = co_await on.club.clubs.Get(on.club.user.GetUserId());
        } catch (const NotFoundException& none) {
            Log.Info("The player has no club yet.");  // the only "not found" that means so
        }
        step.Complete();
    } else {
        Log.Error("No user was found for " + on.club.user.GetAuthId());
    }
    if (club) {
        co_await LoadForExistingUser(club->ClubID);
        co_await FinishFounding();
        LogStartingBalance();
    } else {
        LoadForNewUser();
    }
}

// The id is taken by value, since a coroutine may go on when a referenced argument is gone.
Task<> InitialEntryPoint::LoadForExistingUser(QString clubId) {
    loadingNewUser = false;
    UpdateLoadingUI("initial-entry-loading-squad", 0.65);
    // A catch block can't contain co_await, so it only notes that there is no squad, and the new
    // one is made below.
    bool hasSquad = true;
    try {
        // Unlike the step for the club, this one is inside the try, so a missing squad is logged
        // as failed before it is created.
        Step step(on.phone.analytics, "GetSquad");
        co_await on.club.clubs.GetSquad(clubId, false);
        step.Complete();
    } catch (const NotFoundException&) {
        hasSquad = false;
    }
    if (!hasSquad) {
        Log.Error("Squad not found, attempting to create new squad.");
        UpdateLoadingUI("initial-entry-loading-squad-creation", 0.66);
        Step step(on.phone.analytics, "CreateSquad");
        co_await on.club.clubs.InitialiseSquad(clubId);
        step.Complete();
    }
    UpdateLoadingUI("initial-entry-loading-club", 0.7);
    Step step(on.phone.analytics, "InitialiseClub");
    co_await on.club.world.InitialiseClub(clubId);
    step.Complete();
}

// The game may have ended between the signature and what comes with it.
Task<> InitialEntryPoint::FinishFounding() {
    if (!on.club.founding.IsKept()) co_return;
    const auto& marketing = on.club.user.GetData().Marketing;
    co_await on.club.users.SaveTermsAndConditions(true, marketing.advertisingId, marketing.accepted);
    // Reached only when the terms are saved. If saving throws, the founding isn't finished here
    // and a later start can try again.
    on.club.founding.Finish();
}

void InitialEntryPoint::LoadForNewUser() {
    Log.Info("Assuming new user flow...");
    // OpenNextScene reads this to choose the scene. LoadForExistingUser sets it back, as a retry
    // may end differently.
    loadingNewUser = true;
    on.club.clubState.ResetData();
    on.club.user.GetData().ClearAllButAuthAndID();
}

void InitialEntryPoint::LogStartingBalance() {
    auto& analytics = on.phone.analytics;
    const auto tell = [&](const char* what, const QString& amount) {
        analytics.LogEvent("sessionStartingBalance", what, amount);
    };
    tell("startingGold", QString::number(on.club.user.GetCurrencyAmount(CurrencyType::credits)));
    tell("startingCash", QString::number(on.club.user.GetCurrencyAmount(CurrencyType::cash)));
    const auto club = on.club.clubState.GetClubByID(on.club.user.GetUserId());
    // Gold and cash are told in any case, the rest only when the club is known.
    if (!club) return;
    // Players that aren't found are left out, and one without a contract adds no wage: values of
    // 1500000 and 2000000 with a single wage of 1000 give "3500000.00" and "1000.00".
    double value = 0, wages = 0;
    for (const int id : club->AllPlayers)
        if (const auto player = on.club.players.GetPlayerByID(id)) {
            value += player->Value;
            if (player->Contract) wages += player->Contract->Wage;
        }
    tell("startingValue", QString::number(value, 'f', 2));
    tell("startingWages", QString::number(wages, 'f', 2));
    tell("startingAverageRating", QString::number(club->Statistics.TeamAverageRating, 'f', 2));
}

// Anew at each start, so that nobody plays with old ones.
Task<> InitialEntryPoint::LoadRemoteAssets() {
    auto& assets = on.phone.assets;
    const auto& labels = on.settings.RemoteAssetLabelKeys;
    co_await assets.Initialize();
    // The cache is emptied before the size is asked, so that files from an earlier start aren't
    // taken for already loaded.
    assets.ClearCache();
    const qint64 size = co_await assets.GetDownloadSize(labels);
    Log.Info(QString("Remote assets: %1 bytes").arg(size));
    if (size < 1) co_return;
    for (const QString& label : labels) {
        const QString name = on.texts.LocalizeAsync("initial-entry-loading-progress", "assetName", label);
        // The callback has its own copy of the name. It gets the share done, so 0.42 shows as the
        // name followed by ": 42%".
        co_await assets.Download(
            label, [this, name](double done) { text = QString("%1: %2%").arg(name).arg(done * 100, 0, 'f', 0); });
    }
}

Task<> InitialEntryPoint::LoadDefaultDataPack() {
    if (!on.features.FeatureEnabled(GWDConstants::FeatureDataPacks) || on.settings.dataPackLoaded) co_return;
    Step step(on.phone.analytics, "LoadDefaultDataPack");
    on.club.dataPacks.LoadDefaultDataPack();
    if (co_await on.club.dataPacks.CheckDataPack()) co_return step.Complete();
    // A pack that doesn't pass the check throws nothing here, so the failure has to be told by
    // hand. The start goes on, and OpenNextScene lets the player choose a pack.
    step.Fail();
    on.settings.showDatapackModalOnLaunch = true;
}

Task<> InitialEntryPoint::OpenNextScene() {
    const auto& settings = on.settings;
    if (loadingNewUser) {
        co_await TellLanguage();
    } else {
        // LoadDefaultDataPack may have set this a moment ago. The choice comes before the daily
        // login, and a newcomer gets neither.
        if (settings.showDatapackModalOnLaunch) {
            Step dataPack(on.phone.analytics, "ShowDataPack");
            co_await on.welcome.ChooseDataPack();
            dataPack.Complete();
        }
        Step dailyLogin(on.phone.analytics, "ShowDailyLogin");
        co_await on.welcome.CheckStreaks();
        dailyLogin.Complete();
    }
    co_await on.spinner.ShowSpinner(on.scenes.LoadSceneAsync(
        settings.loadingScene, loadingNewUser ? settings.clubCreationScene : settings.gameScene));
}

Task<> InitialEntryPoint::TellLanguage() {
    const QString language = on.texts.SelectedLocale();
    // Nothing on the way up to LoadInitialServices catches a failure here, so it ends the start as
    // Failed.
    co_await on.servers.liveOps.UpdateProperties({{"language", language}}, {}, true);
    on.phone.analytics.LogEvent("newUserLanguageSelect", "language", Localizer::EnglishName(language));
}

void InitialEntryPoint::UpdateLoadingUI(const char* key, double now) {
    text = on.texts.LocalizeAsync(key);
    progress = now;
}

void InitialEntryPoint::ShowTrouble(Trouble why) {
    // Set before the event is raised, so that a listener who reads trouble finds the new one.
    trouble = why;
    Ended.Raise(why);
}
