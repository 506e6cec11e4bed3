/*
 * Gathers the testers' buttons, typed commands and log in one console. Buttons pass through Add,
 * which puts them on a page of tools, notes when they are pressed and, while Collect runs, records
 * them so that Remove can take them back together. A command's button only fills the input line;
 * submit then finds the command by its name and runs it. Tick brings the log up to date and counts
 * errors while the window is closed.
 */
#include "TSIngameDebugConsole.h"

TSIngameDebugConsole::TSIngameDebugConsole(MainLoop& loop, Preferences& preferences,
                                           const GlobalSettingsScriptable& settings,
                                           const Broker<RequestSceneChangeEvent>& sceneChange,
                                           const Broker<AfterScreenPushEvent>& screens,
                                           const Broker<AfterModalPushEvent>& modals)
    : tools(loop), loop(loop), preferences(preferences), settings(settings), sceneChange(sceneChange) {
    // What a tool opens wants to be seen. What comes by itself doesn't take the tools from under the tester's finger.
    const auto giveWay = [this](const auto&) {
        // The two seconds run from the last press: after one at 10.0, a screen at 11.5 hides the
        // window and one at 12.0 doesn't. As lastPress begins at -2, a screen pushed at time 0
        // doesn't either. Plain loop would name the constructor's parameter, which the lambda
        // doesn't capture.
        if (tools.shown && this->loop.Time() < lastPress + 2) hideLogWindow();
    };
    opening += screens.Subscribe(giveWay);
    opening += modals.Subscribe(giveWay);
}

TickButton& TSIngameDebugConsole::Add(TickButton::Variant variant, const QString& text, const QString& categoryName,
                                      int speeds, bool typed) {
    const auto button = tools.GetOrAddPage()->AddTickButton(variant, text, speeds, categoryName, typed);
    // TickButton::press emits pressed before it runs the action, so lastPress is already fresh
    // when that action opens a screen.
    connect(button.get(), &TickButton::pressed, this, [this] { lastPress = loop.Time(); });
    if (collecting) collecting->buttons.push_back(button);
    return *button;
}

void TSIngameDebugConsole::AddButton(const QString& text, Action onPressed, const QString& categoryName) {
    Add(TickButton::Button, text, categoryName).OnPressed = std::move(onPressed);
}

void TSIngameDebugConsole::AddToggle(const QString& text, Action onOn, Action onOff, const QString& categoryName,
                                     bool isOn) {
    TickButton& button = Add(TickButton::Toggle, text, categoryName);
    button.isOn = isOn;
    button.OnOn = std::move(onOn);
    button.OnOff = std::move(onOff);
}

void TSIngameDebugConsole::AddTickButton(const QString& text, int tickSpeedMax, Action onTick,
                                         const QString& categoryName) {
    Add(TickButton::Tick, text, categoryName, tickSpeedMax).OnTick = std::move(onTick);
}

void TSIngameDebugConsole::AddTickInputButton(const QString& text, Action onTick, const QString& categoryName) {
    // With a single speed, presses alternate between ticking and stopped: (0 + 1) % 2 = 1, then (1
    // + 1) % 2 = 0.
    Add(TickButton::Tick, text, categoryName, 1, true).OnTick = std::move(onTick);
}

void TSIngameDebugConsole::AddCommand(const QString& buttonText, const ConsoleCommand& command,
                                      const QString& categoryName) {
    commands.Set(command.name, command);
    if (collecting) collecting->commands << command.name;
    Add(TickButton::Command, buttonText, categoryName).OnPressed = [this, name = command.name] {
        // For a command named give the line reads "give parameter". Sent like that, submit would
        // pass the word parameter as its argument.
        input = name + " parameter";
        emit commandPrepared();
        tools.toggle();
    };
}

void TSIngameDebugConsole::AddDefaultButtons() {
    AddButton("Delete", [this] { preferences.DeleteAll(); }, "Player Prefs");
    for (const int rate : {15, 30, 60, 120})
        AddButton(QString("%1 FPS").arg(rate), [this, rate] { loop.targetFrameRate = rate; }, "FPS");
    for (const QString& scene :
         {settings.initialScene, settings.clubCreationScene, settings.gameScene, settings.matchScene})
        AddButton(
            scene, [this, scene] { sceneChange.Publish({scene, EnqueueType::ChildOfBase, true}); }, "Load Scenes");
}

void TSIngameDebugConsole::RemoveAllButtons(bool keepDefaultButtons) {
    // The entries in commands stay, so a command can still be typed once its button is gone.
    for (const auto& page : tools.pages) page->RemoveAllButtons();
    if (keepDefaultButtons) AddDefaultButtons();
}

TSIngameDebugConsole::Added TSIngameDebugConsole::Collect(const std::function<void()>& add) {
    Added added;
    // Points at a local, so it may be set only while add runs. What is added afterwards isn't
    // recorded.
    collecting = &added;
    add();
    collecting = nullptr;
    return added;
}

void TSIngameDebugConsole::Remove(const Added& added) {
    for (const auto& page : tools.pages) page->Remove(added.buttons);
    for (const QString& command : added.commands) commands.erase(command);
}

void TSIngameDebugConsole::showLogWindow() {
    isOpen = true;
    errors = 0;
}

void TSIngameDebugConsole::hideLogWindow() {
    isOpen = false;
    tools.shown = false;
}

void TSIngameDebugConsole::submit() {
    QStringList words = input.value().split(' ', Qt::SkipEmptyParts);
    if (words.isEmpty()) return;
    const QString name = words.takeFirst();
    const auto* command = commands.Find(name);
    if (!command) return EngineLog.Warn("There is no command " + name);
    try {
        Log.Info("> " + input);
        // Cleared before the command runs, so one that refuses its arguments leaves the line empty
        // too, while an unknown name stays there to be corrected.
        input = "";
        // Runs a copy, which keeps the command's function alive even if running it erases the
        // entry from commands.
        if (const QString answer = ConsoleCommand(*command).run(words); !answer.isEmpty()) Log.Info(answer);
    } catch (const std::invalid_argument& why) {
        Log.Warn(QString("%1: %2. %3").arg(name, why.what(), command->description.trimmed()));
    }
}

void TSIngameDebugConsole::Tick() {
    if (!popup && !isOpen) return;
    const int failures = log.Refresh();
    if (!isOpen) errors = errors + failures;
}
