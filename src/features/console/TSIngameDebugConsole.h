// The testers' console: the log, a line for commands, and buttons for what would take hours to play for.
#pragma once

#include "ConsoleCommand.h"
#include "ConsoleLog.h"
#include "NavigationMessages.h"
#include "TSIDCPage.h"
#include "messages/ScreenMessages.h"
#include "ordered_map.h"
#include "preferences.h"
#include "settings/GlobalSettings.h"

class TSIngameDebugConsole : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(bool, popup)      // its tab lies on the game
    SHOWN(bool, isOpen)     // its window covers the game
    SHOWN(bool, monitor)    // of the frame rate
    SHOWN(QString, device)  // beside it, which then shows as well
    SHOWN(int, errors)      // logged since the window was last open
    SHOWN(QString, input)   // the command line
    SHOWN_PART(TSIDCMiscWindow, tools)
    SHOWN_PART(ConsoleLog, log)

public:
    using Action = TSIDCPage::Action;

    TSIngameDebugConsole(MainLoop& loop, Preferences& preferences, const GlobalSettingsScriptable& settings,
                         const Broker<RequestSceneChangeEvent>& sceneChange,
                         const Broker<AfterScreenPushEvent>& screens, const Broker<AfterModalPushEvent>& modals);

    void AddButton(const QString& text, Action onPressed, const QString& categoryName);
    void AddToggle(const QString& text, Action onOn, Action onOff, const QString& categoryName, bool isOn = false);
    // Ticks faster with each press, or at an interval that is typed in.
    void AddTickButton(const QString& text, int tickSpeedMax, Action onTick, const QString& categoryName);
    void AddTickInputButton(const QString& text, Action onTick, const QString& categoryName);
    // Prepares the command in the line, where the tester writes what it takes.
    template <class Method>
    void AddCommandButton(const QString& buttonText, const QString& command, const QString& description,
                          const QString& categoryName, Method method) {
        AddCommand(buttonText, ConsoleCommand::Of(command, description, std::move(method)), categoryName);
    }
    void AddDefaultButtons();
    void RemoveAllButtons(bool keepDefaultButtons);

    // All that is added meanwhile, which can then be taken back together.
    struct Added {
        std::vector<TSIDCPage::Made> buttons;
        QStringList commands;
    };
    Added Collect(const std::function<void()>& add);
    void Remove(const Added& added);

    Q_INVOKABLE void showLogWindow();
    Q_INVOKABLE void hideLogWindow();
    // Runs what stands in the line.
    Q_INVOKABLE void submit();
    void Tick();  // shows what has been logged

    TSIDCMiscWindow tools;
    ConsoleLog log;

signals:
    void commandPrepared();

private:
    TickButton& Add(TickButton::Variant variant, const QString& text, const QString& categoryName, int speeds = 0,
                    bool typed = false);
    void AddCommand(const QString& buttonText, const ConsoleCommand& command, const QString& categoryName);

    MainLoop& loop;
    Preferences& preferences;
    const GlobalSettingsScriptable& settings;
    const Broker<RequestSceneChangeEvent>& sceneChange;
    OrderedMap<QString, ConsoleCommand> commands;
    Added* collecting = nullptr;
    double lastPress = -2;
    Subscriptions opening;
};
