// A small game with a few views, to be played by hand.
#pragma once

#include "TabbedScreenController.h"
#include "registration.h"
#include "test_window.h"
#include "testing.h"

// What the views and the game told, in order, and what a press on a view's button does.
struct Journal {
    QStringList lines;
    QHash<QString, std::function<void()>> onPress;
    QHash<QString, std::function<Task<>()>> onShown, onCreated;
    QHash<QString, TabbedScreenController*> tabs;  // of each view
    QStringList Take() { return std::exchange(lines, {}); }
};

// The view model of any view: it writes down what happens to it.
template <class Base, class V> class Noted : public Base {
public:
    Noted(V& view, Journal& journal)
        : Base(view),
          tabs(view, {{UIConstants::TabViewID::LeagueScreen_LeagueTable, "table"},
                      {UIConstants::TabViewID::LeagueScreen_LeagueStats, "stats"}}),
          name(view.identifier),
          journal(journal) {
        journal.tabs[name] = &tabs;
    }
    ~Noted() override { journal.lines << name + " gone"; }
    Task<> OnShown(std::any data) {
        const auto* word = std::any_cast<const char*>(&data);
        Write(word ? *word : "");
        journal.lines << ("shown " + name + " " + (word ? *word : "")).trimmed();
        const auto more = journal.onShown.value(name);
        if (!more) co_return;
        co_await more();
        journal.lines << "done " + name;
    }

    TabbedScreenController tabs;

protected:
    Task<> Created() {
        journal.lines << "created " + name;
        if (const auto more = journal.onCreated.value(name)) co_await more();
    }
    void OnClose() override { journal.lines << "closed " + name; }
    TabbedScreenController* Tabs() { return &tabs; }
    void Press() {
        journal.lines << "pressed " + name;
        if (const auto act = journal.onPress.value(name)) act();
    }
    virtual void Write(const QString& words) = 0;
    QString name;
    Journal& journal;
};
#define NOTED                                                   \
    Q_OBJECT                                                    \
    Q_PROPERTY(QString name MEMBER name CONSTANT)               \
    Q_PROPERTY(TabbedScreenController* tabs READ Tabs CONSTANT) \
    SHOWN(QString, text)                                        \
    void Write(const QString& words) override { text = words; } \
                                                                \
public:                                                         \
    using Noted::Noted;                                         \
    Q_INVOKABLE void press() { Press(); }

class ScreenModel : public Noted<BaseScreenViewModel, BaseScreenView> {
    NOTED
    Task<> OnCreated() { return Created(); }
    SHOWN(int, figure)
};
class ModalModel : public Noted<BaseModalViewModel, BaseModalView> {
    NOTED
    Task<> OnCreated() { return Created(); }
};
class TabModel : public Noted<BaseTabViewModel, BaseTabView> {
    NOTED
    Task<> OnCreated() { return Created(); }
    SHOWN(int, figure)
};

struct NotedAnalytics : IAnalyticsHandler {
    explicit NotedAnalytics(Journal& journal) : journal(journal) {}
    void Initialize() override {}
    void LogScreenEvent(const QString&, bool) override {}
    void LogEvent(const QString& event, const QString&, const QString& value, bool) override {
        journal.lines << event + " " + value;
    }
    void LogEvent(const QString&, const QString&, const EventParameters&, bool) override {}
    Journal& journal;
};

// The game's window, with a scene and these views: three screens, two modals and the tabs of the league screen.
class Game {
public:
    Game();
    template <class T> T& Get() { return root->Get<T>(); }
    // The names of all screens that are seen, which should be one.
    QString Seen() const;
    // Shows a view, or waits until the last change is over.
    void Show(UIConstants::ScreenViewID id, std::any data = {});
    void Show(UIConstants::ModalViewID id, std::any data = {});
    void Settle();
    void Step(int frames = 1);
    template <class Model> Model& ModelOf(View* view) { return *static_cast<Model*>(view->viewModel); }

    QTemporaryDir folder;
    DataFolder data{folder.path()};
    Journal journal;
    MainLoop loop;
    TestWindow window;
    std::shared_ptr<Scope> root = Scope::Root();
    std::unique_ptr<Canvas> canvas;
    PageContainer& pages;
    ModalContainer& modals;
    Navigator& navigator;

private:
    std::unique_ptr<Canvas> Open();
};
