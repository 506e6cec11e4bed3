/*
 * Checks the music, the sounds of a match and the sounds of buttons by the notes they leave in
 * FakeAudio, and then that DeviceAudio can play the real clips. The music tests start
 * AudioManager, run the game for some seconds, change the scene or the switch and take the notes.
 * Taking empties them, so each comparison covers only the time since the last one. The seconds are
 * chosen around tracks of 60 seconds and fades of two.
 */
#include "PageEngine.h"
#include "Phone.h"
#include "settings/ApplicationSettingsState.h"
#include "sound/AudioManager.h"
#include "sound/DeviceAudio.h"
#include "sound/MatchDayAudioController.h"

namespace {

// Phone is complete before these members are initialised, so they can already ask its scope for
// what they refer to.
struct Radio : Phone {
    AudioManager& music = Get<AudioManager>();
    Reactive<bool>& enabled = Get<ApplicationSettingsState>().GetData().MusicEnabled;
    void Enter(const char* scene) { Get<Scenes>().active = QString(scene); }
};

}  // namespace

class SoundTest : public QObject {
    Q_OBJECT
private slots:
    void musicFollowsTheSwitch() {
        Radio radio;
        radio.music.Initialize();
        QCOMPARE(radio.audio.Take(), QStringList({"clip music-terrace", "play"}));
        // The first track starts at full volume, unlike one that returns after a match.
        QCOMPARE(radio.audio.volume, 1.0);
        radio.enabled = false;
        // Paused and not stopped, so the track goes on from the same place.
        QCOMPARE(radio.audio.Take(), QStringList("pause"));
        radio.enabled = true;
        QCOMPARE(radio.audio.Take(), QStringList("play"));
    }

    void musicFadesOutForAMatch() {
        Radio radio;
        radio.music.Initialize();
        radio.Run(5);
        radio.audio.Take();
        radio.Enter("MatchScene");
        radio.Run(1);
        // One second into a fade of two the volume is about a half. The track is still playing,
        // hence no note yet.
        QVERIFY(radio.audio.volume > 0.4 && radio.audio.volume < 0.6);
        QCOMPARE(radio.audio.Take(), QStringList());
        radio.Run(1.1);
        QCOMPARE(radio.audio.Take(), QStringList("stop"));
        // Turning the switch off and on during a match must not bring the music back.
        radio.enabled = false;
        radio.enabled = true;
        radio.Run(3);
        QCOMPARE(radio.audio.Take(), QStringList());

        // The track starts anew, and has all its time.
        radio.Enter("GameScene");
        QCOMPARE(radio.audio.Take(), QStringList("play"));
        // It fades in from silence, and the start is noted as soon as the scene changes, before
        // the loop has run.
        QCOMPARE(radio.audio.volume, 0.0);
        // Stays short of 58, where the next fade would begin. Had the five seconds before the
        // match been counted, the track would have ended by now.
        radio.Run(57);
        QCOMPARE(radio.audio.volume, 1.0);
        QCOMPARE(radio.audio.Take(), QStringList());
    }

    void oneTrackFollowsTheOther() {
        Radio radio;
        radio.music.Initialize();
        radio.audio.Take();
        // Just past the 60 seconds of the first track. Another 60 below bring the second to its
        // end, and the first follows again.
        radio.Run(60.5);
        QCOMPARE(radio.audio.Take(), QStringList({"stop", "clip music-floodlight", "play"}));
        radio.Run(60);
        QCOMPARE(radio.audio.Take(), QStringList({"stop", "clip music-terrace", "play"}));
    }

    void aMatchThatStartsDuringAChangeOfTracksIsQuiet() {
        Radio radio;
        radio.music.Initialize();
        // Within the last two seconds of the track, when it is fading out to make room for the
        // next.
        radio.Run(59);
        QVERIFY(radio.music.State() == MusicState::FadingOut);
        radio.Enter("MatchScene");
        radio.audio.Take();
        radio.Run(10);
        // The fade ends in a stop, and the next track must not start, although its turn had come.
        QCOMPARE(radio.audio.Take(), QStringList("stop"));
    }

    void aMatchIsHeard() {
        Radio radio;
        const auto match = radio.root->Make<MatchDayAudioController>();
        match->ApplyAudioSettings(true);
        match->PlaySound(MatchAudioType::GoalReaction);
        match->ApplyAudioSettings(false);
        match->PlaySound(MatchAudioType::ShortWhistle);
        // Turning the sound on starts the crowd, and the goal is played once over it. Turning it
        // off leaves two stops, and the whistle asked for afterwards leaves nothing.
        QCOMPARE(radio.audio.Take(), QStringList({"clip crowd", "play", "once crowd-goal", "stop", "stop"}));
    }

    void mainButtonsAreHeard() {
        Radio radio;
        radio.root->Start();
        // Shows a button of the given kind, presses it and returns what was heard, joined into one
        // text.
        const auto press = [&](const char* kind) {
            radio.window.Show(radio.Get<PageEngine>(),
                              QByteArray("ActionButton { objectName: 'button'; text: 'Buy'; kind: '") + kind + "' }");
            radio.window.Press("button");
            return radio.audio.Take().join(' ');
        };
        QCOMPARE(press("spot"), "once tap");
        // Only the main kind makes a sound; this one is silent even with effects on.
        QCOMPARE(press("line"), "");
        // A stored 1 turns the effects off, and this works while the game is running.
        radio.Get<Preferences>().Set("SFX", 1);
        QCOMPARE(press("spot"), "");
    }

    // Also on a machine without a loudspeaker.
    void allSoundsAreThere() {
        const LogRecorder log;
        // The DeviceAudio is gone at the end of this statement, so the source has to work without
        // it.
        const auto source = DeviceAudio().NewSource();
        for (const char* clip : {"crowd", "crowd-cheer", "crowd-gasp", "crowd-goal", "crowd-groan", "music-floodlight",
                                 "music-terrace", "tap", "whistle-full-time", "whistle-short"}) {
            source->SetClip(clip);
            QVERIFY2(source->Length() > 0.05, clip);
        }
        // Goes through each kind of use once. Without a loudspeaker nothing can be heard, so the
        // check is that no error is logged.
        source->SetLoop(true);
        source->Play();
        source->Pause();
        source->Play();
        source->PlayOnce("tap");
        source->Stop();
        QCOMPARE(log.Count(LogLevel::Error), 0);
    }
    void buttonsAreSilentWithoutEffects() {
        Phone phone;
        phone.root->Start();
        phone.Get<ApplicationSettingsState>().GetData().SfxEnabled = false;
        // Drops whatever the start has noted, so that only the press counts.
        phone.audio.Take();
        // Raised directly, without a button or a page, so the silence comes from the setting
        // alone.
        phone.Get<PageEngine>().pressSound();
        QCOMPARE(phone.audio.Take(), QStringList());
    }
};
TEST_CLASS(SoundTest);
#include "SoundTest.moc"
