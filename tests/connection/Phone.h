// The game's scope with all that a phone gives it, in a window, and an outside world that does as a test says.
#pragma once

#include "FakeGameServer.h"
#include "GameServerSettings.h"
#include "IClubActions.h"
#include "ILiveOpsClient.h"
#include "clubs/ClubState.h"
#include "notifications/ILocalNotifications.h"
#include "notifications/IPushService.h"
#include "phone.h"
#include "reachability/INetwork.h"
#include "registration.h"
#include "sound/IAudio.h"
#include "test_window.h"

// Notes its calls in order and answers without waiting for anything. A test sets joins and name
// beforehand to choose the answers.
struct FakeClubActions : IClubActions, IMatchActions, TaskOwner {
    QStringList calls;
    bool joins = true;
    QString name = "Otterhithe";
    Task<> ReloadUsersClub() override {
        calls += "reload";
        co_return;
    }
    Task<QString> LoadClubName(QString id) override {
        calls += "load " + id;
        co_return name;
    }
    Task<bool> JoinMatch(int fixture) override {
        calls += QString("join %1").arg(fixture);
        co_return joins;
    }
};

struct FakeLiveOps : ILiveOpsClient, TaskOwner {
    std::optional<Wire::Flag> flag;
    QStringList properties;
    Task<> Authenticate(OrderedMap<QString, QString>, OrderedMap<QString, QString>) override { co_return; }
    // Gives the same flag whatever name is asked for, and none until a test sets one.
    Task<std::optional<Wire::Flag>> GetFlag(QString) override { co_return flag; }
    Task<std::vector<Wire::Flag>> GetFlags(std::vector<QString>) override { co_return std::vector<Wire::Flag>(); }
    Task<> UpdateProperties(OrderedMap<QString, QString> own, OrderedMap<QString, QString>, bool) override {
        // Only the names from the first map are kept. The values, the second map and the switch
        // are dropped.
        for (const auto& [name, value] : own) properties += name;
        co_return;
    }
};

struct FakeNetwork : INetwork, TaskOwner {
    Reachability reachability = Reachability::LocalNetwork;
    // Milliseconds of the next echo; nullopt stands for a ping that failed.
    std::optional<int> echo = 20;
    bool answers = true;
    // Nothing in this struct gives it a value, so a ping that waits for it hangs until the task is
    // ended, as Phone does in its destructor.
    Answer<std::optional<int>> never;
    Reachability InternetReachability() override { return reachability; }
    Task<std::optional<int>> Ping() override {
        if (!answers) co_await never;
        co_return echo;
    }
};

// Writes down what is done with each of its sources.
struct FakeAudio : IAudio {
    // Holds a reference to the FakeAudio that made it and must not outlive it. All sources write
    // into the same list, so the notes show the order of events across sources, but not which
    // source an entry came from.
    struct Source : IAudioSource {
        explicit Source(FakeAudio& audio) : audio(audio) {}
        void SetClip(const QString& name) override { Note("clip " + name); }
        // Every clip lasts a minute, whatever its name. The sound tests count on this when they
        // run up to the end of a track.
        double Length() const override { return 60; }
        void SetLoop(bool) override {}
        // Only the last volume is kept and no note is made, so a fade leaves the list of notes as
        // it was.
        void SetVolume(double now) override { audio.volume = now; }
        void Play() override { Note("play"); }
        void Pause() override { Note("pause"); }
        void Stop() override { Note("stop"); }
        bool PlayOnce(const QString& name) override {
            Note("once " + name);
            return true;
        }
        void Note(const QString& text) { audio.notes += text; }
        FakeAudio& audio;
    };
    std::unique_ptr<IAudioSource> NewSource() override { return std::make_unique<Source>(*this); }
    // Empties the list too, so each check sees only what happened since the one before.
    QStringList Take() { return std::exchange(notes, {}); }
    QStringList notes;
    // Below any real volume until a source sets one.
    double volume = -1;
};

struct FakeLocalNotifications : ILocalNotifications {
    std::vector<LocalNotification> sent;
    std::vector<int> cancelled;
    std::optional<QString> opened;
    void RegisterChannel(const NotificationChannel&) override {}
    void Send(LocalNotification notification) override { sent.push_back(notification); }
    void Cancel(int id) override { cancelled.push_back(id); }
    // Hands the value over once; a second call gives nothing until a test sets it again.
    std::optional<QString> TakeOpened() override { return std::exchange(opened, std::nullopt); }
};

// Both forms of LogEvent keep the name of the event and drop its parameters. Screen events leave
// no trace.
struct NotedEvents : IAnalyticsHandler {
    QStringList events;
    void Initialize() override {}
    void LogScreenEvent(const QString&, bool) override {}
    void LogEvent(const QString& event, const QString&, const QString&, bool) override { events += event; }
    void LogEvent(const QString& event, const QString&, const EventParameters&, bool) override { events += event; }
};

// The order of the members matters. The scope works on the fakes themselves, not on copies, which
// is why a test can change network.echo in the middle of a run, so they are declared before root
// and outlive the phone's hold on it. The canvas comes last and is destroyed first, before the
// window that shows its pages.
class Phone {
public:
    Phone();
    ~Phone();
    template <class T> T& Get() { return root->Get<T>(); }
    // Seconds of the game, a frame at a time.
    void Run(double seconds);
    // Until no view is on its way any longer.
    void Settle();
    // What was opened since the last call, with the numbers that it was given.
    QStringList Opened();

    QTemporaryDir directory;
    DataFolder folder{directory.path()};
    // Starts at the same moment in every run, so results don't depend on the day.
    SetClock clock{FromUnixSeconds(1'800'000'000)};
    MainLoop loop;
    std::shared_ptr<FakeGameServer> server = MakeOwner<FakeGameServer>();
    FakeClubActions club;
    FakeLiveOps liveOps;
    FakeNetwork network;
    FakeAudio audio;
    FakeLocalNotifications notifications;
    NotedEvents analytics;
    GameServerSettings address;
    LogRecorder log;
    std::shared_ptr<Scope> root = Scope::Root();
    TestWindow window;
    // Written by the noted view models and emptied by Opened. Read it through Opened, which first
    // waits for views on their way.
    QStringList opened;

private:
    std::unique_ptr<Canvas> canvas;
};
