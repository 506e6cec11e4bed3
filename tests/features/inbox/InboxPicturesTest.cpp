/*
 * Fills the inbox, the notes and the news with made-up messages and saves pictures of them under
 * "inbox/". No test compares the pictures with anything, so a run fails only when the game does
 * not get as far as the drawing. Messages go straight into the state through one template that
 * serves both kinds of feed. The empty page is drawn before the first message is added, so the
 * order of the steps matters.
 */
#include "../GameAtHand.h"
#include "LoadingSpinner.h"
#include "inbox/AssistantManagerState.h"
#include "inbox/NewsFeedState.h"
#include "pictures.h"
#include "players/PlayerState.h"

using enum UIConstants::ScreenViewID;

// Draws what the assistant manager and the papers write. Whether it looks right is for people to say.
class InboxPicturesTest : public QObject {
    Q_OBJECT

    std::unique_ptr<GameAtHand> game;

    // Lets the loop turn more than 30 times and waits for the spinner to go, so that the page has
    // settled. The result of the wait is not looked at: a picture is taken in either case.
    void Save(const char* name) {
        int frames = 0;
        WaitUntil(game->loop, [&] { return ++frames > 30 && !game->Get<LoadingSpinnerViewModel>().visible; });
        SavePictures(game->game.window, QString("inbox/") + name);
    }
    auto Squad() { return game->Get<PlayerState>().GetPlayersFromUser(game->Get<UserState>().GetUserId()); }
    template <class State> void Add(const char* title, const char* text, int type, int minutes, int player = 0) {
        using Message = std::remove_cvref_t<decltype(*game->Get<State>().GetData().Messages[0])>;
        // The type is worked out from the state's own list. That happens while compiling, so the
        // list may be empty.
        const auto message = std::make_shared<Message>();
        message->ID = QString(title);
        message->Title = QString(title);
        message->Description = QString(text);
        // Each feed has its own enumeration, so the same number can mean different kinds in the
        // inbox and in the news.
        message->Type = static_cast<decltype(message->Type.Get())>(type);
        message->CreatedAt = game->Get<Clock>().Now() - std::chrono::minutes(minutes);
        // Compiled only for messages that have such a field; for others the player is ignored.
        if constexpr (requires { message->playerID; }) message->playerID = player;
        game->Get<State>().GetData().AddMessage(message);
    }

private slots:
    void init() {
        game = std::make_unique<GameAtHand>();
        game->showsNotes = true;
        game->Open();
    }
    void cleanup() { game.reset(); }

    void drawsTheInbox() {
        WAIT_UNTIL(game->loop, game->Get<AssistantManagerState>().GetData().initialised && Squad().size() > 16);
        game->Visit(AssistantManagerScreen);
        Save("empty");
        const auto squad = Squad();
        // Tired and injured players give her worries of her own, which are drawn among the
        // messages added below.
        for (int i = 0; i < 6; ++i) squad[i]->Statuses.Status.Fitness = 20;
        squad[7]->AddInjury();
        squad[8]->AddInjury();
        using State = AssistantManagerState;
        // The ages run from 12 minutes over 5 hours (300) and 50 hours (3000) to 62 and a half
        // days (90000), so that each way of writing a time is seen.
        Add<State>("You have been outbid", "Current Bid: <sprite=5>1.2M", 3, 12, squad[3]->PlayerInstanceId);
        Add<State>("Win by two goals", "Objective reached. The reward is waiting for you.", 4, 300);
        Add<State>("The gym has a roof", "The builders are done, and they left the place clean.", 0, 3000);
        // Names as long as these show how title and text are wrapped or cut.
        Add<State>("Papadimitropoulos-Vandenberghe-Fenstermacher leaves Wold & Saltmarsh United Rovers",
                   "A club bid 3.86M and takes Papadimitropoulos-Vandenberghe-Fenstermacher with it. We will miss him.",
                   3, 90000, squad[4]->PlayerInstanceId);
        Add<State>("A word from the board", "The coffee is on the house today.", 5, 500000);
        Save("inbox");
        game->player.Press("part-1");
        Save("squad");
    }
    void drawsFreshMessages() {
        Save("home");
        game->Visit(TacticsScreen);
        using State = AssistantManagerState;
        Add<State>("You have been outbid", "Current Bid: 1.2M", 3, 0);
        Add<State>("Papadimitropoulos-Vandenberghe is sold",
                   "A club bid 3.86M and takes Papadimitropoulos-Vandenberghe with it.", 3, 0);
        Add<State>("We're on", "The referee is looking at his watch. Come down to the bench.", 6, 0);
        // Taken without the wait in Save, as notes stay for a short time only.
        SavePictures(game->game.window, "inbox/fresh");
    }
    void drawsTheNews() {
        using State = NewsFeedState;
        game->Get<State>().GetData().ClearMessages();
        game->Visit(NewsFeedScreen);
        Save("news-empty");
        Add<State>("Fenstermacher changes clubs",
                   "<b>Vallorby Idrottsklubb 1907</b> have signed Aurelio Fenstermacher for <sprite=5>6.7M.", 1, 0);
        Save("news-one");
        // Here the ages lie just past a full hour (61) and three hours (181), and go up to more
        // than a day (2000).
        Add<State>("Port Sallow go through on penalties", "Brackwater Town missed three of four.", 2, 12);
        Add<State>("Papadimitropoulos-Vandenberghe changes clubs",
                   "Wold & Saltmarsh United Rovers have sold Jannis Papadimitropoulos-Vandenberghe for 940K.", 1, 38);
        Add<State>("Hollin Ferry have a new manager", "Marguerite Oyelaran has taken over at Hollin Ferry.", 0, 61);
        Add<State>("A roof for Lantern Lane", "The east stand will stay dry from Saturday.", 4, 181);
        // Five more make ten stories, enough to see a filled page.
        for (const char* title : {"Okonjwo is the player of the month", "Hjelmqvarn changes clubs", "Dray signs",
                                  "The Weekend Cup is drawn", "A last story"})
            Add<State>(title, "Nine goals in seven matches.", 3, 2000);
        Save("news");
    }
};
TEST_CLASS(InboxPicturesTest);
#include "InboxPicturesTest.moc"
